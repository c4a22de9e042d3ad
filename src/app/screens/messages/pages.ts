import type { JsonObject } from '../../../core/server/readers';
import type { Page } from '../../destinations';
import { missing, missingPart } from '../../missing';

interface MessagesPages {
  /** Closes with true once the message is sent. */
  NewMessagePage: Page;
  /** A part of a home, which loads the list and reads it again when `onChanged` says so. */
  Conversations: Page<ConversationsProps>;
}

interface ConversationsProps {
  conversations: JsonObject[];
  introduction: string;
  /** Offers "Nouveau message". */
  canWrite: boolean;
  onChanged: () => void;
}

declare module '../../destinations' {
  interface Destinations extends MessagesPages {}
}

export const pages: MessagesPages = {
  NewMessagePage: missing('Nouveau message'),
  Conversations: missingPart('Messages'),
};
