/*
 * Plays one mission by showing a single view at a time, picked by the phase of the run. useRun
 * holds the run and hands back the functions that move it: the views report what the student did,
 * and these callbacks turn it into tell, decide or finish. Skipping and going on both end in
 * decide, with null for the one and the current choice for the other.
 */
import { useMemo } from 'react';
import type { LifeMission, LifePlay } from '../../../../core/server/endpoints/life_game';
import type { AppState } from '../../../state/app_state';
import { LifeFrame } from '../life_frame';
import { readMission } from '../mission/mission';
import { ActionView } from './action_view';
import { ChooseView } from './choose_view';
import { ConsequenceView } from './consequence_view';
import { EndView } from './end_view';
import { LessonView } from './lesson_view';
import { useRun } from './use_run';

interface VieRunPageProps {
  app: AppState;
  mission: LifeMission;
  play: LifePlay;
  /** As for `VieMissionPage`. */
  onAnother?: () => void;
}

/** A mission under way. Once open, it can be played to its end without network. */
export function VieRunPage({ app, mission: answer, play, onAnother }: VieRunPageProps) {
  const mission = useMemo(() => readMission(answer), [answer]);
  const { run, tell, busy, decide, finish, ...lesson } = useRun(app, mission, play);
  const shared = { app, mission, run, busy };
  // Functions rather than elements, so that only the view of the current phase is built. The
  // lesson calls keptReflection as it renders, and the end reads run.ending, which the type allows
  // to be absent outside that phase.
  const views = {
    choose: () => (
      <ChooseView
        {...shared}
        onPick={(choice) => tell({ type: 'picked', choice })}
        onSkip={() => decide(null)}
        onWeigh={() => tell({ type: 'weighed' })}
      />
    ),
    consequence: () => (
      <ConsequenceView
        {...shared}
        onReconsider={() => tell({ type: 'reconsidered' })}
        onGoOn={() => decide(run.choice)}
      />
    ),
    retour: () => (
      <LessonView
        {...shared}
        kept={lesson.keptReflection()}
        onWritten={lesson.keepReflection}
        onLearnt={lesson.learn}
      />
    ),
    action: () => <ActionView {...shared} onFinish={finish} />,
    fin: () => <EndView {...shared} ending={run.ending!} onAnother={onAnother} />,
  };
  return (
    // Each view begins at its top, with buttons of its own.
    <LifeFrame visit={`${run.phase} ${run.step}`} maxWidth={1100}>
      {views[run.phase]()}
    </LifeFrame>
  );
}
