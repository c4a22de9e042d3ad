import type { Space } from '../frame';

export const challenges: Space = { paths: [] };
