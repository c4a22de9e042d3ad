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
  /** What that button opens in place of `NewMessagePage`. */
  newMessage?: () => ReactNode;
  onChanged: () => void;
}

/** Whom this person writes with. The home that shows it loads the list, and reads it again when something changed. */
export function Conversations(props: ConversationsProps) {
  const { app, conversations, introduction, callout, canWrite, newMessage, onChanged } = props;
  const navigator = useNavigator();
  const open = async ({ id, topic }: ConversationSummary) => {
    await navigator.push(<Thread app={app} id={ds(id)} title={text(topic) || 'Conversation'} tabs />);
    onChanged();
  };
  const write = async () => {
    const sent = await navigator.push<unknown[]>(newMessage?.() ?? <NewMessagePage app={app} />);
    if (sent) onChanged();
  };
  return (
    <Scroll>
      <PageIntro title="Messages" text={introduction} />
      {callout}
      {conversations.length === 0 && <Panel>Aucune conversation pour le moment.</Panel>}
      {conversations.map((conversation, place) => (
        <Conversation
          key={ds(conversation.id) || place}
          conversation={conversation}
          onTap={() => void open(conversation)}
        />
      ))}
      {canWrite && (
        <Button
          data-testid="new-message"
          variant="contained"
          startIcon={<Edit />}
          onClick={() => void write()}
          sx={{ marginTop: 1 }}
        >
          Nouveau message
        </Button>
      )}
    </Scroll>
  );
}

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
