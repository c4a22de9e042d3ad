/*
 * Lays out the start of the courses from the list that the school gave. One subject may be
 * featured with its new chapters; the others follow as plain rows, and a tap on a subject pushes
 * its page. The copies are watched for the closing note, which tells how many documents are kept.
 */
import MenuBook from '@mui/icons-material/MenuBookOutlined';
import type { CourseBanner, CourseGroup, Courses } from '../../../core/server/endpoints/pupil';
import { isObject, objects, text } from '../../../core/server/readers';
import { ds } from '../../format/texts';
import { Kick } from '../../kit/headings';
import { EmptyState } from '../../kit/notices';
import { useNavigator } from '../../navigation/navigator';
import { useObservable } from '../../use_observable';
import { CoursGroupPage } from './cours_group_page';
import { CourseBannerCard } from './course_banner_card';
import type { CourseSpace } from './course_copies';
import { CourseCard, CourseHead, KeptNote, OfflineNotice } from './course_parts';
import { coursesKicker, featuredGroup } from './courses';
import { FeaturedCard } from './featured_card';
import { GroupRow } from './group_row';

interface CourseListProps {
  space: CourseSpace;
  courses: Courses;
  offline: boolean;
}

/** The subjects: the one with the latest documents first, with what is new in it. */
export function CourseList({ space, courses, offline }: CourseListProps) {
  const { academy } = space;
  // Watching also covers the flag full, read at the end: the closing note disappears only when
  // nothing is kept and the device has refused something.
  const kept = useObservable(space.copies).all;
  const navigator = useNavigator();
  // The pushed page receives the group as it stood at the tap.
  const openGroup = (group: CourseGroup) =>
    void navigator.push(<CoursGroupPage space={space} group={group} />);

  // The order given by the school, from which each place is taken. With a, b, c and b featured, c
  // keeps place 2 and so its colour.
  const groups = objects<CourseGroup>(courses.groups);
  // Null at a university or when nothing is new. All subjects then go into the one card, without
  // the heading above it.
  const featured = featuredGroup(courses, academy);
  // Compared by identity, like indexOf below: objects must hand out the same group objects at each
  // call, not copies.
  const others = groups.filter((group) => group !== featured);
  // The empty notice does not replace the subjects: if current is false and there are groups, both
  // show.
  return (
    <>
      {offline && (
        <OfflineNotice data-testid="cours-hors-connexion">
          Hors connexion : les documents enregistrés sur ce téléphone restent lisibles.
        </OfflineNotice>
      )}
      <CourseHead kicker={coursesKicker(courses, academy)} title="Mes cours" />
      {(courses.current === false || groups.length === 0) && (
        <EmptyState
          icon={MenuBook}
          title="Aucun document pour le moment"
          text={
            text(courses.message) ||
            `Les documents de vos ${academy ? 'UE' : 'matières'} apparaîtront ici dès leur publication.`
          }
        />
      )}
      {isObject<CourseBanner>(courses.banner) && (
        <CourseBannerCard space={space} banner={courses.banner} courses={courses} />
      )}
      {featured && (
        <FeaturedCard
          space={space}
          group={featured}
          place={groups.indexOf(featured)}
          onTap={() => openGroup(featured)}
        />
      )}
      {featured && others.length > 0 && <Kick sx={{ mb: 1, fontSize: 13 }}>TOUTES MES MATIÈRES</Kick>}
      {others.length > 0 && (
        <CourseCard>
          {others.map((group) => (
            <GroupRow
              key={ds(group.id)}
              group={group}
              place={groups.indexOf(group)}
              onTap={() => openGroup(group)}
            />
          ))}
        </CourseCard>
      )}
      {(kept.size > 0 || !space.copies.full) && <KeptNote count={kept.size} />}
    </>
  );
}
