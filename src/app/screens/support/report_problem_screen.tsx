/*
 * Shows the form with which a person reports a problem, and sends it. useForm holds the described
 * fields and the exchange with the server, while the confirmation of the screenshot is kept beside
 * it in the screen's own state. On each render the two are joined into one report, from which
 * reportProblem decides whether the button can be pressed. A press turns that same report into a
 * request body, and a successful answer replaces the screen with the list of the person's reports.
 */
import MemoryOutlined from '@mui/icons-material/MemoryOutlined';
import Send from '@mui/icons-material/Send';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { useId, useState } from 'react';
import { errorMessage } from '../../../core/server/api_exception';
import { createReport } from '../../../core/server/endpoints/support';
import { APP_VERSION, PLATFORM } from '../../../core/sync/sync_engine';
import { useForm } from '../../exchange/use_form';
import { ds } from '../../format/texts';
import { ActionBar } from '../../kit/action_bar';
import { Fields } from '../../kit/fields/fields';
import { LongText } from '../../kit/fields/long_text';
import { CenteredList } from '../../kit/layout';
import { Callout } from '../../kit/notices';
import { PageFrame } from '../../kit/page_frame';
import { RestoredDraft } from '../../kit/restored_draft';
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
  // As the page was when the problem was met: a phone turned between two tries doesn't make another report.
  const [viewport] = useState(() => viewportLabel(window));
  // The rest of what useForm returns stays together as form, because RestoredDraft takes it whole
  // and the screen needs its change and send.
  const { values, busy, error, ...form } = useForm(app, 'signalement', {
    // The blank has no confirmed field, so the confirmation is not among the values that useForm
    // starts from.
    blank: () => emptyReport,
    choices: ['category'],
    post: createReport,
    // The list takes the place of the form, with the number given by the server in its banner.
    after: ({ number }) => void page.replace(<MyReportsScreen app={app} banner={`${ds(number)} envoyé.`} />),
  });
  // Of the screenshot that was looked at: asked anew with each.
  const [confirmed, setConfirmed] = useState(false);
  // Confirmed starts at false each time the screen is mounted, so a screenshot already among the
  // values has to be confirmed again.
  const report: ReportForm = { ...values, confirmed };
  // Ties the heading to the choice below it: the same id is given to the label and to titledBy.
  const category = useId();
  // Worked out on each render rather than stored, so it can't lag behind the fields. The text
  // doubles as the button's title, which tells why it is disabled.
  const problem = reportProblem(report);
  // Splits a change between the two places that hold the report. A newly picked image arrives as {
  // screenshot, confirmed: false }: the first part goes to the form, the second to the local
  // state.
  const change = ({ confirmed: seen, ...changed }: Partial<ReportForm>) => {
    // Compared with undefined because false is a real change: a plain truth test would leave the
    // former image's tick in place for the new one.
    if (seen !== undefined) setConfirmed(seen);
    form.change(changed);
  };

  // The body is built only at the press, and the button is disabled while there is a problem.
  // reportBody relies on this: it writes screenshotConfirmed: true for any screenshot without
  // looking at confirmed.
  return (
    <PageFrame
      title="Signaler un problème"
      foot={
        <ActionBar maxWidth={560}>
          {error !== null && (
            <Refusal role="alert" data-testid="report-error">
              {errorMessage(error)}
            </Refusal>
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
            onClick={() => form.send(reportBody(report, { screenName, viewport }))}
            sx={{ minHeight: 56, fontSize: 17, fontWeight: 700 }}
          >
            Envoyer le signalement
          </Button>
        </ActionBar>
      }
    >
      <CenteredList maxWidth={560}>
        <Fields sending={busy} gap={0}>
          <RestoredDraft data-testid="report-draft" draft={form} />
          <SectionLabel id={category}>CATÉGORIE</SectionLabel>
          <CategoryChoice
            app={app}
            titledBy={category}
            chosen={report.category}
            onChosen={(code) => change({ category: code })}
          />
          <SectionLabel>QUE S’EST-IL PASSÉ ?</SectionLabel>
          <LongText
            name="Que s’est-il passé ?"
            hint="Décrivez ce que vous avez vu"
            rows={[4, 8]}
            data-testid="report-description"
            value={report.description}
            onChange={(description) => change({ description })}
          />
          <Callout kind="aide">
            {`Ne citez ni nom d’${app.academy ? 'étudiant' : 'élève'}, ni note, ni code.`}
          </Callout>
          <ScreenshotField picker={app.platform.picker} form={report} onChange={change} />
          <Automatic>
            <MemoryOutlined />
            <span>
              <b>Ajouté automatiquement</b>
              {` · TORQUELIN mobile ${APP_VERSION} · ${PLATFORM} · écran « ${screenName} »`}
            </span>
          </Automatic>
        </Fields>
      </CenteredList>
    </PageFrame>
  );
}

/**
 * The Fields around these labels have a gap of 0, so the space above comes from here: 16 for a
 * label that follows another element, none for one that comes first.
 */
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

const Refusal = styled('p')({ color: StatusColors.alerteFg, fontWeight: 600 });
