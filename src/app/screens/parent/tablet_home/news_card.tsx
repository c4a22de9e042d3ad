/*
 * Shows the three newest announcements and marks the unread ones in heavier type. The card looks
 * at the read result in two ways: a problem is reported as such, while an answer that is an empty
 * list gets a line saying that there is no news. Touching a row does the same as the button at the
 * top, since both call the one handler.
 */
import Campaign from '@mui/icons-material/CampaignOutlined';
import { styled } from '@mui/material/styles';
import { newestFirst } from '../../../../core/rules/announcements';
import type { Announcement } from '../../../../core/server/endpoints/announcements';
import { text } from '../../../../core/server/readers';
import type { OptionalRead } from '../../../exchange/optional_read';
import { Unavailable } from '../../../exchange/unavailable';
import { shortDateFr } from '../../../format/dates';
import { ds } from '../../../format/texts';
import { SeeAll } from '../../../kit/buttons';
import { Card2 } from '../../../kit/cards';
import { IconTile } from '../../../kit/icon_tile';
import { cutRow, ListRow } from '../../../kit/list_row';
import { Nothing } from '../../../kit/notices';
import { annDate, annLook } from '../../../shared/ann_look';
import { tonec } from '../../../theme/palette';

interface NewsCardProps {
  announcements: OptionalRead<Announcement[]>;
  onAll: () => void;
}

/** The latest announcements of the school. */
export function NewsCard({ announcements, onAll }: NewsCardProps) {
  // Sorting must come before the cut, or the three kept would depend on the server's order. A
  // failed read gives no rows, which leaves the problem alone on the card.
  const latest = newestFirst(announcements.answer ?? []).slice(0, 3);
  return (
    <Card2
      icon={Campaign}
      color={tonec('#DC2626')}
      title="Dernières nouvelles"
      trailing={<SeeAll label="Voir toutes" onTap={onAll} />}
    >
      {announcements.problem && <Unavailable problem={announcements.problem} />}
      {announcements.answer?.length === 0 && (
        <Nothing>
          Aucune annonce pour le moment. Les informations de l’établissement apparaîtront ici dès leur
          publication.
        </Nothing>
      )}
      {latest.map((announcement) => (
        <AnnouncementRow
          key={ds(announcement.id)}
          data-unread={!announcement.readAt || undefined}
          start={<IconTile {...annLook(announcement.category)} size={40} />}
          title={text(announcement.title)}
          text={text(announcement.body)}
          end={<time>{shortDateFr(annDate(announcement))}</time>}
          onClick={onAll}
        />
      ))}
    </Card2>
  );
}

/**
 * The `[data-unread]` selector matches on presence, whatever the value. That is why the row passes
 * undefined, and not false, once `readAt` is set: React then omits the attribute, whereas false
 * would be written out and still match.
 */
const AnnouncementRow = styled(ListRow)({
  ...cutRow,
  '&[data-unread] b': { fontWeight: 800 },
});
