/*
 * Shows the announcement of the school above the list of courses. The document it names is looked
 * up in the courses at hand: if found, the card is a row that opens it, otherwise a row that only
 * informs. Both carry the same icon and words.
 */
import ChevronRight from '@mui/icons-material/ChevronRight';
import Notifications from '@mui/icons-material/NotificationsNone';
import { styled } from '@mui/material/styles';
import type { CourseBanner, Courses } from '../../../core/server/endpoints/pupil';
import { text } from '../../../core/server/readers';
import { FactRow, ListRow } from '../../kit/list_row';
import { PRIMARY } from '../../theme/palette';
import type { CourseSpace } from './course_copies';
import { CourseCard } from './course_parts';
import { bannerTarget } from './courses';
import { useOpenDocument } from './use_open_document';

interface CourseBannerCardProps {
  space: CourseSpace;
  banner: CourseBanner;
  courses: Courses;
}

/** What the school has to tell of its courses. It may lead to a document. */
export function CourseBannerCard({ space, banner, courses }: CourseBannerCardProps) {
  // Called even when there is no target, since hooks must run in the same order at each render.
  const openDocument = useOpenDocument(space);
  // Undefined without an identifier, or when the list no longer holds it.
  const target = bannerTarget(banner, courses);
  const words = {
    start: <Notifications sx={{ color: PRIMARY, fontSize: 26 }} />,
    title: text(banner.title),
    text: text(banner.text),
  };
  return (
    <Banner data-testid="cours-banniere">
      {target ? (
        <ListRow {...words} end={<ChevronRight />} onClick={() => openDocument(target)} />
      ) : (
        <FactRow {...words} />
      )}
    </Banner>
  );
}

const Banner = styled(CourseCard)({ padding: '4px 14px', borderLeft: `4px solid ${PRIMARY}` });
