import { type ComponentType, useEffect, useState } from 'react';
import { Waiting } from './kit/notices';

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
  const code: Code<Props> = {
    load: async () => {
      code.Page ??= (await read())[name];
    },
  };
  return Object.assign((props: Props) => <OnDemand code={code} props={props} />, { load: code.load });
}

/** How long a page may take before the person is told to look at the network. It goes on loading meanwhile. */
const PATIENCE = 8_000;

/**
 * Loads the page when it is first opened. React's own `lazy` would remember for good that the network was missing,
 * and hold back for a third of a second every page that had to be waited for.
 */
function OnDemand<Props extends object>({ code, props }: { code: Code<Props>; props: Props }) {
  const { Page, load } = code;
  const [outcome, setOutcome] = useState<{ failure?: unknown }>({});
  const missing = Page === undefined;
  useEffect(() => {
    if (!missing) return;
    const fail = (failure: unknown) => setOutcome({ failure });
    const late = setTimeout(() => fail(new Error('The page is still loading.')), PATIENCE);
    load().then(() => setOutcome({}), fail);
    return () => clearTimeout(late);
  }, [missing, load]);
  if ('failure' in outcome) throw outcome.failure;
  return Page ? <Page {...props} /> : <Waiting />;
}
