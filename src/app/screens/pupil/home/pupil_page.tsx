/*
 * Maps a section of the pupil's space to the page that shows it. Pages with a frame of their own
 * are returned straight from the switch; the rest come from a table and are wrapped in a PageFrame
 * titled from sideEntries. Pages that lead elsewhere do so through open, and the messages page
 * reports changes through onMessages.
 */
import { memo } from 'react';
import { schoolClock } from '../../../../core/server/school_clock';
import { useDestinations } from '../../../destinations';
import { Scroll } from '../../../kit/layout';
import { PageFrame } from '../../../kit/page_frame';
import { FirstStepsCard } from '../../../shared/first_steps/first_steps_card';
import { MessagesSection } from '../../../shared/messages/messages_section';
import { StudentTimetable } from '../../../shared/timetable/student_timetable';
import type { AppState } from '../../../state/app_state';
import { useIsWide } from '../../../use_is_wide';
import { DocumentsPage } from '../documents_page';
import { PresencesPage } from '../presences_page';
import type { PupilSection } from '../sections';
import { StudentAccueil } from '../student_accueil';
import { StudentGrades } from '../student_grades';
import { sideEntries } from './side_entries';

interface PupilPageProps {
  app: AppState;
  section: PupilSection;
  /** Leads to another place of the space. */
  open: (section: PupilSection) => void;
  /** A conversation was read or written. */
  onMessages: () => void;
}

/** What a place of the pupil's space shows, under a tab, beside the menu or over the home. */
export const PupilPage = memo(function PupilPage({ app, section, open, onMessages }: PupilPageProps) {
  // This must stay above the switch, since a hook may not be called in some cases only.
  const pages = useDestinations();
  // The returns also narrow the type of section, which lets it index the table below, where these
  // four have no key. A new section needs a case here or an entry there.
  switch (section) {
    // These bring their own frame.
    case 'devoirs':
      return <pages.HomeworkPage app={app} pupil />;
    case 'annonces':
      return <pages.AnnouncementsPage app={app} />;
    case 'notifications':
      return <pages.NotificationsPage app={app} />;
    case 'parametres':
      return <pages.SettingsScreen app={app} />;
  }
  // The entries are functions so that only the chosen page is built; the school clock, for one, is
  // read only for the timetable.
  const content = {
    accueil: () => <Accueil app={app} open={open} />,
    edt: () => <StudentTimetable app={app} start={schoolClock.now()} />,
    cours: () => <pages.CoursPage app={app} academy={false} />,
    annales: () => <pages.AnnalesPage app={app} university={false} />,
    notes: () => <StudentGrades app={app} />,
    presences: () => <PresencesPage app={app} />,
    messages: () => <MessagesSection app={app} onChanged={onMessages} />,
    documents: () => <DocumentsPage app={app} />,
  }[section];
  // The titles are the labels of the tablet's menu. A section in the table therefore needs an
  // entry in sideEntries, or this destructuring throws.
  const { label } = sideEntries.find((entry) => entry.section === section)!;
  return <PageFrame title={label}>{content()}</PageFrame>;
});

/** The day; on a phone after the first steps, which scroll with it. */
function Accueil({ app, open }: Pick<PupilPageProps, 'app' | 'open'>) {
  const tablet = useIsWide(600);
  // The shortcut to today does nothing because the day is already on this page, just below the
  // card.
  const shortcuts = { aujourdhui: () => {}, notes: () => open('notes'), devoirs: () => open('devoirs') };
  return (
    <>
      {!tablet && (
        <Scroll padding="0 16px">
          <FirstStepsCard app={app} shortcuts={shortcuts} />
        </Scroll>
      )}
      <StudentAccueil app={app} open={open} />
    </>
  );
}
