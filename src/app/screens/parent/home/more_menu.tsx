/*
 * Draws the places a parent can reach as foldable groups of rows, taken from the fixed list in
 * `moreGroups`. A tap on a row sends the entry's goal up to one function in MoreMenu, which either
 * calls back to the shell around it, for a tab or the notifications, or pushes a page on the
 * navigator. The unread counts travel the other way, down to the rows, and find their place by the
 * entry's title. Whether a group is folded is known to that group alone.
 */
import ChevronRight from '@mui/icons-material/ChevronRight';
import ExpandLess from '@mui/icons-material/ExpandLess';
import ExpandMore from '@mui/icons-material/ExpandMore';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { useDestinations } from '../../../destinations';
import { plural } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { wholeWords } from '../../../kit/cut_text';
import { IconTile } from '../../../kit/icon_tile';
import { InlineBadge } from '../../../kit/inline_badge';
import { Scroll } from '../../../kit/layout';
import { ListRow } from '../../../kit/list_row';
import { useNavigator } from '../../../navigation/navigator';
import { ParentPage } from '../../../shared/parent_space/parent_sections';
import type { ParentTab } from '../../../shared/parent_space/parent_tabs';
import type { AppState } from '../../../state/app_state';
import { alpha, PK, PRIMARY, tonec } from '../../../theme/palette';
import { type MoreEntry, type MoreGoal, type MoreGroup, moreGroups } from './more_entries';

interface MoreMenuProps {
  app: AppState;
  onTab: (tab: ParentTab) => void;
  onNotifications: () => void;
  unreadNotifications: number;
  unreadMessages: number;
}

/** Every place of the space, for a phone: four groups that fold. */
export function MoreMenu(props: MoreMenuProps) {
  const { app, onTab, onNotifications, unreadNotifications, unreadMessages } = props;
  const navigator = useNavigator();
  const { ReportProblemScreen } = useDestinations();
  // A numeric goal is a tab, a string is a place outside the tabs. The two special strings have to
  // be caught before the last branch, which takes whatever is left as a section for ParentPage. So
  // 1 calls onTab(1), and 'signaler' pushes the problem screen.
  const open = (goal: MoreGoal) => {
    if (typeof goal === 'number') onTab(goal);
    else if (goal === 'notifications') onNotifications();
    else if (goal === 'signaler') void navigator.push(<ReportProblemScreen app={app} screenName="Plus" />);
    else void navigator.push(<ParentPage app={app} section={goal} />);
  };
  // The keys are the titles as the rows show them: an entry renamed in `moreGroups` loses its
  // badge unless its key changes here too.
  const badges: Record<string, number> = { Notifications: unreadNotifications, Messages: unreadMessages };
  return (
    <Scroll>
      <Title>
        <h2>Toutes les rubriques</h2>
        <p>Tout se consulte et se fait dans l’application.</p>
      </Title>
      {moreGroups.map((group) => (
        <Group key={group.title} group={group} badges={badges} onOpen={open} />
      ))}
    </Scroll>
  );
}

interface GroupProps {
  group: MoreGroup;
  badges: Record<string, number>;
  onOpen: (goal: MoreGoal) => void;
}

function Group({ group: { title, icon: GroupIcon, entries }, badges, onOpen }: GroupProps) {
  // Groups start unfolded, and the choice lasts as long as the group stays mounted: leaving the
  // menu's tab and coming back unfolds them again.
  const [open, setOpen] = useState(true);
  const Fold = open ? ExpandLess : ExpandMore;
  return (
    <section aria-label={title}>
      <GroupHead aria-expanded={open} onClick={() => setOpen(!open)}>
        <GroupIcon sx={{ color: PRIMARY }} />
        <b>{title}</b>
        <span>
          <small>{`${entries.length} rubrique${plural(entries.length)}`}</small>
          <Fold sx={{ color: PK.muted }} />
        </span>
      </GroupHead>
      {open && (
        <Panel>
          {entries.map((entry) => (
            <EntryRow
              key={entry.title}
              entry={entry}
              badge={badges[entry.title]}
              onTap={() => onOpen(entry.goal)}
            />
          ))}
        </Panel>
      )}
    </section>
  );
}

/**
 * An entry without a count gets undefined and one with nothing unread gets 0; both are falsy, so
 * neither draws a badge. With 3 unread messages, the entry titled Messages gets 3.
 */
function EntryRow({ entry, badge, onTap }: { entry: MoreEntry; badge?: number; onTap: () => void }) {
  const { title, sub, icon, color } = entry;
  return (
    <Entry
      data-testid={`menu-${title}`}
      start={<IconTile icon={icon} color={tonec(color)} size={46} />}
      title={title}
      text={sub}
      end={
        <>
          {badge ? <InlineBadge badgeContent={badge} /> : null}
          <ChevronRight />
        </>
      }
      onClick={onTap}
    />
  );
}

const Title = styled('header')({
  marginBottom: 12,
  '& h2': { margin: '0 0 4px', color: PK.ink, fontSize: 24, fontWeight: 800 },
  '& p': { margin: 0, color: PK.body },
});

/**
 * The automatic left margin pushes the count and the arrow to the far end, and wrapping lets them
 * drop below a long title. `first-of-type` keeps that layout off the ripple, a further span that
 * ButtonBase adds after the children.
 */
const GroupHead = styled(ButtonBase)({
  flexWrap: 'wrap',
  gap: '4px 10px',
  width: '100%',
  padding: '10px 2px',
  borderRadius: 10,
  color: PK.ink,
  fontSize: 18,
  textAlign: 'left',
  '& > b': { ...wholeWords, minWidth: 0, fontWeight: 800 },
  '& > span:first-of-type': { display: 'flex', alignItems: 'center', gap: 4, marginLeft: 'auto' },
  '& small': {
    padding: '3px 10px',
    borderRadius: 20,
    backgroundColor: alpha(PRIMARY, 0.08),
    fontSize: 12,
  },
});

/**
 * Matches a row that directly follows another, so the lines fall between rows: four rows get three
 * lines, and none sits at the top of the panel.
 */
const Entry = styled(ListRow)({ '& + &': { borderTop: `1px solid ${PK.line}` } });
