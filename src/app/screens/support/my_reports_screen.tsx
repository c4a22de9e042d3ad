import InboxOutlined from '@mui/icons-material/InboxOutlined';
import { styled } from '@mui/material/styles';
import { useEffect, useState } from 'react';
import { myReports, type Report } from '../../../core/server/endpoints/support';
import { PullToRefresh } from '../../exchange/pull_to_refresh';
import { ds } from '../../format/texts';
import { CenteredList } from '../../kit/layout';
import { Callout, EmptyState, OfflineUnavailable, Waiting } from '../../kit/notices';
import { PageFrame } from '../../kit/page_frame';
import { useAction } from '../../kit/use_action';
import type { AppState } from '../../state/app_state';
import { ReportCard } from './report_card';

interface MyReportsScreenProps {
  app: AppState;
  /** Confirms what was just sent. */
  banner?: string;
}

/** The problems that the person reported, what became of them, and what they can answer. */
export function MyReportsScreen({ app, banner }: MyReportsScreenProps) {
  const [reports, setReports] = useState<Report[]>();
  const { error, run } = useAction();
  const load = () => void run(() => myReports(app.session.client()), setReports);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once; then only when asked.
  useEffect(load, []);

  const change = (changed: Report) =>
    setReports((now) => now?.map((report) => (report.id === changed.id ? changed : report)));

  return (
    <PageFrame title="Mes signalements">
      {error !== null ? (
        <OfflineUnavailable title="Mes signalements" onRetry={load} />
      ) : !reports ? (
        <Waiting />
      ) : (
        <PullToRefresh onRefresh={load}>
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
                <ReportCard key={ds(report.id)} app={app} report={report} onChange={change} />
              ))}
            </List>
          </CenteredList>
        </PullToRefresh>
      )}
    </PageFrame>
  );
}

const List = styled('div')({ display: 'grid', gap: 12 });
