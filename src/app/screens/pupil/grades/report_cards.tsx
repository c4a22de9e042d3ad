/*
 * Lists the periods of the grades summary, each as a row with its name, a status tag and a
 * chevron. The rows come from data the page has already read; a click hands the report card to the
 * function from useOpenReportCard, which is given reload so that it can update that data. A
 * waiting summary shows Unavailable; otherwise an empty list shows a notice.
 */
import ChevronRight from '@mui/icons-material/ChevronRight';
import Folder from '@mui/icons-material/FolderOutlined';
import { styled } from '@mui/material/styles';
import { memo } from 'react';
import type { PeriodSummary, ReportCard } from '../../../../core/server/endpoints/grades';
import { isObject, objects, text } from '../../../../core/server/readers';
import { Unavailable } from '../../../exchange/unavailable';
import type { Reload } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { Card2 } from '../../../kit/cards';
import { ListRow } from '../../../kit/list_row';
import { Tag } from '../../../kit/marks';
import { Nothing } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import type { PupilGrades } from './pupil_grades';
import { useOpenReportCard } from './use_open_report_card';

interface ReportCardsProps extends Pick<PupilGrades, 'summary'> {
  app: AppState;
  reload: Reload<PupilGrades>;
}

/** How far the report card of each period is; what has come opens. */
export const ReportCards = memo(({ app, reload, summary: { answer, problem } }: ReportCardsProps) => {
  const open = useOpenReportCard(app, reload);
  const periods = objects<PeriodSummary>(answer?.periods);
  return (
    <Card2 icon={Folder} title="Bulletins précédents">
      {problem === 'waiting' && <Unavailable problem={problem} />}
      {problem !== 'waiting' && periods.length === 0 && <Nothing>État des bulletins indisponible.</Nothing>}
      {periods.map(({ id, name, status, bulletin }) => {
        // A row opens only if its bulletin is an object; if not, it is disabled and its chevron
        // changes colour. The tag follows status alone, so a period marked PUBLIE without a
        // bulletin reads Publié and still stays closed.
        const reportCard = isObject<ReportCard>(bulletin) ? bulletin : null;
        return (
          <PeriodRow
            key={ds(id)}
            title={`Bulletin - ${text(name)}`}
            end={
              <>
                <Tag {...(statuses.get(status) ?? notYet)} />
                <ChevronRight sx={{ color: reportCard ? PK.muted : PK.borderStrong }} />
              </>
            }
            disabled={!reportCard}
            onClick={() => reportCard && open(reportCard)}
          />
        );
      })}
    </Card2>
  );
});

/**
 * Used for a status that is missing or not in the map, so that the row still gets a tag.
 */
const notYet = { label: 'Pas encore publié', kind: '' };

const statuses = new Map<unknown, typeof notYet>([
  ['PUBLIE', { label: 'Publié', kind: 'success' }],
  ['EN_ATTENTE', { label: 'En attente', kind: 'warning' }],
]);

/**
 * The line is drawn only on a row that directly follows another, so the first has none above it.
 */
const PeriodRow = styled(ListRow)({
  minHeight: 52,
  '& + &': { borderTop: `1px solid ${PK.lineSoft}` },
});
