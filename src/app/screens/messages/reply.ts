import { type Attachment, attachmentProblem, LARGE_ATTACHMENT_LIMIT } from '../../../core/files/attachment';
import { Observable } from '../../../core/observable';
import { errorMessage, isOffline } from '../../../core/server/api_exception';
import { type Message, postMessage } from '../../../core/server/endpoints/conversations';
import { onAccountChange } from '../../account_caches';
import { ds } from '../../format/texts';
import type { AppState } from '../../state/app_state';
import { foundSent, messageDraft, saveMessageDraft, sendDraft } from '../../state/message_drafts';

/** A device keeps texts, not files. */
const kept = (file: Attachment | null) =>
  `Pas de réseau : votre message est gardé sur cet appareil, même si vous fermez l’application${
    file ? ' ; sa pièce jointe sera alors à joindre de nouveau' : ''
  }. Renvoyez-le quand la connexion revient.`;

/**
 * The reply being written in one conversation, the same for every page that shows it: whoever leaves during the send
 * and comes back finds it on its way. Its text is kept on the device until the school has it.
 */
export class Reply extends Observable {
  text: string;
  /** The text was there before the page was opened. */
  restored = false;
  file: Attachment | null = null;
  /** The file that went with the text has gone with the application. */
  fileGone: boolean;
  problem: string | null = null;
  /** While it is sent: gives the message once the school has it, and nothing after a failure. */
  running: Promise<Message | undefined> | null = null;
  private _messages: readonly Message[] | null = null;
  private readonly _app: AppState;
  private readonly _conversation: string;

  constructor(app: AppState, conversation: string) {
    super();
    this._app = app;
    this._conversation = conversation;
    this.text = messageDraft(app, conversation) ?? '';
    this.fileGone = messageDraft(app, this._fileKey) !== null;
  }

  /** A page begins to show it. The file of an earlier page stays with its text. */
  open(): void {
    if (this.running) return;
    this.restored = this.text !== '';
    this.problem = null;
    if (this.text === '') this._hold(null);
  }

  write(typed: string): void {
    this.text = typed;
    saveMessageDraft(this._app, this._conversation, typed);
    if (typed.trim() === '') {
      this.restored = false;
      this._hold(this.file);
    }
    this.notifyListeners();
  }

  attach(chosen: Attachment | null): void {
    this._hold(chosen);
    this._say(null);
  }

  send(): void {
    const body = this.text.trim();
    const tooBig = attachmentProblem(this.file, LARGE_ATTACHMENT_LIMIT);
    const alone = this.file ? 'Écrivez quelques mots pour accompagner la pièce jointe.' : null;
    const problem = tooBig ?? (body === '' ? alone : null);
    if (problem === null && body !== '') this.running ??= this._post(body);
    this._say(problem);
  }

  /** What the conversation holds: a message that had no answer may stand in it. */
  compare(messages: readonly Message[]): void {
    this._messages = messages;
    if (this.running || !foundSent(this._app, this._conversation, this._said(messages))) return;
    this._arrived();
    this._say(null);
  }

  private async _post(body: string): Promise<Message | undefined> {
    const { _app: app, _conversation: conversation, _messages: messages } = this;
    const attached = this.file?.toJson();
    // Without the list, nothing tells an old message from this one.
    const before = messages ? this._said(messages).filter((one) => one === body).length : undefined;
    const sent = { body, senderUserId: app.userId, sender: app.userName };
    try {
      await sendDraft(app, conversation, { content: { body, attached }, before }, (api, operationId) =>
        postMessage(api, conversation, body, operationId, attached),
      );
      this._arrived();
      return { ...sent, createdAt: new Date().toISOString() };
    } catch (failure) {
      this.problem = isOffline(failure) ? kept(this.file) : errorMessage(failure);
    } finally {
      this.running = null;
      this.notifyListeners();
    }
  }

  /** What was changed since stays. */
  private _arrived(): void {
    if (messageDraft(this._app, this._conversation) !== null) return;
    this.text = '';
    this.restored = false;
    this._hold(null);
  }

  /** Where the device notes that a file goes with the text. */
  private get _fileKey(): string {
    return `${this._conversation} file`;
  }

  private _hold(file: Attachment | null): void {
    this.file = file;
    this.fileGone = false;
    saveMessageDraft(this._app, this._fileKey, file?.filename ?? '');
  }

  /** What this person has said in the conversation. */
  private _said(messages: readonly Message[]): string[] {
    return messages
      .filter(({ senderUserId }) => senderUserId === this._app.userId)
      .map(({ body }) => ds(body));
  }

  private _say(problem: string | null): void {
    this.problem = problem;
    this.notifyListeners();
  }
}

let replies = new WeakMap<AppState, Map<string, Reply>>();
onAccountChange(() => {
  replies = new WeakMap();
});

export function replyIn(app: AppState, conversation: string): Reply {
  const all = replies.get(app) ?? new Map<string, Reply>();
  const reply = all.get(conversation) ?? new Reply(app, conversation);
  replies.set(app, all.set(conversation, reply));
  return reply;
}
