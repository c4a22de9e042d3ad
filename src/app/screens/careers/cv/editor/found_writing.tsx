import { Callout } from '../../../../kit/notices';
import type { CvWriting } from '../draft/cv_writing';

/** Says of what was written earlier and not saved whether it stands here, or can be taken up again. */
export function FoundWriting({ cv }: { cv: CvWriting }) {
  const { restored, offered } = cv;
  if (offered) {
    return (
      <Callout
        kind="aide"
        title="Modifications retrouvées"
        action={{ label: 'Les reprendre', onTap: () => cv.takeOffered() }}
        data-testid="cv-retrouve"
      >
        Elles n’ont pas été enregistrées, et ce CV a changé depuis. Si vous les reprenez, elles le
        remplaceront en entier à l’enregistrement.
      </Callout>
    );
  }
  if (!restored) return null;
  return (
    <Callout
      kind="aide"
      title="Modifications retrouvées"
      action={{ label: 'Effacer', onTap: () => cv.undo() }}
      data-testid="cv-retrouve"
    >
      Relisez-les, puis enregistrez.
    </Callout>
  );
}
