/*
 * Lists the conversations of a staff member and opens a thread or the form for a new message. Both
 * go through `open`, which pushes the page, waits for it to close and merges the conversations it
 * returns into the loaded list. The button for writing to a family is left out in the ACADEMY
 * edition, while the list is shown in each edition.
 */
import Edit from '@mui/icons-material/Edit';
import ForumOutlined from '@mui/icons-material/ForumOutlined';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { type ConversationSummary, conversations } from '../../../../core/server/endpoints/conversations';
import { count, text } from '../../../../core/server/readers';
import { useDestinations } from '../../../destinations';
import { Online } from '../../../exchange/load_frame';
import type { Reload } from '../../../exchange/use_page_load';
import { ds, joined } from '../../../format/texts';
import { Primary } from '../../../kit/buttons';
import { Panel } from '../../../kit/cards';
import { IconTile } from '../../../kit/icon_tile';
import { Scroll } from '../../../kit/layout';
import { Nothing } from '../../../kit/notices';
import { PageFrame } from '../../../kit/page_frame';
import { useNavigator } from '../../../navigation/navigator';
import { ConversationCard } from '../../../shared/messages/conversation_card';
import { withConversation } from '../../../shared/messages/with_conversation';
import type { AppState } from '../../../state/app_state';
import { PRIMARY } from '../../../theme/palette';
import { TeacherNewMessagePage } from './new_message_page';

/** Whom a member of the staff writes with. */
export function TeacherMessagesPage({ app }: { app: AppState }) {
  const navigator = useNavigator();
  const { Thread } = useDestinations();
  // `reload` is passed in because it belongs to the load around the list and only exists inside
  // its render function.
  const open = async (page: ReactNode, reload: Reload<ConversationSummary[]>) => {
    const changed = await navigator.push<ConversationSummary[]>(page);
    // Each returned conversation is folded into the list in turn: with two, the second is applied
    // to the result of the first. A page that closes without a value leaves the list as it is.
    if (changed) void reload((list) => changed.reduce(withConversation, list));
  };
  return (
    <PageFrame untitled title="Messages">
      <Online app={app} title="Messages" load={conversations}>
        {(all, reload) => (
          <Scroll maxWidth={760} padding="16px">
            {app.teacherEdition !== 'ACADEMY' && (
              <First>
                <Primary
                  icon={Edit}
                  label="Écrire à une famille"
                  data-testid="teacher-new-message"
                  onTap={() => void open(<TeacherNewMessagePage app={app} />, reload)}
                />
              </First>
            )}
            {all.length === 0 && (
              <Panel>
                <Nothing>Aucune conversation pour le moment.</Nothing>
              </Panel>
            )}
            {all.map(({ id, topic, student, others, lastMessage, unread }, place) => {
              // The fallback also becomes the title of the opened thread, so the card and the page
              // agree when there is no topic.
              const title = text(topic) || 'Conversation';
              // A pupil who writes is both.
              const people = new Set([text(others), text(student)]);
              // The position stands in as key when there is no usable id, so that several such
              // cards still have distinct keys. The Set above lists a name once when `others` and
              // `student` are the same text.
              return (
                <ConversationCard
                  key={ds(id) || place}
                  start={<IconTile icon={ForumOutlined} color={PRIMARY} size={42} />}
                  title={title}
                  lines={[joined(...people), text(lastMessage)]}
                  most={3}
                  unread={count(unread)}
                  onTap={() => void open(<Thread app={app} id={ds(id)} title={title} />, reload)}
                />
              );
            })}
          </Scroll>
        )}
      </Online>
    </PageFrame>
  );
}

const First = styled('div')({ marginBottom: 14 });
