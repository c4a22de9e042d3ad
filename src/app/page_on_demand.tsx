import { type ComponentType, useEffect, useState } from 'react';
import { isOutdated } from '../core/platform/offline_page';
import { ErrorBoundary } from './kit/error_boundary';
import { Waiting } from './kit/notices';
import { BrokenPage } from './navigation/broken_page';
import { usePage } from './navigation/navigator';
import { OutdatedPage } from './navigation/outdated_page';

/** A page whose code is in a file of its own. */
export type PageOnDemand<Props> = ComponentType<Props> & {
  /** Loads it before it is opened. */
  load: () => Promise<void>;
};

interface Code<Props> {
  Page?: ComponentType<Props>;
  load: () => Promise<void>;
}

export function page<Name extends string, Props extends object>(
  read: () => Promise<Record<Name, ComponentType<Props>>>,
  name: Name,
): PageOnDemand<Props> {
  const code = codeOf(read, name);
  return Object.assign((props: Props) => <OnDemand code={code} props={props} />, { load: code.load });
}

/** The same for a part of another page, which stands without it until it is loaded, and if it can't be drawn. */
export function part<Name extends string, Props extends object>(
  read: () => Promise<Record<Name, ComponentType<Props>>>,
  name: Name,
): PageOnDemand<Props> {
  const code = codeOf(read, name);
  return Object.assign((props: Props) => <PartOnDemand code={code} props={props} />, { load: code.load });
}

function codeOf<Name extends string, Props>(
  read: () => Promise<Record<Name, ComponentType<Props>>>,
  name: Name,
): Code<Props> {
  const code: Code<Props> = {
    load: async () => {
      code.Page ??= (await read())[name];
    },
  };
  return code;
}

/** How long a page may take before the person is told to look at the network. It goes on loading meanwhile. */
export const PATIENCE = 8_000;

/**
 * Loads the page when it is first opened. React's own `lazy` would remember for good that the network was missing,
 * and hold back for a third of a second every page that had to be waited for.
 */
function OnDemand<Props extends object>({ code, props }: { code: Code<Props>; props: Props }) {
  const { Page, load } = code;
  const [state, setState] = useState<'loading' | 'missing' | 'outdated' | 'loaded'>('loading');
  const entry = usePage<unknown>();
  const waits = Page === undefined;
  useEffect(() => {
    if (!waits) return;
    const late = setTimeout(() => {
      setState('missing');
      // What was asked for as another version took over never comes.
      void isOutdated().then((outdated) => outdated && setState('outdated'));
    }, PATIENCE);
    load()
      .then(
        () => setState('loaded'),
        async () => setState((await isOutdated()) ? 'outdated' : 'missing'),
      )
      .finally(() => clearTimeout(late));
    return () => clearTimeout(late);
  }, [waits, load]);
  if (Page) return <Page {...props} />;
  if (state === 'outdated') return <OutdatedPage entry={entry} />;
  return state === 'missing' ? <BrokenPage entry={entry} /> : <Waiting />;
}

function PartOnDemand<Props extends object>({
  code: { Page, load },
  props,
}: {
  code: Code<Props>;
  props: Props;
}) {
  const [, setLoaded] = useState(false);
  useEffect(() => {
    load().then(
      () => setLoaded(true),
      () => {},
    );
  }, [load]);
  if (!Page) return null;
  return (
    <ErrorBoundary fallback={() => null}>
      <Page {...props} />
    </ErrorBoundary>
  );
}
