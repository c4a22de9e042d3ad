import { count } from '../../../core/server/readers';
import { money } from '../../format/amounts';
import { Callout } from '../../kit/notices';

interface DeclaredNoticeProps {
  /** What was declared and not yet confirmed: it still counts among what is left to pay. */
  declared: unknown;
  currency: unknown;
}

/** Keeps who pays from paying the same twice. */
export function DeclaredNotice({ declared, currency }: DeclaredNoticeProps) {
  if (count(declared) <= 0) return null;
  return (
    <Callout kind="surveiller" data-testid="pay-declared">
      {`${money(declared, currency)} déjà déclarés, en vérification.`}
    </Callout>
  );
}
