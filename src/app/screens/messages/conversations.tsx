/*
 * Lists a person's conversations and opens one of them, or the page that begins a new one. The
 * list belongs to the caller and is never changed here: a pushed page closes with the
 * conversations it touched, and `open` hands the caller a function that works them into the list.
 * A page closed without such an answer changes nothing.
 */
import Edit from '@mui/icons-material/Edit';
import ForumOutlined from '@mui/icons-material/ForumOutlined';
import Button from '@mui/material/Button';
import type { ReactNode } from 'react';
import type { ConversationSummary } from '../../../core/server/endpoints/conversations';
import { count, text } from '../../../core/server/readers';
import { ds } from '../../format/texts';
import { Panel } from '../../kit/cards';
import { PageIntro } from '../../kit/headings';
import { IconTile } from '../../kit/icon_tile';
import { Scroll } from '../../kit/layout';
import { useNavigator } from '../../navigation/navigator';
import { ConversationCard } from '../../shared/messages/conversation_card';
import { withConversation } from '../../shared/messages/with_conversation';
import type { AppState } from '../../state/app_state';
import { PRIMARY } from '../../theme/palette';
import { NewMessagePage } from './new_message_page';
import { Thread } from './thread';

export interface ConversationsProps {
  app: AppState;
  conversations: readonly ConversationSummary[];
  introduction: string;
  /** Stands under the introduction. */
  callout?: ReactNode;
  /** Offers "Nouveau message". */
  canWrite: boolean;
  /** What that button opens in place of `NewMessagePage`; it closes with the conversations begun. */
  newMessage?: () => ReactNode;
  /** With the list as it is now. */
  onChanged: (done: (list: ConversationSummary[]) => ConversationSummary[]) => void;
}

/** Whom this person writes with. The home that shows it loads the list, and reads it again when something changed. */
export function Conversations(props: ConversationsProps) {
  const { app, conversations, introduction, callout, canWrite, newMessage, onChanged } = props;
  const navigator = useNavigator();
  // The push ends only when the page closes, so the code after it runs once the reader is back.
  const open = async (page: ReactNode) => {
    const changed = await navigator.push<ConversationSummary[]>(page);
    // A function and not a finished list, because the list may have been replaced while the page
    // was open. Two conversations are worked in one after the other, the second into the result of
    // the first. `reduce` also passes an index and the array, so `withConversation` must not take
    // a third parameter of another meaning.
    if (changed) onChanged((list) => changed.reduce(withConversation, list));
  };
  // An empty list still offers the button. `newMessage` is called only on the tap, and
  // `NewMessagePage` also steps in if it returns null.
  return (
    <Scroll>
      <PageIntro title="Messages" text={introduction} />
      {callout}
      {conversations.length === 0 && <Panel>Aucune conversation pour le moment.</Panel>}
      {conversations.map((conversation, place) => (
        <Conversation
          key={ds(conversation.id) || place}
          conversation={conversation}
          onTap={() => void open(<Thread app={app} {...titled(conversation)} tabs />)}
        />
      ))}
      {canWrite && (
        <Button
          data-testid="new-message"
          variant="contained"
          startIcon={<Edit />}
          onClick={() => void open(newMessage?.() ?? <NewMessagePage app={app} />)}
          sx={{ marginTop: 1 }}
        >
          Nouveau message
        </Button>
      )}
    </Scroll>
  );
}

/**
 * Spread into `Thread`, so these names have to match its props.
 */
const titled = ({ id, topic }: ConversationSummary) => ({ id: ds(id), title: text(topic) || 'Conversation' });

/**
 * The title is the topic, else `others`, else a fixed word, so a card is never without one.
 */
function Conversation({ conversation, onTap }: { conversation: ConversationSummary; onTap: () => void }) {
  const { topic, others, lastMessage, unread } = conversation;
  return (
    <ConversationCard
      start={<IconTile round icon={ForumOutlined} color={PRIMARY} size={40} />}
      title={text(topic) || text(others) || 'Conversation'}
      lines={[text(others), text(lastMessage)]}
      most={3}
      unread={count(unread)}
      onTap={onTap}
    />
  );
}
