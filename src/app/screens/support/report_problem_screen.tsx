import MemoryOutlined from '@mui/icons-material/MemoryOutlined';
import Send from '@mui/icons-material/Send';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { useId, useState } from 'react';
import { uuid } from '../../../core/rules/uuid';
import { ApiException, errorMessage } from '../../../core/server/api_exception';
import { createReport } from '../../../core/server/endpoints/sync';
import { APP_VERSION, PLATFORM } from '../../../core/sync/sync_engine';
import { ds } from '../../format/texts';
import { AppBar } from '../../kit/app_bar';
import { LongText } from '../../kit/fields/long_text';
import { CenteredList } from '../../kit/layout';
import { Callout } from '../../kit/notices';
import { PageBody, PageColumn } from '../../kit/page_frame';
import { useAction } from '../../kit/use_action';
import { usePage } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { dayNight, fgc, PK } from '../../theme/palette';
import { StatusColors } from '../../theme/status_colors';
import { CategoryChoice } from './category_choice';
import { MyReportsScreen } from './my_reports_screen';
import { emptyReport, type ReportForm, reportBody, reportProblem, viewportLabel } from './report_form';
import { ScreenshotField } from './screenshot_field';

interface ReportProblemScreenProps {
  app: AppState;
  /** The place from which it was opened, told to those who answer. */
  screenName: string;
}

/** Sends a problem to the establishment and to the team behind the application. */
export function ReportProblemScreen({ app, screenName }: ReportProblemScreenProps) {
  const page = usePage();
  const [form, setForm] = useState(emptyReport);
  const [operationId, setOperationId] = useState(uuid);
  const { busy, error, run, clearError } = useAction((failure) => {
    // Without an answer the report may have arrived: pressed again, the same one must not count twice.
    if (!(failure instanceof ApiException && failure.offline)) setOperationId(uuid());
  });
  const category = useId();
  const problem = reportProblem(form);

  const change = (changed: Partial<ReportForm>) => {
    setForm((now) => ({ ...now, ...changed }));
    setOperationId(uuid());
    clearError();
  };
  const send = () => {
    const context = { screenName, viewport: viewportLabel(window), operationId };
    return run(
      () => createReport(app.session.client(), reportBody(form, context)),
      ({ number }) => void page.replace(<MyReportsScreen app={app} banner={`${ds(number)} envoyé.`} />),
    );
  };

  return (
    <PageColumn>
      <AppBar title="Signaler un problème" />
      <PageBody>
        <CenteredList maxWidth={560}>
          <SectionLabel id={category}>CATÉGORIE</SectionLabel>
          <CategoryChoice
            app={app}
            titledBy={category}
            chosen={form.category}
            onChosen={(code) => change({ category: code })}
          />
          <SectionLabel>QUE S’EST-IL PASSÉ ?</SectionLabel>
          <LongText
            name="Que s’est-il passé ?"
            hint="Décrivez ce que vous avez vu"
            rows={[4, 8]}
            data-testid="report-description"
            value={form.description}
            onChange={(description) => change({ description })}
          />
          <Callout kind="aide">
            {`Ne citez ni nom d’${app.academy ? 'étudiant' : 'élève'}, ni note, ni code.`}
          </Callout>
          <ScreenshotField picker={app.platform.picker} form={form} onChange={change} />
          <Automatic>
            <MemoryOutlined />
            <span>
              <b>Ajouté automatiquement</b>
              {` · TORQUELIN mobile ${APP_VERSION} · ${PLATFORM} · écran « ${screenName} »`}
            </span>
          </Automatic>
        </CenteredList>
      </PageBody>
      <Foot data-bottom-bar>
        {error !== null && (
          <p role="alert" data-testid="report-error">
            {errorMessage(error)}
          </p>
        )}
        <Button
          fullWidth
          variant="contained"
          startIcon={<Send />}
          data-testid="report-send"
          disabled={problem !== null}
          loading={busy}
          loadingPosition="start"
          title={problem ?? undefined}
          onClick={() => void send()}
          sx={{ minHeight: 56, fontSize: 17, fontWeight: 700 }}
        >
          Envoyer le signalement
        </Button>
      </Foot>
    </PageColumn>
  );
}

const SectionLabel = styled('h2')({
  margin: '0 0 8px',
  color: fgc('#5B6478'),
  fontSize: 13,
  fontWeight: 800,
  letterSpacing: 1,
  '* + &': { marginTop: 16 },
});

/** What goes with the report without being asked. */
const Automatic = styled('p')({
  display: 'flex',
  gap: 10,
  margin: '16px 0 0',
  padding: 12,
  borderRadius: 10,
  backgroundColor: dayNight('#EEF1F6', '#232C4D'),
  color: PK.body,
  fontSize: 13.5,
  lineHeight: 1.4,
  '& > svg': { flex: 'none', color: PK.muted, fontSize: 20 },
});

const Foot = styled('footer')({
  flex: 'none',
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: 560,
  margin: '0 auto',
  padding: '8px 16px calc(16px + env(safe-area-inset-bottom))',
  '& > p': { margin: '0 0 8px', color: StatusColors.alerteFg, fontWeight: 600 },
});
