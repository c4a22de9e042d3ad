/*
 * Lets a student justify an absence, starting from the day chosen on the absences screen. The page
 * prepares the first day, the server calls and what follows a successful sending, and
 * useJustification joins them into the form that JustifyForm draws. Sending goes through
 * portalJustify, while a fresh read of the absences can tell whether the chosen days already carry
 * a justification.
 */
import { addDaysIso, isoDay } from '../../../../core/rules/days';
import { portalAbsences, portalJustify } from '../../../../core/server/endpoints/portal_absences';
import { schoolClock } from '../../../../core/server/school_clock';
import { readIso } from '../../../format/dates';
import { ds } from '../../../format/texts';
import { CenteredList } from '../../../kit/layout';
import { PageFrame } from '../../../kit/page_frame';
import { useSnack } from '../../../navigation/messenger_host';
import { usePage } from '../../../navigation/navigator';
import { JustifyForm } from '../../../shared/justify/justify_form';
import { useJustification } from '../../../shared/justify/use_justification';
import type { AppState } from '../../../state/app_state';
import { isJustified } from './with_justification';

interface AcadJustifyPageProps {
  app: AppState;
  /** Of the absence. */
  day: string;
}

/** Tells the registrar's office why a student was absent. Closes with what was sent. */
export function AcadJustifyPage({ app, day }: AcadJustifyPageProps) {
  const page = usePage();
  const snack = useSnack();
  // Taken from the school clock, so the default day and both limits of the span, 180 days back and
  // 60 ahead, rest on one date.
  const today = isoDay(schoolClock.now());
  // Only the day part is kept: '2025-03-05T08:00' becomes '2025-03-05'. Text that cannot be read
  // as a date falls back to today.
  const from = readIso(day) ? day.slice(0, 10) : today;
  const form = useJustification(app, `justification ${from}`, from, {
    post: portalJustify,
    // Reads the absences anew, because the list on the screen behind may be older than the
    // justification being looked for.
    look: async (api, { fromDay, toDay }) => isJustified(await portalAbsences(api), fromDay, toDay),
    // An empty reference is filtered out before joining, so the message has no double space:
    // 'Justificatif envoyé à la scolarité.'
    after: ({ ref }) => {
      snack.show(['Justificatif', ds(ref), 'envoyé à la scolarité.'].filter(Boolean).join(' '));
      page.close();
    },
  });
  return (
    <PageFrame title="Justifier une absence">
      <CenteredList maxWidth={560}>
        <JustifyForm
          data-testid="abs-justif"
          app={app}
          introduction="Indiquez les jours et le motif ; joignez si possible un certificat ou une convocation. La scolarité examine chaque justificatif."
          form={form}
          span={{ min: addDaysIso(today, -180), max: addDaysIso(today, 60) }}
          healthNote="Un justificatif de santé n’est lu que par la personne chargée de la santé : la scolarité voit seulement le motif."
        />
      </CenteredList>
    </PageFrame>
  );
}
