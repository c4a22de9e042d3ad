/** A short story in a few decisions, as the university writes it. None of its reactions is the right one. */
export interface Mission {
  code: string;
  title: string;
  minutes: number;
  fromUniversity?: boolean;
  /** Leads to people who can help, in a mission that may touch somebody. */
  banner?: string;
  /** For whoever finishes it the first time; 30 unless it is said. */
  points?: number;
  badge?: { icon: string; label: string };
  /** None while the university reads the mission again. */
  content?: Content;
}

interface Content {
  situation: string;
  lienVieReelle: string;
  etapes: Step[];
  retour: { titre?: string; texte: string; points: string[] };
  questionReflexion?: { texte: string };
  actionsProposees: string[];
  rappelSoutien: string;
}

export interface Step {
  /** The first step goes on from the mission's own. */
  situation?: string;
  question: string;
  noteChoix: string;
  choix: Reaction[];
}

interface Reaction {
  texte: string;
  detail: string;
  consequencesPossibles: string[];
  retourChoix: string;
  /** What the reaction may bring into play, one thing leading to the next. */
  chaine: Record<'pensee' | 'emotion' | 'decision' | 'action' | 'consequence' | 'apprentissage', string>;
}

export const HONEST = 'Aucune réponse n’est meilleure : choisissez ce que vous feriez vraiment.';
export const OWN_ACTION = 'Choisir ma propre action';
export const SUPPORT = 'Besoin d’en parler ? Des personnes de l’université vous écoutent.';
