/*
 * Draws one service request with its heading, refusal reason, reply card, history and papers, and
 * lets the family answer it or cancel it. Two senders work side by side, `useChange` for the
 * cancellation and `useReply` for the answer, each with its own busy flag and error, while a
 * single notice shows the errors of both. That is why each one clears the other's error before it
 * starts. The request is a prop and is not altered here: both senders are handed `reload` to bring
 * in a newer one.
 */
import AttachFile from '@mui/icons-material/AttachFile';
import Close from '@mui/icons-material/Close';
import OpenInNew from '@mui/icons-material/OpenInNew';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import {
  cancelServiceRequest,
  type RequestFile,
  type ServiceRequest,
  serviceRequestAttachment,
} from '../../../../core/server/endpoints/services';
import { objects, text } from '../../../../core/server/readers';
import { settleForm } from '../../../exchange/drafts';
import { isSince } from '../../../exchange/sendings';
import { useChange } from '../../../exchange/use_change';
import type { Reload } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { Card2 } from '../../../kit/cards';
import { ConfirmDialog } from '../../../kit/dialogs/dialog_frames';
import { FailureNotice } from '../../../kit/failure_notice';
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
import { formKey } from '../request_form/body';
import { AWAITED, isOpen } from '../request_status';
import { isEmpty, sentReply } from './reply';
import { ReplyCard } from './reply_card';
import { RequestHeading } from './request_heading';
import { RequestHistory } from './request_history';
import { useReply } from './use_reply';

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
  const { busy, error, make, clearError } = useChange(request, reload);
  const reply = useReply(app, requestId, request, reload);
  useTellTodo({ request });
  // Asks first. A falsy answer from the dialog ends it there, with nothing sent and no error
  // cleared.
  const cancel = async () => {
    const sure = await navigator.dialog<boolean>(<CancelDialog />);
    if (!sure) return;
    // The notice shows `reply.error ?? error`, so a reply error left standing would hide a failure
    // of the cancellation.
    reply.clearError();
    // `finally` runs after success and failure alike, and still lets a failure through to `make`.
    // `done` copies the request and replaces only its status and label, so its papers and events
    // are kept.
    await make({
      content: { requestId },
      // The school may have done it without an answer.
      send: () => cancelServiceRequest(app.api!, requestId).finally(() => todoDone(request.studentId)),
      done: (now) => ({ ...now, status: 'ANNULEE', statusLabel: 'Annulée' }),
      // Judged by the status alone: a request that was cancelled in some other way counts as done
      // too.
      isDone: ({ status }) => status === 'ANNULEE',
      arrived: () =>
        // It may be what had no answer: the same again is then another request.
        settleForm(app, formKey(request), {}, (_, since) => isSince(request.createdAt, since)),
      after: () => {
        reply.clear();
        snack.show('Demande annulée.');
      },
    });
  };
  // Once `reply.error` is null the notice falls back to the cancellation's error, so an old one
  // would stand there during a new reply if it were not cleared first.
  const send = () => {
    clearError();
    reply.send(sentReply(reply.values));
  };
  // False unless the request was refused. An empty reason is falsy as well, so the callout needs
  // both a refusal and a text.
  const reason = request.status === 'REFUSEE' && text(request.decisionReason);
  // The card below tests `files.length > 0` and not the bare length, because React would draw a 0
  // for an empty list.
  const files = objects<RequestFile>(request.attachments);
  return (
    <CenteredList maxWidth={720}>
      <Stack>
        <RequestHeading request={request} />
        <FailureNotice error={reply.error ?? error} title="" />
        {reason && (
          <Callout kind="surveiller" title="Motif du refus">
            {reason}
          </Callout>
        )}
        {(request.status === AWAITED || !isEmpty(reply.values)) && (
          <ReplyCard {...{ app, request, reply, busy }} onSend={send} />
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
            disabled={reply.busy}
            loading={busy}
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

/**
 * Only the question: nothing is sent from here, and `cancel` acts on the answer.
 */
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

/**
 * The minimum of 0 lets the column become narrower than its content. With a plain `1fr` one long
 * unbroken word could push it beyond the screen.
 */
const Stack = styled('div')({ display: 'grid', gridTemplateColumns: 'minmax(0, 1fr)', gap: 14 });
