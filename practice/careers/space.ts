import type { Space } from '../frame';

export const careers: Space = { paths: [] };
