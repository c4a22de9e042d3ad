/*
 * Renders the closing page of a mission from an `Ending`, whose `state` decides what appears. A
 * recorded end brings tiles with the server's answer, a waiting one brings a note worded by
 * whether the device was offline, and a refused one drops the sentence saying that the end is
 * recorded. The device's own store is read for one thing, whether an action is planned for this
 * mission. The two buttons then leave the page, either closing it or going on to the choice of
 * another mission.
 */
import CloudUpload from '@mui/icons-material/CloudUploadOutlined';
import Info from '@mui/icons-material/InfoOutlined';
import Lock from '@mui/icons-material/LockOutlined';
import { styled } from '@mui/material/styles';
import { useDestinations } from '../../../destinations';
import { unbroken } from '../../../format/texts';
import { usePage } from '../../../navigation/navigator';
import { LifeHeader, LifeNote, lifeAccent, lifeDawn } from '../../../shared/life/life_pieces';
import { vieLocalOf } from '../../../shared/life/vie_local_of';
import type { AppState } from '../../../state/app_state';
import { fgc, fillc } from '../../../theme/palette';
import { LifeButtons } from '../life_buttons';
import { LifeList } from '../life_frame';
import type { Mission } from '../mission/mission';
import { EndTiles } from './end_tiles';
import type { Ending } from './finish';

interface EndViewProps {
  app: AppState;
  mission: Mission;
  ending: Ending;
  onAnother?: () => void;
}

/** The end of a mission, and what the university makes of it. */
export function EndView({ app, mission, ending, onAnother }: EndViewProps) {
  const page = usePage();
  const { VieSpace } = useDestinations();
  // Actions are matched by mission code, not by play, so one planned during an earlier play of the
  // same mission also brings up the sentence.
  const planned = vieLocalOf(app)!.actions.some((action) => action.mission === mission.code);
  // Narrowing to null here keeps the tiles and the replay wording away from ends that brought no
  // answer from the server.
  const finish = ending.state === 'recorded' ? ending.finish : null;
  // Both flags must agree: points already given for the mission, and this finish not itself a
  // repeat. With `alreadyRewarded` and `alreadyFinished` both true the ordinary note is shown, as
  // it is when `finish` is null.
  const replayed = finish?.alreadyRewarded === true && finish.alreadyFinished !== true;
  const another = () => {
    // Without a callback this page is swapped for the missions tab, so going back does not return
    // to the finished mission. With one, the page closes first, so that `onAnother` acts on
    // whatever lay beneath.
    if (!onAnother) return void page.replace(<VieSpace app={app} tab={1} />);
    page.close();
    onAnother();
  };
  return (
    <>
      <LifeHeader title="Mission terminée" subtitle={mission.title} closes />
      <LifeList data-testid="vie-fin">
        <Thanks>
          <h2>Merci d’avoir pris ce temps</h2>
          {planned && <p>{unbroken('Votre action vous attend dans « Parcours ».')}</p>}
        </Thanks>
        {finish && <EndTiles finish={finish} />}
        {ending.state === 'waiting' && (
          <LifeNote
            icon={CloudUpload}
            fg={fgc('#8A4B0F')}
            bg={fillc('#FDF0E2')}
            data-testid="vie-fin-en-attente"
          >
            {ending.offline
              ? 'Pas de connexion : la fin de mission sera envoyée au retour du réseau, pour votre progression.'
              : 'La fin de mission sera envoyée plus tard, pour votre progression.'}
          </LifeNote>
        )}
        <LifeNote icon={Lock}>
          {/* Nothing is recorded of a mission that the university refused. */}
          {ending.state !== 'refused' && 'Seule la fin de mission est enregistrée. '}
          Vos choix et votre réflexion restent sur ce téléphone.
        </LifeNote>
        <LifeNote icon={Info} fg={lifeAccent} bg={fillc('#F3F1FC')}>
          {replayed
            ? 'Mission rejouée pour s’entraîner : ses points ne comptent qu’une fois.'
            : 'Les points ne dépendent pas de vos réponses et n’entrent dans aucun classement.'}
        </LifeNote>
      </LifeList>
      <LifeButtons
        left={{ label: 'Accueil', onTap: () => page.close(), testId: 'vie-fin-accueil' }}
        right={{ label: 'Autre mission', onTap: another, testId: 'vie-autre-mission' }}
      />
    </>
  );
}

const Thanks = styled('div')({
  padding: '22px 18px',
  borderRadius: 24,
  background: lifeDawn,
  color: '#FFFFFF',
  '& > h2': { margin: 0, fontSize: 22, fontWeight: 800, lineHeight: 1.25 },
  '& > p': { margin: '6px 0 0', fontWeight: 600 },
});
