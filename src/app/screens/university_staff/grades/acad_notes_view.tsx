/*
 * Lists a lecturer's evaluations and leads from there to grade entry or to the making of a new
 * evaluation. Online loads the grades of the school and hands them to the render callback together
 * with a reload function. Both open and create carry that reload along, so that the list can be
 * read again after a pushed page. Creating ends in the same open step as a click on a row, with an
 * id that the creation page returns.
 */
import Add from '@mui/icons-material/Add';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import {
  type TaughtElement,
  type TeachingEvaluation,
  type TeachingGrades,
  teachingGrades,
} from '../../../../core/server/endpoints/teaching_grades';
import { count, object, objects } from '../../../../core/server/readers';
import { Online } from '../../../exchange/load_frame';
import { type Reload, readAfter } from '../../../exchange/use_page_load';
import { counted } from '../../../format/amounts';
import { ds } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { PageIntro } from '../../../kit/headings';
import { Scroll } from '../../../kit/layout';
import { ListRow } from '../../../kit/list_row';
import { LongList } from '../../../kit/long_list';
import { Tag } from '../../../kit/marks';
import { Nothing } from '../../../kit/notices';
import { useNavigator, useStillHere } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { AcadGradeEntryPage } from './acad_grade_entry_page';
import { AcadNewEvalPage } from './acad_new_eval_page';

/**
 * Tag colours by status code. A status outside these three gives undefined, so the Tag gets no
 * kind, while its label still comes from statusLabel.
 */
const tones = new Map([
  ['PLANIFIEE', 'warning'],
  ['SAISIE', 'info'],
  ['VALIDEE', 'success'],
]);

/** The evaluations of a lecturer, a part of a home: each opens its grades. */
export function AcadNotesView({ app }: { app: AppState }) {
  const navigator = useNavigator();
  const stillHere = useStillHere();
  // The push is not awaited here: readAfter takes its promise together with reload, which is why
  // callers can drop the result with void.
  const open = (id: string, reload: Reload<TeachingGrades>) =>
    readAfter(navigator.push(<AcadGradeEntryPage app={app} evaluationId={id} />), reload);
  const create = async ({ creatable }: TeachingGrades, reload: Reload<TeachingGrades>) => {
    // Waits for the creation page to close. Its result is a list of ids, or undefined where it
    // closes without one.
    const created = await navigator.push<string[]>(
      <AcadNewEvalPage app={app} creatable={objects<TaughtElement>(creatable)} />,
    );
    // The first id is opened: ['e7', 'e8'] leads to e7, while an empty list or no result opens
    // nothing. Time has passed since the push, so stillHere is asked before another page is put on
    // top of a screen the user may have left.
    if (created?.[0] && stillHere()) void open(created[0], reload);
  };
  return (
    <Online
      app={app}
      title="Notes à saisir"
      load={(api) => teachingGrades(api, app.academyStaff?.schoolId ?? '')}
    >
      {(grades, reload) => {
        // Nested values arrive untyped, so they go through the readers before use. The button for
        // a new evaluation depends on creatable having entries.
        const { counts, creatable } = grades;
        const all = objects<TeachingEvaluation>(grades.evaluations);
        return (
          <Scroll maxWidth={760}>
            <PageIntro
              title="Notes à saisir"
              text={`${count(object<{ todo?: unknown }>(counts).todo)} évaluation(s) à faire. La scolarité valide les notes transmises.`}
            />
            <Panel>
              {all.length === 0 && <Nothing>Aucune évaluation pour l’instant.</Nothing>}
              <LongList items={all}>
                {(one) => (
                  <Row
                    key={ds(one.id)}
                    data-testid={`acad-eval-${ds(one.id)}`}
                    title={`${ds(one.elementCode)} · ${ds(one.title)}`}
                    text={`${ds(one.target)} · ${ds(one.graded)} / ${ds(one.total)} · UE ${ds(one.unitCode)} · ${counted(one.unitCredits, 'crédit')}`}
                    end={<Tag label={ds(one.statusLabel)} kind={tones.get(ds(one.status))} />}
                    onClick={() => void open(ds(one.id), reload)}
                  />
                )}
              </LongList>
            </Panel>
            {objects(creatable).length > 0 && (
              <Button
                variant="outlined"
                startIcon={<Add />}
                data-testid="acad-new-eval"
                onClick={() => void create(grades, reload)}
              >
                Nouvelle évaluation
              </Button>
            )}
          </Scroll>
        );
      }}
    </Online>
  );
}

/**
 * Rows out of view skip layout and painting. The 56px stand in for their height until they have
 * been drawn once, which keeps the scrollbar from jumping. The line is drawn between neighbours,
 * so the first row has none above it.
 */
const Row = styled(ListRow)({
  contentVisibility: 'auto',
  containIntrinsicSize: 'auto 56px',
  '& + &': { borderTop: `1px solid ${PK.line}` },
});
