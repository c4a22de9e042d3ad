import { useRef } from 'react';
import { isRefusal } from '../../core/server/api_exception';
import { useSendOnce } from './use_send_once';

type Look<Made> = () => Promise<Made | null>;

interface One<Made> {
  made: Made;
  /** An earlier try had arrived: nothing was made of what was corrected since. */
  earlier: boolean;
}

/**
 * Asks the school for what is wanted once, such as a room, with an `operationId` as `useSendOnce`. After a try without
 * an answer, what it asked for is looked for before anything else is made, whatever was corrected meanwhile.
 */
export function useMakeOne<Made>() {
  const sendOnce = useSendOnce();
  const earlier = useRef<Look<Made>>(null);
  return async <Content extends object>(
    content: Content,
    send: (body: Content & { operationId: string }) => Promise<Made>,
    look: Look<Made>,
  ): Promise<One<Made>> => {
    // Who may not read it may still ask.
    const refused = (failure: unknown) => (isRefusal(failure) ? null : Promise.reject(failure));
    const found = await earlier.current?.().catch(refused);
    if (found) return { made: found, earlier: true };
    try {
      return { made: await sendOnce(content, send, { proof: look }), earlier: false };
    } catch (failure) {
      earlier.current = isRefusal(failure) ? null : look;
      throw failure;
    }
  };
}
