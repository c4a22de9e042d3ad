import { objects } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';

/** The programmes that somebody answers for, in a line. */
export const programNames = (programs: unknown) =>
  objects<{ name?: unknown }>(programs)
    .map(({ name }) => ds(name))
    .join(', ');
