/*
 * Shows the two newest announcements in a card of the day page. NewsCard orders and cuts the list,
 * and NewsRow turns each announcement into a row with its category's colour and label. The big
 * form adds a picture and the audience. A tap on any row opens the announcements section, not the
 * single announcement.
 */
import Campaign from '@mui/icons-material/CampaignOutlined';
import ChevronRight from '@mui/icons-material/ChevronRight';
import { styled } from '@mui/material/styles';
import { newestFirst } from '../../../../core/rules/announcements';
import type { Announcement } from '../../../../core/server/endpoints/announcements';
import { text } from '../../../../core/server/readers';
import { Unavailable } from '../../../exchange/unavailable';
import { shortDateFr } from '../../../format/dates';
import { ds, joined } from '../../../format/texts';
import { SeeAll } from '../../../kit/buttons';
import { Card2 } from '../../../kit/cards';
import { fewLines } from '../../../kit/cut_text';
import { IconTile } from '../../../kit/icon_tile';
import { ListRow } from '../../../kit/list_row';
import { Tag } from '../../../kit/marks';
import { Nothing } from '../../../kit/notices';
import { AnnImage } from '../../../shared/ann_image';
import { annDate, annLook } from '../../../shared/ann_look';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { tintedTone } from '../../../theme/status_colors';
import type { PupilDay } from './pupil_day';

interface NewsCardProps {
  day: PupilDay;
  big?: boolean;
  title?: string;
}

/** The two latest announcements. */
export function NewsCard({ day, big = false, title = 'Annonces' }: NewsCardProps) {
  // The card says that there is none only for an answer that is an empty list; a null answer is
  // not taken for one, and it becomes [] just for the rows.
  const { answer, problem } = day.announcements;
  const open = () => day.open('annonces');
  return (
    <Card2
      icon={Campaign}
      plainIcon={big}
      title={title}
      trailing={<SeeAll onTap={open} />}
      data-testid="student-news"
    >
      {problem && <Unavailable problem={problem} />}
      {answer?.length === 0 && <Nothing>Aucune annonce pour le moment.</Nothing>}
      {newestFirst(answer ?? [])
        .slice(0, 2)
        .map((announcement, place) => (
          <NewsRow
            key={ds(announcement.id) || place}
            app={day.app}
            announcement={announcement}
            big={big}
            onTap={open}
          />
        ))}
    </Card2>
  );
}

interface NewsRowProps {
  app: AppState;
  announcement: Announcement;
  big: boolean;
  onTap: () => void;
}

function NewsRow({ app, announcement, big, onTap }: NewsRowProps) {
  const { id, title, category, audienceLabel, readAt, hasImage } = announcement;
  const { icon, color, label } = annLook(category);
  // The tag has little room, so it gets the first word of the label: 'Vie scolaire' would become
  // 'Vie'.
  const [kind] = label.split(' ');
  const day = shortDateFr(annDate(announcement));
  // Without an image the category's icon takes its place. The element is made in both forms but
  // placed only in the big one, so the small form never mounts AnnImage.
  const picture =
    hasImage === true ? (
      <AnnImage app={app} id={ds(id)} width={76} height={56} />
    ) : (
      <Picture>
        <IconTile icon={icon} color={color} size={56} />
      </Picture>
    );
  // Big titles are always heavy; in the small form the weight marks an announcement with no
  // readAt. The big form also drops a closing year, so '5 mars 2026' would become '5 mars', to
  // leave room for the audience.
  return (
    <Row
      data-strong={big || !readAt || undefined}
      start={big && picture}
      title={text(title)}
      text={big ? joined(day.replace(/ \d{4}$/, ''), text(audienceLabel)) : day}
      end={
        <>
          <Tag label={kind!} tone={tintedTone(color)} />
          <ChevronRight />
        </>
      }
      onClick={onTap}
    />
  );
}

/**
 * The line is drawn between neighbouring rows, so there is none above the first.
 */
const Row = styled(ListRow)({
  '& + &': { borderTop: `1px solid ${PK.lineSoft}` },
  '& b': { ...fewLines(2), fontSize: 14.5, fontWeight: 600 },
  '&[data-strong] b': { fontWeight: 800 },
});

/**
 * As wide as AnnImage, so titles line up with or without an image.
 */
const Picture = styled('span')({ display: 'grid', placeItems: 'center', flex: 'none', width: 76 });
