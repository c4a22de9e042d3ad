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
  teachingCreateEvaluation,
} from '../../../../core/server/endpoints/teaching_grades';
import { useSendOnce } from '../../../exchange/use_send_once';
import { ds } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { ChoiceField } from '../../../kit/fields/choice_field';
import { Fields } from '../../../kit/fields/fields';
import { submits } from '../../../kit/fields/submits';
import { InView } from '../../../kit/in_view';
import { CenteredList } from '../../../kit/layout';
import { AcadInfo, MInfo } from '../../../kit/notices';
import { PageFrame } from '../../../kit/page_frame';
import { useAction } from '../../../kit/use_action';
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
}

/** Closes with the identifiers of what it has created. */
export function AcadNewEvalPage({ app, creatable }: AcadNewEvalPageProps) {
  const page = usePage();
  const sending = useAction();
  const sendOnce = useSendOnce();
  const [place, setPlace] = useState(0);
  const [type, setType] = useState('INTERROGATION');
  const [title, setTitle] = useState('');
  const [scale, setScale] = useState('20');
  const { courseId, elementId, elementCode } = creatable[place]!;
  const maxScore = readDecimal(scale);
  const ready = maxScore !== null && title.trim().length >= 2;
  const send = () => {
    if (!ready) return;
    const content = { courseId, elementId, type, title: title.trim(), heldOn: isoDay(new Date()), maxScore };
    void sending.run(
      () =>
        page.tries(
          sendOnce(content, ({ operationId, ...evaluation }) =>
            teachingCreateEvaluation(app.api!, { ...evaluation, operationId: `op-${operationId}` }),
          ),
          ({ id }) => ds(id),
        ),
      () => page.close(),
    );
  };
  return (
    <PageFrame title="Nouvelle évaluation">
      <CenteredList maxWidth={600}>
        <Form onSubmit={submits(send)}>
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
            submit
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
const Form = styled('form')({ display: 'grid', gridTemplateColumns: 'minmax(0, 1fr)' });
