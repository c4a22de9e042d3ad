import { isoDay } from '../../../../core/rules/days';
import type { PupilRecord } from '../../../../core/server/endpoints/pupil';
import { dayShort } from '../../../format/dates';
import { useNow } from '../../../use_now';
import { firstName } from '../day/derived';

/** Bonjour, Yao 👋 · mercredi 5 mars; the name of the space until the pupil's is known. */
export function Greeting({ record }: { record: PupilRecord | null }) {
  const today = isoDay(useNow());
  const name = record && firstName(record);
  if (!name) return 'Espace Élève';
  return (
    <>
      {`Bonjour, ${name} 👋`}
      <span data-today>
        <span>{` · ${dayShort(today).toLowerCase()}`}</span>
      </span>
    </>
  );
}
