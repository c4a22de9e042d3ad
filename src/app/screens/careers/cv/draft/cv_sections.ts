/**
 * Describes the form for each kind of CV entry as plain data: the button that adds one, then its
 * fields in order. The keys are the member names in the saved entry, so renaming one would leave
 * what is already written under the old name. In cv_draft.ts, `newEntry` starts each key as an
 * empty text, and `mostIn` gives a section found in this table 10 entries by default instead of
 * 12.
 */
export type EntrySection = 'education' | 'experiences' | 'projects' | 'commitments' | 'certifications';

export interface EntryField {
  /**
   * Must not be `id` or `kind` for an experience: `newEntry` spreads the fields over the
   * identifier, then puts `kind` over the fields.
   */
  key: string;
  label: string;
  /** In characters. */
  longest: number;
  hint?: string;
  /** One point a line. */
  long?: boolean;
}

interface EntryWords {
  add: string;
  /** The first one names the entry in its list, the second one tells more. */
  fields: readonly EntryField[];
}

/**
 * Keys need to be unique within one section only: `role` and `org` serve both experiences and
 * commitments, each entry being its own object.
 */
const line = (key: string, label: string, hint?: string): EntryField => ({ key, label, longest: 120, hint });
const place: EntryField = { key: 'place', label: 'Ville', longest: 80 };
/**
 * A date is free text, such as "juin 2025", and nothing here parses it.
 */
const date = (key: string, label: string, hint?: string): EntryField => ({ key, label, longest: 20, hint });
const details = (label: string): EntryField => ({ key: 'details', label, longest: 700, long: true });

/** The sections made of entries, with what is asked for each. */
export const entrySections: Readonly<Record<EntrySection, EntryWords>> = {
  education: {
    add: 'Ajouter une formation',
    fields: [
      line('title', 'Diplôme ou formation', 'Exemple : Baccalauréat série D'),
      line('school', 'Établissement'),
      place,
      date('start', 'Début'),
      date('end', 'Fin'),
      details('Détails (une ligne par point)'),
    ],
  },
  experiences: {
    add: 'Ajouter une expérience',
    fields: [
      line('role', 'Poste ou mission', 'Exemple : Stagiaire en communication'),
      line('org', 'Organisation'),
      place,
      date('start', 'Début', 'Exemple : juin 2025'),
      date('end', 'Fin (vide si en cours)'),
      details('Missions (une par ligne, un verbe d’action en tête)'),
    ],
  },
  projects: {
    add: 'Ajouter un projet',
    fields: [
      line('name', 'Projet'),
      line('context', 'Cadre (cours, association, personnel)'),
      date('date', 'Date'),
      details('Ce que vous avez fait'),
    ],
  },
  commitments: {
    add: 'Ajouter un engagement',
    fields: [
      line('role', 'Rôle', 'Exemple : Trésorier'),
      line('org', 'Association ou organisation'),
      date('start', 'Début'),
      date('end', 'Fin'),
      details('Détails'),
    ],
  },
  certifications: {
    add: 'Ajouter une certification',
    fields: [line('name', 'Certification'), line('issuer', 'Organisme'), date('date', 'Date')],
  },
};
