import { useState } from 'react';
import { uuid } from '../../core/rules/uuid';

/**
 * Sends what the school must apply once, with an `operationId`: sent again unchanged it keeps that identifier,
 * corrected it gets another one, or it would pass for received. A success ends it. `content` is all that tells one
 * sending from another: what is sent, and for whom or what where the address says so.
 */
export function useSendOnce() {
  const [identifiers] = useState(() => new Map<string, string>());
  return async <Content extends object, Answer>(
    content: Content,
    send: (body: Content & { operationId: string }) => Promise<Answer>,
  ): Promise<Answer> => {
    const key = JSON.stringify(content);
    const operationId = identifiers.get(key) ?? uuid();
    identifiers.set(key, operationId);
    const answer = await send({ ...content, operationId });
    identifiers.delete(key);
    return answer;
  };
}
