/*
 * Lists the sections of a space as rows to tap, in groups between an intro and a closing note. It
 * holds no state: the caller gives the groups, and a tap hands the section of its row to `open`,
 * which decides where that leads.
 */
import ChevronRight from '@mui/icons-material/ChevronRight';
import { styled } from '@mui/material/styles';
import { Panel } from '../../kit/cards';
import { PageIntro } from '../../kit/headings';
import type { Icon } from '../../kit/icon';
import { IconTile } from '../../kit/icon_tile';
import { InlineBadge } from '../../kit/inline_badge';
import { Scroll } from '../../kit/layout';
import { ListRow } from '../../kit/list_row';
import { PK, tonec } from '../../theme/palette';

/**
 * `section` is the React key of the row, the end of its test id and what `open` receives, so it
 * must not come twice in a group.
 */
export interface PlaceEntry<Section extends string> {
  section: Section;
  icon: Icon;
  color: string;
  title: string;
  text: string;
  /** How much is new there. */
  badge?: number;
}

interface PlacesMenuProps<Section extends string> {
  /** Under the title. */
  text: string;
  /**
   * The title is also the React key of its group, with '' for none: titles must differ, and at
   * most one group can go without.
   */
  groups: readonly { title?: string; entries: readonly PlaceEntry<Section>[] }[];
  /** At the end. */
  note: string;
  open: (section: Section) => void;
  /** Begins the key of each entry. */
  keyed: string;
}

/** The places of a space that have no tab on a phone. */
export function PlacesMenu<Section extends string>(props: PlacesMenuProps<Section>) {
  const { text: intro, groups, note, open, keyed } = props;
  // A `badge` of 0 takes the null branch like a missing one; with `&&` React would print the 0.
  return (
    <Scroll>
      <PageIntro title="Plus" text={intro} />
      {groups.map((group) => (
        <section key={group.title ?? ''}>
          {group.title && <GroupTitle>{group.title}</GroupTitle>}
          <Panel sx={{ paddingBlock: 0 }}>
            {group.entries.map(({ section, icon, color, title, text, badge }) => (
              <Entry
                key={section}
                data-testid={`${keyed}-${section}`}
                start={<IconTile icon={icon} color={tonec(color)} size={44} />}
                title={title}
                text={text}
                end={
                  <>
                    {badge ? <InlineBadge badgeContent={badge} /> : null}
                    <ChevronRight />
                  </>
                }
                onClick={() => open(section)}
              />
            ))}
          </Panel>
        </section>
      ))}
      <Note>{note}</Note>
    </Scroll>
  );
}

const GroupTitle = styled('h3')({ margin: '0 0 8px', color: PK.ink, fontSize: 17, fontWeight: 800 });

/**
 * The line belongs to a row that follows another: three rows show two lines, and none at the top
 * of the panel.
 */
const Entry = styled(ListRow)({ minHeight: 56, '& + &': { borderTop: `1px solid ${PK.line}` } });

const Note = styled('p')({ margin: 0, color: PK.muted, fontSize: 12, textAlign: 'center' });
