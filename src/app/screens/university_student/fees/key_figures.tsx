/*
 * Lays out the key figures of an account as tiles, at most two a row. Amounts, colours and
 * explanations arrive ready from keyFigures, so a change to what a figure says belongs there and a
 * change to its look belongs here.
 */
import { styled } from '@mui/material/styles';
import type { StudentAccount } from '../../../../core/server/endpoints/student_fees';
import { unbroken } from '../../../format/texts';
import { fewLines } from '../../../kit/cut_text';
import { Grid } from '../../../kit/layout';
import { PK } from '../../../theme/palette';
import { keyFigures } from './student_account';

/** What a student owes and has paid, two figures a row. */
export function KeyFigures({ account }: { account: StudentAccount }) {
  return (
    <Grid minTile={140} gap={10} most={2}>
      {keyFigures(account).map(({ key, label, value, color, hint }) => (
        <Figure key={key} data-testid={`acad-fees-${key}`}>
          <b style={{ color }}>{value}</b>
          <span>{label}</span>
          <small>{unbroken(hint)}</small>
        </Figure>
      ))}
    </Grid>
  );
}

/**
 * A zero minimum width lets a tile shrink below the width of its content in the grid; a long
 * amount then wraps instead of pushing the tile wider.
 */
const Figure = styled('div')({
  minWidth: 0,
  padding: 14,
  border: `1px solid ${PK.line}`,
  borderRadius: 16,
  backgroundColor: PK.surface,
  '& > b': { display: 'block', fontSize: 17, fontWeight: 800, lineHeight: 1.2, overflowWrap: 'break-word' },
  '& > span': { display: 'block', marginTop: 2, color: PK.ink, fontSize: 12.5, fontWeight: 700 },
  '& > small': { ...fewLines(2), color: PK.muted, fontSize: 11.5 },
});
