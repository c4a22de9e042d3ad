/*
 * Shows the session that the record names as next, or a sentence when there is none.
 * NextSessionCard picks the title and checks the record; Next lays out the time, the day and the
 * details, and offers the actions. Both reach other places through the same open callback, and
 * neither keeps state. Whether the session is today decides between the roll call button and the
 * note that explains its absence.
 */
import HowToReg from '@mui/icons-material/HowToRegOutlined';
import MenuBook from '@mui/icons-material/MenuBookOutlined';
import Schedule from '@mui/icons-material/ScheduleOutlined';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import type { LecturerRecord, NextSession } from '../../../../../core/server/endpoints/lecturer';
import { isObject } from '../../../../../core/server/readers';
import { hoursText } from '../../../../format/amounts';
import { unbroken } from '../../../../format/texts';
import { HomeCard } from '../../../../shared/staff_home/home_card';
import { fgc, mixc, PK } from '../../../../theme/palette';
import type { Place } from '../home/places';
import { known, shortTime } from '../lecturer_words';
import { sessionDay } from './lecturer_week';

interface NextSessionCardProps {
  me: LecturerRecord;
  open: (place: Place) => void;
}

/** The session under way, or the next one, with what is needed for it. */
export function NextSessionCard({ me, open }: NextSessionCardProps) {
  // Whatever is not an object counts as no session, so Next can read its fields without checking
  // again. The title then falls back to "Ma prochaine séance", because running is compared with
  // true itself.
  const next = isObject<NextSession>(me.nextSession) ? me.nextSession : null;
  return (
    <HomeCard
      icon={Schedule}
      title={next?.running === true ? 'Séance en cours' : 'Ma prochaine séance'}
      edge="#7C5CF6"
      link="Mes séances"
      onLink={() => open('seances')}
      data-testid="bloc-prochaine-seance"
      data-today
    >
      {next ? (
        <Next session={next} open={open} />
      ) : (
        <p>Aucune séance prévue dans les trois prochaines semaines (emploi du temps publié).</p>
      )}
    </HomeCard>
  );
}

/**
 * The button for the course documents stands there on any day, while "Faire l’appel" needs today
 * to be exactly true; a missing or merely truthy value shows the note instead.
 */
function Next({ session, open }: { session: NextSession; open: (place: Place) => void }) {
  // Hours are tested against null rather than for truth, so 0 hours are still written out, while
  // null and undefined leave them off.
  const { start, type, label, room, target, hours, today } = session;
  return (
    <>
      <Box>
        <div>
          <strong data-testid="vac-next-heure">{shortTime(start)}</strong>
          <small>{sessionDay(session)}</small>
        </div>
        <div>
          <b>{known([type, label])}</b>
          <small>{unbroken(known([room, target, hours != null && hoursText(hours)]))}</small>
        </div>
      </Box>
      <Actions>
        {today === true && (
          <Button
            variant="contained"
            startIcon={<HowToReg />}
            onClick={() => open('appel')}
            data-testid="faire-appel"
          >
            Faire l’appel
          </Button>
        )}
        <Button
          variant="outlined"
          startIcon={<MenuBook />}
          onClick={() => open('contenus')}
          data-testid="vac-documents"
        >
          Documents de cours
        </Button>
      </Actions>
      {today !== true && (
        <p>Aucune séance aujourd’hui. Le jour de la séance, « Faire l’appel » apparaît ici.</p>
      )}
    </>
  );
}

/**
 * The details grow from a basis of 9em and wrap below the time when the line has less room. The
 * zero minimum width and the breaking of words keep a long label inside the box.
 */
const Box = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: '6px 14px',
  padding: 12,
  borderRadius: 14,
  backgroundColor: mixc('#7C5CF6', 0.08),
  '& > :last-child': { flex: '1 1 9em', minWidth: 0, overflowWrap: 'anywhere' },
  '& strong': { display: 'block', color: fgc('#5B3FE0'), fontSize: 26, fontWeight: 800, lineHeight: 1.1 },
  '& b': { color: PK.ink, fontSize: 15 },
  '& small': { display: 'block', color: PK.text2, fontSize: 13 },
});

/**
 * The buttons share the line and wrap when they do not fit; a single one takes the full width.
 */
const Actions = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: 8,
  marginTop: 12,
  '& > button': { flex: '1 1 auto', minHeight: 44 },
});
