import { useEffect } from 'react';
import type { BrindeloApi } from '../../core/server/api';
import { inShort } from '../navigation/messenger';
import { useSnack } from '../navigation/messenger_host';
import { usePage } from '../navigation/navigator';
import type { PageEntry } from '../navigation/page_stack';
import { stillOpen } from '../state/account_traces';
import type { AppState } from '../state/app_state';
import { useShown } from '../use_shown';
import { useStable } from '../use_stable';
import type { Asking, Members, UnderWay } from './draft';
import { moveDraft } from './drafts';
import { useDraft } from './use_draft';

interface Form<Values extends object, Content extends object, Answer>
  extends Asking<Content, Answer>,
    Members<Values> {
  /** Before anything is typed or chosen. */
  blank: () => Values;
  /** What whoever opened the page learns; the answer, if left out. */
  told?: (answer: Answer, content: Content) => unknown;
  /** Once the school has it, where the page is still there. */
  after: (answer: Answer, content: Content) => void;
  /** Once a try has failed, for a page that shows what the school holds. */
  failed?: (failure: unknown) => void;
}

/**
 * What is filled in on a page, sheet or dialog, and its way to the school. Whoever leaves during the send and comes back
 * finds it on its way, and what then becomes of it.
 */
export function useForm<Values extends object, Content extends object, Answer>(
  app: AppState,
  key: string,
  form: Form<Values, Content, Answer>,
) {
  const page = usePage();
  const snack = useSnack();
  const shown = useShown();
  const draft = useDraft(app, key, form.blank, form);
  const { sending, error, restored, fileGone } = draft;

  const end = useStable((answer: Answer, content: Content) => {
    if (!shown()) return;
    form.after(answer, content);
    if (page.leaving) return;
    page.typed = false;
    draft.clear();
  });
  const fail = useStable((failure: unknown, api: BrindeloApi | null) => {
    if (shown() && !page.leaving) form.failed?.(failure);
    // Who left during the send takes it for done.
    else if (stillOpen(app, api) && wentBack(page)) snack.show(inShort(failure, true));
  });
  const follow = useStable(({ content, answer }: UnderWay<Content, Answer>) => {
    const { told = (given) => given } = form;
    const { api } = app;
    page
      .tries(answer, (given) => told(given, content))
      .then(
        (given) => end(given, content),
        (failure) => fail(failure, api),
      );
  });
  useEffect(() => {
    if (draft.sending) follow(draft.sending as UnderWay<Content, Answer>);
  }, [draft, follow]);
  return {
    /** As they are now, also after a change in the same handler. */
    get values(): Values {
      return draft.values;
    },
    change: (changed: Partial<Values>) => draft.change(changed),
    busy: sending !== null,
    error,
    clearError: () => draft.clearError(),
    restored: restored && !sending,
    fileGone,
    edited: draft.edited,
    clear: () => draft.clear(),
    /** What had no answer, without its files; null where nothing is in doubt. */
    unsure: draft.unsure as Content | null,
    /** What became of that is known: the same again is another sending. */
    settle: () => draft.settle(),
    /** Nothing while something is on its way. */
    send: (content: Content) => {
      if (!draft.sending) follow(draft.send(content, form));
    },
    /** Before another key: what is written goes along, unless something was begun there. */
    moveTo: (other: string) => moveDraft(app, draft, other, form.blank(), form),
  };
}

/** Whether the person went back from this page, or to another section of it, and on to nothing else. */
const wentBack = (page: Pick<PageEntry, 'inFront' | 'from'> | null): boolean =>
  page !== null && (page.inFront || wentBack(page.from));
