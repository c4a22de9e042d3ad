import type { LifePlay } from '../../../../core/server/endpoints/life_game';
import { whole } from '../../../../core/server/readers';
import type { Step } from '../mission/mission';
import type { Ending } from './finish';

/** Where the student is in a mission. */
export interface Run {
  /** The lesson and the action come once, after the last decision. */
  phase: 'choose' | 'consequence' | 'retour' | 'action' | 'fin';
  /** The decision under way, from 0. */
  step: number;
  /** The reaction selected there. */
  choice: string | null;
  /** Known once it has ended. */
  ending: Ending | null;
}

/** The reactions that the device keeps, by step. */
type Choices = Record<string, string>;

export type RunEvent =
  | { type: 'picked'; choice: string }
  | { type: 'weighed' }
  | { type: 'reconsidered' }
  | { type: 'decided'; choices: Choices }
  | { type: 'learnt' }
  | { type: 'finished'; ending: Ending };

/** Begins where the university last saw this play, or at its last decision when there are fewer by now. */
export function startOf(steps: Step[], { position }: LifePlay, choices: Choices): Run {
  if (steps.length === 0) return { phase: 'retour', step: 0, choice: null, ending: null };
  const step = Math.max(0, Math.min(whole(position), steps.length) - 1);
  return decision(steps, step, choices);
}

export function nextRun(steps: Step[], run: Run, event: RunEvent): Run {
  switch (event.type) {
    case 'picked':
      return { ...run, choice: event.choice };
    case 'weighed':
      return run.choice === null ? run : { ...run, phase: 'consequence' };
    case 'reconsidered':
      return { ...run, phase: 'choose' };
    case 'decided':
      if (run.step + 1 < steps.length) return decision(steps, run.step + 1, event.choices);
      return { ...run, phase: 'retour' };
    case 'learnt':
      return { ...run, phase: 'action' };
    case 'finished':
      return { ...run, phase: 'fin', ending: event.ending };
  }
}

/** A reaction kept from before is selected again, unless it is no longer offered. */
function decision(steps: Step[], step: number, choices: Choices): Run {
  const { code, choices: offered } = steps[step]!;
  const kept = choices[code];
  const choice = offered.find((one) => one.code === kept)?.code ?? null;
  return { phase: 'choose', step, choice, ending: null };
}
