/*
 * Lists the person's reports, each on a card that can change its own entry in the loaded list.
 * usePageLoad owns that list; a card gets a reload narrowed to its report, so that an answer given
 * on it lands in the page's data without the card knowing of the others. A failed load replaces
 * the whole content with a retry, which restarts the load.
 */
import InboxOutlined from '@mui/icons-material/InboxOutlined';
import { styled } from '@mui/material/styles';
import { myReports, type Report } from '../../../core/server/endpoints/support';
import { Loaded } from '../../exchange/load_frame';
import { reloadPart, usePageLoad } from '../../exchange/use_page_load';
import { ds } from '../../format/texts';
import { CenteredList } from '../../kit/layout';
import { Callout, EmptyState, OfflineUnavailable } from '../../kit/notices';
import { PageFrame } from '../../kit/page_frame';
import type { AppState } from '../../state/app_state';
import { ReportCard } from './report_card';

interface MyReportsScreenProps {
  app: AppState;
  /** Confirms what was just sent. */
  banner?: string;
}

/** The problems that the person reported, what became of them, and what they can answer. */
export function MyReportsScreen({ app, banner }: MyReportsScreenProps) {
  const page = usePageLoad(app, myReports);
  return (
    <PageFrame title="Mes signalements">
      {page.loading.state === 'failed' ? (
        <OfflineUnavailable title="Mes signalements" onRetry={page.restart} />
      ) : (
        <Loaded title="Mes signalements" page={page}>
          {(reports) => (
            <CenteredList maxWidth={560}>
              {banner && (
                <Callout kind="confirme" title={banner}>
                  Vous verrez ici la réponse de l’établissement ou de l’équipe TORQUELIN.
                </Callout>
              )}
              {reports.length === 0 && (
                <EmptyState
                  icon={InboxOutlined}
                  title="Aucun signalement"
                  text="Vos signalements et les réponses apparaîtront ici."
                />
              )}
              <List>
                {reports.map((report) => (
                  <ReportCard
                    key={ds(report.id)}
                    app={app}
                    report={report}
                    reload={reloadPart(page.reload, withReport(report))}
                  />
                ))}
              </List>
            </CenteredList>
          )}
        </Loaded>
      )}
    </PageFrame>
  );
}

/**
 * Tells reloadPart how to change one report within the list. It finds the report by id and not by
 * position, so it still fits if the list was read again in another order. With ids 7, 8 and 9 and
 * a card for 8, only the second entry goes through change; the others stay the same objects. If
 * the id is gone, nothing is changed.
 */
const withReport =
  ({ id }: Report) =>
  (reports: Report[], change: (report: Report) => Report) =>
    reports.map((one) => (one.id === id ? change(one) : one));

const List = styled('div')({ display: 'grid', gap: 12 });
