/*
 * Shows the grade sheet of one evaluation, with a field for each pupil and the buttons to save and
 * to submit. useGradeEntry holds what is typed and does the sending; the code here decides from
 * the record and the day what is enabled and which notices show. Typing goes from a row to the
 * hook's type function and comes back as new rows. Saving comes before submitting, since a sheet
 * with unsaved changes cannot be submitted.
 */
import Save from '@mui/icons-material/SaveOutlined';
import Send from '@mui/icons-material/Send';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { useRef } from 'react';
import { isoDay } from '../../../../core/rules/days';
import type { EvaluationRecord } from '../../../../core/server/endpoints/evaluations';
import { count, text } from '../../../../core/server/readers';
import { schoolClock } from '../../../../core/server/school_clock';
import { num } from '../../../format/amounts';
import { ActionBar } from '../../../kit/action_bar';
import { Fields } from '../../../kit/fields/fields';
import { nextOnEnter } from '../../../kit/fields/next_on_enter';
import { InView } from '../../../kit/in_view';
import { Scroll } from '../../../kit/layout';
import { Callout } from '../../../kit/notices';
import { PageFrame } from '../../../kit/page_frame';
import { ReplacedGrades } from '../../../shared/grades/replaced_grades';
import { PK } from '../../../theme/palette';
import { EvaluationHead } from './evaluation_head';
import { GradeRow } from './grade_row';
import { type EntryGiven, useGradeEntry } from './use_grade_entry';

/**
 * The record decides what is allowed, the hook tells what is going on, and the two together set
 * the state of the buttons and fields.
 */
export function GradeEntry(props: EntryGiven) {
  const { record } = props;
  // The same list element is handed to the hook and listens for Enter on behalf of all its fields.
  const pupils = useRef<HTMLUListElement>(null);
  // The count of presses is part of the key of the error and of the notice. A new key makes React
  // mount the box afresh, so a message that comes back word for word after a second press is
  // treated as a new one by InView.
  const { grades, rows, changed, type, save, submit, saving, submitting, error, notice, presses } =
    useGradeEntry(props, pupils);
  // Only a literal true allows entry; a missing or odd value leaves the fields locked and hides
  // the action bar.
  const canEnter = record.canEnter === true;
  // ISO days sort as text in the order of the calendar. The comparison is strict, so grades can
  // already be entered on the day of the evaluation itself, by the school's clock.
  const future = text(record.heldOn) > isoDay(schoolClock.now());
  // Either request marks the fields as sending, and each button is also disabled while the other
  // one's request runs.
  const busy = saving || submitting;
  // Submitting is possible from these two statuses only. It also needs no unsaved change and no
  // missing grade: with one pupil still missing, the teacher types the grade, saves, and can
  // submit once the record counts 0 missing.
  const open = record.status === 'SAISIE' || record.status === 'PLANIFIEE';
  return (
    <PageFrame
      title={text(record.title) || 'Évaluation'}
      foot={
        canEnter && (
          <ActionBar>
            <Button
              data-testid="grades-save"
              variant="contained"
              startIcon={<Save />}
              loading={saving}
              disabled={submitting || !changed || future}
              onClick={() => void save()}
            >
              Enregistrer
            </Button>
            <Button
              data-testid="grades-submit"
              variant="outlined"
              startIcon={<Send />}
              loading={submitting}
              disabled={saving || changed || future || count(record.missing) > 0 || !open}
              onClick={() => void submit()}
            >
              Soumettre
            </Button>
          </ActionBar>
        )
      }
    >
      <Scroll maxWidth={760}>
        <EvaluationHead record={record} pupils={rows.length} />
        <Notices record={record} future={future} />
        <ReplacedGrades
          grades={grades}
          nameOf={(id) => rows.find(({ studentId }) => studentId === id)?.name ?? ''}
        />
        {error !== null && (
          <InView key={`${presses} ${error}`}>
            <Callout kind="alerte" title="Enregistrement impossible" data-testid="grades-error">
              {error}
            </Callout>
          </InView>
        )}
        {notice !== null && (
          <InView key={`${presses} ${notice}`}>
            <Callout kind="confirme" data-testid="grades-notice">
              {notice}
            </Callout>
          </InView>
        )}
        {canEnter && !future && (
          <Help>
            Saisissez la note, ou « abs » (absence non justifiée), « aj » (absence justifiée), « disp »
            (dispensé).
          </Help>
        )}
        <Fields sending={busy}>
          <Pupils ref={pupils} onKeyDown={nextOnEnter}>
            {rows.map(({ reading, unsaved, ...row }) => (
              <GradeRow
                key={row.studentId}
                {...row}
                problem={reading && 'problem' in reading ? reading.problem : null}
                scale={`/${num(count(record.maxScore))}`}
                disabled={!canEnter || future}
                onType={type}
              />
            ))}
          </Pupils>
        </Fields>
      </Scroll>
    </PageFrame>
  );
}

/**
 * The conditions are checked separately, so several notices can stand together, such as a reason
 * for return above the one about a future date. A submitted evaluation that cannot be edited gets
 * only the notice of its submission, not the one about the assigned teacher, and a validated one
 * gets neither.
 */
function Notices({ record, future }: { record: EvaluationRecord; future: boolean }) {
  const { status, returnedReason } = record;
  const canEnter = record.canEnter === true;
  return (
    <>
      {text(returnedReason) && (
        <Callout kind="surveiller">{`Renvoyée par le censeur : ${text(returnedReason)}`}</Callout>
      )}
      {future && canEnter && (
        <Callout kind="aide">
          L’évaluation n’a pas encore eu lieu : les notes se saisiront à partir de sa date.
        </Callout>
      )}
      {!canEnter && status !== 'VALIDEE' && status !== 'SOUMISE' && (
        <Callout kind="aide">Saisie réservée à l’enseignant affecté à ce cours.</Callout>
      )}
      {status === 'SOUMISE' && (
        <Callout kind="aide">
          Soumise au censeur : la saisie reprendra si l’évaluation vous est renvoyée.
        </Callout>
      )}
    </>
  );
}

const Help = styled('p')({ margin: '0 0 10px', color: PK.muted, fontSize: 12.5 });

const Pupils = styled('ul')({ margin: 0, padding: 0, listStyle: 'none' });
