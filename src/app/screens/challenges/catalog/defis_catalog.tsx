/*
 * Loads the catalogue of challenges and lets the student narrow it to one level. The server is
 * asked once for all levels: choosing a chip only changes local state and an attribute on the
 * list, and style rules hide the other tiles. The tiles get the reload function, which they call
 * after a challenge that was opened has closed.
 */
import TrackChanges from '@mui/icons-material/TrackChangesOutlined';
import { useState } from 'react';
import { gameCatalog } from '../../../../core/server/endpoints/challenges';
import { objects } from '../../../../core/server/readers';
import { Online } from '../../../exchange/load_frame';
import { ChoiceChip, ChoiceChips } from '../../../kit/choice_chip';
import { PageIntro } from '../../../kit/headings';
import { Scroll } from '../../../kit/layout';
import { EmptyState } from '../../../kit/notices';
import { gameLevels } from '../../../shared/game/game_words';
import type { AppState } from '../../../state/app_state';
import { ChallengeTiles, OfLevel } from './challenge_tiles';

/** All that can be played alone, by level. */
export function DefisCatalog({ app }: { app: AppState }) {
  // A level code, or null for all of them. With null, React leaves the data-only attribute out, so
  // no hiding rule applies.
  const [level, setLevel] = useState<string | null>(null);
  // The notice has to be worked out from the data, since hidden tiles are still in the list. It
  // appears when the chosen level has no challenge, and under Tous only when there are none at
  // all. ChallengeTiles receives neither the level nor a filtered list; passing either would
  // defeat its memo and redraw the tiles at each touch of a chip.
  return (
    <Online app={app} title="Défis" load={gameCatalog}>
      {({ challenges }, reload) => (
        <Scroll maxWidth={820}>
          <PageIntro title="Défis" text="Choisissez un thème et un niveau, à votre rythme." />
          <ChoiceChips>
            <ChoiceChip
              label="Tous"
              chosen={level === null}
              onTap={() => setLevel(null)}
              data-testid="niveau-tous"
            />
            {gameLevels.map(([code, name]) => (
              <ChoiceChip
                key={code}
                label={name}
                chosen={level === code}
                onTap={() => setLevel(code)}
                data-testid={`niveau-${code}`}
              />
            ))}
          </ChoiceChips>
          {!objects<{ level?: unknown }>(challenges).some((one) => level === null || one.level === level) && (
            <EmptyState
              icon={TrackChanges}
              title="Aucun défi à afficher"
              text="Aucun défi ne correspond à ce niveau pour le moment."
            />
          )}
          <OfLevel data-only={level}>
            <ChallengeTiles app={app} challenges={challenges} reload={reload} />
          </OfLevel>
        </Scroll>
      )}
    </Online>
  );
}
