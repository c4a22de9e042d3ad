import type { Announcement } from '../server/endpoints/announcements';
import { text } from '../server/readers';
import { inTime } from './days';

export const newestFirst = (all: readonly Announcement[]): Announcement[] =>
  all.toSorted((one, other) => inTime(text(other.publishedAt), text(one.publishedAt)));
