/*
 * Loads the record of one pupil and lays it out as a sheet: identity, grades by period,
 * attendance, guardians. The request ends in one of three ways: a record, null when the server
 * knows no such pupil for this teacher, or a failure left to the loading frame. The sheet unpacks
 * the record once and gives each section its part. Writing to the family starts here as well,
 * because only the sheet holds both the pupil and the class.
 */
import CalendarMonth from '@mui/icons-material/CalendarMonth';
import FamilyRestroom from '@mui/icons-material/FamilyRestroom';
import Grading from '@mui/icons-material/Grading';
import PersonOff from '@mui/icons-material/PersonOff';
import { styled } from '@mui/material/styles';
import type { ServerVerbs } from '../../../../core/server/api';
import { ApiException } from '../../../../core/server/api_exception';
import {
  type AttendanceRecord,
  type GuardianRecord,
  type PupilRecord,
  type TaughtPupil,
  teachingStudent,
} from '../../../../core/server/endpoints/taught_pupils';
import { object, objects, text } from '../../../../core/server/readers';
import { Online } from '../../../exchange/load_frame';
import { listedName } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { Section } from '../../../kit/headings';
import { Scroll } from '../../../kit/layout';
import { EmptyState, Nothing } from '../../../kit/notices';
import { PageFrame } from '../../../kit/page_frame';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { TeacherNewMessagePage } from '../messages/new_message_page';
import { Attendance } from './attendance';
import { Guardians } from './guardians';
import { PeriodGrades } from './period_grades';
import { filledPeriods } from './record_texts';

/** One pupil, as far as the school opens the record to this teacher. */
export function TeacherStudentPage({ app, studentId }: { app: AppState; studentId: string }) {
  // Null counts as a successful load, which is why the "introuvable" text is chosen here and not
  // in the failure display. A teacher reading it is told about assignments rather than invited to
  // try again.
  return (
    <PageFrame title="Fiche élève">
      <Online app={app} title="Fiche élève" load={(api) => readRecord(api, studentId)}>
        {(record) =>
          record ? (
            <PupilSheet app={app} record={record} />
          ) : (
            <EmptyState
              icon={PersonOff}
              title="Élève introuvable dans vos classes"
              text="Cette fiche n’est ouverte qu’aux enseignants qui ont, aujourd’hui, une affectation dans la classe de l’élève (ou qui en sont professeur principal)."
            />
          )
        }
      </Online>
    </PageFrame>
  );
}

/** Null for a pupil whom this teacher doesn't have, or no longer. */
async function readRecord(api: ServerVerbs, studentId: string): Promise<PupilRecord | null> {
  try {
    // The await matters: returning the bare promise would leave this function before it rejects,
    // and the catch below would never see the 404.
    return await teachingStudent(api, studentId);
  } catch (failure) {
    // Only a 404 becomes null. A server breakdown such as a 500 is thrown on, otherwise it would
    // pass for a pupil who is not in the teacher's classes.
    if (failure instanceof ApiException && failure.status === 404) return null;
    throw failure;
  }
}

function PupilSheet({ app, record }: { app: AppState; record: PupilRecord }) {
  const navigator = useNavigator();
  const pupil = object<TaughtPupil>(record.student);
  // The class comes with no declared shape here, so both fields are unknown and go through the
  // text reader wherever they are used.
  const { code, level } = object<{ code?: unknown; level?: unknown }>(record.class);
  const name = listedName(pupil);
  // Worked out before the layout because an empty result replaces the grades with a notice.
  const periods = filledPeriods(record.periods);
  // Passing a pupil makes the message page skip its search and hide "Changer", so the message
  // stays about this one.
  const write = () => {
    // The message page expects plain strings, hence the conversion. The name is the one already
    // formatted for the heading, so both pages show the pupil alike.
    const about = { id: text(pupil.id), name, classCode: text(code) };
    void navigator.push(<TeacherNewMessagePage app={app} pupil={about} />);
  };
  // Periods are keyed by name, so two periods of one record must not share a name. The head
  // teacher's line needs isHead to be exactly true.
  return (
    <Scroll maxWidth={760} padding="16px">
      <Identity>
        <h2 data-testid="fiche-nom">{name}</h2>
        <p>{`${text(code)} · ${text(level)} · matricule ${text(pupil.matricule)}`}</p>
        {record.isHead === true && <small>Vous êtes son professeur principal</small>}
      </Identity>
      <Section icon={Grading} title="Mes notes" />
      {periods.length === 0 && (
        <Panel>
          <Nothing>Aucune évaluation de vos matières pour cet élève cette année.</Nothing>
        </Panel>
      )}
      {periods.map((period) => (
        <PeriodGrades key={text(period.name)} period={period} />
      ))}
      <Section icon={CalendarMonth} title="Assiduité de l’année" />
      <Attendance attendance={object<AttendanceRecord>(record.attendance)} />
      <Section icon={FamilyRestroom} title="Responsables" />
      <Guardians guardians={objects<GuardianRecord>(record.guardians)} onWrite={write} />
    </Scroll>
  );
}

/**
 * The rules use child selectors, so they style only the direct children of the panel.
 */
const Identity = styled(Panel)({
  color: PK.body,
  '& > h2': { margin: 0, color: PK.title, fontSize: 20, fontWeight: 800, overflowWrap: 'anywhere' },
  '& > p': { margin: '4px 0 0' },
  '& > small': { display: 'block', marginTop: 4, color: PK.muted, fontSize: 12.5 },
});
