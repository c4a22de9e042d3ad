/*
 * Shows one kept message with its tag, its text and a heart that removes it. Cards are compared by
 * message id alone, so a list may pass new objects and functions at each render without drawing
 * them again.
 */
import Favorite from '@mui/icons-material/Favorite';
import { styled } from '@mui/material/styles';
import { memo } from 'react';
import type { DailyMessage } from '../../../../core/server/endpoints/word_of_the_day';
import { LifeCard } from '../../../shared/life/life_pieces';
import { MdjTag, MdjText, rose } from '../word/message_parts';

interface FavouriteCardProps {
  /**
   * A different text under the same id would not be drawn.
   */
  message: DailyMessage;
  /**
   * A card goes on using the function from its last drawing, so it mustn't depend on values that
   * change between renders.
   */
  onRemove: () => void;
}

/** One word that is kept. It never changes: among hundreds, only the one that goes is drawn again. */
export const FavouriteCard = memo(
  ({ message, onRemove }: FavouriteCardProps) => (
    <LifeCard>
      <Head>
        <MdjTag message={message} />
        <button
          type="button"
          title="Retirer des favoris"
          data-testid={`mdj-retirer-${message.id}`}
          onClick={onRemove}
        >
          <Favorite style={{ color: rose, fontSize: 30 }} />
        </button>
      </Head>
      <MdjText message={message} />
    </LifeCard>
  ),
  (before, now) => before.message.id === now.message.id,
);

/**
 * The button is 44px for the finger, but its margins take back 6px above and below, so it adds
 * only 32px to the row's height. On the right, the 30px heart has 7px around it and ends 1px from
 * the edge.
 */
const Head = styled('div')({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: 8,
  marginBottom: 8,
  '& > button': {
    display: 'grid',
    placeItems: 'center',
    flex: 'none',
    width: 44,
    height: 44,
    margin: '-6px -6px -6px 0',
    padding: 0,
    border: 'none',
    background: 'none',
    cursor: 'pointer',
  },
});
