/*
 * Shows the document requests of a family, with a button to ask for another and one to withdraw
 * those that are merely filed. The list comes from the everyday overview, while asking and
 * cancelling are left to `useDocumentRequests`, which gets the same `reload`. Its `busy` disables
 * both buttons, so that a second action can't be started here during the first.
 */
import Add from '@mui/icons-material/Add';
import Inbox from '@mui/icons-material/Inbox';
import Button from '@mui/material/Button';
import type { DocumentRequest } from '../../../../core/server/endpoints/child_services';
import { text } from '../../../../core/server/readers';
import { Unavailable } from '../../../exchange/unavailable';
import type { Reload } from '../../../exchange/use_page_load';
import { dateFr } from '../../../format/dates';
import { ds, joined } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { Section } from '../../../kit/headings';
import { FactRow } from '../../../kit/list_row';
import { Tag } from '../../../kit/marks';
import { Nothing } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';
import { type Everyday, hasModule } from '../everyday/read_services';
import { documentKind, documentStatus } from './document_requests';
import { useDocumentRequests } from './use_document_requests';

interface DocumentRequestsPanelProps {
  app: AppState;
  everyday: Everyday;
  reload: Reload<Everyday>;
}

/** The certificates that a family asked for, and the way to ask for another one. */
export function DocumentRequestsPanel({ app, everyday, reload }: DocumentRequestsPanelProps) {
  // Stands before the early return, because hooks have to run in the same order at each drawing.
  const { busy, ask, cancel } = useDocumentRequests(app, everyday, reload);
  if (!everyday.requests) return null;
  // The two are drawn independently. The words for an empty list need an answer of length 0: a
  // list that couldn't be read must not look like one without requests.
  const { answer, problem } = everyday.requests;
  // Only children whose school has this module can be chosen in the dialog; the list itself isn't
  // narrowed by it.
  const kids = everyday.children.map(({ child }) => child).filter((child) => hasModule(child, 'DEMANDES'));
  // A row offers to cancel only while its status is DEPOSEE, and the button stays disabled until
  // the request has an identifier. In any other status a tag takes that place.
  return (
    <Panel>
      <Section
        icon={Inbox}
        title="Demandes de documents"
        trailing={
          <Button
            startIcon={<Add />}
            data-testid="new-request"
            disabled={busy}
            onClick={() => void ask(kids)}
          >
            Demander
          </Button>
        }
      />
      {problem && <Unavailable problem={problem} />}
      {answer?.length === 0 && (
        <Nothing>
          Aucune demande. Un certificat de scolarité ou une attestation ? Touchez « Demander ».
        </Nothing>
      )}
      {answer?.map((request, place) => (
        <FactRow
          // Those just asked for have no identifier yet.
          key={ds(request.id) || place}
          title={joined(documentKind(request.kind), text(request.studentName))}
          text={about(request)}
          end={
            request.status === 'DEPOSEE' ? (
              <Button disabled={busy || !request.id} onClick={() => void cancel(request)}>
                Annuler
              </Button>
            ) : (
              <Tag {...documentStatus(request.status)} />
            )
          }
        />
      ))}
    </Panel>
  );
}

/**
 * Puts up to three lines under the title: reference and date, the reason of a decision, and where
 * to find a document that is ready. Empty texts and the `false` of an unmet condition are filtered
 * out, so they leave no blank line.
 */
function about({ ref, createdAt, decisionReason, status }: DocumentRequest): string {
  const ready = status === 'PRETE' && 'Document disponible dans Documents';
  const lines = [joined(ds(ref), dateFr(text(createdAt))), text(decisionReason), ready];
  return lines.filter(Boolean).join('\n');
}
