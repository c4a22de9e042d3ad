import type { Space } from '../frame';
import { door } from './door';
import { life } from './life';
import { support } from './support';

export const studentLife: Space = { paths: [door, life, support] };
