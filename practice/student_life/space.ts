/*
 * Bundles the route groups of student life into one Space for the frame.
 */
import type { Space } from '../frame';
import { door } from './door';
import { life } from './life';
import { plays } from './plays';
import { selfAssessments } from './self_assessments';
import { support } from './support';

export const studentLife: Space = { paths: [door, life, plays, selfAssessments, support] };
