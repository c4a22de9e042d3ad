/*
 * Holds the pieces that the parts of a mission share: the head with its progress bars, the button
 * to quit, and the rows to choose from. They keep no state; what is selected or under way comes in
 * as props, and taps go back out through callbacks. Components pass their state to the styles
 * below through `data-` and `aria-` attributes, so the attribute names and the selectors must
 * change together.
 */
import Check from '@mui/icons-material/Check';
import Edit from '@mui/icons-material/EditOutlined';
import Button from '@mui/material/Button';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { drawnText } from '../../../kit/cut_text';
import type { Icon } from '../../../kit/icon';
import { IconTile } from '../../../kit/icon_tile';
import { SIDEWAYS } from '../../../kit/low_window';
import { usePage } from '../../../navigation/navigator';
import { LifeHeader, lifeAccent, lifeBg, lifeGreen, lifeInk } from '../../../shared/life/life_pieces';
import { fgc, fillc, linec, PK, solidc } from '../../../theme/palette';

interface RunHeadProps {
  title: string;
  subtitle: string;
  /** The part under way, from 1: the decisions, the lesson, the action. */
  part: 1 | 2 | 3;
  /**
   * Passed on to `LifeHeader` with the title and subtitle, since `RunHead` takes out `part` and
   * spreads the rest.
   */
  trailing?: ReactNode;
}

/** Above every part of a mission: what it is about, and how far it is. */
export function RunHead({ part, ...header }: RunHeadProps) {
  // There are four bars but parts run from 1 to 3, so the first bar is done from the start. In
  // part 2, bars 0 and 1 are done, bar 2 is the current one and bar 3 stays unmarked. The bars are
  // hidden from screen readers.
  return (
    <Head>
      <LifeHeader {...header} closes />
      <Bars aria-hidden>
        {[0, 1, 2, 3].map((place) => (
          <span key={place} data-state={place < part ? 'done' : place === part ? 'now' : undefined} />
        ))}
      </Bars>
    </Head>
  );
}

/**
 * Uses `back()` rather than `close()`, so that a back guard, such as the one `useRun` sets to
 * interrupt the play, has its turn before the page goes.
 */
export function QuitButton({ testId }: { testId?: string }) {
  const page = usePage();
  return (
    <Button onClick={() => void page.back()} data-testid={testId} sx={{ color: lifeAccent, fontWeight: 800 }}>
      Quitter
    </Button>
  );
}

interface OptionProps {
  /** Gives its letter. */
  place: number;
  text: string;
  selected: boolean;
  onTap: () => void;
  /** The student's own words. */
  own?: boolean;
  'data-testid': string;
}

/** One of the reactions, or of the actions, to choose from. */
export function Option({ place, text, selected, onTap, own = false, ...keyed }: OptionProps) {
  // `own || undefined` removes the attribute when false. React would write `data-own="false"`,
  // which the selector `[data-own]` still matches.
  return (
    <Choice {...keyed} aria-pressed={selected} data-own={own || undefined} onClick={onTap}>
      <Letter place={place} selected={selected} own={own} />
      <span>{text}</span>
    </Choice>
  );
}

export function Letter({
  place,
  selected,
  own = false,
}: {
  place: number;
  selected: boolean;
  own?: boolean;
}) {
  // Selection wins over `own`: a chosen row shows the check even when it holds the student's
  // words. Otherwise `place` counts from 0, so 0 gives A and 2 gives C; letters run out after
  // place 25.
  return (
    <Disc aria-hidden data-selected={selected || undefined}>
      {selected ? <Check /> : own ? <Edit /> : String.fromCharCode(65 + place)}
    </Disc>
  );
}

/** The title of a card, with its mark. */
export function CardTitle(props: { icon: Icon; color: string; bg: string; children: ReactNode }) {
  return (
    <TitleRow>
      <IconTile icon={props.icon} color={props.color} background={props.bg} size={40} />
      <h2>{props.children}</h2>
    </TitleRow>
  );
}

const TitleRow = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 10,
  marginBottom: 10,
  '& > h2': { flex: 1, minWidth: 0, margin: 0, fontSize: 17, fontWeight: 800, lineHeight: 1.25 },
});

/**
 * The background and `zIndex` are needed because the list scrolls beneath the head while it
 * sticks.
 */
const Head = styled('div')({
  position: 'sticky',
  top: 0,
  zIndex: 1,
  backgroundColor: lifeBg,
  // It would lie over the field that is written in.
  [SIDEWAYS]: { position: 'static' },
});

const Bars = styled('div')({
  display: 'flex',
  gap: 8,
  padding: '2px 16px 8px',
  '& > span': { flex: 1, height: 7, borderRadius: 4, backgroundColor: fillc('#EDE6DA') },
  '& > [data-state=done]': { backgroundColor: lifeGreen },
  '& > [data-state=now]': { backgroundColor: lifeAccent },
});

/**
 * `nth-of-type(2)` relies on the order in `Option`: the disc is the first span and the text the
 * second. The thin shadow thickens the border of a selected row without moving its content.
 */
const Choice = styled(ButtonBase)({
  display: 'flex',
  justifyContent: 'flex-start',
  gap: 12,
  boxSizing: 'border-box',
  width: '100%',
  minHeight: 62,
  padding: '11px 14px',
  border: `1.2px solid ${linec('#EDE6DA')}`,
  borderRadius: 16,
  backgroundColor: PK.surface,
  color: lifeInk,
  fontSize: 15.5,
  lineHeight: 1.35,
  textAlign: 'left',
  transition: 'background-color 200ms, border-color 200ms',
  '&[data-own]': { borderColor: linec('#E2D8C6') },
  '&[aria-pressed=true]': {
    borderColor: lifeAccent,
    backgroundColor: fillc('#F1EFFC'),
    boxShadow: `0 0 0 0.6px ${lifeAccent}`,
  },
  '& > span:nth-of-type(2)': { flex: 1, minWidth: 0 },
});

/**
 * `flex: 'none'` keeps the disc round; a long text beside it would otherwise squeeze its width.
 */
const Disc = styled('span')({
  ...drawnText,
  display: 'grid',
  placeItems: 'center',
  flex: 'none',
  width: 38,
  height: 38,
  borderRadius: '50%',
  backgroundColor: fillc('#F3EFE8'),
  color: fgc('#5B5346'),
  fontSize: 16,
  fontWeight: 800,
  '&[data-selected]': { backgroundColor: solidc(lifeAccent), color: '#FFFFFF' },
  '& > svg': { fontSize: 20 },
});
