/*
 * Draws the grade sheet of one evaluation: a header with the progress, a row for each student, and
 * a bar to save or submit. The state lives in useGradeEntry, which merges the sheet with what is
 * typed and returns finished rows; this component derives the counts and decides what is shown.
 * Typing goes from a row through edit back into that hook, which yields new rows at the next draw.
 * Whether the sheet is editable governs the fields, the notice about the status and both buttons.
 */
import Lock from '@mui/icons-material/LockOutlined';
import Save from '@mui/icons-material/SaveOutlined';
import Send from '@mui/icons-material/Send';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { numberOrNull, object } from '../../../../core/server/readers';
import { num } from '../../../format/amounts';
import { ds } from '../../../format/texts';
import { ActionBar } from '../../../kit/action_bar';
import { Panel } from '../../../kit/cards';
import { Fields } from '../../../kit/fields/fields';
import { nextOnEnter } from '../../../kit/fields/next_on_enter';
import { CenteredList } from '../../../kit/layout';
import { LongList } from '../../../kit/long_list';
import { AcadInfo } from '../../../kit/notices';
import { PageBody, PageColumn } from '../../../kit/page_frame';
import { MTop2 } from '../../../kit/top_bar';
import { usePage } from '../../../navigation/navigator';
import { ReplacedGrades } from '../../../shared/grades/replaced_grades';
import { PrevenirCollegue } from '../../../shared/prevenir_collegue';
import { fgc, fillc, PK } from '../../../theme/palette';
import { StudentGradeRow } from './student_grade_row';
import { type EntryGiven, useGradeEntry } from './use_grade_entry';

/**
 * Expects a sheet that is already loaded. The same props go on whole to useGradeEntry, which needs
 * reload and toldAt besides the three read here.
 */
export function GradeEntry(props: EntryGiven) {
  const { app, evaluationId, sheet } = props;
  const page = usePage();
  // The rows keep the order of the students in the sheet. Before a row reaches StudentGradeRow,
  // filled and line are taken off it: line can be a new object at each draw and would defeat the
  // memo there.
  const { grades, rows, edit, save, submit, message, busy } = useGradeEntry(props);
  // Strictly true: a missing or odd value locks the sheet. rowsOf makes the same test, so locked
  // fields also show the grades of the university instead of typed ones.
  const editable = sheet.editable === true;
  // Absent students count as filled, unreadable text does not. With 30 rows of which 28 are
  // filled, missing is 2: the subtitle ends in 28 / 30, and the submit button is disabled and
  // reads « Transmettre (2 sans note) ».
  const missing = rows.filter(({ filled }) => !filled).length;
  const element = object<{ code?: unknown }>(sheet.element);
  // The action bar also appears for a message alone. After a submission the sheet is no longer
  // editable, and the confirmation would otherwise vanish together with the buttons.
  return (
    <PageColumn>
      <MTop2
        title={`${ds(sheet.title)} · ${ds(element.code)}`}
        subtitle={`${ds(sheet.target)} · sur ${num(numberOrNull(sheet.maxScore))} · ${rows.length - missing} / ${rows.length}`}
        onBack={page.canGoBack && (() => void page.back())}
      />
      <PageBody>
        <CenteredList maxWidth={760}>
          {!editable && ds(sheet.statusLabel) && (
            <AcadInfo icon={Lock} bg={fillc('#EAF1FF')} fg={fgc('#1D4ED8')}>
              {`État : ${ds(sheet.statusLabel)}. Les notes ne se modifient plus ici.`}
            </AcadInfo>
          )}
          <ReplacedGrades
            grades={grades}
            nameOf={(id) => rows.find(({ studentId }) => studentId === id)?.name ?? ''}
          />
          <Fields sending={busy}>
            <Panel onKeyDown={nextOnEnter}>
              <LongList items={rows} first={12}>
                {({ filled, line, ...row }) => (
                  <StudentGradeRow key={row.studentId} {...row} disabled={!editable} onEdit={edit} />
                )}
              </LongList>
            </Panel>
          </Fields>
          {sheet.status === 'SOUMISE' && (
            <PrevenirCollegue app={app} objet="NOTES_A_VALIDER" id={evaluationId} />
          )}
        </CenteredList>
      </PageBody>
      {(editable || message) && (
        <ActionBar>
          {/* In sight, without taking anybody away from the student whose grade they type. */}
          {message && (
            <Message role="status" data-testid="acad-grade-msg">
              {message}
            </Message>
          )}
          {editable && (
            <>
              <Button
                variant="outlined"
                startIcon={<Save />}
                loading={busy}
                onClick={() => void save()}
                data-testid="acad-grade-save"
              >
                Enregistrer
              </Button>
              <Button
                variant="contained"
                startIcon={<Send />}
                disabled={busy || missing > 0}
                onClick={() => void submit()}
                data-testid="acad-grade-submit"
              >
                {missing === 0 ? 'Transmettre en validation' : `Transmettre (${missing} sans note)`}
              </Button>
            </>
          )}
        </ActionBar>
      )}
    </PageColumn>
  );
}

/** A school may refuse three hundred grades, each with its reason. */
const Message = styled('p')({ maxHeight: '30vh', overflowY: 'auto', color: PK.ink, fontWeight: 600 });
