/*
 * Tells the student that the network is missing and that the mission can go on. `useRun` pushes
 * this page when saving a position fails offline while the student is still at that decision, and
 * shows a short message instead when not. It lies over the mission, so the button merely closes it
 * and the mission beneath is as it was.
 */
import Check from '@mui/icons-material/Check';
import CloudUpload from '@mui/icons-material/CloudUploadOutlined';
import ErrorOutline from '@mui/icons-material/ErrorOutlineOutlined';
import WifiOff from '@mui/icons-material/WifiOff';
import { usePage } from '../../../navigation/navigator';
import { BigButton } from '../../../shared/game/game_pieces';
import { LifeCard, LifeHeader, lifeAccent } from '../../../shared/life/life_pieces';
import { fgc, fillc } from '../../../theme/palette';
import { IconLine } from '../icon_line';
import { LifeFrame, LifeList } from '../life_frame';
import { LifeOpening } from '../life_opening';

/** Tells once that the network is missing, over a mission that goes on without it. */
export function VieOffline({ title }: { title: string }) {
  const page = usePage();
  // The promises made here rest on other code: `finishPlay` queues the end when sending it fails
  // for now, and clears the choices only once the end is recorded.
  return (
    <LifeFrame>
      <LifeHeader title={title} subtitle="Hors connexion" closes />
      <LifeList data-testid="vie-hors-ligne">
        <LifeOpening
          icon={WifiOff}
          color={fgc('#C0622B')}
          bg={fillc('#FDEEE2')}
          title="Pas de connexion pour le moment"
        >
          La mission ouverte est déjà sur votre téléphone : vous pouvez la terminer sans réseau.
        </LifeOpening>
        <LifeCard>
          <IconLine icon={Check}>Vos choix et votre réflexion sont gardés sur ce téléphone.</IconLine>
          <IconLine icon={CloudUpload}>
            La fin de mission sera envoyée au retour du réseau, pour votre progression.
          </IconLine>
          <IconLine icon={ErrorOutline}>
            Le catalogue et les ressources de soutien demandent une connexion.
          </IconLine>
        </LifeCard>
        <BigButton
          color={lifeAccent}
          label="Continuer la mission"
          onTap={() => page.close()}
          data-testid="vie-continuer-hors-ligne"
        />
      </LifeList>
    </LifeFrame>
  );
}
