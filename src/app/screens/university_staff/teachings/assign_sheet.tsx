/*
 * Lets a manager pick a lecturer and hours for one teaching line and posts the pair as an
 * allocation. The coverage handed in supplies the lecturers, class and year, while the form itself
 * holds just two strings: a staff id and the hours as typed. On submit, `send` checks them and
 * builds the full `Allocated` body. `asAssignment` turns such a body back into an `Assignment`,
 * which serves both to look for it in freshly loaded coverage and to tell the opener what was
 * given.
 */
import { styled } from '@mui/material/styles';
import TextField from '@mui/material/TextField';
import { readDecimal } from '../../../../core/rules/decimals';
import { errorMessage } from '../../../../core/server/api_exception';
import {
  type AvailableTeacher,
  addAllocation,
  type TeachingCoverage,
  type TeachingLine,
  teachingCoverage,
} from '../../../../core/server/endpoints/teaching_coverage';
import { object, objects } from '../../../../core/server/readers';
import { useForm } from '../../../exchange/use_form';
import { hoursFigure } from '../../../format/amounts';
import { ds, joined } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { SheetFrame } from '../../../kit/dialogs/dialog_frames';
import { Fields } from '../../../kit/fields/fields';
import { submits } from '../../../kit/fields/submits';
import { InView } from '../../../kit/in_view';
import { MInfo } from '../../../kit/notices';
import { RestoredDraft } from '../../../kit/restored_draft';
import { useSnack } from '../../../navigation/messenger_host';
import { usePage } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { PK, PRIMARY } from '../../../theme/palette';
import { type Assignment, groupOf, isAssigned, lineKey, type TaughtElement } from './coverage';
import { LecturerChoice } from './lecturer_choice';

/**
 * What is posted for one line. The three picked fields are those `lineKey` is made of, so the
 * allocation points at the line it was opened for.
 */
interface Allocated extends Pick<TeachingLine, 'elementId' | 'sessionType' | 'groupId'> {
  schoolId: string;
  yearId: unknown;
  staffId: unknown;
  label: string;
  /**
   * Above 0, since `send` stops before building a body otherwise.
   */
  plannedHours: number;
  /**
   * Set to 1 by `send`: the sheet works on a single line, and its hours are asked per group.
   */
  groups: number;
  classId: unknown;
}

interface AssignSheetProps {
  app: AppState;
  schoolId: string;
  coverage: TeachingCoverage;
  /** The promotion that was chosen, if any. */
  cohortId?: string;
  line: TeachingLine;
  element: TaughtElement;
}

/** Gives a teaching that has nobody to a lecturer. Closes with that assignment. */
export function AssignSheet({ app, schoolId, coverage, cohortId, line, element }: AssignSheetProps) {
  const page = usePage();
  const snack = useSnack();
  const cohort = object<{ label?: unknown; classId?: unknown }>(coverage.cohort);
  const teachers = objects<AvailableTeacher>(coverage.teachers);
  // Ids are compared as they came, without `ds`. A staff id that the coverage doesn't list still
  // yields an assignment, with a teacher known by id alone.
  const asAssignment = ({ staffId, plannedHours }: Allocated): Assignment => ({
    line,
    teacher: teachers.find((one) => one.staffId === staffId) ?? { staffId },
    hours: plannedHours,
  });
  // Class and line both go into the key, so that two lines don't share a form: class 7, element a,
  // session TD and group g1 give `attribution-7-a-TD-g1`.
  const form = useForm(app, `attribution-${ds(cohort.classId)}-${lineKey(line)}`, {
    blank: () => ({ staffId: '', hours: hoursFigure(line.expectedHours) }),
    // The operation id travels beside the allocation, not inside it.
    post: (api, { operationId, ...allocation }: Allocated & { operationId: string }) =>
      addAllocation(api, allocation, operationId),
    // Asks for the same school and promotion again, then searches that line for the lecturer's id.
    // The hours play no part in the match.
    look: async (api, allocation) =>
      isAssigned(await teachingCoverage(api, schoolId, cohortId), asAssignment(allocation)),
    told: (_, allocation) => asAssignment(allocation),
    after: () => page.close(),
  });
  const { busy, change, error } = form;
  // Looked up on each render instead of being kept in the form, so an id that the coverage doesn't
  // list counts as no choice. `ds` is needed because the form stores the id as text.
  const teacher = teachers.find(({ staffId }) => ds(staffId) === form.values.staffId) ?? null;

  const send = () => {
    // The form's own submit is wired to `send` as well as the button, so a missing lecturer is
    // caught here too. Hours that can't be read give null, and 0 or less is turned down with the
    // same message.
    const plannedHours = readDecimal(form.values.hours);
    if (!teacher || plannedHours === null || plannedHours <= 0) {
      snack.show('Choisissez un enseignant et des heures prévues supérieures à 0.');
      return;
    }
    // The id is taken from the teacher, not from the form's text: `asAssignment` and `isAssigned`
    // compare with `===`, so a numeric 12 sent as "12" would no longer match.
    form.send({
      schoolId,
      yearId: object<{ id?: unknown }>(coverage.year).id ?? null,
      staffId: teacher.staffId,
      elementId: line.elementId,
      label: joined(ds(element.code), ds(element.name)),
      sessionType: line.sessionType,
      plannedHours,
      groups: 1,
      classId: cohort.classId,
      groupId: line.groupId ?? undefined,
    });
  };

  const ready = teacher ? `Attribuer à ${ds(teacher.name)}` : 'Choisissez un enseignant';
  return (
    <SheetFrame title="Attribuer un enseignant">
      <Context data-testid="ens-sheet-context">
        {joined(ds(element.code), ds(element.name), ds(line.sessionType), groupOf(line), ds(cohort.label))}
      </Context>
      <Form onSubmit={submits(send)}>
        <Fields sending={busy} gap={14}>
          <RestoredDraft data-testid="ens-draft" draft={form} />
          {teachers.length > 0 ? (
            <LecturerChoice
              teachers={teachers}
              chosen={teacher}
              onChoose={({ staffId }) => change({ staffId: ds(staffId) })}
            />
          ) : (
            <MInfo kind="info">Aucun enseignant dans votre périmètre.</MInfo>
          )}
          <TextField
            label="Heures prévues (par groupe)"
            value={form.values.hours}
            onChange={({ target }) => change({ hours: target.value })}
            slotProps={{ htmlInput: { inputMode: 'decimal', 'data-testid': 'ens-hours' } }}
          />
        </Fields>
        {/* Here, so that it goes with the sheet: the list behind shows what the university holds. */}
        {error !== null && (
          <InView>
            <MInfo kind="bad">{errorMessage(error)}</MInfo>
          </InView>
        )}
        <MBtn
          color={PRIMARY}
          label={busy ? 'Attribution…' : ready}
          busy={busy}
          onTap={teacher !== null && send}
          data-testid="ens-submit"
        />
      </Form>
    </SheetFrame>
  );
}

const Context = styled('p')({ margin: '2px 0 12px', color: PK.text3, fontSize: 13.5 });

const Form = styled('form')({ display: 'grid', gridTemplateColumns: 'minmax(0, 1fr)', gap: 14 });
