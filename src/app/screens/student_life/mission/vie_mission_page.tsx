import { useState } from 'react';
import { type LifePlay, lifeMission } from '../../../../core/server/endpoints/life_game';
import { isObject, whole } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { usePage } from '../../../navigation/navigator';
import { LifeHeader } from '../../../shared/life/life_pieces';
import { vieLocalOf } from '../../../shared/life/vie_local_of';
import type { AppState } from '../../../state/app_state';
import { LifeFrame } from '../life_frame';
import { LifeLoad } from '../life_load';
import { VieRunPage } from '../run/vie_run_page';
import { MissionIntro } from './mission_intro';
import { ResumeOffer } from './resume_offer';
import { useStart } from './use_start';
import { Withdrawn } from './withdrawn';

interface VieMissionPageProps {
  app: AppState;
  code: string;
  /** Shows the missions again once this page has closed; without it they open in its place. */
  onAnother?: () => void;
}

/** A mission before it is played: its situation, the play to go on with, or what can be played instead. */
export function VieMissionPage({ app, code, onAnother }: VieMissionPageProps) {
  const page = usePage();
  const starting = useStart(app, code);
  /** Plays whose end the university may not know yet. */
  const [ended] = useState(() => vieLocalOf(app)?.pendingFinishes ?? []);
  return (
    <LifeFrame>
      <LifeLoad
        app={app}
        title="Mission"
        load={(api) => lifeMission(api, code)}
        header={<LifeHeader title="Mission" />}
      >
        {(mission) => {
          const { available } = mission;
          const play = isObject<LifePlay>(mission.play) ? mission.play : null;
          if (available !== true) {
            const open = (other: string) =>
              void page.replace(<VieMissionPage app={app} code={other} onAnother={onAnother} />);
            return <Withdrawn mission={mission} onOpen={open} />;
          }
          const over = play && ended.includes(ds(play.id)) ? ds(play.id) : null;
          // The code of the run has come with this page: the network may go before the student starts.
          const start = (restart: boolean) =>
            starting.start(restart, over, (play) => {
              void page.replace(<VieRunPage app={app} mission={mission} play={play} onAnother={onAnother} />);
            });
          const given = { app, mission, busy: starting.busy, onStart: start };
          return play && over === null && isUnderWay(play) ? (
            <ResumeOffer {...given} play={play} />
          ) : (
            <MissionIntro {...given} />
          );
        }}
      </LifeLoad>
    </LifeFrame>
  );
}

const isUnderWay = ({ position, status }: LifePlay) => whole(position) > 1 || status === 'INTERROMPUE';
