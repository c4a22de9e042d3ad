/*
 * Lists the roll calls that the caller has worked out for today, one row for a class and half-day.
 * The sync state of the device is asked whether a roll call exists for that row, and the answer
 * decides the icon, the extra fact and the wording of the button. Nothing is written here: a tap
 * hands the whole roll back to the caller.
 */
import CheckCircle from '@mui/icons-material/CheckCircle';
import HowToReg from '@mui/icons-material/HowToRegOutlined';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { hhmm } from '../../../../../core/rules/days';
import { libelle } from '../../../../../core/rules/edition';
import { classLabel } from '../../../../../core/sync/reference_items';
import { joined } from '../../../../format/texts';
import { FactRow } from '../../../../kit/list_row';
import { Nothing } from '../../../../kit/notices';
import type { AppState } from '../../../../state/app_state';
import { PRIMARY } from '../../../../theme/palette';
import { StatusColors } from '../../../../theme/status_colors';
import type { TodayRoll } from '../today_rolls';

interface RollsTodayProps {
  app: AppState;
  today: string;
  rolls: readonly TodayRoll[];
  /** Whether the lists of this device tell of today. */
  known: boolean;
  /**
   * Receives the roll itself, so that the caller knows both the class and the half-day to open.
   */
  onRoll: (roll: TodayRoll) => void;
}

/** The roll calls of the day, done or still to do on this device. */
export function RollsToday({ app, today, rolls, known, onRoll }: RollsTodayProps) {
  // An empty list proves a free day only when `known` is true. Otherwise nothing is drawn, because
  // the sentence would claim more than the device can tell.
  if (rolls.length === 0) {
    return known ? <Nothing>Aucun appel prévu aujourd’hui selon vos affectations.</Nothing> : null;
  }
  return rolls.map((roll) => {
    const { schoolClass, slot, start, end } = roll;
    // Looked up by class, day and half-day together: a morning already called leaves the afternoon
    // row of the same class to be done.
    const done = app.sync.lastRoll(schoolClass.id, today, slot);
    const facts = joined(
      slot === 'AM' ? 'Matin' : 'Après-midi',
      `${start}–${end}`,
      `${schoolClass.students.length} ${libelle(app.teacherEdition, 'eleves')}`,
      done && `appel fait à ${hhmm(new Date(done.deviceTime))}`,
    );
    return (
      <FactRow
        key={`${schoolClass.id} ${slot}`}
        start={
          done ? (
            <CheckCircle sx={{ color: StatusColors.confirmeFg }} />
          ) : (
            <HowToReg sx={{ color: PRIMARY }} />
          )
        }
        title={classLabel(schoolClass)}
        text={facts}
        end={
          <Touch
            variant={done ? 'text' : 'contained'}
            aria-label={`${done ? 'Revoir' : 'Faire l’appel'}, ${classLabel(schoolClass)}, ${start}`}
            data-testid={`today-${schoolClass.code}-${slot}`}
            onClick={() => onRoll(roll)}
          >
            {done ? 'Revoir' : 'Faire l’appel'}
          </Touch>
        }
      />
    );
  });
}

/** Narrow enough to stand beside the words on a small phone. */
const Touch = styled(Button)({ minHeight: 44, padding: '0 10px' });
