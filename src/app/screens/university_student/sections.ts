/** The places of a student's home, as its menu names them. */
export type StudentSection =
  | 'accueil'
  | 'edt'
  | 'notes'
  | 'absences'
  | 'ue'
  | 'pieces'
  | 'cours'
  | 'annales'
  | 'frais'
  | 'documents'
  | 'soutenance'
  | 'garants'
  | 'opportunites'
  | 'defis'
  | 'vie'
  | 'messages'
  | 'notifications'
  | 'parametres';

/** What the university has opened to a student beyond the rest. */
export interface StudentRights {
  game: boolean;
  careers: boolean;
}
