/*
 * Shows a ring and three counts for each child over a stretch of time picked in the card's header.
 * The chosen window lives in the parent component: the select reports a change, and the new value
 * comes back as a prop. That value is also the name of the field read from each child's
 * attendance, so switching needs no new request here. Children whose presences are closed, or who
 * have no attendance object, are left out.
 */
import CalendarMonth from '@mui/icons-material/CalendarMonthOutlined';
import Select from '@mui/material/Select';
import { styled } from '@mui/material/styles';
import { kidLabel } from '../../../../core/rules/children';
import type { ChildOverview } from '../../../../core/server/endpoints/family';
import { isObject, object, text } from '../../../../core/server/readers';
import { Unavailable } from '../../../exchange/unavailable';
import { Card2 } from '../../../kit/cards';
import { Legend } from '../../../kit/figures/legend';
import { Ring } from '../../../kit/figures/ring';
import { PK, tonec } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import { opens } from './family_home';
import { presenceFigures } from './presence_figures';

/**
 * The keys do three jobs: option values, the PresenceWindow type and field names in the attendance
 * answer. Renaming one breaks the lookup; the labels can change freely. The options appear in this
 * order.
 */
const windows = { month: 'Ce mois', period: 'Ce trimestre', year: 'Depuis la rentrée' } as const;

export type PresenceWindow = keyof typeof windows;

/**
 * Used in turn by place, so a fifth child gets the first colour again.
 */
const ringColors = ['#16A34A', '#8B5CF6', '#2F6BF0', '#F08C1A'].map(tonec);

interface PresenceCardProps {
  kids: readonly ChildOverview[];
  window: PresenceWindow;
  onWindow: (window: PresenceWindow) => void;
}

/** How often each child was at school, over the time that the parent chooses. */
export function PresenceCard({ kids, window, onWindow }: PresenceCardProps) {
  // The colour is given before the filter, so it depends on the child's place in the family and
  // not on who is visible. If the second of three children is hidden, the third keeps the third
  // colour.
  const shown = kids
    .map((child, place) => ({ child, color: ringColors[place % ringColors.length]! }))
    .filter(({ child }) => opens(child, 'presences') && isObject(child.attendance));
  // The select has no visible label, hence the aria-label for screen readers. Its options come
  // from `windows`, so the value handed to `onWindow` is one of those keys.
  const choice = (
    <Select
      native
      variant="standard"
      disableUnderline
      value={window}
      onChange={({ target }) => onWindow(target.value)}
      inputProps={{ 'aria-label': 'Durée' }}
      sx={{ fontSize: 13, '& > select': { minHeight: 44, fieldSizing: 'content' } }}
    >
      {Object.entries(windows).map(([value, label]) => (
        <option key={value} value={value}>
          {label}
        </option>
      ))}
    </Select>
  );
  // An empty list is explained as a refusal, as this card is given no read problem to report.
  return (
    <Card2 icon={CalendarMonth} color={tonec('#2563EB')} title="Résumé des présences" trailing={choice}>
      {shown.length === 0 ? (
        <Unavailable
          problem="refused"
          refusal="Le droit de consulter les présences ne vous a pas été accordé."
        />
      ) : (
        <Rings>
          {shown.map(({ child, color }) => (
            <PresenceRing
              key={text(child.studentId)}
              name={kidLabel(child)}
              color={color}
              figures={object(child.attendance)[window]}
            />
          ))}
        </Rings>
      )}
    </Card2>
  );
}

/**
 * The figures arrive unchecked, and presenceFigures decides whether they can be used. Without a
 * result the ring gets null instead of 0, and a sentence replaces the counts, so no roll call
 * doesn't look like a child who was never there.
 */
function PresenceRing({ name, color, figures }: { name: string; color: string; figures: unknown }) {
  const presence = presenceFigures(figures);
  return (
    <div>
      <Ring value={presence?.rate ?? null} color={color} />
      <b>{name}</b>
      {presence ? (
        <Counts>
          <Legend color={color}>{`Présent : ${presence.present}`}</Legend>
          <Legend color={StatusColors.alerteFg}>{`Absent : ${presence.absent}`}</Legend>
          <Legend color={StatusColors.surveillerFg}>{`Retard : ${presence.late}`}</Legend>
        </Counts>
      ) : (
        <small>Aucun appel enregistré sur la période</small>
      )}
    </div>
  );
}

/**
 * Each child has the same fixed width, so the rings stay evenly spread and wrap to a new line when
 * the card is narrow.
 */
const Rings = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  justifyContent: 'space-evenly',
  gap: '12px 16px',
  '& > div': { width: 184, textAlign: 'center' },
  '& b': { display: 'block', margin: '6px 0', color: PK.ink, fontWeight: 800 },
  '& small': { color: PK.muted, fontSize: 12 },
});

/**
 * Sets the counts back to the left, since the block around them centres its text.
 */
const Counts = styled('div')({ textAlign: 'left' });
