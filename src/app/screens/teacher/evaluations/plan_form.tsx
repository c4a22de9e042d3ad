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
import { useMakeOne } from '../../../exchange/use_make_one';
import { hdm } from '../../../format/dates';
import { Primary } from '../../../kit/buttons';
import { DayButton } from '../../../kit/calendar/day_button';
import { FailureNotice } from '../../../kit/failure_notice';
import { ChoiceField } from '../../../kit/fields/choice_field';
import { Fields } from '../../../kit/fields/fields';
import { submits } from '../../../kit/fields/submits';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { usePage } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import { type Period, periodToPlanIn, planProblems, spanOf } from './evaluation_plan';

interface PlanFormProps {
  app: AppState;
  /** At least one. */
  courses: readonly TaughtCourse[];
  periods: readonly Period[];
  /** The evaluations that are there already. */
  known: readonly Evaluation[];
}

export function PlanForm({ app, courses, periods, known }: PlanFormProps) {
  const [today] = useState(() => isoDay(new Date()));
  const [courseId, setCourseId] = useState(() => text(courses[0]!.id));
  const [periodId, setPeriodId] = useState<string | null>(null);
  const [type, setType] = useState('INTERROGATION');
  const [title, setTitle] = useState('');
  const [heldOn, setHeldOn] = useState(today);
  const [maxScore, setMaxScore] = useState('20');
  const [coefficient, setCoefficient] = useState('1');

  const { schoolId, target, subjectName } = courses.find(({ id }) => id === courseId)!;
  const offered = periods.filter((period) => period.schoolId === schoolId && !period.closed);
  const period = periodToPlanIn(offered, periodId);
  const problems = planProblems({ period, heldOn, maxScore, coefficient });

  const page = usePage();
  const snack = useSnack();
  const sending = useAction();
  const makeOne = useMakeOne<Evaluation>();
  const ready = problems.length === 0 && title.trim().length >= 2;
  const send = () => {
    if (!ready) return;
    const planned = {
      courseId,
      periodId: period!.id,
      type,
      title: title.trim(),
      heldOn,
      maxScore: readDecimal(maxScore),
      coefficient: readDecimal(coefficient),
      step: 0.25,
    };
    const shown = { ...planned, target, subjectName, periodName: period!.name, status: 'PLANIFIEE' };
    const create = async (body: typeof planned & { operationId: string }) => {
      const { id } = await createEvaluation(app.api!, body);
      return { ...shown, id };
    };
    const isNew = (one: Evaluation) =>
      one.title === shown.title &&
      one.heldOn === heldOn &&
      one.target === target &&
      one.subjectName === subjectName &&
      !known.some(({ id }) => id === one.id);
    const look = async () => (await evaluations(app.api!)).find(isNew) ?? null;
    void sending.run(
      () => page.tries(makeOne(planned, create, look), ({ made }) => made),
      ({ made, earlier }) => {
        if (earlier) snack.show(`« ${text(made.title)} » existe déjà : le premier envoi était arrivé.`);
        page.close();
      },
    );
  };
  return (
    <form onSubmit={submits(send)}>
      <FailureNotice error={sending.error} title="Création impossible" data-testid="eval-error" />
      <Fields sending={sending.busy} onEdit={sending.clearError}>
        <ChoiceField
          label="Cours"
          icon={ClassIcon}
          options={courses.map((one) => [text(one.id), `${text(one.target)} - ${text(one.subjectName)}`])}
          value={courseId}
          onChange={(id) => {
            setCourseId(id);
            setPeriodId(null);
          }}
        />
        {period && (
          <ChoiceField
            label="Période"
            icon={DateRange}
            data-testid="eval-period"
            options={offered.map((one) => [one.id, `${one.name} (${spanOf(one, hdm)})`])}
            value={period.id}
            onChange={setPeriodId}
          />
        )}
        <ChoiceField
          label="Type"
          icon={Category}
          data-testid="eval-type"
          options={[...evaluationTypes]}
          value={type}
          onChange={setType}
        />
        <TextField
          fullWidth
          label="Intitulé (ex. Interrogation n°2)"
          value={title}
          onChange={({ target }) => setTitle(target.value)}
          slotProps={{ htmlInput: { maxLength: 160, 'data-testid': 'eval-title' } }}
        />
        <DayButton
          data-testid="eval-date"
          label="Le"
          title="Date de l’évaluation"
          value={heldOn}
          min={addDaysIso(today, -200)}
          max={addDaysIso(today, 200)}
          onChange={setHeldOn}
        />
        <Pair>
          <NumberField label="Barème (sur)" testId="eval-max" value={maxScore} onChange={setMaxScore} />
          <NumberField label="Coefficient" testId="eval-coef" value={coefficient} onChange={setCoefficient} />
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
        busy={sending.busy}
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

const Pair = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: 12, '& > *': { flex: '1 1 8em' } });

const Problems = styled('ul')({
  margin: '12px 0',
  padding: 0,
  color: StatusColors.alerteFg,
  fontSize: 13,
  listStyle: 'none',
});

const Foot = styled('p')({ margin: '12px 0 0', color: PK.muted, fontSize: 13 });
