import { Callout } from '../../kit/notices';
import type { TypedGrades } from './typed_grades';

interface ReplacedGradesProps {
  grades: TypedGrades;
  nameOf: (id: string) => string;
}

/** Whose grade was typed here earlier, and has changed elsewhere since; nothing where there is nobody. */
export function ReplacedGrades({ grades: { replaced }, nameOf }: ReplacedGradesProps) {
  if (replaced.size === 0) return null;
  const whose = [...replaced].map(
    ([id, { typed, absent }]) => `${nameOf(id)} (${absent ? 'absent' : typed})`,
  );
  return (
    <Callout kind="surveiller" data-testid="grades-replaced">
      {`Notes changées ailleurs depuis votre saisie, qui n’est pas reprise : ${whose.join(', ')}.`}
    </Callout>
  );
}
