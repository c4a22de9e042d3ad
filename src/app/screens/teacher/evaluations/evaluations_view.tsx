/*
 * Shows a teacher's evaluations below tiles that count and filter them, and leads to the page of
 * one evaluation or to the form for a new one. Online loads the list and hands it on together with
 * reload, which both ways out take along so that the list is up to date on return. The chosen
 * filter is the only state kept here.
 */
import Add from '@mui/icons-material/Add';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { type Evaluation, evaluations } from '../../../../core/server/endpoints/evaluations';
import { text } from '../../../../core/server/readers';
import { Online } from '../../../exchange/load_frame';
import { type Reload, readAfter } from '../../../exchange/use_page_load';
import { Primary } from '../../../kit/buttons';
import { Panel } from '../../../kit/cards';
import { Scroll } from '../../../kit/layout';
import { Nothing } from '../../../kit/notices';
import { useNavigator, useStillHere } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { PK, PRIMARY } from '../../../theme/palette';
import { type Filter, filters, listed } from './evaluation_list';
import { EvaluationPage } from './evaluation_page';
import { EvaluationRow } from './evaluation_row';
import { NewEvaluationPage } from './new_evaluation_page';

/** The evaluations of a teacher: what is to grade, what was submitted, what counts. */
export function TeacherEvaluationsView({ app }: { app: AppState }) {
  // Null stands for no filter: the whole list shows and no tile is pressed.
  const [filter, setFilter] = useState<Filter | null>(null);
  const navigator = useNavigator();
  const stillHere = useStillHere();

  const open = ({ id }: Evaluation, reload: Reload<Evaluation[]>) =>
    readAfter(navigator.push(<EvaluationPage app={app} evaluationId={text(id)} />), reload);
  // The push settles once the form's page has closed. Without a planned evaluation there is
  // nothing to do; otherwise the new ones go on top of the list and the first is opened.
  const plan = async (reload: Reload<Evaluation[]>) => {
    const planned = await navigator.push<Evaluation[]>(<NewEvaluationPage app={app} />);
    if (!planned?.[0]) return;
    void reload((all) => [...planned, ...all]);
    // The answer may come after the teacher has left the form and opened something else. The row
    // is then still added, but no page opens over the other one.
    if (stillHere()) void open(planned[0], reload);
  };
  return (
    <Online app={app} title="Évaluations" load={(api) => evaluations(api)}>
      {(all, reload) => {
        // The rows follow the filter while the tiles count within the whole list, so the figures
        // stay the same whichever tile is pressed.
        const shown = listed(all, filter);
        return (
          <Scroll maxWidth={760} padding="16px">
            <Primary
              icon={Add}
              label="Nouvelle évaluation"
              data-testid="new-evaluation"
              onTap={() => void plan(reload)}
            />
            <Tiles>
              {filters.map(({ filter: one, label }) => (
                <Tile
                  key={one}
                  aria-pressed={filter === one}
                  onClick={() => setFilter(filter === one ? null : one)}
                >
                  <b>{listed(all, one).length}</b>
                  <span>{label}</span>
                </Tile>
              ))}
            </Tiles>
            {shown.length === 0 && (
              <Panel>
                <Nothing>Aucune évaluation.</Nothing>
              </Panel>
            )}
            {shown.map((evaluation) => (
              <EvaluationRow
                key={text(evaluation.id)}
                evaluation={evaluation}
                onTap={() => void open(evaluation, reload)}
              />
            ))}
          </Scroll>
        );
      }}
    </Online>
  );
}

/**
 * The tiles share the width equally, but none gets narrower than its longest word; they wrap
 * instead.
 */
const Tiles = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: 8,
  margin: '14px 0',
  '& > *': { flex: '1 1 0', minWidth: 'min-content' },
});

/**
 * A pressed tile has a border 1px thicker and a padding 1px smaller: 1 + 8 and 2 + 7 both make 9,
 * and 1 + 4 and 2 + 3 both make 5. The content therefore does not shift when a tile is pressed.
 */
const Tile = styled(ButtonBase)({
  flexDirection: 'column',
  minHeight: 68,
  padding: '8px 4px',
  border: `1px solid ${PK.line}`,
  borderRadius: 14,
  backgroundColor: PK.surface,
  '&[aria-pressed="true"]': { border: `2px solid ${PRIMARY}`, padding: '7px 3px' },
  '& > b': { color: PK.ink, fontSize: 22, fontWeight: 800, lineHeight: 1.2 },
  '& > span': { color: PK.muted, fontSize: 12.5 },
});
