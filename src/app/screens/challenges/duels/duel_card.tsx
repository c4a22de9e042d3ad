import type { ReactNode } from 'react';
import type { GamePerson } from '../../../../core/server/endpoints/challenges';
import type { DuelInShort } from '../../../../core/server/endpoints/duels';
import { object } from '../../../../core/server/readers';
import { ds, joined } from '../../../format/texts';
import { GameCard } from '../../../shared/game/game_pieces';
import { levelName } from '../../../shared/game/game_words';
import { OpponentLine } from './opponent_line';

interface DuelCardProps {
  duel: DuelInShort;
  /** How it stands. */
  chip?: ReactNode;
  children?: ReactNode;
  onTap?: () => void;
  'data-testid': string;
}

/** One duel of a list: against whom, on what. */
export function DuelCard({ duel, chip, children, ...card }: DuelCardProps) {
  return (
    <GameCard {...card}>
      <OpponentLine
        person={object<GamePerson>(duel.opponent)}
        about={joined(ds(duel.themeTitle), levelName(duel.level))}
      >
        {chip}
      </OpponentLine>
      {children}
    </GameCard>
  );
}
