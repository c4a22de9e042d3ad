import type { JsonObject } from '../../core/server/readers';
import { onAccountChange } from '../account_caches';
import type { AppState } from '../state/app_state';
import { Draft, type Members } from './draft';

/** By their keys, a `Draft` of what each is about. A client serves one session: the next one begins with what is kept. */
let drafts = new WeakMap<object, Map<string, unknown>>();
onAccountChange(() => {
  drafts = new WeakMap();
});

function draftsOf(app: AppState): Map<string, unknown> {
  const session = app.api ?? app;
  const all = drafts.get(session) ?? new Map<string, unknown>();
  drafts.set(session, all);
  return all;
}

/** The draft under this key of the account in use. */
export function draftOf<Values extends object>(
  app: AppState,
  key: string,
  blank: Values,
  members?: Members<Values>,
): Draft<Values> {
  const all = draftsOf(app);
  const draft = (all.get(key) as Draft<Values> | undefined) ?? new Draft(app, key, blank, members);
  all.set(key, draft);
  return draft;
}

/**
 * For a page that takes back what a form has made, or shows what became of it: `Draft.settle`, also where that form isn't
 * open.
 */
export function settleForm<Content>(
  app: AppState,
  key: string,
  members?: Members<JsonObject>,
  isIt?: (content: Content, since: Date) => boolean,
): void {
  const known = draftsOf(app).get(key) as Draft<JsonObject> | undefined;
  const draft = known ?? new Draft<JsonObject>(app, key, {}, members);
  if (!known) draft.open({});
  draft.settle(isIt);
}

/** What is written goes along to another key, such as that of the other child, unless something was begun there. */
export function moveDraft<Values extends object>(
  app: AppState,
  draft: Draft<Values>,
  to: string,
  blank: Values,
  members?: Members<Values>,
): void {
  const other = draftOf(app, to, blank, members);
  other.open(blank);
  if (draft.sending || draft.isBlank || other.sending || !other.isBlank) return;
  const all = draftsOf(app);
  all.delete(draft.key);
  draft.take(other);
  all.set(to, draft);
}
