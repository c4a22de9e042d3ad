/*
 * Shows the name, initial and code of a directory entry on a card, so that a person can check it
 * before the device connects.
 */
import CheckIcon from '@mui/icons-material/Check';
import { styled } from '@mui/material/styles';
import { schoolInitial } from '../../../core/rules/profiles';
import type { DirectoryEntry } from '../../../core/server/directory';
import { SchoolSquare } from '../../shared/brand';
import { alpha, blend, PK } from '../../theme/palette';

/** The establishment that a code stands for, to be recognised before connecting. */
export function FoundCard({ entry }: { entry: DirectoryEntry }) {
  return (
    <Card data-testid="connect-found">
      <SchoolSquare letter={schoolInitial(entry.name)} color={PK.navy} size={46} />
      <div>
        <strong>{entry.name}</strong>
        <p>{`Code : ${entry.code}`}</p>
      </div>
      <CheckIcon />
    </Card>
  );
}

/**
 * The gradient runs between two equal colours, which makes it a plain 5px stripe down the left
 * edge, over the surface colour. `minWidth: 0` lets the text column shrink below its longest word,
 * which `overflowWrap` then breaks. The check mark's 24px include 4.5px of padding a side, leaving
 * 15px for the drawing.
 */
const Card = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  padding: 14,
  border: `1px solid ${blend(PK.navyFill, 0.45)}`,
  borderRadius: 16,
  background: `linear-gradient(${PK.navyFill}, ${PK.navyFill}) left / 5px 100% no-repeat ${PK.surface}`,
  boxShadow: `0 0 0 2px ${alpha(PK.navy, 0.18)}`,
  '& > div': { flex: 1, minWidth: 0, overflowWrap: 'anywhere' },
  '& strong': { display: 'block', color: PK.ink, fontSize: 16, fontWeight: 700, lineHeight: 1.2 },
  '& p': { margin: '3px 0 0', color: PK.text2, fontSize: 12.5 },
  '& > svg': {
    boxSizing: 'border-box',
    flex: 'none',
    width: 24,
    height: 24,
    padding: 4.5,
    borderRadius: '50%',
    backgroundColor: PK.ok,
    color: '#FFFFFF',
  },
});
