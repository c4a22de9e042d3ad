import { type Child, childName } from '../../../core/rules/children';
import { Callout } from '../../kit/notices';

/** Names the children whose grades the school doesn't show to this family. */
export function WithheldNotice({ kids }: { kids: readonly Child[] }) {
  if (kids.length === 0) return null;
  const names = kids.map(childName).join(', ');
  return (
    <Callout kind="aide">
      {`Consultation des notes non autorisée pour : ${names} (décision de l’établissement).`}
    </Callout>
  );
}
