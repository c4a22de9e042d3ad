import Add from '@mui/icons-material/Add';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import {
  type TaughtElement,
  type TeachingEvaluation,
  teachingGrades,
} from '../../../../core/server/endpoints/teaching_grades';
import { count, object, objects } from '../../../../core/server/readers';
import { Online } from '../../../exchange/load_frame';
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

const tones = new Map([
  ['PLANIFIEE', 'warning'],
  ['SAISIE', 'info'],
  ['VALIDEE', 'success'],
]);

/** The evaluations of a lecturer, a part of a home: each opens its grades. */
export function AcadNotesView({ app }: { app: AppState }) {
  const navigator = useNavigator();
  const stillHere = useStillHere();
  const open = (id: string) => void navigator.push(<AcadGradeEntryPage app={app} evaluationId={id} />);
  const create = async (creatable: TaughtElement[]) => {
    const created = await navigator.push<string[]>(<AcadNewEvalPage app={app} creatable={creatable} />);
    if (created?.[0] && stillHere()) open(created[0]);
  };
  return (
    <Online
      app={app}
      title="Notes à saisir"
      load={(api) => teachingGrades(api, app.academyStaff?.schoolId ?? '')}
    >
      {({ counts, evaluations, creatable }) => {
        const all = objects<TeachingEvaluation>(evaluations);
        const elements = objects<TaughtElement>(creatable);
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
                    text={`${ds(one.target)} · ${ds(one.graded)} / ${ds(one.total)} · UE ${ds(one.unitCode)} · ${ds(one.unitCredits)} crédits`}
                    end={<Tag label={ds(one.statusLabel)} kind={tones.get(ds(one.status))} />}
                    onClick={() => open(ds(one.id))}
                  />
                )}
              </LongList>
            </Panel>
            {elements.length > 0 && (
              <Button
                variant="outlined"
                startIcon={<Add />}
                data-testid="acad-new-eval"
                onClick={() => void create(elements)}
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

const Row = styled(ListRow)({
  contentVisibility: 'auto',
  containIntrinsicSize: 'auto 56px',
  '& + &': { borderTop: `1px solid ${PK.line}` },
});
