import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import type { GamePerson } from '../../../../core/server/endpoints/challenges';
import { ds, unbroken } from '../../../format/texts';
import { gameInk } from '../../../shared/game/game_colors';
import { PK } from '../../../theme/palette';
import { OpponentDisc } from './opponent_disc';

interface OpponentLineProps {
  person: GamePerson;
  /** In place of the name. */
  title?: string;
  about: string;
  /** At the end, or under it where there is no room. */
  children?: ReactNode;
}

export function OpponentLine({ person, title = ds(person.name), about, children }: OpponentLineProps) {
  return (
    <Line>
      <OpponentDisc person={person} size={44} />
      <span>
        <b>{title}</b>
        <small>{unbroken(about)}</small>
      </span>
      {children}
    </Line>
  );
}

const Line = styled('span')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '8px 12px',
  color: gameInk,
  lineHeight: 1.4,
  '& > span:nth-of-type(2)': { flex: '1 1 8em', maxWidth: '100%', overflowWrap: 'break-word' },
  '& b': { display: 'block', fontSize: 15.5, fontWeight: 800 },
  '& small': { display: 'block', color: PK.sub, fontSize: 13 },
});
