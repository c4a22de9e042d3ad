import type { Space } from '../frame';
import { applications } from './applications';
import { cv } from './cv/cv';
import { documents } from './documents';
import { door } from './door';
import { offers } from './offers';
import { preferences } from './preferences';

export const careers: Space = {
  paths: [door, offers, applications, documents, preferences, cv],
};
