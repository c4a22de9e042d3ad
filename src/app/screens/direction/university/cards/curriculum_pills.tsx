/*
 * Puts the state of a programme's curricula into short words with a tone, and shows them as tags.
 * The choice of words is kept apart from the component, so that it can be tested without
 * rendering.
 */
import type { AcademyProgram } from '../../../../../core/server/endpoints/university_dashboard';
import { isObject } from '../../../../../core/server/readers';
import { ds } from '../../../../format/texts';
import { Tag } from '../../../../kit/marks';
import { calloutTones, neutralTone, type Tone } from '../../../../theme/status_colors';

interface Version {
  version?: unknown;
  status?: unknown;
}

const preparing: Record<string, readonly [word: string, tone: Tone]> = {
  PROPOSEE: ['proposée', calloutTones.surveiller],
  RENVOYEE: ['renvoyée', calloutTones.alerte],
};

/** Where the curriculum of a programme stands: the one in force, then the one in preparation. */
export function curriculumStates({ inForce, open }: AcademyProgram): [words: string, tone: Tone][] {
  const states: [string, Tone][] = [];
  if (isObject<Version>(inForce)) {
    states.push([`v${ds(inForce.version)} en vigueur`, calloutTones.confirme]);
  }
  if (isObject<Version>(open)) {
    const status = ds(open.status);
    // `hasOwn` keeps a status such as `constructor` from finding an inherited member. A status
    // outside the table is called a draft.
    const [word, tone] = Object.hasOwn(preparing, status) ? preparing[status]! : ['brouillon', neutralTone];
    // A draft goes without its number when nothing is in force. Beside v3 in force, the same draft
    // reads `v4 brouillon`.
    const first = states.length === 0 && status === 'BROUILLON';
    states.push([first ? word : `v${ds(open.version)} ${word}`, tone]);
  }
  return states.length > 0 ? states : [['sans maquette', calloutTones.alerte]];
}

export function CurriculumPills({ programme }: { programme: AcademyProgram }) {
  // The words can serve as keys: there are at most two, and only the first kind ends in `en
  // vigueur`.
  return curriculumStates(programme).map(([words, tone]) => <Tag key={words} label={words} tone={tone} />);
}
