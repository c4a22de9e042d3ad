/*
 * Loads a teacher's contracts in one school and shows two cards for each, an empty state if there
 * are none, or a notice with a retry while nothing is loaded. Agreeing starts in a card, passes
 * through a dialog and ends in `agreement.make`, which is told how to send it, what the contracts
 * look like afterwards and how to recognise that it was recorded. One such change serves the whole
 * page, so its error and its busy flag belong to no single contract.
 */
import Description from '@mui/icons-material/DescriptionOutlined';
import {
  type VacationContract,
  type VacationContracts,
  type VacationRights,
  vacationAccept,
  vacationMine,
} from '../../../../core/server/endpoints/vacation_contracts';
import { object, objects, text } from '../../../../core/server/readers';
import { NotYet } from '../../../exchange/not_yet';
import { useChange } from '../../../exchange/use_change';
import { usePageLoad } from '../../../exchange/use_page_load';
import { FailureNotice } from '../../../kit/failure_notice';
import { CenteredList } from '../../../kit/layout';
import { EmptyState } from '../../../kit/notices';
import { PageFrame } from '../../../kit/page_frame';
import { useSnack } from '../../../navigation/messenger_host';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { AgreementDialog } from './agreement_dialog';
import { ContractProgress } from './contract_progress';
import { ContractTerms } from './contract_terms';

/** The vacation contracts of this teacher in one school, to read and to agree to. */
export function VacationContractsPage({ app, schoolId }: { app: AppState; schoolId: string }) {
  const { loading, reload } = usePageLoad(app, (api) => vacationMine(api, schoolId));
  const navigator = useNavigator();
  const snack = useSnack();
  // Empty until the load is shown, because `useChange` is a hook: it has to run on every render,
  // hence before the early return below.
  const known = loading.state === 'shown' ? loading.data : {};
  const agreement = useChange<VacationContracts>(known, reload);

  const agree = async (contract: VacationContract, notice: string) => {
    // Whoever closes the dialog without agreeing leaves here, before anything is sent.
    if (!(await navigator.dialog<boolean>(<AgreementDialog contract={contract} notice={notice} />))) return;
    const contractId = text(contract.id);
    await agreement.make({
      content: { contractId },
      send: ({ operationId }) => vacationAccept(app.api!, contractId, operationId),
      done: (answer) => agreedTo(answer, contractId),
      // Looks for the agreement in the contracts themselves, so it can be recognised even when the
      // answer to the request was lost. The right contract without a `signedAt` doesn't count.
      isDone: ({ items }) =>
        objects<VacationContract>(items).some(({ id, signedAt }) => id === contractId && signedAt),
      after: () => snack.show(`Accord enregistré pour le contrat ${text(contract.ref)} : daté et tracé.`),
    });
  };

  if (loading.state !== 'shown') {
    return (
      <PageFrame title="Mon contrat de vacation">
        <NotYet
          title="Contrat indisponible"
          failure={loading.state === 'failed' ? loading.failure : null}
          onRetry={reload}
        />
      </PageFrame>
    );
  }
  const contracts = objects<VacationContract>(known.items);
  // One notice for all contracts. The card and the dialog get the same text, so the teacher
  // confirms what stood beside the button.
  const notice = text(known.signatureNotice);
  return (
    <PageFrame title="Mon contrat de vacation">
      <CenteredList maxWidth={760}>
        <FailureNotice error={agreement.error} title="Accord impossible" data-testid="vac-error" />
        {contracts.length === 0 && (
          <EmptyState
            icon={Description}
            title="Aucun contrat validé pour le moment"
            text="Votre contrat apparaît ici dès qu’il est validé par la direction."
          />
        )}
        {contracts.map((contract) => (
          <div key={text(contract.id)} data-testid={`vac-contrat-${text(contract.id)}`}>
            <ContractTerms contract={contract} />
            <ContractProgress
              app={app}
              contract={contract}
              notice={notice}
              sending={agreement.busy}
              onAgree={() => void agree(contract, notice)}
            />
          </div>
        ))}
      </CenteredList>
    </PageFrame>
  );
}

/** What the school will answer once it has recorded the agreement. */
function agreedTo(answer: VacationContracts, contractId: string): VacationContracts {
  // Builds new objects and leaves the given ones as they are; contracts with another id are passed
  // on untouched.
  const items = objects<VacationContract>(answer.items).map((contract) => {
    if (contract.id !== contractId) return contract;
    // Taking this right away hides the agree button, while the others, such as `download`, stay.
    const rights = { ...object<VacationRights>(contract.rights), acceptOnline: false };
    // The time of this device. The cards and `isDone` only ask whether there is a value: it turns
    // the tag to signed and ends the waiting notice.
    return { ...contract, signedAt: new Date().toISOString(), rights };
  });
  return { ...answer, items };
}
