/*
 * Ties a page to the draft kept under a key, and renders it again as that draft changes.
 */
import { useState } from 'react';
import type { AppState } from '../state/app_state';
import { useObservable } from '../use_observable';
import type { Draft, Members } from './draft';
import { draftOf } from './drafts';

/** What is typed under this key, found again when the page opens. */
export function useDraft<Values extends object>(
  app: AppState,
  key: string,
  blank: () => Values,
  members?: Members<Values>,
): Draft<Values> {
  const begin = () => {
    const draft = draftOf(app, key, blank(), members);
    draft.open(blank());
    return draft;
  };
  const [known, setKnown] = useState(begin);
  // After a change of key the new draft serves this very render; storing it keeps `begin` from
  // running again on the next.
  const draft = known.key === key ? known : begin();
  if (draft !== known) setKnown(draft);
  return useObservable(draft);
}
