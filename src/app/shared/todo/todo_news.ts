import { useEffect, useEffectEvent } from 'react';
import { Observable } from '../../../core/observable';
import type { FamilyPayments } from '../../../core/server/endpoints/payments';
import type { ServiceRequest } from '../../../core/server/endpoints/services';
import { onAccountChange } from '../../account_caches';
import { useAnswerTime } from '../../exchange/load_frame';

/** What a page has read of what waits for a family. */
export interface News {
  payments?: FamilyPayments | null;
  request?: ServiceRequest;
}

class TodoNews extends Observable {
  latest: News & { toldAt: Date } = { toldAt: new Date(0) };

  tell(news: TodoNews['latest']): void {
    this.latest = news;
    this.notifyListeners();
  }
}

export const todoNews = new TodoNews();

onAccountChange(() => {
  todoNews.latest = { toldAt: new Date(0) };
});

/** For a page that shows it: what the school has told there takes the place of what the family's list was made of. */
export function useTellTodo({ payments, request }: News): void {
  const toldAt = useAnswerTime();
  const tell = useEffectEvent((news: News) => todoNews.tell({ ...news, toldAt }));
  useEffect(() => {
    if (payments || request) tell({ payments, request });
  }, [payments, request]);
}
