import type { Space } from '../frame';
import { details } from './details';
import { documents } from './documents';
import { infirmary } from './infirmary';
import { newRequests } from './new_request';
import { offers } from './offers';
import { overview } from './overview';
import { preferences } from './preferences';
import { requests } from './requests';

/** `requests` takes any other word after its address for a request. */
export const services: Space = {
  paths: [overview, offers, newRequests, requests, details, infirmary, documents, preferences],
};
