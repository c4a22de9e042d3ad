import ArrowBack from '@mui/icons-material/ArrowBack';
import ArrowBackIosNew from '@mui/icons-material/ArrowBackIosNew';
import QuestionMark from '@mui/icons-material/QuestionMark';
import Button from '@mui/material/Button';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import type { ComponentProps, ReactNode, UIEvent } from 'react';
import { usePage } from '../navigation/navigator';
import { alpha, PK, PRIMARY } from '../theme/palette';
import { leavingIt } from './low_window';
import { scrolledByKeyboard } from './scrolled_by_keyboard';
import { useTabletEmbed } from './tablet_embed';

interface PageFrameProps {
  title: string;
  children: ReactNode;
  /** The content has no title of its own: beside the menu of a home too, the header says it. */
  untitled?: boolean;
  /** Opens the help of this page. */
  onHelp?: () => void;
  /** Stays under the content, which scrolls: a bar of actions, or the tabs of a space. */
  foot?: ReactNode;
}

/**
 * The frame of a page: a way back, the title, help, and the content, which scrolls. Beside the menu of a home it keeps
 * to a light header, because the home has its own bars.
 */
export function PageFrame({ children, foot, ...header }: PageFrameProps) {
  const embedded = useTabletEmbed();
  return (
    <PageColumn>
      {embedded ? <LightHeader {...header} /> : <TopBar {...header} />}
      <PageBody>{children}</PageBody>
      {foot}
    </PageColumn>
  );
}

type HeaderProps = Omit<PageFrameProps, 'children' | 'foot'>;

function TopBar({ title, onHelp }: HeaderProps) {
  const page = usePage();
  return (
    <Bar>
      <Tooltip title="Retour">
        <IconButton onClick={() => void page.back()} sx={{ color: PK.title }}>
          <ArrowBackIosNew sx={{ fontSize: 20 }} />
        </IconButton>
      </Tooltip>
      <h1>{title}</h1>
      {onHelp && <HelpButton onHelp={onHelp} />}
    </Bar>
  );
}

function LightHeader({ title, untitled = false, onHelp }: HeaderProps) {
  const page = usePage();
  const named = page.canGoBack || untitled;
  if (!named && !onHelp) return null;
  return (
    // The home's own bar is the banner.
    <Bar as="section" aria-label={title} data-light>
      {page.canGoBack && (
        <Button startIcon={<ArrowBack />} onClick={() => void page.back()}>
          Retour
        </Button>
      )}
      {named && <h1>{title}</h1>}
      {onHelp && <HelpButton onHelp={onHelp} />}
    </Bar>
  );
}

function HelpButton({ onHelp }: { onHelp: () => void }) {
  return (
    <Tooltip title="Aide">
      <IconButton
        onClick={onHelp}
        sx={{ marginLeft: 'auto', color: PRIMARY, backgroundColor: alpha(PRIMARY, 0.1) }}
      >
        <QuestionMark sx={{ fontSize: 20 }} />
      </IconButton>
    </Tooltip>
  );
}

/**
 * A page as high as the screen: its bars, and a `PageBody` that takes the rest. Where they would leave it too little, such
 * as above the keyboard of a phone held sideways, they scroll with it.
 */
export const PageColumn = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  height: '100%',
  overflow: 'auto',
  backgroundColor: PK.page,
});

const Bar = styled('header')({
  display: 'flex',
  alignItems: 'center',
  flex: 'none',
  minHeight: 56,
  padding: 'env(safe-area-inset-top) 10px 0 4px',
  '& h1': {
    flex: 1,
    minWidth: 0,
    margin: 0,
    // Keeps the second line of a long title off the edge.
    padding: '4px 0',
    color: PK.title,
    fontSize: 20,
    fontWeight: 800,
    lineHeight: 1.25,
  },
  '&[data-light]': {
    minHeight: 0,
    padding: '8px 16px 0 12px',
    '& h1': { padding: 4, fontSize: 17 },
  },
});

/** The content of a page: scrolls, and what stands in it keeps its height. */
export function PageBody(props: ComponentProps<typeof Body>) {
  return <Body ref={scrolledByKeyboard} onScroll={takeBarsAlong} {...props} />;
}

/**
 * Those above it that may leave: the place around would else wait until the content has come to its end. Not by
 * `scrollIntoView`, which also moves what a person sees of a page enlarged with two fingers.
 */
function takeBarsAlong({ currentTarget: body }: UIEvent<HTMLElement>) {
  if (body.scrollTop <= 0) return;
  for (let around = body.parentElement; around; around = around.parentElement) {
    const above = body.getBoundingClientRect().top - around.getBoundingClientRect().top;
    if (above > 0 && around.scrollHeight > around.clientHeight) around.scrollTop += above;
  }
}

const Body = styled('main')({
  display: 'flex',
  flexDirection: 'column',
  flex: 1,
  boxSizing: 'border-box',
  // A whole page by itself too.
  height: '100%',
  ...leavingIt('19ch'),
  overflow: 'auto',
  '&:last-child': { paddingBottom: 'env(safe-area-inset-bottom)' },
  // Above the keyboard of a phone, the line being written stays clear of the actions in sight.
  '&:has([data-in-page=true])': { scrollPaddingBottom: 80 },
  '& > *': { flexShrink: 0 },
});
