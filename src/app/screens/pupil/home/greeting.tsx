import { isoDay } from '../../../../core/rules/days';
import type { PupilRecord } from '../../../../core/server/endpoints/pupil';
import { dayShort } from '../../../format/dates';
import { firstName } from '../day/derived';

/** Bonjour, Yao 👋 · mercredi 5 mars; the name of the space until the pupil's is known. */
export function Greeting({ record, now }: { record: PupilRecord | null; now: Date }) {
  const name = record && firstName(record);
  if (!name) return 'Espace Élève';
  return (
    <>
      {`Bonjour, ${name} 👋`}
      <span data-today>
        <span>{` · ${dayShort(isoDay(now)).toLowerCase()}`}</span>
      </span>
    </>
  );
}
