/** The places of a pupil's home, as its menu names them. */
export type PupilSection =
  | 'accueil'
  | 'edt'
  | 'devoirs'
  | 'cours'
  | 'annales'
  | 'notes'
  | 'presences'
  | 'annonces'
  | 'messages'
  | 'documents'
  | 'notifications'
  | 'parametres';
