/*
 * Draws one announcement as a card that can be tapped, with its picture, title, date, audience,
 * the start of its body and its marks. The tablet flag moves the same parts around: the picture
 * goes from above the text to its right, and the category tag from the marks to the title. The
 * marks come from the announcement's own fields, so a row loses them when the list is given a
 * changed copy. Tapping hands the announcement to onOpen.
 */
import CalendarToday from '@mui/icons-material/CalendarTodayOutlined';
import ChevronRight from '@mui/icons-material/ChevronRight';
import Groups from '@mui/icons-material/GroupsOutlined';
import { styled } from '@mui/material/styles';
import { memo } from 'react';
import type { Announcement } from '../../../core/server/endpoints/announcements';
import { text } from '../../../core/server/readers';
import { shortDateTimeFr } from '../../format/dates';
import { ds, unbroken } from '../../format/texts';
import { TapCard } from '../../kit/cards';
import { fewLines } from '../../kit/cut_text';
import { IconTile } from '../../kit/icon_tile';
import { Tag } from '../../kit/marks';
import { AnnImage } from '../../shared/ann_image';
import { annDate, annLook } from '../../shared/ann_look';
import { isUnread } from '../../shared/notifications/notification_actions';
import type { AppState } from '../../state/app_state';
import { PK } from '../../theme/palette';
import { tintedTone } from '../../theme/status_colors';

interface AnnouncementRowProps {
  app: AppState;
  announcement: Announcement;
  tablet: boolean;
  onOpen: (announcement: Announcement) => void;
}

/** One announcement of the list. A school may have hundreds: a row is drawn again only when it has changed. */
export const AnnouncementRow = memo(({ app, announcement, tablet, onOpen }: AnnouncementRowProps) => {
  const { id, title, body, category, audienceLabel, hasImage, ackRequired, ackAt } = announcement;
  // Decides both the "Nouveau" tag and the heavier title.
  const unread = isUnread(announcement);
  const { icon, color, label } = annLook(category);
  // Stays true after the confirmation; the "À confirmer" tag also asks that ackAt be empty.
  const awaited = ackRequired === true;
  // Made once, then placed in one of two spots depending on the width.
  const kind = <Tag label={label} tone={tintedTone(color)} />;
  // Undefined leaves data-unread out altogether. React would write false as the text "false", and
  // the style below, which only asks whether the attribute is there, would still match.
  return (
    <Card
      data-testid={`ann-${ds(id)}`}
      data-unread={unread || undefined}
      onClick={() => onOpen(announcement)}
    >
      {!tablet && hasImage === true && <AnnImage app={app} id={ds(id)} height={150} />}
      <Line>
        <IconTile icon={icon} color={color} size={tablet ? 56 : 40} />
        <Words>
          <Title>
            <b>{unbroken(text(title))}</b>
            {tablet && kind}
          </Title>
          <Facts>
            <span>
              <CalendarToday />
              {shortDateTimeFr(annDate(announcement))}
            </span>
            {text(audienceLabel) && (
              <span>
                <Groups />
                {text(audienceLabel)}
              </span>
            )}
          </Facts>
          <Body>{unbroken(text(body))}</Body>
          {(!tablet || awaited) && (
            <Chips>
              {!tablet && kind}
              {unread && <Tag label="Nouveau" kind="info" />}
              {awaited && (ackAt ?? null) === null && <Tag label="À confirmer" kind="warning" />}
            </Chips>
          )}
        </Words>
        {tablet && hasImage === true && <AnnImage app={app} id={ds(id)} width={140} height={86} />}
        <ChevronRight sx={{ color: PK.faint }} />
      </Line>
    </Card>
  );
});

/**
 * The column puts the picture above the line of text. The unread rule must outweigh the one before
 * it, which its attribute selector ensures.
 */
const Card = styled(TapCard)({
  flexDirection: 'column',
  alignItems: 'stretch',
  marginBottom: 10,
  '& b': { color: PK.title, fontSize: 15.5, fontWeight: 700, overflowWrap: 'anywhere' },
  '&[data-unread] b': { fontWeight: 800 },
});

const Line = styled('span')({ display: 'flex', alignItems: 'flex-start', gap: 12 });

/**
 * A flex item does not shrink below its content by default; minWidth 0 lets long words wrap
 * instead of pushing the chevron out.
 */
const Words = styled('span')({ flex: 1, minWidth: 0, color: PK.body });

/**
 * Wrapping lets the category tag drop under a long title.
 */
const Title = styled('span')({ display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: 8 });

/**
 * The gap is 2px between wrapped lines and 14px between facts on the same line.
 */
const Facts = styled('span')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: '2px 14px',
  margin: '3px 0 5px',
  color: PK.muted,
  fontSize: 12.5,
  overflowWrap: 'anywhere',
  '& > span': { display: 'inline-flex', alignItems: 'center', gap: 5 },
  '& svg': { fontSize: 15 },
});

/**
 * The body is cut here; opening the announcement shows it whole.
 */
const Body = styled('span')({ ...fewLines(2), lineHeight: 1.4 });

const Chips = styled('span')({ display: 'flex', flexWrap: 'wrap', gap: 6, marginTop: 8 });
