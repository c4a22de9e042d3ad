/*
 * Shows how many reflections and actions the device holds, tells what the university records, and
 * offers an export and an erasure. The counts and the erasure work on the same local records,
 * while the export is left to its own hook. Erasing runs in a fixed order: the sheet has to answer
 * yes, the pending reminders are cancelled one by one, and only then are the records emptied.
 */
import Delete from '@mui/icons-material/DeleteOutlineOutlined';
import Download from '@mui/icons-material/FileDownloadOutlined';
import PhoneAndroid from '@mui/icons-material/PhoneAndroid';
import Shield from '@mui/icons-material/ShieldOutlined';
import Storage from '@mui/icons-material/StorageOutlined';
import { styled } from '@mui/material/styles';
import { counted } from '../../../format/amounts';
import { MBtn } from '../../../kit/buttons';
import type { Icon } from '../../../kit/icon';
import { IconTile } from '../../../kit/icon_tile';
import { useNavigator } from '../../../navigation/navigator';
import { LifeCard, LifeHeader, LifeNote, lifeAccent } from '../../../shared/life/life_pieces';
import { useVieLocal } from '../../../shared/life/use_vie_local';
import type { AppState } from '../../../state/app_state';
import { fgc, tonec } from '../../../theme/palette';
import { LifeFrame, LifeList } from '../life_frame';
import { EraseSheet } from './erase_sheet';
import { useTakeAway } from './use_take_away';

/** What the game keeps of a student, where, and how to take it away. */
export function VieConfidentialitePage({ app }: { app: AppState }) {
  const navigator = useNavigator();
  const takeAway = useTakeAway(app);
  const { local, change } = useVieLocal(app);
  // Both counts are taken at render and also handed to the sheet, so the question names the same
  // numbers as the page behind it.
  const reflections = local.reflections.length;
  const actions = local.actions.length;

  const erase = async () => {
    const sure = await navigator.sheet<boolean>(
      <EraseSheet app={app} reflections={reflections} actions={actions} />,
    );
    // Any falsy answer, undefined included, leaves the records and the reminders as they were.
    if (!sure) return;
    // No reminder is left of an action that nobody can find any more.
    for (const { id, reminderAt } of local.actions) {
      // The ids come from the records themselves, so this has to come before eraseAll. A
      // cancellation that rejects ends the function here, with the records still in place for
      // another try.
      if (reminderAt) await app.notifications.reminders.cancelAction(id);
    }
    await change((kept) => kept.eraseAll());
  };
  return (
    <LifeFrame>
      <LifeHeader title="Confidentialité" subtitle="Le jeu de la vie" />
      <LifeList data-testid="vie-confidentialite-ecran">
        <Fact icon={PhoneAndroid} color={tonec('#0F766E')} title="Sur ce téléphone">
          {`${counted(reflections, 'réflexion')}, ${counted(actions, 'action')} à essayer`}
        </Fact>
        <Fact icon={Storage} color={tonec('#4338CA')} title="Enregistré par l’université">
          Missions terminées, thèmes, points et badges
        </Fact>
        <LifeNote icon={Shield}>
          Aucune mesure de « positivité », aucun classement. Vos choix, vos réflexions et vos actions ne sont
          jamais envoyés à l’université. Les réponses de vos repères partent sans votre nom.
        </LifeNote>
        <MBtn
          secondary
          icon={Download}
          color={lifeAccent}
          label="Exporter dans un fichier"
          data-testid="vie-exporter"
          onTap={() => void takeAway()}
        />
        <MBtn
          secondary
          icon={Delete}
          color={tonec('#B42318')}
          label="Effacer de ce téléphone"
          data-testid="vie-effacer"
          onTap={() => void erase()}
        />
      </LifeList>
    </LifeFrame>
  );
}

interface FactProps {
  icon: Icon;
  color: string;
  title: string;
  /**
   * One string, not nodes: a caller with numbers in its text builds a single template literal,
   * since JSX text mixed with expressions would arrive as an array.
   */
  children: string;
}

const Fact = ({ icon, color, title, children }: FactProps) => (
  <LifeCard>
    <Title>
      <IconTile icon={icon} color={color} size={44} />
      {title}
    </Title>
    <Text>{children}</Text>
  </LifeCard>
);

const Title = styled('h2')({ marginTop: '0 !important' });

const Text = styled('p')({ marginTop: '10px !important', color: fgc('#3A3F55'), fontSize: 15.5 });
