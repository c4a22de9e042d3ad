/*
 * Shows the favourites kept in the local store, with chips that narrow them to one category. The
 * list is derived again at each render from the store and the chosen chip; only the chip is state
 * of this page. Touching a card's heart toggles that message in the store, which takes it out
 * since it is already there. Nothing here asks the school for anything.
 */
import Lock from '@mui/icons-material/LockOutlined';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import type { DailyMessage } from '../../../../core/server/endpoints/word_of_the_day';
import { counted } from '../../../format/amounts';
import { joined } from '../../../format/texts';
import { ChoiceChip } from '../../../kit/choice_chip';
import { LongList } from '../../../kit/long_list';
import { ScrollingLine } from '../../../kit/scrolling_line';
import { LifeNote, lifeAccent, lifeMuted } from '../../../shared/life/life_pieces';
import { useVieLocal } from '../../../shared/life/use_vie_local';
import type { AppState } from '../../../state/app_state';
import { WordFrame, WordList } from '../word_frame';
import { FavouriteCard } from './favourite_card';

/**
 * Stands for no filter and is never compared with a message's category.
 */
const ALL = 'tous';
/**
 * The codes must equal the categories stored with the messages. A favourite of some other category
 * is still reachable, but only under the first chip.
 */
const filters = [
  [ALL, 'Tous'],
  ['conseil', 'Conseils'],
  ['citation', 'Citations'],
  ['question', 'Questions'],
  ['encouragement', 'Encouragements'],
] as const;

/** The words that this person keeps on the device, the newest first. */
export function MotDuJourFavorisPage({ app }: { app: AppState }) {
  const { local: words, change } = useVieLocal(app);
  const [filter, setFilter] = useState<string>(ALL);
  // The store adds at the end, so a, b, c is shown as c, b, a. toReversed makes a copy, which
  // leaves the store's own array in order; reversing in place would turn it round at each render.
  const all: DailyMessage[] = words.favorites.toReversed();
  // With two "conseil" and one "citation", choosing "citation" leaves one card, and "question"
  // leaves none and brings up the empty notice.
  const shown = all.filter(({ category }) => filter === ALL || category === filter);
  // The count is of everything kept, whatever the chip: 12 favourites of which 3 are shown still
  // read as 12.
  return (
    <WordFrame title="Mes favoris" subtitle={joined(counted(all.length, 'message'), 'sur ce téléphone')}>
      <WordList data-testid="mdj-favoris">
        <ScrollingLine role="group" aria-label="Types de messages">
          {filters.map(([code, label]) => (
            <ChoiceChip
              color={lifeAccent}
              key={code}
              data-testid={`mdj-filtre-${code}`}
              label={label}
              chosen={code === filter}
              onTap={() => setFilter(code)}
            />
          ))}
        </ScrollingLine>
        {shown.length === 0 && <None>Aucun favori pour le moment.</None>}
        <Cards>
          <LongList items={shown} of={filter}>
            {(message) => (
              <FavouriteCard
                key={String(message.id)}
                message={message}
                onRemove={() => void change((store) => store.toggleFavorite({ ...message }))}
              />
            )}
          </LongList>
        </Cards>
        <LifeNote icon={Lock} bold>
          Vos favoris restent sur ce téléphone
        </LifeNote>
      </WordList>
    </WordFrame>
  );
}

/**
 * The 130px is only a first estimate that keeps the scroll bar plausible; with "auto" the browser
 * remembers a card's real height once it has drawn it. A grid without cards is taken out of the
 * layout.
 */
const Cards = styled('div')({
  display: 'grid',
  gap: 12,
  // There may be hundreds: what is out of sight costs nothing.
  '& > *': { contentVisibility: 'auto', containIntrinsicSize: 'auto 130px' },
  '&:empty': { display: 'none' },
});

const None = styled('p')({ margin: '24px 0', color: lifeMuted, textAlign: 'center' });
