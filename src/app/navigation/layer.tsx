import ErrorOutline from '@mui/icons-material/ErrorOutlineOutlined';
import { styled } from '@mui/material/styles';
import { type KeyboardEvent, type ReactNode, Suspense, useEffect, useRef } from 'react';
import { MBtn } from '../kit/buttons';
import { ErrorBoundary } from '../kit/error_boundary';
import { EmptyState, Waiting } from '../kit/notices';
import { dayNight, PK } from '../theme/palette';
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
  const frame = useRef<HTMLDivElement>(null);

  useEffect(() => {
    if (!active || !frame.current) return;
    if (!entry.canGoBack && !entry.refocus) return;
    if (frame.current.contains(document.activeElement)) return;
    const back = entry.refocus;
    const target = back?.isConnected && back !== document.body ? back : frame.current;
    (target as HTMLElement).focus({ preventScroll: true });
  }, [active, entry]);

  const leaving = entry.leaving;
  useEffect(() => {
    if (!leaving) return;
    const faded = setTimeout(() => entry.stack.forget(entry), FADE);
    return () => clearTimeout(faded);
  }, [leaving, entry]);

  const shared = { ref: frame, inert: !active, tabIndex: -1, 'data-leaving': leaving || undefined };
  const content = (
    <ErrorBoundary fallback={() => <BrokenPage entry={entry} />}>
      <Suspense fallback={<Waiting />}>{children}</Suspense>
    </ErrorBoundary>
  );
  if (entry.kind === 'page') {
    return (
      <PageLayer {...shared} data-hidden={hidden || undefined} data-first={!entry.canGoBack || undefined}>
        {content}
      </PageLayer>
    );
  }

  const dismiss = () => void entry.back();
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key === 'Escape' && !event.defaultPrevented) dismiss();
  };
  return (
    <Scrim {...shared} data-kind={entry.kind} onKeyDown={onKeyDown}>
      <Outside onClick={dismiss} />
      <Panel role="dialog" aria-modal aria-labelledby={entry.id}>
        {entry.kind === 'sheet' && <SheetHandle onDragged={dismiss} />}
        {content}
      </Panel>
    </Scrim>
  );
}

/** A page that was never loaded on this device, or that failed while it was drawn: the others go on. */
function BrokenPage({ entry }: { entry: PageEntry }) {
  const leave = () => (entry.canGoBack ? entry.close() : location.reload());
  return (
    <EmptyState
      icon={ErrorOutline}
      title="Cette page n’a pas pu s’ouvrir"
      text="Vérifiez la connexion de l’appareil, puis réessayez."
      action={<MBtn secondary label={entry.canGoBack ? 'Retour' : 'Recharger'} onTap={leave} />}
    />
  );
}

const Base = styled('div')({
  position: 'absolute',
  inset: 0,
  outline: 'none',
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
  background: 'rgba(15, 23, 42, 0.45)',
  animation: 'scrim-in 120ms',
  '@keyframes scrim-in': { from: { opacity: 0 } },
  '&[data-kind="sheet"]': { alignItems: 'flex-end', padding: '48px 0 0' },
});

/** Around the panel: a touch there asks to leave. */
const Outside = styled('div')({ position: 'absolute', inset: 0 });

const Panel = styled('div')({
  position: 'relative',
  display: 'flex',
  flexDirection: 'column',
  width: '100%',
  maxWidth: 480,
  maxHeight: '100%',
  overflow: 'auto',
  borderRadius: 20,
  background: PK.surface,
  // By night the page around is as dark as the panel.
  boxShadow: `0 0 0 1px ${dayNight('transparent', '#2A3458')}`,
  '[data-kind="sheet"] > &': {
    maxWidth: 640,
    borderRadius: '22px 22px 0 0',
    paddingBottom: 'env(safe-area-inset-bottom)',
    animation: 'sheet-in 180ms ease-out',
  },
  '@keyframes sheet-in': { from: { transform: 'translateY(48px)' } },
});
