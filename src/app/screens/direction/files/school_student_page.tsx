/*
 * Loads one pupil's file by its identifier, turns the answer into texts ready for display and
 * shows them on a page without any editing. The request and the conversion by pupilFacts run
 * inside the same load, so the markup only handles finished values. Loaded stands between the
 * state of that load and the content, and hands the facts to its child function.
 */
import { student } from '../../../../core/server/endpoints/student_files';
import { Loaded } from '../../../exchange/load_frame';
import { usePageLoad } from '../../../exchange/use_page_load';
import { DCard, DFact, DPage, DScroll } from '../../../shared/direction_page';
import type { AppState } from '../../../state/app_state';
import { Contacts, PersonHead, ReadOnlyNotice } from './person_parts';
import { pupilFacts } from './pupil_facts';

const TITLE = 'Fiche de l’élève';

/** The file of a pupil, to read: who it is, the class, and whom to call. */
export function SchoolStudentPage({ app, id }: { app: AppState; id: string }) {
  const page = usePageLoad(app, async (api) => pupilFacts(await student(api, id)));
  // Null until the load is shown, so the heading starts as TITLE without a subtitle. An empty name
  // falls back to TITLE as well, because of `||`.
  const known = page.loading.state === 'shown' ? page.loading.data : null;
  return (
    <DPage title={known?.name || TITLE} subtitle={known?.classLine}>
      <Loaded title={TITLE} page={page}>
        {({ name, identity, status, classAndYear, matricule, enrolledOn, guardians }) => (
          <DScroll>
            <DCard data-testid="student-file">
              <PersonHead name={name} line={identity} chip={status} />
              <DFact label="Classe" value={classAndYear} />
              <DFact label="Matricule" value={matricule} />
              <DFact label="Inscrit le" value={enrolledOn} />
            </DCard>
            {guardians.length > 0 && <Contacts app={app} title="Responsables" contacts={guardians} />}
            <ReadOnlyNotice />
          </DScroll>
        )}
      </Loaded>
    </DPage>
  );
}
