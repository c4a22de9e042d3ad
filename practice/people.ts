import { type Establishment, isUniversity } from './establishments';

/** Everybody signs in with it, and every authenticator application shows the same code. */
export const PASSWORD = 'bonjour';
export const SECOND_FACTOR = '123456';

export interface Person {
  /** Unique among all practice establishments. */
  id: string;
  establishment: string;
  username: string;
  name: string;
  kind: 'GUARDIAN' | 'STUDENT' | 'STAFF';
  /** What the account is there to show, printed by `npm start`. */
  shows: string;
  roles: { role: string; schoolId?: string }[];
  permissions: string[];
  /** Pupils of a guardian. */
  children: string[];
  /** Attached to these pupils without being their legal guardian: sees what the guardians open. */
  relative?: boolean;
  /** The pupil or student that this account belongs to. */
  studentId?: string;
  /** Codes of the classes taught. */
  classes: string[];
  /** Where the person works, when a group has several schools. */
  schoolId?: string;
  /** University lecturers only. */
  category?: 'VACATAIRE' | 'PERMANENT';
  signIn: SignInCase;
}

/** What is out of the ordinary when this account signs in. */
interface SignInCase {
  secondFactor?: boolean;
  provisional?: boolean;
  /** Signs in on its establishment's administration page only. */
  administration?: boolean;
  /** Refused whatever the password. */
  refusal?: { status: 423 | 429 | 403; code: string; message: string };
  /** Has no password yet: one of these codes sets the first one. */
  activation?: Record<string, 'valid' | 'used' | 'expired'>;
  withoutEmail?: boolean;
  quickUnlock?: {
    /** Why this account may not use a code. */
    refused?: string;
    /** Codes already enrolled on other devices. */
    otherDevices?: number;
    /** Wrong codes that count against the first code enrolled here. */
    wrongTries?: number;
  };
}

interface Entry extends Partial<Omit<Person, 'id' | 'establishment' | 'username'>> {
  name: string;
  kind: Person['kind'];
  shows: string;
}

const TEACHER = [
  'teaching.self',
  'attendance.roll',
  'attendance.read',
  'grades.enter',
  'grades.read',
  'appreciations.write',
  'messages.use',
];

const HEAD = [
  'attendance.read',
  'attendance.manage',
  'grades.read',
  'grades.manage',
  'grades.validate',
  'finance.read',
  'finance.validate',
  'students.write',
  'documents.generate',
  'announcements.publish',
  'messages.use',
  'establishment.check',
  'audit.read',
  'exams.manage',
];

const UNIVERSITY_HEAD = [
  'academy.attendance.read',
  'academy.attendance.justify',
  'academy.registration.write',
  'academy.deliberate',
  'academy.jury.manage',
  'academy.finance.waive',
  'academy.service.manage',
  'academy.service.validate.direction',
  'finance.read',
  'finance.validate',
  'students.write',
  'documents.generate',
  'announcements.publish',
  'messages.use',
  'establishment.check',
];

/** The same people in every school, so that one list of names is enough to sign in anywhere. */
const SCHOOL_CAST: Record<string, Entry> = {
  parent: {
    name: 'Awa Kouassi',
    kind: 'GUARDIAN',
    shows: 'parent de trois élèves : du nouveau partout, rien à signaler, pas encore de classe',
    children: ['el-1', 'el-30', 'el-nouveau'],
  },
  'parent.seul': {
    name: 'Bintou Sanogo',
    kind: 'GUARDIAN',
    shows: 'parent d’une seule élève, absente ce matin',
    children: ['el-52'],
  },
  'parent.proche': {
    name: 'Sékou Kouassi',
    kind: 'GUARDIAN',
    shows: 'oncle de deux élèves, voit seulement ce que leur parent lui ouvre',
    children: ['el-1', 'el-30'],
    relative: true,
  },
  'parent.aucun': { name: 'Marius Gohou', kind: 'GUARDIAN', shows: 'parent sans enfant rattaché' },
  eleve: { name: 'Yao Emmanuel Kouassi', kind: 'STUDENT', shows: 'élève', studentId: 'el-1' },
  enseignant: {
    name: 'Mariam Traoré',
    kind: 'STAFF',
    shows: 'enseignante de trois classes',
    roles: [{ role: 'ENS' }],
    permissions: TEACHER,
    classes: ['6e A', '5e B', '3e C'],
  },
  direction: {
    name: 'Étienne N’Guessan',
    kind: 'STAFF',
    shows: 'chef d’établissement',
    roles: [{ role: 'DIR' }],
    permissions: HEAD,
  },
  portail: {
    name: 'Koffi Aké',
    kind: 'STAFF',
    shows: 'agent du portail (appareil de pointage)',
    roles: [{ role: 'AGENT' }],
    permissions: ['attendance.read'],
  },
};

/** One account for each thing that can happen at sign-in. */
const SCHOOL_CASES: Record<string, Entry> = {
  'enseignant.code': teacher('Séverine Aka', 'second facteur', { secondFactor: true }),
  'enseignant.provisoire': teacher('Désiré Zadi', 'mot de passe provisoire', { provisional: true }),
  'enseignant.double': teacher('Noël Gnagne', 'second facteur et mot de passe provisoire', {
    secondFactor: true,
    provisional: true,
  }),
  'enseignant.perime': teacher('Agnès Bédi', 'mot de passe provisoire expiré', {
    refusal: {
      status: 403,
      code: 'TEMP_PASSWORD_EXPIRED',
      message: 'Votre mot de passe provisoire a expiré : demandez-en un nouveau à l’établissement.',
    },
  }),
  'parent.bloque': guardian('Cédric Tanoh', 'compte bloqué', {
    refusal: {
      status: 423,
      code: 'ACCOUNT_LOCKED',
      message: 'Compte bloqué pendant 15 minutes après plusieurs essais.',
    },
  }),
  'parent.patience': guardian('Hélène Brou', 'trop de tentatives', {
    refusal: { status: 429, code: 'TOO_MANY_ATTEMPTS', message: 'Trop de connexions depuis cet appareil.' },
  }),
  'parent.nouveau': guardian(
    'Aïcha Coulibaly',
    'à activer : 12345678 (valable), 11111111 (utilisé), 22222222 (expiré)',
    {
      activation: { '12345678': 'valid', '11111111': 'used', '22222222': 'expired' },
    },
  ),
  'parent.sansmail': guardian('Ignace Yapo', 'sans adresse électronique', { withoutEmail: true }),
  'parent.sanscode': guardian('Joël Assi', 'code de déverrouillage refusé', {
    quickUnlock: { refused: 'Le code de déverrouillage n’est pas autorisé par votre établissement.' },
  }),
  'parent.limite': guardian('Inès Dago', 'code de déverrouillage déjà sur cinq appareils', {
    quickUnlock: { otherDevices: 5 },
  }),
  'parent.dernier': guardian('Raphaël Séka', 'code de déverrouillage à son dernier essai', {
    quickUnlock: { wrongTries: 4 },
  }),
  secretariat: {
    name: 'Béatrice Kacou',
    kind: 'STAFF',
    shows: 'page de l’administration seulement',
    roles: [{ role: 'SECR' }],
    permissions: ['students.write', 'documents.generate', 'finance.read', 'attendance.read'],
    signIn: { administration: true },
  },
};

const UNIVERSITY_CAST: Record<string, Entry> = {
  etudiant: {
    name: 'Fatou Diarra',
    kind: 'STUDENT',
    shows: 'étudiante',
    studentId: 'el-1',
    permissions: ['academy.game.play', 'academy.careers.self'],
  },
  garant: { name: 'Moussa Diarra', kind: 'GUARDIAN', shows: 'garant d’une étudiante', children: ['el-1'] },
  vacataire: {
    name: 'Clément Ouattara',
    kind: 'STAFF',
    shows: 'enseignant vacataire',
    roles: [{ role: 'ENSU' }],
    permissions: ['academy.service.self', 'messages.use'],
    category: 'VACATAIRE',
  },
  permanent: {
    name: 'Dr Solange Améa',
    kind: 'STAFF',
    shows: 'enseignante permanente, qui valide aussi des notes',
    roles: [{ role: 'ENSU' }],
    permissions: ['academy.service.self', 'academy.grades.validate', 'messages.use'],
    category: 'PERMANENT',
  },
  responsable: {
    name: 'Pr Gaëlle Ehouman',
    kind: 'STAFF',
    shows: 'responsable de filière',
    roles: [{ role: 'RESPF' }],
    permissions: ['academy.grades.validate', 'academy.registration.write', 'messages.use'],
  },
  doyen: {
    name: 'Pr Théodore Kobenan',
    kind: 'STAFF',
    shows: 'doyen',
    roles: [{ role: 'DOY' }],
    permissions: [
      'academy.attendance.read',
      'academy.deliberate',
      'academy.service.validate.department',
      'messages.use',
    ],
  },
  presidence: {
    name: 'Pr Marguerite Aboua',
    kind: 'STAFF',
    shows: 'présidente',
    roles: [{ role: 'PRES' }],
    permissions: UNIVERSITY_HEAD,
  },
  scolarite: {
    name: 'Urbain Djè',
    kind: 'STAFF',
    shows: 'service de la scolarité',
    roles: [{ role: 'SCOLU' }],
    permissions: ['academy.registration.write', 'students.write', 'documents.generate', 'messages.use'],
  },
  secretariat: {
    name: 'Lætitia Boni',
    kind: 'STAFF',
    shows: 'page de l’administration seulement',
    roles: [{ role: 'SECR' }],
    permissions: ['students.write', 'documents.generate'],
    signIn: { administration: true },
  },
};

/** In a group of schools, who directs the second one: each has its own administration page. */
const GROUP_CAST: Record<string, Entry> = {
  'direction.institut': {
    name: 'Pr Célestin Gnamba',
    kind: 'STAFF',
    shows: 'directeur de l’institut, page de l’administration seulement',
    schoolId: 'sav-institut',
    roles: [{ role: 'DIR', schoolId: 'sav-institut' }],
    permissions: UNIVERSITY_HEAD,
    signIn: { administration: true },
  },
};

function teacher(name: string, shows: string, signIn: SignInCase): Entry {
  return { ...SCHOOL_CAST.enseignant!, name, shows, signIn };
}

function guardian(name: string, shows: string, signIn: SignInCase): Entry {
  return { name, kind: 'GUARDIAN', shows, children: ['el-2'], signIn };
}

/** The accounts of an establishment, new at each call: they change as people sign in, activate, are locked out. */
export function peopleOf(place: Establishment): Person[] {
  const group = place.schools.length > 1 ? GROUP_CAST : {};
  const cast = isUniversity(place) ? UNIVERSITY_CAST : { ...SCHOOL_CAST, ...group, ...SCHOOL_CASES };
  return Object.entries(cast).map(([username, entry]) => ({
    roles: [],
    permissions: [],
    classes: [],
    ...entry,
    signIn: structuredClone(entry.signIn ?? {}),
    id: `${place.prefix}-${username}`,
    establishment: place.code,
    username,
    children: (entry.children ?? []).map((id) => `${place.prefix}-${id}`),
    studentId: entry.studentId && `${place.prefix}-${entry.studentId}`,
  }));
}
