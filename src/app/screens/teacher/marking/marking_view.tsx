/*
 * Draws the page on which a corrector enters the marks of one exam paper. useMarking gives the
 * Marking that holds the marks and their state; the view observes it and hands the same object to
 * the copies and to useSubmission, so that the count, the save line, the fields and the submission
 * agree. Whether the assignment is open decides if the fields take input and if the submit button
 * exists. The table and the single copy are two displays of the same Marking.
 */
import AssignmentOutlined from '@mui/icons-material/AssignmentOutlined';
import Send from '@mui/icons-material/Send';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { useRef, useState } from 'react';
import { hhmm } from '../../../../core/rules/days';
import { errorMessage } from '../../../../core/server/api_exception';
import { text } from '../../../../core/server/readers';
import { num } from '../../../format/amounts';
import { dateFr } from '../../../format/dates';
import { Panel } from '../../../kit/cards';
import { Fields } from '../../../kit/fields/fields';
import { InView } from '../../../kit/in_view';
import { Callout, EmptyState } from '../../../kit/notices';
import { Segments } from '../../../kit/segments';
import { ReplacedGrades } from '../../../shared/grades/replaced_grades';
import { PK } from '../../../theme/palette';
import { useObservable } from '../../../use_observable';
import { CopyTable } from './copy_table';
import { correctionAction } from './correction_action';
import type { Marking } from './marking';
import { OneCopy } from './one_copy';
import { Progress } from './progress';
import { type MarkingGiven, useMarking } from './use_marking';
import { useSubmission } from './use_submission';

export function MarkingView(props: MarkingGiven) {
  const { app, correction, reload } = props;
  const { assignment } = correction;
  // Wraps the copies, so that useMarking can look inside for the first invalid field and scroll to
  // it when a save fails on leaving. It stays null when there are no copies, as the div isn't
  // rendered then.
  const place = useRef<HTMLDivElement>(null);
  const marking = useMarking(props, place);
  const { copies, missing, scale, step, grades } = useObservable(marking);
  // Only the display hangs on this: typed marks and the current place live in the Marking and its
  // grades, so switching loses neither.
  const [table, setTable] = useState(false);
  const { submit, busy, error } = useSubmission(app, correction, reload, marking);
  // Strictly true: an `open` that is absent or null locks the page. useMarking applies the same
  // test, so the fields and the Marking agree.
  const editable = assignment.open === true;
  // A recorded mark that is being changed counts as missing until its save succeeds. With 30
  // copies of which 4 are missing, this shows 26 / 30; changing a recorded 12 to 13 takes it to 25
  // until the school has the 13.
  const marked = copies.length - missing.length;
  const Copies = table ? CopyTable : OneCopy;
  return (
    <>
      <Facts>
        {`${text(assignment.examName)} · épreuve du ${dateFr(text(assignment.sitsOn))} · barème ${num(scale)}, notes par pas de ${num(step)}`}
      </Facts>
      {!editable && (
        <Callout kind={assignment.status === 'SUSPENDU' ? 'alerte' : 'aide'}>
          {correctionAction(assignment).text}
        </Callout>
      )}
      {editable && assignment.reopenedAt != null && (
        <Callout kind="surveiller">
          Reprise autorisée par la direction : vous pouvez corriger vos notes, puis soumettre à nouveau.
        </Callout>
      )}
      {editable && error !== null && (
        <InView>
          <Callout kind="alerte">{errorMessage(error)}</Callout>
        </InView>
      )}
      <ReplacedGrades grades={grades} nameOf={(code) => `copie ${code}`} />
      <Panel>
        <Summary>
          <span data-testid="corr-count">
            <b>{`${marked} / ${copies.length}`}</b>
            {'  copies notées'}
          </span>
          <small data-testid="corr-saved">{saveState(marking)}</small>
        </Summary>
        <Progress name="Progression de ma correction" done={marked} total={copies.length} />
        <Segments
          name="Affichage des copies"
          items={[
            { value: false, label: 'Une copie à la fois' },
            { value: true, label: 'Tableau' },
          ]}
          selected={table}
          onSelect={setTable}
        />
      </Panel>
      {copies.length === 0 ? (
        <EmptyState icon={AssignmentOutlined} title="Aucune copie à corriger pour cette épreuve." />
      ) : (
        <>
          <div ref={place}>
            <Fields sending={busy}>
              <Copies marking={marking} editable={editable} />
            </Fields>
          </div>
          {editable && (
            // Not disabled while a mark is on its way: the touch that made its field send it must still count.
            <Button
              fullWidth
              variant="outlined"
              startIcon={<Send />}
              loading={busy}
              data-testid="corr-submit"
              onClick={() => void submit()}
              sx={{ minHeight: 50 }}
            >
              Soumettre ma correction
            </Button>
          )}
          <Secret>
            Vous ne voyez que les codes anonymes des copies. La note de l’autre correcteur n’est jamais
            affichée.
          </Secret>
        </>
      )}
    </>
  );
}

/**
 * The order matters: a mark on its way is also unsaved, since its recorded value only changes
 * after the answer, so `saving` has to be asked first. `savedAt` is null until a save succeeds in
 * this Marking; marks recorded before the page was opened don't set it.
 */
function saveState({ saving, unsaved, savedAt }: Marking): string {
  if (saving) return 'Enregistrement…';
  if (unsaved) return 'Modifications non enregistrées';
  return savedAt ? `Enregistré à ${hhmm(savedAt)}` : 'Brouillon enregistré automatiquement';
}

const Facts = styled('p')({ margin: '0 0 12px', color: PK.body, fontSize: 14 });

/**
 * `pre-wrap` keeps the two spaces written before "copies notées", which would otherwise collapse
 * into one.
 */
const Summary = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'baseline',
  justifyContent: 'space-between',
  gap: '2px 12px',
  color: PK.ink,
  whiteSpace: 'pre-wrap',
  '& b': { fontSize: 20, fontWeight: 800 },
  '& small': { color: PK.muted, fontSize: 12.5 },
});

const Secret = styled('p')({ margin: '12px 0 0', color: PK.muted, fontSize: 12.5, textAlign: 'center' });
