/*
 * Lists the switches that disturb the practice school or change its data, each with a label,
 * default fields and a press function. Fields arrive as text, so a press converts what has to be a
 * number or a yes or no. Most presses go through the school's control, by a method call or by
 * setting a property; the others work on its state or send a notification.
 */
import type { Acknowledgement, Control } from './control';
import { publishVersion } from './records/course_documents';
import { withdrawUnit } from './records/unit_choices';
import type { PracticeSchool } from './school';

type Fields = Record<string, string>;

/** A switch that a person or a script can press from outside: its fields, with what they hold at first. */
export interface Switch {
  label: string;
  fields: Fields;
  /**
   * Several presses use ! on their fields, so the caller must pass the full set, defaults
   * included; a missing one arrives as undefined.
   */
  press: (school: PracticeSchool, fields: Fields) => void;
}

const ONCE = { once: 'non' };
/**
 * Only the exact text oui gives true; non, an empty field or a missing one gives false.
 */
const once = (fields: Fields) => ({ once: fields.once === 'oui' });
/**
 * Adapts a press that needs only control to the signature of Switch.press.
 */
const onControl =
  (press: (control: Control, fields: Fields) => void) => (school: PracticeSchool, fields: Fields) =>
    press(school.control, fields);

/**
 * Defaults are text even for numbers: refuse turns 500 into a number, and slow turns 13 seconds
 * into 13 000 milliseconds. Spreading ONCE adds the field once with non, while lose starts from
 * oui.
 */
export const SWITCHES: Record<string, Switch> = {
  restore: { label: 'Tout remettre en marche', fields: {}, press: onControl((control) => control.restore()) },
  refuse: {
    label: 'Refuser une adresse',
    fields: {
      place: '/api/v1/auth/me',
      status: '500',
      code: 'PANNE',
      message: 'Panne d’entraînement.',
      ...ONCE,
    },
    press: onControl((control, { place, status, code, message, ...rest }) =>
      control.refuse(place!, Number(status), code!, message, once(rest)),
    ),
  },
  silence: {
    label: 'Ne plus répondre',
    fields: { place: '/*', ...ONCE },
    press: onControl((control, { place, ...rest }) => control.silence(place, once(rest))),
  },
  slow: {
    label: 'Répondre lentement',
    fields: { place: '/*', seconds: '13', ...ONCE },
    press: onControl((control, { place, seconds, ...rest }) =>
      control.slow(place, Number(seconds) * 1000, once(rest)),
    ),
  },
  maintenance: {
    label: 'Montrer une page de maintenance',
    fields: { place: '/*', ...ONCE },
    press: onControl((control, { place, ...rest }) => control.maintain(place, once(rest))),
  },
  lose: {
    label: 'Faire le travail, perdre la réponse',
    fields: { place: '/api/v1/sync/operations', once: 'oui' },
    press: onControl((control, { place, ...rest }) => control.loseAnswer(place, once(rest))),
  },
  off: {
    label: 'Couper le serveur',
    fields: {},
    press: onControl((control) => {
      control.off = true;
    }),
  },
  sessions: {
    label: 'Fermer les sessions (d’un identifiant, ou toutes)',
    fields: { username: '' },
    // An empty username becomes undefined, which by the label stands for all sessions.
    press: ({ state }, { username }) => state.endSessions(username || undefined),
  },
  revoke: {
    label: 'Révoquer le prochain appareil qui synchronise',
    fields: {},
    press: onControl((control) => control.revokeDevice()),
  },
  clock: {
    label: 'Dérégler l’horloge',
    fields: { minutes: '5' },
    press: onControl((control, { minutes }) => {
      // Minutes become milliseconds, so the default 5 gives 300 000; a new press replaces the
      // offset and does not add to it.
      control.clockOffset = Number(minutes) * 60_000;
    }),
  },
  digest: {
    label: 'Fausser la prochaine empreinte des données de référence',
    fields: {},
    press: onControl((control) => {
      // Counts up, so two presses leave it two higher, unlike the flags that other switches set.
      control.wrongDigests += 1;
    }),
  },
  life: {
    label: 'Fermer le jeu de la vie étudiante',
    fields: {},
    press: onControl((control) => {
      control.lifeClosed = true;
    }),
  },
  duels: {
    label: 'Mettre les duels et les tournois en pause',
    fields: {},
    press: onControl((control) => {
      control.duelsPaused = true;
    }),
  },
  acknowledge: {
    label: 'Décider de la prochaine opération reçue',
    fields: { outcome: 'CONFLIT', code: '', message: 'Décision d’entraînement.', conflictRef: 'ARB-7' },
    press: onControl((control, { outcome, ...rest }) =>
      control.acknowledge({ ...rest, outcome: outcome as Acknowledgement['outcome'] }),
    ),
  },
  version: {
    label: 'Publier une nouvelle version d’un document de cours',
    fields: { title: 'Additionner des fractions', changeNote: 'Une erreur corrigée, page 2.' },
    press: ({ state }, { title, changeNote }) => publishVersion(state, title!, changeNote!),
  },
  withdraw: {
    label: 'Retirer une UE proposée aux étudiants',
    fields: { code: '307' },
    press: ({ state }, { code }) => withdrawUnit(state, code!),
  },
  notify: {
    label: 'Envoyer une notification',
    fields: { username: 'parent', title: 'Absence', body: 'Yao n’est pas arrivé ce matin.' },
    // void discards what notify returns, so a press gives its caller nothing to wait for.
    press: (school, { username, title, body }) => void school.notify(username!, title!, body!),
  },
};
