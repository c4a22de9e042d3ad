/*
 * Creates an evaluation for one of the elements that a lecturer teaches and closes with its
 * identifier. The fields hold text only; on sending they are turned into the evaluation to post,
 * with today as its date. The useForm hook carries the values, the sending and the error, and this
 * page tells it how to post, how to look for an evaluation that may have been created already, and
 * what to hand back.
 */
import Link from '@mui/icons-material/Link';
import { styled } from '@mui/material/styles';
import TextField from '@mui/material/TextField';
import { isoDay } from '../../../../core/rules/days';
import { readDecimal } from '../../../../core/rules/decimals';
import { evaluationTypes } from '../../../../core/rules/grades';
import { errorMessage } from '../../../../core/server/api_exception';
import {
  type TaughtElement,
  type TeachingEvaluation,
  teachingCreateEvaluation,
  teachingGrades,
} from '../../../../core/server/endpoints/teaching_grades';
import { objects } from '../../../../core/server/readers';
import { schoolClock } from '../../../../core/server/school_clock';
import { useForm } from '../../../exchange/use_form';
import { ds } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { ChoiceField } from '../../../kit/fields/choice_field';
import { Fields } from '../../../kit/fields/fields';
import { InView } from '../../../kit/in_view';
import { CenteredList } from '../../../kit/layout';
import { AcadInfo, MInfo } from '../../../kit/notices';
import { PageFrame } from '../../../kit/page_frame';
import { RestoredDraft } from '../../../kit/restored_draft';
import { usePage } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { fgc, fillc } from '../../../theme/palette';

/** The kinds that a university offers, of all those of a school. */
const types = ['INTERROGATION', 'DEVOIR', 'TP', 'EVAL_CONTINUE', 'AUTRE'].map(
  (type) => [type, evaluationTypes.get(type)!] as const,
);

/**
 * The fields as typed, all of them text. The element is a key made by keyOf, not an identifier
 * that the school knows.
 */
interface Written {
  element: string;
  type: string;
  title: string;
  scale: string;
}

/**
 * What is sent: the key is resolved into its two identifiers and the scale is read as a number.
 */
interface NewEvaluation extends Pick<TaughtElement, 'courseId' | 'elementId'> {
  type: string;
  title: string;
  heldOn: string;
  maxScore: number | null;
}

/**
 * One course may have several elements and the other way round, so both identifiers make up the
 * key: course 7 and element 12 give « 7:12 ». It accepts an evaluation to send as well as a taught
 * element, which lets the two be matched.
 */
const keyOf = ({ courseId, elementId }: NewEvaluation | TaughtElement) => `${ds(courseId)}:${ds(elementId)}`;

interface AcadNewEvalPageProps {
  app: AppState;
  /** At least one. */
  creatable: readonly TaughtElement[];
}

/** Closes with the identifiers of what it has created. */
export function AcadNewEvalPage({ app, creatable }: AcadNewEvalPageProps) {
  const page = usePage();
  const form = useForm(app, 'evaluation-ecue', {
    // Reads the first element without a check, which is why creatable must not be empty.
    blank: (): Written => ({ element: keyOf(creatable[0]!), type: 'INTERROGATION', title: '', scale: '20' }),
    choices: ['element', 'type'],
    // The operation's identifier is taken out of the evaluation and put back with the prefix « op-
    // », so the bare one is never posted.
    post: (api, { operationId, ...evaluation }: NewEvaluation & { operationId: string }) =>
      teachingCreateEvaluation(api, { ...evaluation, operationId: `op-${operationId}` }),
    // Tells whether the evaluation is already among those of the school. The list is compared by
    // title, element code and target, while the evaluation to send carries only identifiers, so
    // the taught element is looked up first to supply the other two. The title must match exactly,
    // which works because send trims it beforehand.
    look: async (api, evaluation) => {
      const { evaluations } = await teachingGrades(api, app.academyStaff?.schoolId ?? '');
      const taught = creatable.find((one) => keyOf(one) === keyOf(evaluation));
      return objects<TeachingEvaluation>(evaluations).some(
        ({ title, elementCode, target }) =>
          title === evaluation.title && elementCode === taught?.elementCode && target === taught?.target,
      );
    },
    // This text is what the page that opened this one receives on closing.
    told: ({ id }) => ds(id),
    after: () => page.close(),
  });
  const { busy, change, error } = form;
  // Falls back on the first element when the stored key matches none. The field, the notice and
  // the sending all use this resolved element, so what is shown is also what is sent, even while
  // form.values.element still holds the old key.
  const { type, title, scale } = form.values;
  // One that was found again may be taught no longer.
  const taught = creatable.find((one) => keyOf(one) === form.values.element) ?? creatable[0]!;
  // Read anew at each render; null marks the field as wrong and takes the action away from the
  // button.
  const maxScore = readDecimal(scale);
  // Reached only through the button, which gets this function once the scale is readable and the
  // trimmed title has at least two characters: « TP » passes, « A » followed by a space does not.
  const send = () => {
    const { courseId, elementId } = taught;
    form.send({
      courseId,
      elementId,
      type,
      title: title.trim(),
      heldOn: isoDay(schoolClock.now()),
      maxScore,
    });
  };
  return (
    <PageFrame title="Nouvelle évaluation">
      <CenteredList maxWidth={600}>
        <Form>
          <Fields sending={busy}>
            <RestoredDraft data-testid="acad-eval-draft" draft={form} />
            <ChoiceField
              label="Enseignement (ECUE) et public"
              options={creatable.map((one) => [
                keyOf(one),
                `${ds(one.elementCode)} · ${ds(one.elementName)} - ${ds(one.target)}`,
              ])}
              value={keyOf(taught)}
              onChange={(element) => change({ element })}
            />
            <ChoiceField
              label="Type"
              options={types}
              value={type}
              onChange={(chosen) => change({ type: chosen })}
            />
            <TextField
              fullWidth
              label="Intitulé"
              placeholder="Ex. Interrogation 1"
              value={title}
              onChange={({ target }) => change({ title: target.value })}
              slotProps={{ htmlInput: { 'data-testid': 'acad-eval-title' } }}
            />
            <TextField
              fullWidth
              label="Noté sur"
              value={scale}
              onChange={({ target }) => change({ scale: target.value })}
              error={maxScore === null}
              helperText={
                maxScore === null ? 'Barème entre 1 et 100.' : 'Date : aujourd’hui · pas de notation : 0,25'
              }
              slotProps={{ htmlInput: { inputMode: 'decimal', 'data-testid': 'acad-eval-scale' } }}
            />
          </Fields>
          <AcadInfo icon={Link} bg={fillc('#EAF1FF')} fg={fgc('#1D4ED8')}>
            {`Rattachée automatiquement au contrôle continu de ${ds(taught.elementCode)}, session normale.`}
          </AcadInfo>
          {error !== null && (
            <InView>
              <MInfo kind="bad">{errorMessage(error)}</MInfo>
            </InView>
          )}
          <MBtn
            label="Créer et saisir les notes"
            busy={busy}
            onTap={maxScore !== null && title.trim().length >= 2 && send}
            data-testid="acad-eval-create"
          />
        </Form>
      </CenteredList>
    </PageFrame>
  );
}

/** Its button is as wide as its fields. */
const Form = styled('div')({ display: 'grid', gridTemplateColumns: 'minmax(0, 1fr)' });
