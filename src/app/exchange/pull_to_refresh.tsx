/*
 * Follows one finger that pulls the content down from its top and calls `onRefresh` if it is let
 * go at the full distance. The touch handlers pass the gesture on through two refs, for where it
 * began and how far it has come, while state draws the sign: an arrow during the pull, then a
 * spinner until the refresh has ended.
 */
import Refresh from '@mui/icons-material/Refresh';
import CircularProgress from '@mui/material/CircularProgress';
import { styled } from '@mui/material/styles';
import { type ReactNode, type TouchEvent, useRef, useState } from 'react';
import { PK, PRIMARY } from '../theme/palette';

/** How far the finger goes, and how far the sign follows it. */
const FAR_ENOUGH = 120;
/**
 * At the full 120 pixels the sign has moved down by 60, which from its place at -40 leaves it 20
 * below the top.
 */
const FOLLOWS = 0.5;

interface PullToRefreshProps {
  /** The sign goes once this has ended. */
  onRefresh: () => unknown;
  children: ReactNode;
}

/** Content that asks for fresh data when it is pulled down from its top. */
export function PullToRefresh({ onRefresh, children }: PullToRefreshProps) {
  // Null while no pull is under way, also for a touch that began with several fingers or in
  // scrolled content: `move` then does nothing.
  const start = useRef<number | null>(null);
  // The same as `pulled`, but readable at once by `up`, without waiting for a new drawing.
  const distance = useRef(0);
  const [pulled, setPulled] = useState(0);
  const [refreshing, setRefreshing] = useState(false);
  const pull = (to: number) => {
    // Kept from 0 to 120: a finger 200 pixels down counts as 120, so comparing with `FAR_ENOUGH`
    // for equality is enough.
    distance.current = Math.min(FAR_ENOUGH, Math.max(0, to));
    setPulled(distance.current);
  };

  const down = (event: TouchEvent<HTMLElement>) => {
    // Content inside other content reloads alone.
    event.stopPropagation();
    const alone = event.touches.length === 1;
    start.current = alone && atTop(event.target as Element) ? event.touches[0]!.clientY : null;
  };
  const move = (event: TouchEvent<HTMLElement>) => {
    if (start.current !== null) pull(event.touches[0]!.clientY - start.current);
  };
  const release = () => {
    start.current = null;
    pull(0);
  };
  const up = async () => {
    // Read before `release`, which sets the distance back to 0.
    const far = distance.current === FAR_ENOUGH;
    release();
    if (!far) return;
    setRefreshing(true);
    await onRefresh();
    setRefreshing(false);
  };
  return (
    <Place onTouchStart={down} onTouchMove={move} onTouchEnd={() => void up()} onTouchCancel={release}>
      {pulled > 0 && (
        <Sign
          aria-hidden
          data-ready={pulled === FAR_ENOUGH || undefined}
          style={{ transform: `translateY(${pulled * FOLLOWS}px) rotate(${pulled * 2}deg)` }}
        >
          <Refresh />
        </Sign>
      )}
      {refreshing && pulled === 0 && (
        <Sign style={{ transform: `translateY(${FAR_ENOUGH * FOLLOWS}px)` }}>
          <CircularProgress size={24} aria-label="Chargement" />
        </Sign>
      )}
      {children}
    </Place>
  );
}

/** Whether nothing around the touched element is scrolled down. */
function atTop(touched: Element): boolean {
  // Climbs to the root of the document, beyond this component: a list inside that is scrolled by
  // 40 pixels prevents the pull just as a scrolled page does.
  for (let element: Element | null = touched; element; element = element.parentElement) {
    if (element.scrollTop > 0) return false;
  }
  return true;
}

const Place = styled('div')({
  position: 'relative',
  display: 'flex',
  flexDirection: 'column',
  flex: '1 0 auto',
});

/**
 * Rests just above the content, as -40 is its own height, and is centred by half its width.
 */
const Sign = styled('div')({
  position: 'absolute',
  top: -40,
  left: 'calc(50% - 20px)',
  zIndex: 1,
  display: 'grid',
  placeItems: 'center',
  width: 40,
  height: 40,
  borderRadius: '50%',
  backgroundColor: PK.surface,
  color: PK.muted,
  boxShadow: '0 2px 8px rgba(15, 23, 42, 0.25)',
  '&[data-ready]': { color: PRIMARY },
});
