/*
 * Draws the two steps of applying as an ordered list whose look follows from `checking` alone.
 * `data-state` picks the colours, while `aria-current` tells screen readers which step is open.
 */
import Check from '@mui/icons-material/Check';
import { styled } from '@mui/material/styles';
import { drawnText } from '../../../kit/cut_text';
import { gameInk } from '../../../shared/game/game_colors';
import { fillc, PK, solidc } from '../../../theme/palette';

/** The two steps of an application, and the one that shows. */
export function StepHeader({ checking }: { checking: boolean }) {
  // While writing, the steps are 'now' and 'next'; while checking, 'done' and 'now'. The tick that
  // replaces the 1 has a title, so being done isn't told by colour alone.
  return (
    <Steps>
      <li aria-current={checking ? undefined : 'step'} data-state={checking ? 'done' : 'now'}>
        <i>{checking ? <Check titleAccess="Fait" /> : 1}</i>
        CV et lettre
      </li>
      <li aria-current={checking ? 'step' : undefined} data-state={checking ? 'now' : 'next'}>
        <i>2</i>
        Vérifier et envoyer
      </li>
    </Steps>
  );
}

/**
 * The `data-state` rules are more specific than '& i', which is how the number of a 'next' step
 * loses its white.
 */
const Steps = styled('ol')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: '6px 18px',
  margin: '0 0 16px',
  padding: 0,
  listStyle: 'none',
  '& > li': {
    display: 'flex',
    alignItems: 'center',
    gap: 8,
    color: gameInk,
    fontSize: 14,
    fontWeight: 800,
  },
  '& i': {
    ...drawnText,
    display: 'grid',
    placeItems: 'center',
    width: 28,
    height: 28,
    borderRadius: '50%',
    color: '#FFFFFF',
    fontStyle: 'normal',
  },
  '& svg': { fontSize: 19 },
  '& [data-state=done] i': { backgroundColor: solidc('#166534') },
  '& [data-state=now] i': { backgroundColor: solidc('#1D4ED8') },
  '& [data-state=next]': { color: PK.sub },
  '& [data-state=next] i': { backgroundColor: fillc('#E2E8F2'), color: PK.sub },
});
