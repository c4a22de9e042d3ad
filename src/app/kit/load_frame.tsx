import ErrorOutline from '@mui/icons-material/ErrorOutlineOutlined';
import { styled } from '@mui/material/styles';
import { type ReactNode, type RefObject, useCallback, useEffect, useRef, useState } from 'react';
import type { ServerVerbs } from '../../core/server/api';
import { ApiException, errorMessage } from '../../core/server/api_exception';
import { StaleReads } from '../../core/server/stale_reads';
import type { AppState } from '../state/app_state';
import { RetryButton } from './buttons';
import { ErrorBoundary } from './error_boundary';
import { EmptyState, OfflineUnavailable, StaleBanner, Waiting } from './notices';
import { PullToRefresh } from './pull_to_refresh';

interface OnlineProps<T> {
  app: Pick<AppState, 'api'>;
  /** Names the page in its notices. */
  title: string;
  /** Reads what the page shows, through the client that it is handed: copies then stand in for the server. */
  load: (api: ServerVerbs) => Promise<T>;
  children: (data: T, reload: () => void) => ReactNode;
}

type Loading<T> =
  | { state: 'waiting'; height: number }
  | { state: 'failed'; failure: unknown }
  | { state: 'shown'; data: T; copiedAt: Date | null };

/**
 * A page, or a part of one, made of what the server answers. It waits, says what failed and offers to try again, and
 * tells when copies are shown. A new `key` makes it load again.
 */
export function Online<T>({ app, title, load, children }: OnlineProps<T>) {
  const content = useRef<HTMLDivElement>(null);
  const { loading, reload } = useLoad(app, load, content);

  if (loading.state === 'waiting') {
    return (
      <Awaited style={{ minHeight: loading.height }}>
        <Waiting />
      </Awaited>
    );
  }
  if (loading.state === 'failed') return <Failure title={title} failure={loading.failure} onRetry={reload} />;
  const { data, copiedAt } = loading;
  return (
    <>
      {copiedAt && <StaleBanner savedAt={copiedAt} onRetry={reload} />}
      <PullToRefresh onRefresh={reload}>
        <Content
          ref={content}
          // Only a home that the server has answered is kept as last seen.
          data-fresh={copiedAt === null || undefined}
        >
          <ErrorBoundary fallback={() => <Failure title={title} failure={undrawable} onRetry={reload} />}>
            <Drawn draw={() => children(data, reload)} />
          </ErrorBoundary>
        </Content>
      </PullToRefresh>
    </>
  );
}

function useLoad<T>(
  { api }: Pick<AppState, 'api'>,
  load: OnlineProps<T>['load'],
  content: RefObject<HTMLElement | null>,
) {
  const [loading, setLoading] = useState<Loading<T>>({ state: 'waiting', height: 0 });
  const latest = useRef({ api, load, run: 0 });
  useEffect(() => {
    latest.current.api = api;
    latest.current.load = load;
  });

  const reload = useCallback(async () => {
    const { current } = latest;
    current.run += 1;
    const { run } = current;
    const reads = new StaleReads();
    setLoading({ state: 'waiting', height: content.current?.offsetHeight ?? 0 });
    const result = await read(current.api, current.load, reads).then(
      (data): Loading<T> => ({ state: 'shown', data, copiedAt: reads.oldest }),
      (failure: unknown): Loading<T> => ({ state: 'failed', failure }),
    );
    if (run === current.run) setLoading(result);
  }, [content]);
  useEffect(() => void reload(), [reload]);
  return { loading, reload };
}

async function read<T>(api: AppState['api'], load: OnlineProps<T>['load'], reads: StaleReads): Promise<T> {
  if (!api) throw new Error('Aucun établissement n’est connecté.');
  return load(api.withStaleReads(reads));
}

/** Drawn apart, so that a failure stops at the boundary around it. */
function Drawn({ draw }: { draw: () => ReactNode }) {
  return draw();
}

const undrawable = new Error('Les données reçues n’ont pas pu être affichées.');

function Failure({ title, failure, onRetry }: { title: string; failure: unknown; onRetry: () => void }) {
  if (failure instanceof ApiException && failure.offline) {
    return <OfflineUnavailable title={title} onRetry={onRetry} />;
  }
  return (
    <EmptyState
      icon={ErrorOutline}
      title={`${title} : chargement impossible`}
      text={errorMessage(failure)}
      action={<RetryButton onTap={onRetry} />}
    />
  );
}

/** As high as what it stands for, so that whoever reloads from the middle of a page is still there afterwards. */
const Awaited = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  flex: '1 0 auto',
  '& > *': { position: 'sticky', top: 0, maxHeight: '70dvh' },
});

const Content = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  flex: '1 0 auto',
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: 1000,
  margin: '0 auto',
});
