import { styled } from '@mui/material/styles';
import { type FormEvent, type ReactNode, type RefObject, Suspense, useEffect, useRef } from 'react';
import { ErrorBoundary } from '../kit/error_boundary';
import { SIDEWAYS } from '../kit/low_window';
import { Waiting } from '../kit/notices';
import { dayNight, PK } from '../theme/palette';
import { BrokenPage } from './broken_page';
import { useLayerFocus } from './layer_focus';
import { useOwnPresses } from './own_presses';
import type { PageEntry } from './page_stack';
import { SheetHandle } from './sheet_handle';

const FADE = 120;

interface LayerProps {
  entry: PageEntry;
  /** On top of its stack: the only one that can be touched. */
  active: boolean;
  /** Under another page. */
  hidden: boolean;
  children: ReactNode;
}

/** Draws one entry of a stack over the ones before it. */
export function Layer({ entry, active, hidden, children }: LayerProps) {
  const focused = useLayerFocus(entry, active);
  const { onInput, leave } = useWayOut(entry, focused);
  useFading(entry);
  const state = {
    inert: !active,
    'data-leaving': entry.leaving || undefined,
    onClickCapture: useOwnPresses(active),
  };
  const content = (
    <ErrorBoundary fallback={() => <BrokenPage entry={entry} />}>
      <Suspense fallback={<Waiting />}>{children}</Suspense>
    </ErrorBoundary>
  );
  if (entry.kind !== 'page') {
    return (
      <Scrim {...state} data-kind={entry.kind}>
        <Outside onClick={leave} />
        <Panel
          ref={focused}
          tabIndex={-1}
          role="dialog"
          aria-modal
          aria-labelledby={entry.id}
          onInput={onInput}
        >
          {entry.kind === 'sheet' && <SheetHandle onClose={() => void entry.back()} />}
          {content}
        </Panel>
        {active && <Escape onPressed={leave} />}
      </Scrim>
    );
  }
  return (
    <PageLayer
      {...state}
      ref={focused}
      tabIndex={-1}
      data-hidden={hidden || undefined}
      data-first={!entry.canGoBack || undefined}
      onInput={onInput}
    >
      {content}
    </PageLayer>
  );
}

/**
 * What a touch beside a panel does, and Escape: they close it, unless something was typed there. The first then only puts
 * the keyboard away.
 */
function useWayOut(entry: PageEntry, panel: RefObject<HTMLElement | null>) {
  const held = useRef(false);
  const onInput = ({ nativeEvent }: FormEvent) => {
    // Lists and boxes to tick tell a plain event.
    if (!(nativeEvent instanceof InputEvent)) return;
    held.current = true;
    entry.typed = true;
  };
  const leave = () => {
    if (!held.current) return void entry.back();
    held.current = false;
    panel.current?.focus({ preventScroll: true });
  };
  return { onInput, leave };
}

function useFading(entry: PageEntry): void {
  const { leaving } = entry;
  useEffect(() => {
    if (!leaving) return;
    const still = matchMedia('(prefers-reduced-motion: reduce)').matches;
    const faded = setTimeout(() => entry.stack.forget(entry), still ? 0 : FADE);
    return () => clearTimeout(faded);
  }, [leaving, entry]);
}

/** Wherever the focus is. A menu that is open takes the key for itself. */
function Escape({ onPressed }: { onPressed: () => void }) {
  useEffect(() => {
    const pressed = ({ key, defaultPrevented }: KeyboardEvent) => {
      if (key === 'Escape' && !defaultPrevented) onPressed();
    };
    window.addEventListener('keydown', pressed);
    return () => window.removeEventListener('keydown', pressed);
  });
  return null;
}

const Base = styled('div')({
  position: 'absolute',
  inset: 0,
  outline: 'none',
  // What a page raises above its own content must not rise above the next page.
  isolation: 'isolate',
  '&[data-leaving]': { opacity: 0, transition: `opacity ${FADE}ms` },
  '@media (prefers-reduced-motion: reduce)': {
    '&, & > *': { animation: 'none !important', transition: 'none !important' },
  },
});

const PageLayer = styled(Base)({
  overflow: 'auto',
  background: PK.page,
  '&:not([data-first])': { animation: 'page-in 160ms ease-out' },
  '@keyframes page-in': { from: { opacity: 0, transform: 'translateX(24px)' } },
  // Only once the page above has come in.
  '&[data-hidden]': { visibility: 'hidden', transition: 'visibility 0s 160ms' },
});

const Scrim = styled(Base)({
  display: 'flex',
  justifyContent: 'center',
  alignItems: 'center',
  padding: 24,
  [SIDEWAYS]: { padding: '8px 24px' },
  background: 'rgba(15, 23, 42, 0.45)',
  animation: 'scrim-in 120ms',
  '@keyframes scrim-in': { from: { opacity: 0 } },
  '&[data-kind="sheet"]': { alignItems: 'flex-end', padding: '48px 0 0' },
  '&[data-kind="drawer"]': { justifyContent: 'flex-start', alignItems: 'stretch', padding: 0 },
});

/** Around the panel: a touch there asks to leave. */
const Outside = styled('div')({ position: 'absolute', inset: 0 });

const Panel = styled('div')({
  outline: 'none',
  position: 'relative',
  display: 'flex',
  flexDirection: 'column',
  width: '100%',
  maxWidth: 480,
  maxHeight: '100%',
  overflow: 'auto',
  // The line being written stays clear of the buttons in sight.
  scrollPaddingBottom: 80,
  borderRadius: 20,
  '--panel': dayNight('#FFFFFF', '#1B2340'),
  background: 'var(--panel)',
  // By night the page around is as dark as the panel.
  boxShadow: `0 0 0 1px ${dayNight('transparent', '#2A3458')}`,
  '[data-kind="sheet"] > &': {
    maxWidth: 640,
    borderRadius: '22px 22px 0 0',
    background: PK.surface,
    paddingBottom: 'env(safe-area-inset-bottom)',
    animation: 'sheet-in 180ms ease-out',
  },
  '@keyframes sheet-in': { from: { transform: 'translateY(48px)' } },
  '[data-kind="drawer"] > &': {
    width: 270,
    borderRadius: 0,
    animation: 'drawer-in 180ms ease-out',
  },
  '@keyframes drawer-in': { from: { transform: 'translateX(-270px)' } },
});
