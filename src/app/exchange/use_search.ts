import { useEffect } from 'react';
import type { TypedSearch } from '../kit/fields/typed_search';
import { usePage } from '../navigation/navigator';
import { useObservable } from '../use_observable';
import { useReadAgain } from './use_read_again';

/**
 * What a page shows of a search. The school is asked the same again by itself whenever a page would be read again: see
 * `usePageLoad`.
 */
export function useSearch<Search extends TypedSearch<unknown>>(search: Search): Search {
  useObservable(search);
  const page = usePage();
  useReadAgain(() => search.ask(true), { begun: () => search.begun, missed: search.missed });
  useEffect(() => page.onChange(() => void search.ask(true)), [page, search]);
  useEffect(() => () => search.stop(), [search]);
  return search;
}
