import { useReducer, useRef } from 'react';
import { isOffline } from '../../../../core/server/api_exception';
import {
  interruptLifePlay,
  type LifePlay,
  saveLifePosition,
} from '../../../../core/server/endpoints/life_game';
import { ds } from '../../../format/texts';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { useBackGuard, useNavigator, usePage } from '../../../navigation/navigator';
import { vieLocalOf } from '../../../shared/life/vie_local_of';
import type { AppState } from '../../../state/app_state';
import { briefly } from '../../../state/briefly';
import { useStable } from '../../../use_stable';
import type { Mission } from '../mission/mission';
import { finishPlay, type SmallAction } from './finish';
import { nextRun, type Run, type RunEvent, startOf } from './run';
import { VieOffline } from './vie_offline';

/**
 * A mission from its first decision to its end; the page closes with its code once it has ended. The university only
 * learns how far it has come: what is chosen, written and planned stays on the device.
 */
export function useRun(app: AppState, mission: Mission, play: LifePlay) {
  const { code, title, steps } = mission;
  const id = ds(play.id);
  const [run, tell] = useReducer(
    (now: Run, event: RunEvent) => nextRun(steps, now, event),
    null,
    () => startOf(steps, play, vieLocalOf(app)!.choicesOf(id)),
  );
  const snack = useSnack();
  const say = (failure: unknown) => void snack.error(failure, { plain: true });
  const writing = useAction(say);
  const navigator = useNavigator();
  const page = usePage();
  /** Said once, and no longer when the mission is over or being left. */
  const saysOffline = useRef(true);
  /** Stored by an attempt to finish that then failed. */
  const keptAction = useRef<string | null>(null);

  useBackGuard(
    run.phase === 'fin'
      ? null
      : async () => {
          saysOffline.current = false;
          await briefly(page.changes(interruptLifePlay(app.api!, id)));
          return true;
        },
  );

  /** The student does nothing else yet than this decision. */
  const isAt = useStable(
    (position: number) => page.inFront && run.phase === 'choose' && run.step === position - 1,
  );
  const sendPosition = async (position: number) => {
    try {
      await saveLifePosition(app.api!, id, position);
    } catch (failure) {
      if (!(isOffline(failure) && saysOffline.current)) return;
      saysOffline.current = false;
      // After a long silence the student may be writing.
      if (isAt(position)) void navigator.push(<VieOffline title={title} />);
      else snack.show('Pas de connexion : vous pouvez terminer la mission sans réseau.');
    }
  };

  /** Goes on to the next decision, or to the lesson. Null keeps no reaction to this one. */
  const decide = (choice: string | null) =>
    writing.run(
      async () => {
        const local = vieLocalOf(app)!;
        if (choice !== null) await local.setChoice(id, steps[run.step]!.code, choice);
        return local.choicesOf(id);
      },
      (choices) => {
        tell({ type: 'decided', choices });
        if (run.step + 1 < steps.length) void sendPosition(run.step + 2);
      },
    );

  /** What was written in this play, also before it was left. */
  const keptReflection = () => vieLocalOf(app)!.reflectionOf(id);
  const keepReflection = (reflection: string) => {
    const question = mission.question ?? '';
    const written = { mission: code, play: id, title, question, text: reflection.trim() };
    return vieLocalOf(app)!.addReflection(new Date(), written);
  };
  const learn = (reflection: string) =>
    writing.run(
      () => keepReflection(reflection),
      () => tell({ type: 'learnt' }),
    );

  const keepAction = async ({ text, when, remind }: SmallAction) => {
    if (keptAction.current === text) return;
    const now = new Date();
    const local = vieLocalOf(app)!;
    const action = await local.addAction(now, { mission: code, text, when });
    keptAction.current = text;
    const time = remind ? await app.notifications.reminders.scheduleAction(action, now) : null;
    if (time) await local.setReminder(action, time);
  };

  const finish = (action: SmallAction | null) =>
    writing.run(
      async () => {
        const [api, local] = [app.api!, vieLocalOf(app)!];
        if (action) await keepAction(action);
        return page.tries(finishPlay(api, local, id, code), ({ state }) => state !== 'refused' && code);
      },
      (ending) => {
        saysOffline.current = false;
        tell({ type: 'finished', ending });
        if (ending.state === 'refused') say(ending.failure);
      },
    );

  return { run, tell, busy: writing.busy, decide, keptReflection, keepReflection, learn, finish };
}
