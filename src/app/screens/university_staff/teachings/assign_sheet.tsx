import { styled } from '@mui/material/styles';
import TextField from '@mui/material/TextField';
import { useState } from 'react';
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
import { useMakeOne } from '../../../exchange/use_make_one';
import { hoursFigure } from '../../../format/amounts';
import { ds, joined } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { SheetFrame } from '../../../kit/dialogs/dialog_frames';
import { Fields } from '../../../kit/fields/fields';
import { submits } from '../../../kit/fields/submits';
import { InView } from '../../../kit/in_view';
import { MInfo } from '../../../kit/notices';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { usePage } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { PK, PRIMARY } from '../../../theme/palette';
import { type Assignment, groupOf, isAssigned, type TaughtElement } from './coverage';
import { LecturerChoice } from './lecturer_choice';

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
  const sending = useAction();
  const makeOne = useMakeOne<Assignment>();
  const [teacher, setTeacher] = useState<AvailableTeacher | null>(null);
  const [typed, setTyped] = useState(hoursFigure(line.expectedHours));
  const cohort = object<{ label?: unknown; classId?: unknown }>(coverage.cohort);
  const teachers = objects<AvailableTeacher>(coverage.teachers);

  const send = () => {
    const hours = readDecimal(typed);
    if (!teacher || hours === null || hours <= 0) {
      snack.show('Choisissez un enseignant et des heures prévues supérieures à 0.');
      return;
    }
    const allocation = {
      schoolId,
      yearId: object<{ id?: unknown }>(coverage.year).id ?? null,
      staffId: teacher.staffId,
      elementId: line.elementId,
      label: joined(ds(element.code), ds(element.name)),
      sessionType: line.sessionType,
      plannedHours: hours,
      groups: 1,
      classId: cohort.classId,
      groupId: line.groupId ?? undefined,
    };
    const wanted = { line, teacher, hours };
    const give = async ({ operationId }: { operationId: string }) => {
      await addAllocation(app.api!, allocation, operationId);
      return wanted;
    };
    const look = async () =>
      isAssigned(await teachingCoverage(app.api!, schoolId, cohortId), wanted) ? wanted : null;
    void sending.run(
      () => page.tries(makeOne(allocation, give, look), ({ made }) => made),
      ({ made }) => {
        if (made.teacher !== teacher) {
          snack.show(`Déjà attribué à ${ds(made.teacher.name)} : le premier envoi était arrivé.`);
        }
        page.close();
      },
    );
  };

  const ready = teacher ? `Attribuer à ${ds(teacher.name)}` : 'Choisissez un enseignant';
  return (
    <SheetFrame title="Attribuer un enseignant">
      <Context data-testid="ens-sheet-context">
        {joined(ds(element.code), ds(element.name), ds(line.sessionType), groupOf(line), ds(cohort.label))}
      </Context>
      <Form onSubmit={submits(send)}>
        <Fields sending={sending.busy} gap={14}>
          {teachers.length > 0 ? (
            <LecturerChoice teachers={teachers} chosen={teacher} onChoose={setTeacher} />
          ) : (
            <MInfo kind="info">Aucun enseignant dans votre périmètre.</MInfo>
          )}
          <TextField
            label="Heures prévues (par groupe)"
            value={typed}
            onChange={({ target }) => setTyped(target.value)}
            slotProps={{ htmlInput: { inputMode: 'decimal', 'data-testid': 'ens-hours' } }}
          />
        </Fields>
        {/* Here, so that it goes with the sheet: the list behind shows what the university holds. */}
        {sending.error !== null && (
          <InView>
            <MInfo kind="bad">{errorMessage(sending.error)}</MInfo>
          </InView>
        )}
        <MBtn
          color={PRIMARY}
          label={sending.busy ? 'Attribution…' : ready}
          busy={sending.busy}
          onTap={teacher !== null && send}
          data-testid="ens-submit"
        />
      </Form>
    </SheetFrame>
  );
}

const Context = styled('p')({ margin: '2px 0 12px', color: PK.text3, fontSize: 13.5 });

const Form = styled('form')({ display: 'grid', gridTemplateColumns: 'minmax(0, 1fr)', gap: 14 });
