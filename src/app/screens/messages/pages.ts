import type { ReactNode } from 'react';
import type { JsonObject } from '../../../core/server/readers';
import type { Page } from '../../destinations';
import { missing, missingPart } from '../../missing';

interface MessagesPages {
  /** Closes with true once the message is sent. */
  NewMessagePage: Page;
  /** One conversation. `tabs`: with the parent's tabs at its foot, for a family. */
  Thread: Page<{ id: string; title: string; tabs?: boolean }>;
  /** A part of a home, which loads the list and reads it again when `onChanged` says so. */
  Conversations: Page<ConversationsProps>;
}

interface ConversationsProps {
  conversations: JsonObject[];
  introduction: string;
  /** Stands under the introduction. */
  callout?: ReactNode;
  /** Offers "Nouveau message". */
  canWrite: boolean;
  /** What that button opens in place of `NewMessagePage`. */
  newMessage?: () => ReactNode;
  onChanged: () => void;
}

declare module '../../destinations' {
  interface Destinations extends MessagesPages {}
}

export const pages: MessagesPages = {
  NewMessagePage: missing('Nouveau message'),
  Thread: missing('Conversation'),
  Conversations: missingPart('Messages'),
};
