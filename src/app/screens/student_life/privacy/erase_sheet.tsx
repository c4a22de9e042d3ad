/*
 * Asks for a last confirmation before the student's reflections are erased from the phone, and
 * offers an export beforehand. It erases nothing itself: it closes with true when the student
 * agrees, and the page that opened it has to act on that. The question names what will go, put
 * together from the two counts it is given.
 */
import Delete from '@mui/icons-material/DeleteOutlineOutlined';
import Download from '@mui/icons-material/FileDownloadOutlined';
import { styled } from '@mui/material/styles';
import { counted } from '../../../format/amounts';
import { capFirst } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { SheetFrame } from '../../../kit/dialogs/dialog_frames';
import { IconTile } from '../../../kit/icon_tile';
import { usePage } from '../../../navigation/navigator';
import { lifeAccent } from '../../../shared/life/life_pieces';
import type { AppState } from '../../../state/app_state';
import { fgc, fillc, PK } from '../../../theme/palette';
import { useTakeAway } from './use_take_away';

interface EraseSheetProps {
  app: AppState;
  /** How many there are. */
  reflections: number;
  actions: number;
}

/** Asks before what nobody can bring back, and offers to keep it elsewhere first. */
export function EraseSheet({ app, reflections, actions }: EraseSheetProps) {
  // 'Annuler' closes without a value, so the opener should erase on true alone and take undefined
  // as a refusal.
  const page = usePage<boolean>();
  // The export does not close the sheet, so the student can still choose to erase or to cancel
  // afterwards.
  const takeAway = useTakeAway(app);
  return (
    <SheetFrame
      data-testid="vie-effacer-feuille"
      over={<IconTile icon={Delete} color={fgc('#C0622B')} background={fillc('#FDEEE2')} size={52} />}
      title="Effacer vos réflexions de ce téléphone ?"
    >
      <Text>
        {`${whatGoes(reflections, actions)} de ce téléphone. Personne d’autre n’en a de copie : l’effacement est définitif.`}
      </Text>
      <Text>Votre progression (missions terminées, points, badges) n’est pas modifiée.</Text>
      <Choices>
        <MBtn
          secondary
          icon={Download}
          color={lifeAccent}
          label="Exporter d’abord dans un fichier"
          onTap={() => void takeAway()}
        />
        <MBtn
          color="#B42318"
          label="Effacer définitivement"
          data-testid="vie-effacer-definitivement"
          onTap={() => page.close(true)}
        />
        <MBtn ghost label="Annuler" onTap={() => page.close()} />
      </Choices>
    </SheetFrame>
  );
}

/** Only what there is; choices and benchmarks go too. */
function whatGoes(reflections: number, actions: number): string {
  const written = reflections > 0 && yours(reflections, 'réflexion');
  const planned = actions > 0 && `${yours(actions, 'action')} à essayer`;
  // A count of zero leaves false in its place, dropped here so that 'et' joins just what exists.
  const kept = [written, planned].filter((part) => part !== false);
  // With neither, the sentence still has to name what goes. The participle is masculine here, to
  // agree with 'choix' and 'repères'.
  if (kept.length === 0) return 'Vos choix et vos repères seront effacés';
  // The verb follows the total: one reflection and one action make 2, so 'Votre réflexion et votre
  // action à essayer seront effacées', while a single reflection gives 'sera effacée'. The
  // feminine suits both words, and another kind of item would have to fit it.
  return `${capFirst(kept.join(' et '))} ${reflections + actions > 1 ? 'seront effacées' : 'sera effacée'}`;
}

/**
 * One is said without its number, 'votre action'; from two on the count is part of the text.
 */
const yours = (many: number, word: string) => (many === 1 ? `votre ${word}` : `vos ${counted(many, word)}`);

const Text = styled('p')({ margin: '10px 0 0', color: PK.body, lineHeight: 1.45 });

const Choices = styled('div')({ display: 'flex', flexDirection: 'column', gap: 8, marginTop: 16 });
