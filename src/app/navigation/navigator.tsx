import GlobalStyles from '@mui/material/GlobalStyles';
import { styled } from '@mui/material/styles';
import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useState,
} from 'react';
import { useObservable } from '../use_observable';
import { useShown } from '../use_shown';
import { backGesture } from './back_gesture';
import { keepFieldInSight } from './field_in_sight';
import { Layer } from './layer';
import { type BackGuard, type PageEntry, PageStack } from './page_stack';

const StackContext = createContext(new PageStack());
const PageContext = createContext<PageEntry | null>(null);
const CoveredContext = createContext(false);

interface NavigatorProps {
  /** Given by whoever must reach the stack from outside; otherwise the navigator makes its own. */
  stack?: PageStack;
  /** The first page. */
  children: ReactNode;
}

/**
 * Draws a stack of pages. Those underneath stay alive, inert and hidden: they keep their state, scroll and timers.
 * A navigator inside a page of another one stacks its pages within its own frame.
 */
export function Navigator({ stack: given, children }: NavigatorProps) {
  const around = useContext(PageContext);
  const covered = useContext(CoveredContext);
  const [own] = useState(() => given ?? new PageStack());
  const stack = useObservable(given ?? own);
  // Before the effects of the pages inside, which may already open something.
  useLayoutEffect(() => (around ? stack.drawnIn(around) : backGesture.follow(stack)), [stack, around]);
  useEffect(() => (around ? undefined : keepFieldInSight()), [around]);

  const topPage = stack.entries.findLast((entry) => entry.kind === 'page' && !entry.leaving)!;
  const hidden = stack.entries.slice(0, stack.entries.indexOf(topPage));
  return (
    <StackContext value={stack}>
      {!around && <GlobalStyles styles={{ html: { overscrollBehavior: 'none' } }} />}
      <Frame data-root={around ? undefined : true}>
        {stack.entries.map((entry, place) => (
          <PageContext key={entry.id} value={entry}>
            <CoveredContext value={covered || hidden.includes(entry)}>
              <Layer entry={entry} active={entry === stack.top} hidden={hidden.includes(entry)}>
                {place === 0 ? children : entry.content}
              </Layer>
            </CoveredContext>
          </PageContext>
        ))}
      </Frame>
    </StackContext>
  );
}

const Frame = styled('div')({
  position: 'relative',
  height: '100%',
  overflow: 'hidden',
  '&[data-root]': {
    height: '100dvh',
    // Browsers of 2022 know no height without a phone's address bar: its tabs would lie below the screen.
    '@supports not (height: 100dvh)': { position: 'fixed', inset: 0, height: 'auto' },
  },
});

/** The nearest stack of pages. */
export function useNavigator(): PageStack {
  return useContext(StackContext);
}

/** The stack that covers the whole application. */
export function useRootNavigator(): PageStack {
  return useContext(StackContext).root;
}

/** The page, dialog or sheet that this component is part of: closes with a result, or goes back. */
export function usePage<T = void>(): PageEntry<T> {
  const stack = useContext(StackContext);
  return (useContext(PageContext) ?? stack.entries[0]) as PageEntry<T>;
}

/** Tells whether the person has gone on to nothing else, neither a page nor a tab, for what opens after a wait. */
export function useStillHere(): () => boolean {
  const page = usePage();
  const shown = useShown();
  return () => shown() && page.inFront;
}

/** Whether another page lies over this one, for what must rest meanwhile. */
export function useCovered(): boolean {
  return useContext(CoveredContext);
}

/**
 * Asked when the person wants to leave this page: false keeps it. `null` guards nothing. Closing the page with a
 * result asks nobody. What guards something `unsaved` is also asked before another section of a home takes its place.
 */
export function useBackGuard(guard: BackGuard | null, unsaved = false): void {
  const page = usePage();
  const ask = useEffectEvent(() => guard?.() ?? true);
  const guarding = guard !== null;
  useEffect(() => (guarding ? page.guard(() => ask(), unsaved) : undefined), [page, guarding, unsaved]);
}
