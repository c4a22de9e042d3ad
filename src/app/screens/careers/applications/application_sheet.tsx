/*
 * Shows the history of one application in a sheet and lets the person withdraw it. The title, the
 * status and the right to withdraw come from the application passed in, so they are there at once,
 * while the history is loaded on opening. Withdrawing goes through a confirmation, then a guarded
 * sending that can check the server's list for proof, and the sheet closes at the end.
 */
import Undo from '@mui/icons-material/Undo';
import { styled } from '@mui/material/styles';
import {
  type Application,
  type ApplicationStep,
  carrApplication,
  carrApplications,
  carrWithdraw,
  type Offer,
} from '../../../../core/server/endpoints/careers';
import { object, objects } from '../../../../core/server/readers';
import { usePageLoad } from '../../../exchange/use_page_load';
import { useSendOnce } from '../../../exchange/use_send_once';
import { dateFr } from '../../../format/dates';
import { ds, joined } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { ConfirmDialog, SheetFrame } from '../../../kit/dialogs/dialog_frames';
import { Waiting } from '../../../kit/notices';
import { useAction } from '../../../kit/use_action';
import { useNavigator, usePage } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { fgc, PK } from '../../../theme/palette';
import { CareersError, careersBlue, careersFailure, careersRed } from '../careers_pieces';

/** What became of one application, and the way to take it back. */
export function ApplicationSheet({ app, application }: { app: AppState; application: Application }) {
  const navigator = useNavigator();
  const page = usePage();
  const withdrawing = useAction();
  const sendOnce = useSendOnce();
  const id = ds(application.id);
  const { loading } = usePageLoad(app, (api) => carrApplication(api, id));
  const offer = object<Offer>(application.offer);
  // One place serves both failures, and that of the withdrawal comes first, as it answers the
  // latest gesture.
  const failure = withdrawing.error ?? (loading.state === 'failed' ? loading.failure : null);

  const withdraw = async () => {
    // Taken before the dialog opens, so the withdrawal and its proof use the same connection even
    // if the app's changes meanwhile.
    const { api } = app;
    const sure = await navigator.dialog<boolean>(
      <ConfirmDialog
        title="Retirer ma candidature ?"
        text="L’organisation n’aura plus accès à votre CV ni à votre lettre."
        confirm="Retirer"
        testIds={{ confirm: 'opp-retirer-confirmer' }}
      />,
    );
    // Closing the dialog without an answer counts as a refusal. Without a connection nothing is
    // sent.
    if (!sure || !api) return;
    // Looks for this application in a fresh list, already marked as withdrawn. Null means there is
    // no proof: the application is absent or has another status.
    const asWithdrawn = async () => {
      const all = await carrApplications(api);
      return all.find((one) => ds(one.id) === id && one.status === 'RETIREE') ?? null;
    };
    await withdrawing.run(
      () => page.tries(sendOnce({}, () => carrWithdraw(api, id), { proof: asWithdrawn })),
      () => page.close(),
    );
  };
  // A failed load removes the history but not the withdrawal button, which depends on the
  // application alone. That button needs canWithdraw to be exactly true, so a missing value hides
  // it.
  return (
    <SheetFrame title={ds(offer.title)}>
      <Under>{joined(ds(offer.orgName), ds(application.statusLabel))}</Under>
      {failure !== null && <CareersError>{careersFailure(failure)}</CareersError>}
      {loading.state === 'waiting' && <Waiting />}
      {loading.state === 'shown' &&
        objects<ApplicationStep>(loading.data.history).map((step, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the history only grows.
          <Step key={place}>
            <b>{`${ds(step.statusLabel)} · ${dateFr(ds(step.at))}`}</b>
            {ds(step.message) !== '' && <span>{ds(step.message)}</span>}
          </Step>
        ))}
      {application.canWithdraw === true && (
        <MBtn
          secondary
          icon={Undo}
          color={careersRed}
          label="Retirer ma candidature"
          busy={withdrawing.busy}
          onTap={() => void withdraw()}
          data-testid="opp-retirer"
        />
      )}
    </SheetFrame>
  );
}

const Under = styled('p')({ margin: '4px 0 14px', color: PK.sub });

/**
 * The relative position anchors the dot. It spans from 2 to 11 px and the text starts at 20, which
 * leaves 9 px between them, even on wrapped lines.
 */
const Step = styled('div')({
  position: 'relative',
  marginBottom: 12,
  paddingLeft: 20,
  overflowWrap: 'anywhere',
  '&::before': {
    content: '""',
    position: 'absolute',
    top: 7,
    left: 2,
    width: 9,
    height: 9,
    borderRadius: '50%',
    backgroundColor: careersBlue,
  },
  '& > span': { display: 'block', color: fgc('#3B4559') },
});
