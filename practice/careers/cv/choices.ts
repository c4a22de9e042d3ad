/** What a student chooses among when writing a CV. */
const labelled = <Code extends string>(labels: Record<Code, string>) =>
  Object.entries<string>(labels).map(([code, label]) => ({ code, label }));

/**
 * The keys are the source for the Section type, for SECTION_CODES and for the keys that LIMITS
 * must have, so a new section without a limit does not compile.
 */
export const SECTIONS = {
  education: 'Formation',
  experiences: 'Expériences et stages',
  projects: 'Projets',
  skills: 'Compétences',
  languages: 'Langues',
  commitments: 'Engagements',
  certifications: 'Certifications',
  interests: 'Centres d’intérêt',
};

export type Section = keyof typeof SECTIONS;
/**
 * Object.keys is typed as plain strings, hence the cast. The codes come in the order written
 * above.
 */
export const SECTION_CODES = Object.keys(SECTIONS) as Section[];

export const TEMPLATES: Record<string, string> = {
  CLASSIQUE: 'Classique',
  MODERNE: 'Moderne',
  COMPACT: 'Compact une page',
};

/**
 * Already a list of codes and labels, because each colour also carries its hex value; CHOICES
 * passes it on as it is.
 */
export const COLORS = [
  { code: 'ARDOISE', label: 'Ardoise', hex: '#334155' },
  { code: 'BLEU', label: 'Bleu', hex: '#1D4ED8' },
  { code: 'VERT', label: 'Vert', hex: '#166534' },
  { code: 'GRENAT', label: 'Grenat', hex: '#9D174D' },
];

export const LANGUAGE_LEVELS: Record<string, string> = {
  A1: 'A1 · Débutant',
  A2: 'A2 · Élémentaire',
  B1: 'B1 · Intermédiaire',
  B2: 'B2 · Avancé',
  C1: 'C1 · Autonome',
  C2: 'C2 · Maîtrise',
  MATERNELLE: 'Langue maternelle',
};

export const EXPERIENCE_KINDS: Record<string, string> = {
  STAGE: 'Stage',
  EMPLOI: 'Emploi',
  ALTERNANCE: 'Alternance',
  BENEVOLAT: 'Bénévolat',
};

/** The most entries of each section. */
export const LIMITS: Record<Section, number> = {
  education: 8,
  experiences: 12,
  projects: 10,
  skills: 20,
  languages: 8,
  commitments: 8,
  certifications: 10,
  interests: 12,
};

/**
 * Gathers all the choices in one object. Tables become lists in their written order: the first
 * template turns into code CLASSIQUE with label Classique. The limits stay keyed by section.
 */
export const CHOICES = {
  templates: labelled(TEMPLATES),
  colors: COLORS,
  sections: labelled(SECTIONS),
  languageLevels: labelled(LANGUAGE_LEVELS),
  experienceKinds: labelled(EXPERIENCE_KINDS),
  limits: LIMITS,
  tips: [
    { text: 'Adaptez le titre à chaque offre : c’est la première ligne lue.' },
    { text: 'Un chiffre vaut mieux qu’un adjectif : « 40 dossiers classés » plutôt que « rigoureux ».' },
    { text: 'Faites relire votre CV à quelqu’un qui ne connaît pas votre filière.' },
  ],
};
