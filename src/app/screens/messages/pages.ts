import type { ComponentType } from 'react';
import type { Page } from '../../destinations';
import { page } from '../../page_on_demand';
import type { ConversationsProps } from './conversations';

interface MessagesPages {
  /** Closes with the conversations begun, as their list shows them. */
  NewMessagePage: Page;
  /** One conversation. `tabs`: with the parent's tabs at its foot, for a family. */
  Thread: Page<{ id: string; title: string; tabs?: boolean }>;
  /** A part of a home, which loads the list and reads it again when `onChanged` says so. */
  Conversations: ComponentType<ConversationsProps>;
}

declare module '../../destinations' {
  interface Destinations extends MessagesPages {}
}

export const pages: MessagesPages = {
  NewMessagePage: page(() => import('./new_message_page'), 'NewMessagePage'),
  Thread: page(() => import('./thread'), 'Thread'),
  Conversations: page(() => import('./conversations'), 'Conversations'),
};
