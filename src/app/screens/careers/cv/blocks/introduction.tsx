/*
 * Edits the headline and the summary of the CV, each read from the draft on its own and written
 * under its own key. The headline stays a single line with CvField's default of 120 characters;
 * giving rows turns the summary into a LongText, here of 3 to 6 lines and up to 600 characters.
 */
import { ds } from '../../../../format/texts';
import { CvField } from '../cv_field';
import type { CvWriting } from '../draft/cv_writing';
import { useCvPart } from '../draft/use_cv_part';

export function Introduction({ cv }: { cv: CvWriting }) {
  const headline = useCvPart(cv, ({ draft }) => draft.content.headline);
  const summary = useCvPart(cv, ({ draft }) => draft.content.summary);
  return (
    <>
      <CvField
        label="Titre du CV (poste ou stage recherché)"
        hint="Exemple : Recherche un stage en marketing"
        value={ds(headline)}
        onChange={(text) => cv.write({ headline: text })}
        data-testid="cv-titre"
      />
      <CvField
        label="Accroche (2 ou 3 lignes)"
        rows={[3, 6]}
        longest={600}
        value={ds(summary)}
        onChange={(text) => cv.write({ summary: text })}
        data-testid="cv-accroche"
      />
    </>
  );
}
