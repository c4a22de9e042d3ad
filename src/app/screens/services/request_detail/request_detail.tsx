import AttachFile from '@mui/icons-material/AttachFile';
import Close from '@mui/icons-material/Close';
import OpenInNew from '@mui/icons-material/OpenInNew';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { errorMessage } from '../../../../core/server/api_exception';
import {
  cancelServiceRequest,
  type RequestFile,
  replyServiceRequest,
  type ServiceRequest,
  serviceRequestAttachment,
} from '../../../../core/server/endpoints/services';
import { objects, text } from '../../../../core/server/readers';
import { useChange } from '../../../exchange/use_change';
import type { Reload } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { Card2 } from '../../../kit/cards';
import { ConfirmDialog } from '../../../kit/dialogs/dialog_frames';
import { InView } from '../../../kit/in_view';
import { CenteredList } from '../../../kit/layout';
import { ListRow } from '../../../kit/list_row';
import { Callout } from '../../../kit/notices';
import { useSnack } from '../../../navigation/messenger_host';
import { useNavigator } from '../../../navigation/navigator';
import { useOpenProtected } from '../../../shared/file_preview/use_open_protected';
import { todoDone } from '../../../shared/todo/todo_done';
import { useTellTodo } from '../../../shared/todo/todo_news';
import type { AppState } from '../../../state/app_state';
import { StatusColors } from '../../../theme/status_colors';
import { AWAITED, isOpen } from '../request_status';
import { ReplyCard } from './reply_card';
import { RequestHeading } from './request_heading';
import { RequestHistory } from './request_history';

interface RequestDetailProps {
  app: AppState;
  requestId: string;
  request: ServiceRequest;
  reload: Reload<ServiceRequest>;
}

export function RequestDetail({ app, requestId, request, reload }: RequestDetailProps) {
  const navigator = useNavigator();
  const open = useOpenProtected(app);
  const snack = useSnack();
  const { busy, error, make } = useChange(request, reload);
  const [asked, setAsked] = useState<'cancel' | 'reply'>();
  const cancelling = busy && asked === 'cancel';
  // A reply that was refused stays, whatever became of the request.
  const replying = asked === 'reply' && (busy || error !== null);
  useTellTodo({ request });
  // The school may have done it without an answer.
  const followed = (sending: Promise<unknown>) => sending.finally(() => todoDone(request.studentId));
  const cancel = async () => {
    const sure = await navigator.dialog<boolean>(<CancelDialog />);
    if (!sure) return;
    setAsked('cancel');
    await make({
      content: { requestId },
      send: () => followed(cancelServiceRequest(app.api!, requestId)),
      done: (now) => ({ ...now, status: 'ANNULEE', statusLabel: 'Annulée' }),
      isDone: ({ status }) => status === 'ANNULEE',
      after: () => snack.show('Demande annulée.'),
    });
  };
  const send = (reply: object) => {
    setAsked('reply');
    return make({
      content: reply,
      send: () => followed(replyServiceRequest(app.api!, requestId, reply)),
      done: (now) => ({ ...now, status: 'SOUMISE', statusLabel: 'Réponse transmise' }),
      isDone: ({ status }) => status !== AWAITED,
      after: () => snack.show('Réponse transmise à l’établissement.'),
    });
  };
  const reason = request.status === 'REFUSEE' && text(request.decisionReason);
  const files = objects<RequestFile>(request.attachments);
  return (
    <CenteredList maxWidth={720}>
      <Stack>
        <RequestHeading request={request} />
        {error !== null && (
          <InView>
            <Callout kind="alerte">{errorMessage(error)}</Callout>
          </InView>
        )}
        {reason && (
          <Callout kind="surveiller" title="Motif du refus">
            {reason}
          </Callout>
        )}
        {(request.status === AWAITED || replying) && (
          <ReplyCard
            app={app}
            request={request}
            busy={busy}
            sending={busy && !cancelling}
            onSend={(reply) => void send(reply)}
          />
        )}
        <RequestHistory request={request} />
        {files.length > 0 && (
          <Card2 icon={AttachFile} title="Pièces jointes">
            {files.map(({ id, label, filename }) => (
              <ListRow
                key={ds(id)}
                title={text(label)}
                text={text(filename)}
                end={<OpenInNew />}
                onClick={() => void open(() => serviceRequestAttachment(app.api!, requestId, ds(id)), ds(id))}
              />
            ))}
          </Card2>
        )}
        {isOpen(request) && (
          <Button
            variant="outlined"
            startIcon={<Close />}
            data-testid="req-cancel"
            disabled={busy && !cancelling}
            loading={cancelling}
            onClick={() => void cancel()}
            sx={{ minHeight: 48, color: StatusColors.alerteFg, borderColor: 'currentcolor' }}
          >
            Annuler ma demande
          </Button>
        )}
      </Stack>
    </CenteredList>
  );
}

const CancelDialog = () => (
  <ConfirmDialog
    title="Annuler ma demande ?"
    text="L’établissement en sera informé. Vous pourrez faire une nouvelle demande plus tard."
    cancel="Retour"
    confirm="Annuler la demande"
    danger
    testIds={{ confirm: 'req-cancel-ok' }}
  />
);

const Stack = styled('div')({ display: 'grid', gridTemplateColumns: 'minmax(0, 1fr)', gap: 14 });
