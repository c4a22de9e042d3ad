import ChevronRight from '@mui/icons-material/ChevronRight';
import { styled } from '@mui/material/styles';
import { Panel } from '../../../kit/cards';
import { PageIntro } from '../../../kit/headings';
import { IconTile } from '../../../kit/icon_tile';
import { InlineBadge } from '../../../kit/inline_badge';
import { Scroll } from '../../../kit/layout';
import { ListRow } from '../../../kit/list_row';
import { PK, tonec } from '../../../theme/palette';
import type { PupilSection } from '../sections';
import { moreGroups } from './more_entries';

interface MoreMenuProps {
  open: (section: PupilSection) => void;
  unreadNotifications: number;
}

/** The places that have no tab on a phone. */
export function MoreMenu({ open, unreadNotifications }: MoreMenuProps) {
  return (
    <Scroll>
      <PageIntro title="Plus" text="Tout ce que ton établissement a ouvert aux élèves." />
      {moreGroups(unreadNotifications).map((group) => (
        <section key={group.title}>
          <GroupTitle>{group.title}</GroupTitle>
          <Panel sx={{ paddingBlock: 0 }}>
            {group.entries.map(({ section, icon, color, title, text }) => (
              <Entry
                key={section}
                data-testid={`smenu-${section}`}
                start={<IconTile icon={icon} color={tonec(color)} size={44} />}
                title={title}
                text={text}
                end={
                  <>
                    {section === 'notifications' && <InlineBadge badgeContent={unreadNotifications} />}
                    <ChevronRight />
                  </>
                }
                onClick={() => open(section)}
              />
            ))}
          </Panel>
        </section>
      ))}
      <Note>
        Les paiements, la santé et les informations des autres élèves ne sont jamais visibles dans l’espace
        élève.
      </Note>
    </Scroll>
  );
}

const GroupTitle = styled('h3')({ margin: '0 0 8px', color: PK.ink, fontSize: 17, fontWeight: 800 });

const Entry = styled(ListRow)({ minHeight: 56, '& + &': { borderTop: `1px solid ${PK.line}` } });

const Note = styled('p')({ margin: 0, color: PK.muted, fontSize: 12, textAlign: 'center' });
