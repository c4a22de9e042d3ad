/*
 * Draws the column of a space's sections: the establishment, the entries, then a line of help. The
 * selection is not kept here: `selected` comes in, a tap goes out through `onSelect`, and the
 * parent draws the menu again. `HomeFrame` uses it twice, standing at the side and in a drawer,
 * where a choice closes the drawer with the section as its result.
 */
import HeadsetMic from '@mui/icons-material/HeadsetMicOutlined';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { defaultBranding, primaryColor } from '../../../core/rules/branding';
import { fewLines } from '../../kit/cut_text';
import type { Icon } from '../../kit/icon';
import { InlineBadge } from '../../kit/inline_badge';
import { FADE } from '../../kit/scrolling_line';
import type { AppState } from '../../state/app_state';
import { blend, dayNight, PRIMARY, solidc } from '../../theme/palette';

/**
 * The order counts: `HomeFrame` takes the section of the first entry as the start of the home, and
 * marks its content `data-elsewhere` on the others.
 */
export interface MenuEntry<Section extends string = string> {
  readonly section: Section;
  readonly icon: Icon;
  readonly label: string;
}

export interface TabletMenuProps<Section extends string> {
  app: AppState;
  entries: readonly MenuEntry<Section>[];
  /**
   * Wider than `Section`, as a phone's last tab, 'plus', may be selected when the device is
   * turned; where no entry matches, none is highlighted.
   */
  selected: string;
  onSelect: (section: Section) => void;
  /** Counts shown on the entries, by section; 0 is not shown. */
  badges: Readonly<Record<string, number>>;
  /** Whose space it is: "Parent". */
  space: string;
  /**
   * Set by the drawer alone, to the id of its page.
   */
  id?: string;
}

/** The sections of a space, at the left of a wide screen. */
export function TabletMenu<Section extends string>(props: TabletMenuProps<Section>) {
  const { app, entries, selected, onSelect, badges, space, id } = props;
  const branding = app.branding ?? defaultBranding;
  // The first character of the name, or 'S' where the name is empty and gives none.
  const [letter = 'S'] = branding.name;
  return (
    <Menu id={id} aria-label="Menu" sx={{ backgroundColor: deep(primaryColor(branding)) }}>
      <Brand>
        <span aria-hidden>{letter.toUpperCase()}</span>
        <div>
          <b>{branding.name}</b>
          <small>{space.toUpperCase()}</small>
        </div>
      </Brand>
      <Entries>
        {entries.map(({ section, icon: EntryIcon, label }) => (
          <Entry
            key={section}
            data-testid={`side-${section}`}
            aria-current={section === selected ? 'page' : undefined}
            onClick={(event) => {
              // One that stood half under the edge.
              event.currentTarget.scrollIntoView({ block: 'nearest' });
              // Comes after the scroll, as in the drawer this closes the page on which the entry
              // stands.
              onSelect(section);
            }}
          >
            <EntryIcon />
            <span>{label}</span>
            <InlineBadge badgeContent={badges[section]} />
          </Entry>
        ))}
      </Entries>
      <Help>
        <HeadsetMic />
        <span>
          Besoin d’aide ? Écrivez à l’établissement depuis <b>« Messages ».</b>
        </span>
      </Help>
    </Menu>
  );
}

/** The establishment's colour, dark enough for white text. */
const deep = (colour: string) =>
  solidc(dayNight(blend('#0B1A3A', 0.55, colour), blend('#0B1A3A', 0.7, colour)));

/**
 * With `border-box` the safe-area insets count within the full height; added to it, they would
 * push the help line out of view.
 */
const Menu = styled('nav')({
  display: 'flex',
  flexDirection: 'column',
  flex: '1 0 auto',
  boxSizing: 'border-box',
  width: '100%',
  height: '100%',
  padding: 'env(safe-area-inset-top) 0 env(safe-area-inset-bottom) env(safe-area-inset-left)',
  color: '#FFFFFF',
});

const Brand = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 10,
  flex: 'none',
  padding: '16px 14px 12px',
  '& > span': {
    display: 'grid',
    placeItems: 'center',
    flex: 'none',
    width: 40,
    height: 40,
    borderRadius: 12,
    backgroundColor: solidc(PRIMARY),
    fontSize: 18,
    fontWeight: 800,
  },
  '& b': {
    ...fewLines(2),
    fontSize: 14,
    lineHeight: 1.25,
  },
  '& small': {
    display: 'inline-block',
    marginTop: 4,
    padding: '1px 8px',
    borderRadius: 10,
    backgroundColor: solidc(PRIMARY),
    fontSize: 10.5,
    fontWeight: 700,
    letterSpacing: 0.5,
  },
});

/**
 * `minHeight: 0` lets the list become shorter than its entries and scroll, while the brand above
 * and the help below keep their height.
 */
const Entries = styled('div')({
  flex: 1,
  minHeight: 0,
  overflow: 'auto',
  // Room for the last one to leave the fading edge, which tells that more follows.
  padding: `0 10px ${FADE}px`,
  scrollPaddingBottom: FADE,
  maskImage: `linear-gradient(to top, transparent, black ${FADE}px)`,
});

/**
 * The highlight hangs on `aria-current`, so what is seen and what a screen reader tells cannot
 * differ. The label takes the free width, which sends the badge to the right edge.
 */
const Entry = styled(ButtonBase)({
  justifyContent: 'flex-start',
  gap: 12,
  width: '100%',
  minHeight: 48,
  padding: '0 12px',
  borderRadius: 12,
  fontSize: 14,
  fontWeight: 500,
  textAlign: 'left',
  '& > span:first-of-type': { flex: 1, minWidth: 0 },
  '&[aria-current]': { backgroundColor: solidc(PRIMARY), fontWeight: 800 },
});

const Help = styled('p')({
  display: 'flex',
  gap: 10,
  flex: 'none',
  margin: 0,
  padding: '12px 16px 16px',
  fontSize: 12,
  lineHeight: 1.4,
  '& svg': { flex: 'none', fontSize: 20 },
  '& b': { fontWeight: 'inherit', whiteSpace: 'nowrap' },
});
