/*
 * Shows a family's summonses in one panel, those in force first, and lets the reader open the
 * letter of one that has it. `SummonsPanel` decides whether the panel appears at all and in which
 * order, then hands each summons to `SummonsEntry`, which draws it in full or struck through. Both
 * ask `inForce`, so the place of an entry and its look agree. A letter is fetched by a function
 * given to `useOpenProtected` on the press, so drawing the list requests none.
 */
import Download from '@mui/icons-material/Download';
import MarkEmailUnread from '@mui/icons-material/MarkEmailUnreadOutlined';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { mySummonsLetter, type Summons } from '../../../../core/server/endpoints/meetings';
import { text } from '../../../../core/server/readers';
import { Unavailable } from '../../../exchange/unavailable';
import { ds } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { Section } from '../../../kit/headings';
import { useOpenProtected } from '../../../shared/file_preview/use_open_protected';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { inForce, summonsLine } from './meetings';

interface SummonsPanelProps {
  app: AppState;
  /** Null when they could not be read. */
  summons: readonly Summons[] | null;
}

/** When and where the establishment expects the family. What was cancelled comes last. */
export function SummonsPanel({ app, summons }: SummonsPanelProps) {
  // An empty list hides the panel, but null goes on: `null?.length` is undefined, not 0, so a
  // failed read is still told as unavailable.
  if (summons?.length === 0) return null;
  const told = summons ?? [];
  // Both filters keep the order that was given: with only A no longer in force, A, B, C becomes B,
  // C, A.
  const ordered = [...told.filter(inForce), ...told.filter((one) => !inForce(one))];
  return (
    <div data-testid="summons-panel">
      <Panel>
        <Section icon={MarkEmailUnread} title="Convocations de l’établissement" />
        {!summons && <Unavailable problem="failed" />}
        {ordered.map((one) => (
          <SummonsEntry key={ds(one.id)} app={app} summons={one} />
        ))}
      </Panel>
    </div>
  );
}

function SummonsEntry({ app, summons }: { app: AppState; summons: Summons }) {
  const openProtected = useOpenProtected(app);
  const id = ds(summons.id);
  // Place, contact, reason and letter are left out once the summons is no longer in force, so its
  // letter can't be opened from here.
  if (!inForce(summons)) {
    return (
      <Entry>
        <b>{text(summons.student)}</b>
        <s>{summonsLine(summons)}</s>
      </Entry>
    );
  }
  return (
    <Entry>
      <b>{text(summons.student)}</b>
      <strong>{summonsLine(summons)}</strong>
      <span>{`Lieu : ${text(summons.place)}`}</span>
      <span>{`Personne à rencontrer : ${text(summons.contact)}`}</span>
      {text(summons.reason) && <span>{`Objet : ${text(summons.reason)}`}</span>}
      {summons.hasLetter === true && (
        <Button
          startIcon={<Download />}
          data-testid={`summons-letter-${id}`}
          onClick={() => void openProtected(() => mySummonsLetter(app.api!, id))}
        >
          Ouvrir la lettre
        </Button>
      )}
    </Entry>
  );
}

/**
 * `& + &` draws the line between neighbours only, so the first entry has none above it.
 */
const Entry = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'flex-start',
  gap: 2,
  padding: '8px 0',
  color: PK.body,
  '& > *': { maxWidth: '100%' },
  '& + &': { borderTop: `1px solid ${PK.lineSoft}` },
  '& > b': { color: PK.ink, fontWeight: 800 },
  '& > strong': { color: PK.ink, fontWeight: 600 },
  '& > s': { color: PK.muted },
});
