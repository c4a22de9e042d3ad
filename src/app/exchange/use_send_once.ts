import { useState } from 'react';
import { Sendings } from './sendings';

/** Sends what the school must apply once: `Sendings.once`, for the life of a page. */
export function useSendOnce(): Sendings['once'] {
  const [sendings] = useState(() => new Sendings());
  return sendings.once;
}
