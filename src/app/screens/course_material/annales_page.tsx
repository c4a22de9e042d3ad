/*
 * Puts the search for past papers on screen: a field, the filters, and below them the papers, a
 * failure or a sign of waiting. One `PaperSearch` holds the state, and typing, choosing and
 * retrying all go through it.
 */
import Lock from '@mui/icons-material/LockOutlined';
import { useEffect, useState } from 'react';
import { ApiException } from '../../../core/server/api_exception';
import { annales } from '../../../core/server/endpoints/pupil';
import { LoadFailure } from '../../exchange/load_failure';
import { useSearch } from '../../exchange/use_search';
import { SearchField } from '../../kit/fields/search_field';
import { Scroll } from '../../kit/layout';
import { EmptyState, Waiting } from '../../kit/notices';
import type { AppState } from '../../state/app_state';
import { PaperFilterLine } from './annales_filters';
import { PaperList } from './annales_list';
import { PaperSearch } from './annales_search';
import { CourseHead } from './course_parts';

interface AnnalesPageProps {
  app: AppState;
  /** Opened by a university student. */
  university: boolean;
}

/** Past exam papers and their model answers. They are read from the school alone: none is kept on the device. */
export function AnnalesPage({ app, university }: AnnalesPageProps) {
  // Made once per opened page, so text and filters outlive each render. `app.api` is read at each
  // question and must be set by then.
  const [search] = useState(() => new PaperSearch((query) => annales(app.api!, query)));
  const { typed, found, failure, loading } = useSearch(search);
  // `void` keeps the promise from React, which expects an effect to return nothing or a clean-up
  // function.
  useEffect(() => void search.ask(), [search]);

  // Told by its code; any other failure keeps the field and filters and offers a retry.
  const reserved = failure instanceof ApiException && failure.code === 'ANNALES_RESERVEES';
  // A failure wins over papers still held. Before the first answer there is neither, and the
  // waiting sign shows.
  const results = failure ? (
    <LoadFailure title="Annales" failure={failure} onRetry={() => void search.ask()} />
  ) : (
    found && <PaperList app={app} found={found} />
  );
  return (
    <Scroll>
      <CourseHead kicker="Anciennes épreuves" title="Annales" />
      {reserved ? (
        <EmptyState
          icon={Lock}
          title="Annales réservées"
          text={`Les annales sont réservées aux ${university ? 'étudiants' : 'élèves'} inscrits cette année.`}
        />
      ) : (
        <>
          <SearchField
            data-testid="annales-recherche"
            hint="Rechercher une épreuve"
            value={typed}
            onChange={(text) => search.type(text)}
            onEnter={() => void search.ask()}
          />
          <PaperFilterLine search={search} />
          {/* What stands while other papers are awaited is pale. */}
          <div aria-busy={loading} style={{ opacity: loading && results ? 0.5 : 1 }}>
            {results ?? <Waiting />}
          </div>
        </>
      )}
    </Scroll>
  );
}
