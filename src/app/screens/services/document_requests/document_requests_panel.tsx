import Add from '@mui/icons-material/Add';
import Inbox from '@mui/icons-material/Inbox';
import Button from '@mui/material/Button';
import type {
  DocumentKind,
  DocumentRequest,
  ServicesOfChild,
} from '../../../../core/server/endpoints/child_services';
import { text } from '../../../../core/server/readers';
import type { OptionalRead } from '../../../exchange/optional_read';
import { Unavailable } from '../../../exchange/unavailable';
import { dateFr } from '../../../format/dates';
import { ds, joined } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { Section } from '../../../kit/headings';
import { FactRow } from '../../../kit/list_row';
import { Tag } from '../../../kit/marks';
import { Nothing } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';
import { documentKind, documentStatus } from './document_requests';
import { type ReloadRequests, useDocumentRequests } from './use_document_requests';

interface DocumentRequestsPanelProps {
  app: AppState;
  requests: OptionalRead<DocumentRequest[]>;
  kinds: readonly DocumentKind[];
  /** Those for whom documents may be asked for. */
  kids: readonly ServicesOfChild[];
  reload: ReloadRequests;
}

/** The certificates that a family asked for, and the way to ask for another one. */
export function DocumentRequestsPanel({ app, requests, kinds, kids, reload }: DocumentRequestsPanelProps) {
  const { answer, problem } = requests;
  const { busy, ask, cancel } = useDocumentRequests(app, answer, reload);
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
            onClick={() => void ask(kids, kinds)}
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
      {answer?.map((request) => (
        <FactRow
          key={ds(request.id)}
          title={joined(documentKind(request.kind), text(request.studentName))}
          text={about(request)}
          end={
            request.status === 'DEPOSEE' ? (
              <Button disabled={busy || !request.id} onClick={() => cancel(request)}>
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

function about({ ref, createdAt, decisionReason, status }: DocumentRequest): string {
  const ready = status === 'PRETE' && 'Document disponible dans Documents';
  const lines = [joined(ds(ref), dateFr(text(createdAt))), text(decisionReason), ready];
  return lines.filter(Boolean).join('\n');
}
