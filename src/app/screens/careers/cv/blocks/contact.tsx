/*
 * Edits the contact part of the CV draft, with one field for each entry of a fixed table. Values
 * are read from the draft by key, and nothing is held in the component.
 */
import { object } from '../../../../../core/server/readers';
import { ds } from '../../../../format/texts';
import { CvField } from '../cv_field';
import { CvNote } from '../cv_pieces';
import type { CvWriting } from '../draft/cv_writing';
import { useCvPart } from '../draft/use_cv_part';

/**
 * Each key names both the property of contact and the end of the test id. Entries without longest
 * get the 120 characters of CvField.
 */
const lines = [
  { key: 'email', label: 'E-mail' },
  { key: 'phone', label: 'Téléphone', longest: 30 },
  { key: 'city', label: 'Ville' },
  { key: 'website', label: 'Site ou profil en ligne' },
];

/**
 * Each change writes the whole contact with one key replaced, so the other lines travel along with
 * it.
 */
export function Contact({ cv }: { cv: CvWriting }) {
  const contact = object(useCvPart(cv, ({ draft }) => draft.content.contact));
  return (
    <>
      <CvNote>Vous choisissez ce que vous montrez : rien n’est repris de votre compte.</CvNote>
      {lines.map(({ key, ...line }) => (
        <CvField
          key={key}
          {...line}
          value={ds(contact[key])}
          onChange={(text) => cv.write({ contact: { ...contact, [key]: text } })}
          data-testid={`cv-contact-${key}`}
        />
      ))}
    </>
  );
}
