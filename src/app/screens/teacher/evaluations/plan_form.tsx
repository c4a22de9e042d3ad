/*
 * Lets a teacher describe a new evaluation and sends it to the school. useForm keeps what is
 * written and does the sending; each draw works out from those values the course, the periods on
 * offer, the problems and whether sending is possible. Once the school has answered, the
 * evaluation is put into the shape of a list row and the page closes.
 */
import Category from '@mui/icons-material/CategoryOutlined';
import Check from '@mui/icons-material/Check';
import ClassIcon from '@mui/icons-material/ClassOutlined';
import DateRange from '@mui/icons-material/DateRange';
import { styled } from '@mui/material/styles';
import TextField from '@mui/material/TextField';
import { useState } from 'react';
import { addDaysIso, isoDay } from '../../../../core/rules/days';
import { readDecimal } from '../../../../core/rules/decimals';
import { evaluationTypes } from '../../../../core/rules/grades';
import {
  createEvaluation,
  type Evaluation,
  evaluations,
} from '../../../../core/server/endpoints/evaluations';
import type { TaughtCourse } from '../../../../core/server/endpoints/teacher';
import { text } from '../../../../core/server/readers';
import { schoolClock } from '../../../../core/server/school_clock';
import { useForm } from '../../../exchange/use_form';
import { hdm } from '../../../format/dates';
import { Primary } from '../../../kit/buttons';
import { DayButton } from '../../../kit/calendar/day_button';
import { FailureNotice } from '../../../kit/failure_notice';
import { ChoiceField } from '../../../kit/fields/choice_field';
import { Fields } from '../../../kit/fields/fields';
import { submits } from '../../../kit/fields/submits';
import { RestoredDraft } from '../../../kit/restored_draft';
import { usePage } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import { type Period, periodToPlanIn, planProblems, spanOf } from './evaluation_plan';

/**
 * What the fields hold, as typed: the two numbers stay text, so that an empty or half-written one
 * can be kept, and are only parsed when sent.
 */
interface Written {
  courseId: string;
  /** Null until one is chosen. */
  periodId: string | null;
  type: string;
  title: string;
  heldOn: string;
  maxScore: string;
  coefficient: string;
}

/**
 * What goes to the school. The numbers may be null by type because readDecimal gives null for text
 * it cannot read.
 */
interface PlannedEvaluation {
  courseId: string;
  periodId: string;
  type: string;
  title: string;
  heldOn: string;
  maxScore: number | null;
  coefficient: number | null;
  step: number;
}

interface PlanFormProps {
  app: AppState;
  /** At least one. */
  courses: readonly TaughtCourse[];
  periods: readonly Period[];
}

/**
 * Expects at least one course, since the first serves both as the default and as the replacement
 * for one that is no longer taught.
 */
export function PlanForm({ app, courses, periods }: PlanFormProps) {
  // Taken once, on the first draw, so the default day and the limits of 200 days either way do not
  // move if the form stays open past midnight.
  const [today] = useState(() => isoDay(schoolClock.now()));
  const page = usePage();
  // Builds the row that the list would show for this evaluation, with the names looked up in the
  // courses and periods at hand. Both the search for one alike and the result of the form use it.
  const asListed = (planned: PlannedEvaluation): Evaluation => {
    const course = courses.find(({ id }) => id === planned.courseId);
    const periodName = periods.find(({ id }) => id === planned.periodId)?.name;
    const { target, subjectName } = course ?? {};
    return { ...planned, target, subjectName, periodName, status: 'PLANIFIEE' };
  };
  const form = useForm(app, 'evaluation', {
    blank: (): Written => ({
      courseId: text(courses[0]!.id),
      periodId: null,
      type: 'INTERROGATION',
      title: '',
      heldOn: today,
      maxScore: '20',
      coefficient: '1',
    }),
    choices: ['courseId', 'periodId', 'type'],
    post: createEvaluation,
    // Looks in the school's list for an evaluation with the same title, day, target and subject.
    // The other fields do not count: one out of 10 is taken as the same as one out of 20 if these
    // four agree.
    look: async (api, planned: PlannedEvaluation) => {
      const listed = asListed(planned);
      const alike = ['title', 'heldOn', 'target', 'subjectName'] as const;
      return (await evaluations(api)).some((one) => alike.every((member) => one[member] === listed[member]));
    },
    // Only the id is taken from the school's answer; the rest is what was sent, so the new row can
    // be shown before the list is read again.
    told: ({ id }, planned) => ({ ...asListed(planned), id }),
    after: () => page.close(),
  });
  const { busy, change } = form;
  const { type, title, heldOn, maxScore, coefficient } = form.values;

  // One that was found again may be taught no longer.
  const course = courses.find(({ id }) => id === form.values.courseId) ?? courses[0]!;
  // The courses may belong to several schools, and a period is only offered for a course of its
  // own school while it is not closed.
  const offered = periods.filter(({ schoolId, closed }) => schoolId === course.schoolId && !closed);
  // With no open period there is none to plan in: the field for it is then not drawn, and the
  // problems tell why nothing can be sent.
  const period = periodToPlanIn(offered, form.values.periodId);
  const problems = planProblems({ period, heldOn, maxScore, coefficient });

  // The title is measured without its outer spaces: " a " counts as one character and is not
  // enough. The list of problems does not mention a title that is too short.
  const ready = problems.length === 0 && title.trim().length >= 2;
  // The guard stands here because submitting the form calls this too, not only the button. It is
  // also what makes the period certain to be there. The course and period sent are those on
  // display, which may differ from the stored ids when a draft names one that is gone.
  const send = () =>
    ready &&
    form.send({
      courseId: text(course.id),
      periodId: period!.id,
      type,
      title: title.trim(),
      heldOn,
      maxScore: readDecimal(maxScore),
      coefficient: readDecimal(coefficient),
      step: 0.25,
    });
  // Choosing another course clears the period, since the old id may belong to another school.
  // While the form is not ready the button gets false instead of an action, which disables it.
  return (
    <form onSubmit={submits(send)}>
      <FailureNotice error={form.error} title="Création impossible" data-testid="eval-error" />
      <Fields sending={busy}>
        <RestoredDraft data-testid="eval-draft" draft={form} />
        <ChoiceField
          label="Cours"
          icon={ClassIcon}
          options={courses.map((one) => [text(one.id), `${text(one.target)} - ${text(one.subjectName)}`])}
          value={text(course.id)}
          onChange={(id) => change({ courseId: id, periodId: null })}
        />
        {period && (
          <ChoiceField
            label="Période"
            icon={DateRange}
            data-testid="eval-period"
            options={offered.map((one) => [one.id, `${one.name} (${spanOf(one, hdm)})`])}
            value={period.id}
            onChange={(id) => change({ periodId: id })}
          />
        )}
        <ChoiceField
          label="Type"
          icon={Category}
          data-testid="eval-type"
          options={[...evaluationTypes]}
          value={type}
          onChange={(chosen) => change({ type: chosen })}
        />
        <TextField
          fullWidth
          label="Intitulé (ex. Interrogation n°2)"
          value={title}
          onChange={({ target }) => change({ title: target.value })}
          slotProps={{ htmlInput: { maxLength: 160, 'data-testid': 'eval-title' } }}
        />
        <DayButton
          data-testid="eval-date"
          label="Le"
          title="Date de l’évaluation"
          value={heldOn}
          min={addDaysIso(today, -200)}
          max={addDaysIso(today, 200)}
          onChange={(day) => change({ heldOn: day })}
        />
        <Pair>
          <NumberField
            label="Barème (sur)"
            testId="eval-max"
            value={maxScore}
            onChange={(typed) => change({ maxScore: typed })}
          />
          <NumberField
            label="Coefficient"
            testId="eval-coef"
            value={coefficient}
            onChange={(typed) => change({ coefficient: typed })}
          />
        </Pair>
      </Fields>
      <Problems aria-live="polite">
        {problems.map((problem) => (
          <li key={problem}>{`• ${problem}`}</li>
        ))}
      </Problems>
      <Primary
        icon={Check}
        label="Planifier l’évaluation"
        data-testid="eval-send"
        busy={busy}
        onTap={ready && send}
      />
      <Foot>
        Les notes se saisissent une fois l’évaluation passée, puis se soumettent au censeur qui les valide.
      </Foot>
    </form>
  );
}

interface NumberFieldProps {
  label: string;
  testId: string;
  value: string;
  onChange: (typed: string) => void;
}

/**
 * A plain text field that only asks for a decimal keypad, so a comma reaches onChange as typed:
 * "12,5" is turned into 12.5 when sent.
 */
function NumberField({ label, testId, value, onChange }: NumberFieldProps) {
  return (
    <TextField
      label={label}
      value={value}
      onChange={({ target }) => onChange(target.value)}
      slotProps={{ htmlInput: { inputMode: 'decimal', 'data-testid': testId } }}
    />
  );
}

/**
 * The two number fields stand side by side and wrap below each other once there is no room for 8em
 * each.
 */
const Pair = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: 12, '& > *': { flex: '1 1 8em' } });

/**
 * The list stays in the page even when it is empty, because a live region has to be there already
 * for a screen reader to announce what is added to it.
 */
const Problems = styled('ul')({
  margin: '12px 0',
  padding: 0,
  color: StatusColors.alerteFg,
  fontSize: 13,
  listStyle: 'none',
});

const Foot = styled('p')({ margin: '12px 0 0', color: PK.muted, fontSize: 13 });
