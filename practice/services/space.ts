import type { Space } from '../frame';

export const services: Space = { paths: [] };
