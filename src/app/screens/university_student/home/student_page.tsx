/*
 * Turns a section of the student's space into the page that shows it. Five sections return at
 * once, because their pages bring their own frame; the others are put in a PageFrame titled with
 * the label from places. Pages that can change the counts get recount as their onChanged. The
 * component is memoised, so a parent that renders again with the same props does not render it
 * again.
 */
import { memo } from 'react';
import { useDestinations } from '../../../destinations';
import { PageFrame } from '../../../kit/page_frame';
import type { AppState } from '../../../state/app_state';
import { useIsWide } from '../../../use_is_wide';
import { AcadAbsencesView } from '../absences/acad_absences_view';
import { MaSoutenancePage } from '../defense/ma_soutenance_page';
import { AcadDocuments } from '../documents/acad_documents';
import { AcadFees } from '../fees/acad_fees';
import { AcadGuarantors } from '../guarantors/acad_guarantors';
import { AcadMessagesView } from '../messages/acad_messages_view';
import { AcadPiecesView } from '../pieces/acad_pieces_view';
import { AcadPed } from '../registration/acad_ped';
import { AcadResults } from '../results/acad_results';
import type { StudentSection } from '../sections';
import { AcadTimetable } from '../timetable/acad_timetable';
import { Accueil } from './accueil';
import { places } from './side_entries';

export interface StudentPageProps {
  app: AppState;
  section: StudentSection;
  /** Leads to another place of the space. */
  open: (section: StudentSection) => void;
  /** Something was sent or read that the bars of the home count. */
  recount: () => void;
}

/** What a place of the student's space shows, under a tab, beside the menu or over the home. */
export const StudentPage = memo(function StudentPage({ app, section, open, recount }: StudentPageProps) {
  // Both hooks stand before the switch, since React needs them called in the same order whichever
  // section returns early.
  const pages = useDestinations();
  const tablet = useIsWide(600);
  // The early returns also narrow the type of section, so the table below needs no entry for these
  // five.
  switch (section) {
    // These bring their own frame.
    case 'notifications':
      return <pages.NotificationsPage app={app} />;
    case 'parametres':
      return <pages.SettingsScreen app={app} />;
    case 'opportunites':
      return <pages.OppHome app={app} />;
    case 'defis':
      return <pages.DefisSpace app={app} />;
    case 'vie':
      return <pages.VieSpace app={app} />;
  }
  // The entries are functions, so only the chosen one is called. A new section needs an entry here
  // or a case above.
  const content = {
    accueil: () => <Accueil app={app} open={open} />,
    edt: () => <AcadTimetable app={app} />,
    notes: () => <AcadResults app={app} />,
    absences: () => <AcadAbsencesView app={app} />,
    ue: () => <AcadPed app={app} onChanged={recount} />,
    pieces: () => <AcadPiecesView app={app} onChanged={recount} />,
    cours: () => <pages.CoursPage app={app} academy />,
    annales: () => <pages.AnnalesPage app={app} university />,
    frais: () => <AcadFees app={app} />,
    documents: () => <AcadDocuments app={app} />,
    soutenance: () => <MaSoutenancePage app={app} />,
    garants: () => <AcadGuarantors app={app} onChanged={recount} />,
    messages: () => <AcadMessagesView app={app} onChanged={recount} />,
  }[section];
  // The assertion holds as long as places has an entry for each section that gets this far.
  const { label } = places.find((place) => place.section === section)!;
  // The timetable goes without the title of the frame on a wide screen only; on a phone it keeps
  // it.
  return (
    <PageFrame untitled={tablet && section === 'edt'} title={label}>
      {content()}
    </PageFrame>
  );
});
