import { styled } from '@mui/material/styles';
import { createContext, type ReactNode, type Ref, useContext, useImperativeHandle, useState } from 'react';
import { ErrorBoundary } from '../kit/error_boundary';
import { StaleBanner, Waiting } from '../kit/notices';
import type { AppState } from '../state/app_state';
import { LoadFailure } from './load_failure';
import type { Load } from './page_load';
import { PullToRefresh } from './pull_to_refresh';
import { type PageReads, type Reload, usePageLoad } from './use_page_load';

interface OnlineProps<T> {
  app: Pick<AppState, 'api'>;
  /** Names the page in its notices. */
  title: string;
  /** Only reads, and through the client that it is handed: it runs again whenever more is known. */
  load: Load<T>;
  /** What was chosen above and is read accordingly (a child, a month): another choice waits for its own answers. */
  choice?: string;
  /** Its age means nothing to the reader: no notice tells it. */
  ageless?: boolean;
  /** For who reloads from outside the content. */
  ref?: Ref<Reload<T>>;
  /** `current`: the school has just said it. Anything else may be of another day. */
  children: (data: T, reload: Reload<T>, current: boolean) => ReactNode;
}

/**
 * A page, or a part of one, made of what the server answers. It waits, says what failed and offers to try again. What
 * has been answered shows at once, after three seconds with copies for the rest.
 */
export function Online<T>(props: OnlineProps<T>) {
  const [place] = useState(() => new Place());
  return <Chosen key={props.choice} {...props} place={place} />;
}

function Chosen<T>({ app, load, ref, ...shown }: OnlineProps<T> & { place: Place }) {
  const page = usePageLoad(app, load);
  useImperativeHandle(ref, () => page.reload);
  return <Loaded {...shown} page={page} />;
}

interface LoadedProps<T> extends Pick<OnlineProps<T>, 'title' | 'ageless' | 'children'> {
  /** From `usePageLoad`. */
  page: PageReads<T>;
  place?: Place;
}

/** The same inside a frame that shows something of the answer too: a page that bears the name of who it is about. */
export function Loaded<T>({ title, ageless, page, place: kept, children }: LoadedProps<T>) {
  const { loading, reloadedAt, reload, restart } = page;
  const [place] = useState(() => kept ?? new Place());
  const [notice] = useState(() => new Place());

  if (loading.state === 'waiting') {
    return (
      <Awaited ref={place.keep}>
        <Waiting />
      </Awaited>
    );
  }
  if (loading.state === 'failed')
    return <LoadFailure title={title} failure={loading.failure} onRetry={reload} />;
  const { data, savedAt, doubt } = loading;
  return (
    <>
      {ageless || doubt === null ? (
        <div ref={notice.keepInSight} />
      ) : (
        <StaleBanner ref={notice.measure} savedAt={savedAt} doubt={doubt} onRetry={() => void reload()} />
      )}
      <PullToRefresh onRefresh={reload}>
        <Content
          ref={place.measure}
          // Only a home that the server has answered is kept as last seen.
          data-fresh={doubt === null || undefined}
        >
          <ErrorBoundary
            fallback={() => <LoadFailure title={title} failure={undrawable} onRetry={restart} />}
          >
            <ReloadTime value={reloadedAt}>
              <AnswerTime value={savedAt}>
                <Drawn draw={() => children(data, reload, doubt === null)} />
              </AnswerTime>
            </ReloadTime>
          </ErrorBoundary>
        </Content>
      </PullToRefresh>
    </>
  );
}

const ReloadTime = createContext(0);

/** Among the dependencies of what reads by itself inside a page: it reads again with the page. 0 at first. */
export const useReloadTime = () => useContext(ReloadTime);

const AnswerTime = createContext(new Date(0));

/** When the school gave what the page around shows, the oldest part of it. */
export const useAnswerTime = () => useContext(AnswerTime);

/** Remembers how high something was, for what takes its place. */
class Place {
  private _height = 0;
  measure = (element: HTMLElement | null) => () => {
    this._height = element?.offsetHeight ?? 0;
  };
  keep = (element: HTMLElement | null) => {
    if (element) element.style.minHeight = `${this._height}px`;
  };
  /** Until it is scrolled away: nothing may move under the finger. */
  keepInSight = (element: HTMLElement | null) => {
    this.keep(element);
    const observer = new IntersectionObserver(([entry]) => {
      if (!entry?.isIntersecting) element?.style.removeProperty('min-height');
    });
    if (element) observer.observe(element);
    return () => observer.disconnect();
  };
}

/** Drawn apart, so that a failure stops at the boundary around it. */
function Drawn({ draw }: { draw: () => ReactNode }) {
  return draw();
}

const undrawable = new Error('Les données reçues n’ont pas pu être affichées.');

/** As high as what it stands for, so that whoever reloads from the middle of a page is still there afterwards. */
const Awaited = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  flex: '1 0 auto',
  '& > *': { position: 'sticky', top: 0, maxHeight: '70vh' },
});

const Content = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  flex: '1 0 auto',
  boxSizing: 'border-box',
  width: '100%',
  // A home with more room says so.
  maxWidth: 'var(--page-width, 1000px)',
  margin: '0 auto',
});
