import { useEffect, useRef, useState } from 'react';
import { useAction } from '../kit/use_action';
import type { useSnack } from '../navigation/messenger_host';
import { usePage } from '../navigation/navigator';
import type { Reload } from './use_page_load';
import { useSendOnce } from './use_send_once';

/** Something that a person changes in what the page shows. */
export interface Change<Shown, Content extends object, Answer> {
  /** What is sent, and for whom or what: the same again keeps its `operationId`. */
  content: Content;
  send: (body: Content & { operationId: string }) => Promise<Answer>;
  /** How the page looks once the school has done it. */
  done: (shown: Shown, answer: Answer) => Shown;
  /** Whether the page shows it done: a failure is then taken back. */
  isDone: (shown: Shown) => boolean;
  /** Once the school has done it, where the page is still there: what is said, what is emptied. */
  after?: (answer: Answer) => void;
}

/**
 * Changes what the page shows, one thing at a time. What was done shows at once, whatever the next read gives. After a
 * failure the page is read again, and a failure that it proves wrong is taken back. Whoever opened the page reads again
 * once the sending has ended, also when the page was left before. `tell` says failures in passing (`snack.error`); a
 * page that shows them itself reads `error`.
 */
export function useChange<Shown>(
  shown: Shown,
  reload: Reload<Shown>,
  tell?: ReturnType<typeof useSnack>['error'],
) {
  const page = usePage();
  const sendOnce = useSendOnce();
  const takeBack = useRef<() => void>(undefined);
  const [isDone, setIsDone] = useState<(shown: Shown) => boolean>(() => () => false);
  const { busy, error, run, clearError } = useAction((failure) => {
    takeBack.current = tell?.(failure);
  });
  const wrong = error !== null && isDone(shown);
  useEffect(() => {
    if (wrong) takeBack.current?.();
  }, [wrong]);

  const attempt = async <Content extends object, Answer>(change: Change<Shown, Content, Answer>) => {
    let done = false;
    const sent = async () => {
      // Also for a page whose part with the button has gone: it shows what the school holds.
      try {
        const answer = await sendOnce(change.content, change.send);
        void reload((now) => change.done(now, answer));
        return answer;
      } catch (failure) {
        void reload();
        throw failure;
      }
    };
    await run(
      () => {
        setIsDone(() => change.isDone);
        return page.changes(sent());
      },
      (answer) => {
        done = true;
        change.after?.(answer);
      },
    );
    return done;
  };
  const underWay = useRef<Promise<boolean>>(null);
  /** Tells whether the school did it; while busy, that of what is under way. */
  const make = <Content extends object, Answer>(change: Change<Shown, Content, Answer>) => {
    underWay.current ??= attempt(change).finally(() => {
      underWay.current = null;
    });
    return underWay.current;
  };
  return { busy, error: wrong ? null : error, make, clearError };
}
