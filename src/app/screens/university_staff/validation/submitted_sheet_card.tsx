/*
 * Draws one grade sheet with its origin, its progress and two buttons. It keeps no state and sends
 * nothing: the buttons hand the sheet and the decision to the caller, and `busy` from outside
 * disables both.
 */
import FactCheck from '@mui/icons-material/FactCheckOutlined';
import Undo from '@mui/icons-material/Undo';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import type { SubmittedSheet } from '../../../../core/server/endpoints/teaching_grades';
import { ds } from '../../../format/texts';
import { named } from '../../../kit/buttons';
import { Panel } from '../../../kit/cards';
import { PK } from '../../../theme/palette';
import { type Decision, sheetOrigin, sheetTitle } from './submitted_sheets';

interface SubmittedSheetCardProps {
  sheet: SubmittedSheet;
  /** A decision is on its way. */
  busy: boolean;
  /**
   * Gets the whole sheet and not just its identifier, because the caller also needs its
   * `rowVersion`, its title and its counts.
   */
  onDecide: (sheet: SubmittedSheet, decision: Decision) => void;
}

export function SubmittedSheetCard({ sheet, busy, onDecide }: SubmittedSheetCardProps) {
  const id = ds(sheet.id);
  const { graded, total, unitCode } = sheet;
  const title = sheetTitle(sheet);
  // With 28 graded out of 30 in the unit INF1, the line ends in "28 / 30 · UE INF1".
  return (
    <Card data-testid={`acad-valid-${id}`}>
      <b>{title}</b>
      <p>{`${sheetOrigin(sheet)} · ${ds(graded)} / ${ds(total)} · UE ${ds(unitCode)}`}</p>
      <div>
        <Button
          {...named('Renvoyer', title)}
          variant="outlined"
          startIcon={<Undo />}
          disabled={busy}
          onClick={() => onDecide(sheet, 'RENVOYER')}
          data-testid={`acad-valid-back-${id}`}
        />
        <Button
          {...named('Valider', title)}
          variant="contained"
          startIcon={<FactCheck />}
          disabled={busy}
          onClick={() => onDecide(sheet, 'VALIDER')}
          data-testid={`acad-valid-go-${id}`}
        />
      </div>
    </Card>
  );
}

/**
 * Both buttons share the width equally; `min-content` keeps a label from being squeezed, so they
 * wrap on a narrow card.
 */
const Card = styled(Panel)({
  contentVisibility: 'auto',
  containIntrinsicSize: 'auto 120px',
  '& > b': { color: PK.ink, fontWeight: 800, overflowWrap: 'anywhere' },
  '& > p': { margin: '3px 0 10px', color: PK.muted, fontSize: 12 },
  '& > div': { display: 'flex', flexWrap: 'wrap', gap: 8 },
  '& button': { flex: '1 1 0', minWidth: 'min-content', minHeight: 44 },
});
