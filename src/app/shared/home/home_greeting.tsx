import { isoDay } from '../../../core/rules/days';
import { dayShort } from '../../format/dates';
import { useNow } from '../../use_now';

/** Bonjour, Yao · mercredi 5 mars; the name of the space until the person's is known. */
export function HomeGreeting({ hello, space }: { hello: string; space: string }) {
  const today = isoDay(useNow());
  if (!hello) return space;
  return (
    <>
      {hello}
      <span data-today>
        <span>
          {' · '}
          <span style={{ whiteSpace: 'nowrap' }}>{dayShort(today).toLowerCase()}</span>
        </span>
      </span>
    </>
  );
}
