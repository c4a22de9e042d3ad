import type { JsonObject } from '../server/readers';

/** A small action that a student chose to try. Times are local, without zone. */
export interface VieAction {
  id: string;
  mission: string;
  text: string;
  /** The horizon chosen, such as "semaine". */
  when: string;
  at: string;
  triedAt: string | null;
  reminderAt?: string | null;
}

export interface Reflection {
  mission: string;
  /** The play that it was written in, which has one at most. */
  play?: string;
  title: string;
  question: string;
  text: string;
  at: string;
}

/** Its members "AVANT" and "APRES" hold the answers as given. */
export interface Autoeval extends JsonObject {
  version: number;
}

export interface AutoevalSend {
  themeCode: string;
  version: number;
  moment: string;
  answers: unknown;
  notBefore: string;
}

export interface MdjSettings {
  show: boolean;
  notify: boolean;
  time: string;
  hideLock: boolean;
  off: readonly string[];
  spiritual: boolean;
}

export const MDJ_DEFAULTS: MdjSettings = {
  show: true,
  notify: false,
  time: '07:30',
  hideLock: false,
  off: [],
  spiritual: false,
};

/** What the person may take away, as a plain text. */
export function exportVie(reflections: Reflection[], actions: VieAction[]): string {
  const written = reflections.map(
    ({ at, title, question, text }) => `- ${at.slice(0, 10)} · ${title}\n  ${question}\n  ${text}\n`,
  );
  const chosen = actions.map(({ text, triedAt }) => {
    const state = triedAt ? `essayée le ${triedAt.slice(0, 10)}` : 'pas encore essayée';
    return `- ${text} (${state})\n`;
  });
  return [
    'Le jeu de la vie - mes réflexions et mes actions (gardées sur ce téléphone)\n\n',
    'RÉFLEXIONS\n',
    ...written,
    '\nACTIONS À ESSAYER\n',
    ...chosen,
  ].join('');
}
