/*
 * Draws the page where a head types a phrase and reads what it may mean. One `PhraseSearch` holds
 * the typed text and its result for as long as the page stands, while a separate page load fetches
 * what is proposed before anything is asked. The body then shows a failure, the start content, the
 * interpretation or a waiting notice, depending on whether something is asked and what has come
 * back.
 */
import ArrowBack from '@mui/icons-material/ArrowBack';
import AutoAwesome from '@mui/icons-material/AutoAwesomeOutlined';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import { useState } from 'react';
import type { DirectionSpace } from '../../../../core/rules/direction';
import { type IntentionsHome, intentionsHome } from '../../../../core/server/endpoints/direction_home';
import type { OptionalRead } from '../../../exchange/optional_read';
import { usePageLoad } from '../../../exchange/use_page_load';
import { useSearch } from '../../../exchange/use_search';
import { SearchField } from '../../../kit/fields/search_field';
import { Waiting } from '../../../kit/notices';
import { PageBody, PageColumn } from '../../../kit/page_frame';
import { usePage } from '../../../navigation/navigator';
import { DScroll } from '../../../shared/direction_page';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { SearchFailure } from '../people/search_failure';
import { Interpretation } from './interpretation';
import { PhraseSearch } from './phrase_search';
import { StartContent } from './start_content';

interface IntentionsPageProps {
  app: AppState;
  direction: DirectionSpace;
  /** What the home has read already. */
  home: OptionalRead<IntentionsHome>;
}

/** Where a head writes what is to be done: the school tells which page does it, or whom the words name. */
export function IntentionsPage({ app, direction, home }: IntentionsPageProps) {
  const page = usePage();
  // Built in a state initialiser so that the typed text and the result survive each render. It
  // keeps the `app.api` and `direction` of the first render, so `app.api` must be set by then.
  const [search] = useState(() => new PhraseSearch(app.api!, direction));
  const { typed, asks, found, failure } = useSearch(search);
  const { loading } = usePageLoad(app, (api) => intentionsHome(api, direction.schoolId));
  // Until the page's own reading is shown, what the home has read stands in for it. If neither has
  // data, the start content is left out.
  const start = loading.state === 'shown' ? loading.data : home.answer;
  // A failure of the whole search comes first, then the one that a meaning carries, as when a
  // university's student search ends in a 500 though the phrase itself got its answer: failure and
  // interpretation then show together. The strict comparisons below need `null`, never
  // `undefined`.
  const problem = failure ?? found?.failure ?? null;
  const given = { app, direction };
  return (
    <PageColumn>
      <Top>
        {page.canGoBack && (
          <Tooltip title="Retour">
            <IconButton data-testid="ask-back" onClick={() => void page.back()} sx={{ color: PK.iconInk }}>
              <ArrowBack />
            </IconButton>
          </Tooltip>
        )}
        <SearchField
          autoFocus
          icon={AutoAwesome}
          data-testid="ask-field"
          hint="Écrivez ce que vous voulez faire"
          value={typed}
          onChange={(text) => search.type(text)}
          onEnter={() => void search.ask()}
        />
      </Top>
      <PageBody>
        <DScroll>
          {problem !== null && (
            <SearchFailure
              failure={problem}
              offline="Recherche indisponible hors ligne : la barre interroge le serveur."
            />
          )}
          {!asks && start && <StartContent {...given} home={start} />}
          {asks && found && <Interpretation {...given} meaning={found} failed={problem !== null} />}
          {asks && !found && problem === null && <Waiting />}
        </DScroll>
      </PageBody>
    </PageColumn>
  );
}

const Top = styled('header')({
  display: 'flex',
  alignItems: 'center',
  gap: 4,
  flex: 'none',
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: 760,
  margin: '0 auto',
  padding: 'calc(8px + env(safe-area-inset-top)) 14px 8px',
  '& > button': { marginLeft: -8 },
});
