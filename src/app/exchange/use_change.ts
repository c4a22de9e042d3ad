import { useEffect, useRef, useState } from 'react';
import { useAction } from '../kit/use_action';
import type { useSnack } from '../navigation/messenger_host';
import { usePage } from '../navigation/navigator';
import { Sendings, type Traces } from './sendings';
import type { Reload } from './use_page_load';

/** Something that a person changes in what the page shows. */
export interface Change<Shown, Content extends object, Answer> extends Traces<Content, Answer> {
  /** What is sent, and for whom or what: the same again keeps its `operationId`. */
  content: Content;
  send: (body: Content & { operationId: string }) => Promise<Answer>;
  /** How the page looks once the school has done it. */
  done: (shown: Shown, answer: Answer) => Shown;
  /**
   * For a change of what is there: whether the page shows it done, all of it and for whom it was meant. A try without an
   * answer then counts as done. Where what follows needs the answer itself, `proof` reads it.
   */
  isDone?: (shown: Shown) => boolean;
  /**
   * Once the school has done it, also where the page has gone by then, or shows it only later, without an answer: what was
   * typed for it goes (`Draft.leaves`).
   */
  arrived?: (answer?: Answer) => void;
  /** The same, where the page is still there: what is said, what opens. */
  after?: (answer: Answer) => void;
}

type Tried<Shown> = Pick<Change<Shown, object, never>, 'content' | 'isDone' | 'arrived'>;

/**
 * Changes what the page shows, one thing at a time. What was done shows at once, whatever the next read gives. After a
 * failure the page is read again. A refusal stands; a try without an answer counts as done once the page proves it.
 * Whoever opened the page reads again once the sending has ended, also when the page was left before. `tell` says
 * failures in passing (`snack.error`); a page that shows them itself reads `error`.
 */
export function useChange<Shown>(
  shown: Shown,
  reload: Reload<Shown>,
  tell?: ReturnType<typeof useSnack>['error'],
) {
  const page = usePage();
  const [sendings] = useState(() => new Sendings());
  /** The latest last. */
  const [tried, setTried] = useState<readonly Tried<Shown>[]>([]);
  const takeBack = useRef<() => void>(undefined);
  const { busy, error, run, clearError } = useAction((failure) => {
    takeBack.current = tell?.(failure);
  });
  const found = busy
    ? []
    : tried.filter(({ content, isDone }) => sendings.isUnsure(content) && isDone?.(shown));
  const wrong = error !== null && found.includes(tried.at(-1)!);
  useEffect(() => {
    for (const { content, arrived } of found) {
      sendings.end(content);
      arrived?.();
    }
    if (!wrong) return;
    takeBack.current?.();
    clearError();
  });

  const attempt = async <Content extends object, Answer>(change: Change<Shown, Content, Answer>) => {
    const { content, isDone, arrived } = change;
    let done = false;
    const sent = async () => {
      // Also for a page whose part with the button has gone: it shows what the school holds.
      try {
        const answer = await sendings.once(content, change.send, change);
        arrived?.(answer);
        void reload((now) => change.done(now, answer));
        return answer;
      } catch (failure) {
        void reload();
        throw failure;
      }
    };
    await run(
      () => {
        setTried((all) => [
          ...all.filter((one) => sendings.isUnsure(one.content)),
          { content, isDone, arrived },
        ]);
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
