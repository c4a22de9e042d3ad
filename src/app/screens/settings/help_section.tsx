/*
 * Gives a signed-in person the way to report a problem, to find past reports again and to open
 * their own training sheet. The first two rows push screens. The third depends on `useOwnSheet`,
 * which looks for the person's sheet when the section appears, and on `useOpenSheet`, which
 * downloads it at the touch.
 */
import DescriptionOutlined from '@mui/icons-material/DescriptionOutlined';
import InboxOutlined from '@mui/icons-material/InboxOutlined';
import SupportOutlined from '@mui/icons-material/SupportOutlined';
import { useEffect, useState } from 'react';
import { ApiException, errorMessage } from '../../../core/server/api_exception';
import {
  type TrainingSheet,
  trainingSheetFile,
  trainingSheets,
} from '../../../core/server/endpoints/support';
import { text } from '../../../core/server/readers';
import { useDestinations } from '../../destinations';
import { useAction } from '../../kit/use_action';
import { useSnack } from '../../navigation/messenger_host';
import { useNavigator } from '../../navigation/navigator';
import { useOpenDownloaded } from '../../shared/file_preview/open_downloaded';
import type { AppState } from '../../state/app_state';
import { StatusColors } from '../../theme/status_colors';
import { SetCard, SetRow } from './set_card';

/** The help of a person who is signed in: reports, their answers, and the sheet written for people like them. */
export function HelpSection({ app }: { app: AppState }) {
  const { ReportProblemScreen, MyReportsScreen } = useDestinations();
  const navigator = useNavigator();
  const sheet = useOwnSheet(app);
  const { busy, openSheet } = useOpenSheet(app);
  // The sheet's row comes once the list has arrived and holds a sheet of this person. An empty
  // title gives « Fiche · PDF ». While a download runs, `onTap` is false and a second touch does
  // nothing.
  return (
    <SetCard>
      <SetRow
        icon={SupportOutlined}
        color={StatusColors.surveillerFg}
        title="Signaler un problème"
        subtitle="L’établissement et l’équipe TORQUELIN suivent votre signalement"
        data-testid="help-report"
        onTap={() => void navigator.push(<ReportProblemScreen app={app} screenName="Paramètres" />)}
      />
      <SetRow
        icon={InboxOutlined}
        title="Mes signalements"
        data-testid="help-mine"
        onTap={() => void navigator.push(<MyReportsScreen app={app} />)}
      />
      {sheet && (
        <SetRow
          icon={DescriptionOutlined}
          title="Ma fiche de formation"
          subtitle={`${text(sheet.title) || 'Fiche'} · PDF`}
          data-testid="help-sheet"
          onTap={!busy && (() => openSheet(sheet))}
        />
      )}
    </SetCard>
  );
}

/** Without an answer the block simply has one row less. */
function useOwnSheet({ api }: AppState): TrainingSheet | undefined {
  const [sheets, setSheets] = useState<TrainingSheet[]>([]);
  useEffect(() => {
    // Without `api` nothing is asked. The empty handler drops a failure on purpose: the list stays
    // as it was, and no message interrupts the settings for a row nobody asked for.
    if (api) trainingSheets(api).then(setSheets, () => {});
  }, [api]);
  // Only an explicit `true` counts. If several sheets are marked, the first is taken.
  return sheets.find(({ mine }) => mine === true);
}

function useOpenSheet(app: AppState) {
  const open = useOpenDownloaded(app);
  const snack = useSnack();
  // A failure told by the server is shown in its own words; others, such as a file that can't be
  // opened, get « Fiche indisponible : » in front.
  const { busy, run } = useAction((failure) =>
    snack.show(
      failure instanceof ApiException ? failure.message : `Fiche indisponible : ${errorMessage(failure)}`,
    ),
  );
  const openSheet = ({ code }: TrainingSheet) =>
    void run(async () => open(await trainingSheetFile(app.session.client(), text(code))));
  return { busy, openSheet };
}
