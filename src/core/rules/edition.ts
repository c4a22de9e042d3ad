/** A school or a university. */
export type Edition = 'SCOLAIRE' | 'ACADEMY';

/** As it is stored or received: anything but a university is a school. */
export function editionOf(value: unknown): Edition {
  return value === 'ACADEMY' ? 'ACADEMY' : 'SCOLAIRE';
}

/** What each edition calls the same thing, in lower case: at school, then at university. */
const words = {
  eleve: ['élève', 'étudiant'],
  eleves: ['élèves', 'étudiants'],
  classe: ['classe', 'promotion'],
  classes: ['classes', 'promotions'],
  anneeScolaire: ['année scolaire', 'année universitaire'],
  bulletin: ['bulletin', 'relevé de notes'],
  bulletins: ['bulletins', 'relevés de notes'],
  fraisScolarite: ['frais de scolarité', 'frais académiques'],
  parent: ['parent', 'garant ou payeur'],
  etablissement: ['établissement', 'université'],
  vieScolaire: ['vie scolaire', 'vie étudiante'],
  matiere: ['matière', 'élément constitutif (ECUE)'],
  periode: ['période', 'semestre'],
  niveau: ['niveau', 'niveau'],
  anneesScolaires: ['années scolaires', 'années universitaires'],
  periodes: ['périodes', 'semestres'],
  chefEtablissement: ['chef d’établissement', 'responsable de l’établissement'],
  espaceEleve: ['espace élève', 'espace étudiant'],
  carteScolaire: ['carte scolaire', 'carte d’étudiant'],
} as const;

/** Any other edition, or none yet, speaks as a school does. */
export function libelle(edition: string | null | undefined, key: keyof typeof words): string {
  return words[key][edition === 'ACADEMY' ? 1 : 0];
}
