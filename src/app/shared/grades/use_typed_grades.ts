import { useState } from 'react';
import { useDraft } from '../../exchange/use_draft';
import type { AppState } from '../../state/app_state';
import { TypedGrades, type Typing } from './typed_grades';

/** What is typed under this key over the grades of a page; `toldAt` is that of its `usePageLoad`. */
export function useTypedGrades(app: AppState, key: string, toldAt: () => number): TypedGrades {
  const draft = useDraft(app, key, (): Typing => ({ grades: {} }));
  const [grades] = useState(() => new TypedGrades(draft, toldAt));
  return grades;
}
