/*
 * Builds accounts that each bring one sign-in situation about: a second factor, a provisional or
 * expired password, a refusal, an activation code, or a limit on quick unlock. Teachers are copied
 * from the ordinary teacher account and guardians are made from a child's id, while the two
 * secretariat accounts are written out in full. The situation itself travels in `signIn`.
 * `SchoolState` reads its `activation` to leave such an account without a password, so
 * `parent.nouveau` matches none until one is set.
 */
import type { Space } from './frame';
import type { Entry, SignInCase } from './people';
import { teacher } from './teacher/space';

/** One account for each thing that can happen at sign-in. */
export const signInCases: Space = {
  inSchools: {
    'enseignant.code': teacherCase('Séverine Aka', 'second facteur', { secondFactor: true }),
    'enseignant.provisoire': teacherCase('Désiré Zadi', 'mot de passe provisoire', { provisional: true }),
    'enseignant.double': teacherCase('Noël Gnagne', 'second facteur et mot de passe provisoire', {
      secondFactor: true,
      provisional: true,
    }),
    'enseignant.perime': teacherCase('Agnès Bédi', 'mot de passe provisoire expiré', {
      refusal: {
        status: 403,
        code: 'TEMP_PASSWORD_EXPIRED',
        message: 'Votre mot de passe provisoire a expiré : demandez-en un nouveau à l’établissement.',
      },
    }),
    'parent.bloque': familyCase('Cédric Tanoh', 'el-3', 'compte bloqué', {
      refusal: {
        status: 423,
        code: 'ACCOUNT_LOCKED',
        message: 'Compte bloqué pendant 15 minutes après plusieurs essais.',
      },
    }),
    'parent.patience': familyCase('Hélène Brou', 'el-4', 'trop de tentatives', {
      refusal: { status: 429, code: 'TOO_MANY_ATTEMPTS', message: 'Trop de connexions depuis cet appareil.' },
    }),
    'parent.nouveau': familyCase(
      'Aïcha Coulibaly',
      'el-5',
      'à activer : 12345678 (valable), 11111111 (utilisé), 22222222 (expiré)',
      {
        activation: { '12345678': 'valid', '11111111': 'used', '22222222': 'expired' },
      },
    ),
    'parent.sansmail': familyCase('Ignace Yapo', 'el-2', 'sans adresse électronique', { withoutEmail: true }),
    'parent.sanscode': familyCase('Joël Assi', 'el-2', 'code de déverrouillage refusé', {
      quickUnlock: { refused: 'Le code de déverrouillage n’est pas autorisé par votre établissement.' },
    }),
    'parent.limite': familyCase('Inès Dago', 'el-6', 'code de déverrouillage déjà sur cinq appareils', {
      quickUnlock: { otherDevices: 5 },
    }),
    'parent.dernier': familyCase('Raphaël Séka', 'el-8', 'code de déverrouillage à son dernier essai', {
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
  },
  inUniversities: {
    secretariat: {
      name: 'Lætitia Boni',
      kind: 'STAFF',
      shows: 'page de l’administration seulement',
      roles: [{ role: 'SECR' }],
      permissions: ['students.write', 'documents.generate'],
      signIn: { administration: true },
    },
  },
  paths: [],
};
/**
 * Spreading the ordinary teacher first lets the three arguments win over its own values. `signIn`
 * is replaced whole, not merged, and nested values stay shared with that teacher. It must remain a
 * function declaration: `signInCases` calls it above, while the module loads, and a `const` would
 * not be initialised yet.
 */
function teacherCase(name: string, shows: string, signIn: SignInCase): Entry {
  return { ...teacher.inSchools.enseignant, name, shows, signIn };
}

/**
 * Nothing is borrowed from the family space here, so the account has exactly one child and no more
 * than these fields. The id is a plain string that the compiler cannot check. Two accounts may
 * name the same child, as `parent.sansmail` and `parent.sanscode` do with `el-2`.
 */
function familyCase(name: string, child: string, shows: string, signIn: SignInCase): Entry {
  return { name, kind: 'GUARDIAN', shows, children: [child], signIn };
}
