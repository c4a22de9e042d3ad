import ErrorOutline from '@mui/icons-material/ErrorOutlineOutlined';
import { styled } from '@mui/material/styles';
import { errorMessage } from '../../../core/server/api_exception';
import type { Message } from '../../../core/server/endpoints/conversations';
import { usePageLoad } from '../../exchange/use_page_load';
import { useReadAgain } from '../../exchange/use_read_again';
import { EmptyState, Waiting } from '../../kit/notices';
import { PageFrame } from '../../kit/page_frame';
import { FamilyTabs } from '../../shared/parent_space/parent_tabs';
import type { AppState } from '../../state/app_state';
import { MessageBubble } from './message_bubble';
import { messagesOf } from './messages_of';
import { ReplyBox } from './reply_box';
import { useNewest } from './use_newest';
import { useReply } from './use_reply';

interface ThreadProps {
  app: AppState;
  /** Of the conversation. */
  id: string;
  title: string;
  /** Opened from the home of a family, whose tabs stand below. */
  tabs?: boolean;
}

/** One conversation, and the place to answer in it. No copy stands in for it: an answer may have come since. */
export function Thread({ app, id, title, tabs }: ThreadProps) {
  const reads = usePageLoad<Message[]>(app, (api) => messagesOf(api, id));
  const { loading, begun, reload } = reads;
  const reply = useReply(app, id, reads);
  const newest = useNewest(loading.state === 'shown' ? loading.data.length : 0);
  // A message may have come or been taken back while the person looked elsewhere.
  useReadAgain(reload, { begun, missed: false, atEachReturn: true });
  return (
    <PageFrame
      title={title}
      foot={
        <>
          <ReplyBox picker={app.platform.picker} reply={reply} />
          {tabs && <FamilyTabs app={app} selected={3} />}
        </>
      }
    >
      {loading.state === 'waiting' && <Waiting />}
      {loading.state === 'failed' && (
        <EmptyState
          icon={ErrorOutline}
          title="Conversation indisponible"
          text={errorMessage(loading.failure)}
        />
      )}
      {loading.state === 'shown' && (
        <Messages ref={newest} role="log">
          {loading.data.map((message, place) => (
            // By its place: a message that was just sent gets its identifier later, and is heard once.
            // biome-ignore lint/suspicious/noArrayIndexKey: messages only follow each other.
            <MessageBubble key={place} app={app} conversation={id} message={message} />
          ))}
        </Messages>
      )}
    </PageFrame>
  );
}

const Messages = styled('div')({ display: 'flex', flexDirection: 'column', gap: 10, padding: 16 });
