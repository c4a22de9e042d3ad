/*
 * Offers the way back into a mission that was left: go on at the decision reached, begin again, or
 * leave it for later. `VieMissionPage` shows it for a play that is past its first decision or
 * marked as interrupted, unless the device knows that play has ended. Both ways of starting go
 * through the same `onStart`, which differs by its one flag.
 */
import Lock from '@mui/icons-material/LockOutlined';
import PlayArrow from '@mui/icons-material/PlayArrow';
import Replay from '@mui/icons-material/Replay';
import Button from '@mui/material/Button';
import { isoDay } from '../../../../core/rules/days';
import type { LifePlay } from '../../../../core/server/endpoints/life_game';
import { text, whole } from '../../../../core/server/readers';
import { hdm, readIso } from '../../../format/dates';
import { ds } from '../../../format/texts';
import { usePage } from '../../../navigation/navigator';
import { BigButton } from '../../../shared/game/game_pieces';
import { LifeHeader, LifeNote, lifeAccent, lifeMuted } from '../../../shared/life/life_pieces';
import { fillc } from '../../../theme/palette';
import { LifeList } from '../life_frame';
import { LifeOpening } from '../life_opening';
import type { StartProps } from './use_start';

/** For a mission that was left: goes on with it, or begins again. */
export function ResumeOffer({ mission, play, busy, onStart }: StartProps & { play: LifePlay }) {
  const page = usePage();
  // Read once for the sentence and for the button, so that both name the same decision. With
  // position 3 of 5 the text says 'la décision 3 sur 5' and the button 'Reprendre à la décision
  // 3'.
  const position = whole(play.position);
  // An interrupted play may come without a readable moment, for instance one that counts as under
  // way by its position alone.
  const left = readIso(text(play.interruptedAt));
  // Carries its own leading space and ' le ', so that without a date the sentence closes right
  // after the title, with no gap before the full stop.
  const when = left ? ` le ${hdm(isoDay(left))}` : '';
  // True makes `useStart` restart the play and then clear the choices kept for it on this device;
  // false leaves them. Both large buttons get false in place of a handler while a start is under
  // way, so a second tap does not begin another.
  return (
    <>
      <LifeHeader title="Le jeu de la vie" subtitle="Espace étudiant" />
      <LifeList data-testid="vie-reprise-ecran">
        <LifeOpening
          icon={Replay}
          color={lifeAccent}
          bg={fillc('#ECEBFB')}
          title="Reprendre là où vous en étiez ?"
        >
          {`Vous aviez commencé « ${ds(mission.title)} »${when}. Vous en étiez à la décision ${position} sur ${ds(mission.decisions)}.`}
        </LifeOpening>
        <LifeNote icon={Lock}>
          Vos choix précédents sont sur ce téléphone. Sur un autre appareil, la mission reprend à la même
          étape, sans eux.
        </LifeNote>
        <BigButton
          color={lifeAccent}
          label={`Reprendre à la décision ${position}`}
          icon={PlayArrow}
          onTap={!busy && (() => onStart(false))}
          data-testid="vie-reprendre-decision"
        />
        <BigButton
          color={lifeAccent}
          outlined
          label="Recommencer depuis le début"
          onTap={!busy && (() => onStart(true))}
          data-testid="vie-recommencer"
        />
        <Button onClick={() => page.close()} sx={{ minHeight: 44, color: lifeAccent, fontWeight: 700 }}>
          Plus tard
        </Button>
        <small style={{ color: lifeMuted, textAlign: 'center' }}>
          Aucune pénalité, quel que soit votre choix.
        </small>
      </LifeList>
    </>
  );
}
