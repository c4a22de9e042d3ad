/*
 * Declares a space that brings neither people nor paths.
 */
import type { Space } from '../frame';

export const game: Space = { paths: [] };
