/*
 * Lays out a page with its tabs, choosing between a bottom bar and a left rail by the width. Both
 * take the same tab props and report a choice by its position through `onSelect`; the selected
 * position is held by the caller. The content sits between the two possible places of the tabs and
 * scrolls by itself, so the tabs stay in view.
 */
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { InlineBadge } from '../kit/inline_badge';
import { homeShare } from '../kit/low_window';
import { PageColumn } from '../kit/page_frame';
import { TabBar, type TabBarProps } from '../kit/tab_bar';
import { alpha, inkc, PK, PRIMARY } from '../theme/palette';
import { useIsWide } from '../use_is_wide';

/**
 * The test id is left out because the frame builds it from `space`, with an ending that tells the
 * rail from the bar.
 */
interface TabFrameProps extends Omit<TabBarProps, 'data-testid'> {
  /** Names its tabs: `direction-nav`, or `direction-rail` at the left. */
  space?: string;
  children: ReactNode;
}

/**
 * A home with the same tabs at every width: in a bar at the bottom, and from 700 wide in a rail at the left. The page
 * keeps its place beside either, so that turning the device loses nothing of it.
 */
export function TabFrame({ children, space, ...tabs }: TabFrameProps) {
  const wide = useIsWide();
  // The content must stay the middle child. An absent rail still leaves `false` in the first slot,
  // so React finds the content at the same position at either width and keeps its state.
  // `data-elsewhere` is there only when a tab other than the first is selected; `undefined` drops
  // the attribute, where `false` would be written out as text.
  return (
    <PageColumn sx={{ flexDirection: wide ? 'row' : 'column' }}>
      {wide && <TabRail {...tabs} data-testid={space && `${space}-rail`} />}
      <Content data-elsewhere={tabs.selected > 0 || undefined}>{children}</Content>
      {!wide && <TabBar {...tabs} data-testid={space && `${space}-nav`} />}
    </PageColumn>
  );
}

/**
 * `place` is the index in `tabs`, compared with `selected` and handed to `onSelect`, so both sides
 * must count in the same order from 0. Labels serve as keys and have to differ from one another.
 */
function TabRail({ tabs, selected, onSelect, 'data-testid': testId }: TabBarProps) {
  return (
    <Rail data-testid={testId}>
      {tabs.map(({ label, icon, selectedIcon, badge }, place) => {
        const TabIcon = place === selected ? selectedIcon : icon;
        return (
          <Place
            key={label}
            aria-current={place === selected ? 'page' : undefined}
            onClick={() => onSelect(place)}
          >
            <span>
              <TabIcon />
              <InlineBadge badgeContent={badge} />
            </span>
            {label}
          </Place>
        );
      })}
    </Rail>
  );
}

/**
 * The zero minimums let this flex child become smaller than what it holds. Without them a long
 * page would push the tabs out instead of scrolling here.
 */
const Content = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  flex: 1,
  minWidth: 0,
  minHeight: 0,
  overflow: 'auto',
  '& > main': homeShare,
});

/**
 * The safe-area insets are added at the top and left, where the rail meets the edges of the
 * screen.
 */
const Rail = styled('nav')({
  display: 'flex',
  flexDirection: 'column',
  gap: 4,
  flex: 'none',
  overflowY: 'auto',
  padding: 'calc(8px + env(safe-area-inset-top)) 6px 8px calc(6px + env(safe-area-inset-left))',
  borderRight: `1px solid ${PK.line}`,
  backgroundColor: PK.surface,
});

/**
 * Tabs keep their height, so a low window makes the rail scroll rather than squeeze them. The
 * selected look hangs on `aria-current`, and goes if that attribute does.
 */
const Place = styled(ButtonBase)({
  flexDirection: 'column',
  flex: 'none',
  gap: 4,
  width: 76,
  minHeight: 64,
  padding: '6px 2px',
  borderRadius: 14,
  color: PK.text2,
  fontSize: 12,
  fontWeight: 600,
  '& > span:first-of-type': {
    display: 'flex',
    alignItems: 'center',
    padding: '3px 16px',
    borderRadius: 16,
  },
  '&[aria-current]': { color: inkc(PRIMARY), fontWeight: 800 },
  '&[aria-current] > span:first-of-type': { backgroundColor: alpha(PRIMARY, 0.16) },
});
