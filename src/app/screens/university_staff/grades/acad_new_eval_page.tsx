import Link from '@mui/icons-material/Link';
import { styled } from '@mui/material/styles';
import TextField from '@mui/material/TextField';
import { useState } from 'react';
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
import { useMakeOne } from '../../../exchange/use_make_one';
import { ds } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { ChoiceField } from '../../../kit/fields/choice_field';
import { Fields } from '../../../kit/fields/fields';
import { InView } from '../../../kit/in_view';
import { CenteredList } from '../../../kit/layout';
import { AcadInfo, MInfo } from '../../../kit/notices';
import { PageFrame } from '../../../kit/page_frame';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { usePage } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { fgc, fillc } from '../../../theme/palette';

/** The kinds that a university offers, of all those of a school. */
const types = ['INTERROGATION', 'DEVOIR', 'TP', 'EVAL_CONTINUE', 'AUTRE'].map(
  (type) => [type, evaluationTypes.get(type)!] as const,
);

interface AcadNewEvalPageProps {
  app: AppState;
  /** At least one. */
  creatable: readonly TaughtElement[];
  /** The evaluations that are there already. */
  known: readonly TeachingEvaluation[];
}

/** Closes with the identifiers of what it has created. */
export function AcadNewEvalPage({ app, creatable, known }: AcadNewEvalPageProps) {
  const page = usePage();
  const sending = useAction();
  const makeOne = useMakeOne<TeachingEvaluation>();
  const snack = useSnack();
  const [place, setPlace] = useState(0);
  const [type, setType] = useState('INTERROGATION');
  const [title, setTitle] = useState('');
  const [scale, setScale] = useState('20');
  const { courseId, elementId, elementCode, target } = creatable[place]!;
  const maxScore = readDecimal(scale);
  const ready = maxScore !== null && title.trim().length >= 2;
  const send = () => {
    if (!ready) return;
    const content = { courseId, elementId, type, title: title.trim(), heldOn: isoDay(new Date()), maxScore };
    const create = async ({ operationId, ...evaluation }: typeof content & { operationId: string }) => {
      const sent = { ...evaluation, operationId: `op-${operationId}` };
      const { id } = await teachingCreateEvaluation(app.api!, sent);
      return { id, title: content.title };
    };
    const isNew = (one: TeachingEvaluation) =>
      one.title === content.title &&
      one.elementCode === elementCode &&
      one.target === target &&
      !known.some(({ id }) => id === one.id);
    const look = async () => {
      const { evaluations } = await teachingGrades(app.api!, app.academyStaff?.schoolId ?? '');
      return objects<TeachingEvaluation>(evaluations).find(isNew) ?? null;
    };
    void sending.run(
      () => page.tries(makeOne(content, create, look), ({ made }) => ds(made.id)),
      ({ made, earlier }) => {
        if (earlier) snack.show(`« ${ds(made.title)} » existe déjà : le premier envoi était arrivé.`);
        page.close();
      },
    );
  };
  return (
    <PageFrame title="Nouvelle évaluation">
      <CenteredList maxWidth={600}>
        <Form>
          <Fields sending={sending.busy}>
            <ChoiceField
              label="Enseignement (ECUE) et public"
              options={creatable.map((one, at) => [
                String(at),
                `${ds(one.elementCode)} · ${ds(one.elementName)} - ${ds(one.target)}`,
              ])}
              value={String(place)}
              onChange={(at) => setPlace(Number(at))}
            />
            <ChoiceField label="Type" options={types} value={type} onChange={setType} />
            <TextField
              fullWidth
              label="Intitulé"
              placeholder="Ex. Interrogation 1"
              value={title}
              onChange={({ target }) => setTitle(target.value)}
              slotProps={{ htmlInput: { 'data-testid': 'acad-eval-title' } }}
            />
            <TextField
              fullWidth
              label="Noté sur"
              value={scale}
              onChange={({ target }) => setScale(target.value)}
              error={maxScore === null}
              helperText={
                maxScore === null ? 'Barème entre 1 et 100.' : 'Date : aujourd’hui · pas de notation : 0,25'
              }
              slotProps={{ htmlInput: { inputMode: 'decimal', 'data-testid': 'acad-eval-scale' } }}
            />
          </Fields>
          <AcadInfo icon={Link} bg={fillc('#EAF1FF')} fg={fgc('#1D4ED8')}>
            {`Rattachée automatiquement au contrôle continu de ${ds(elementCode)}, session normale.`}
          </AcadInfo>
          {sending.error !== null && (
            <InView>
              <MInfo kind="bad">{errorMessage(sending.error)}</MInfo>
            </InView>
          )}
          <MBtn
            label="Créer et saisir les notes"
            busy={sending.busy}
            onTap={ready && send}
            data-testid="acad-eval-create"
          />
        </Form>
      </CenteredList>
    </PageFrame>
  );
}

/** Its button is as wide as its fields. */
const Form = styled('div')({ display: 'grid', gridTemplateColumns: 'minmax(0, 1fr)' });
