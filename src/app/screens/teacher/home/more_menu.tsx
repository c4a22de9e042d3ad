/*
 * Lists the places of the teacher's space that open from a menu, as rows built from one array of
 * entries. The edition of the teacher and the availability of profiles decide which entries are
 * hidden and how some are worded. A tap goes through `open`, which either pushes the page of the
 * entry on the navigator or runs its action. VacationMenuEntry stands apart, above the panel, and
 * gets none of this handling.
 */
import Chat from '@mui/icons-material/Chat';
import ChevronRight from '@mui/icons-material/ChevronRight';
import EditNote from '@mui/icons-material/EditNote';
import Groups from '@mui/icons-material/Groups';
import Notifications from '@mui/icons-material/Notifications';
import Settings from '@mui/icons-material/Settings';
import Support from '@mui/icons-material/Support';
import SwitchAccount from '@mui/icons-material/SwitchAccount';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { useDestinations } from '../../../destinations';
import { Panel } from '../../../kit/cards';
import { PageIntro } from '../../../kit/headings';
import type { Icon } from '../../../kit/icon';
import { IconTile } from '../../../kit/icon_tile';
import { Scroll } from '../../../kit/layout';
import { ListRow } from '../../../kit/list_row';
import { useNavigator } from '../../../navigation/navigator';
import { useOpenProfileSheet } from '../../../shared/profiles/use_open_profile_sheet';
import type { AppState } from '../../../state/app_state';
import { PK, tonec } from '../../../theme/palette';
import { VacationMenuEntry } from '../contracts/vacation_menu_entry';

/**
 * One row of the menu.
 */
interface Entry {
  icon: Icon;
  /**
   * A hex colour, passed through tonec before it reaches the icon tile.
   */
  tone: string;
  /**
   * Also serves as the React key and as the end of the test id, so two entries must not share a
   * title, and a new wording changes the id that tests look for.
   */
  title: string;
  text: string;
  /** Absent where this account has no such place. */
  hidden?: boolean;
  /** The page that it opens, or what it does instead. */
  opens: ReactNode | (() => void);
}

/** Every other place of the space. */
export function MoreMenu({ app }: { app: AppState }) {
  const navigator = useNavigator();
  // Hooks must run on every render, so this one is called even when the entry that uses it is
  // hidden.
  const openProfileSheet = useOpenProfileSheet(app);
  const pages = useDestinations();
  // Hides the pupils' page and has the messages speak of students instead of families.
  const university = app.teacherEdition === 'ACADEMY';
  // The array order is the order on screen. The page elements are created anew at each render, but
  // a page is mounted only once its element has been pushed.
  const entries: Entry[] = [
    {
      icon: Groups,
      tone: '#0F766E',
      title: 'Mes élèves',
      text: 'Fiche de chaque élève : vos notes, assiduité, responsables',
      hidden: university,
      opens: <pages.TeacherStudentsPage app={app} />,
    },
    {
      icon: EditNote,
      tone: '#7C3AED',
      title: 'Mes corrections',
      text: 'Copies d’examen attribuées (codes anonymes), saisie et soumission',
      opens: <pages.MyCorrectionsPage app={app} />,
    },
    {
      icon: Chat,
      tone: '#2563EB',
      title: 'Messages',
      text: university
        ? 'Échanger avec vos étudiants et la scolarité'
        : 'Échanger avec les familles de vos élèves',
      opens: <pages.TeacherMessagesPage app={app} />,
    },
    {
      icon: Notifications,
      tone: '#7C3AED',
      title: 'Notifications',
      text: 'Affectations, emploi du temps, validations',
      opens: <pages.NotificationsPage app={app} />,
    },
    {
      icon: SwitchAccount,
      tone: '#0EA5E9',
      title: 'Changer de profil',
      text: 'Autre compte ou autre établissement, sans vous reconnecter',
      hidden: !app.profiles.available,
      opens: openProfileSheet,
    },
    {
      icon: Support,
      tone: '#B45309',
      title: 'Signaler un problème',
      text: 'L’établissement et l’équipe TORQUELIN suivent votre signalement',
      opens: <pages.ReportProblemScreen app={app} screenName="Plus" />,
    },
    {
      icon: Settings,
      tone: '#64748B',
      title: 'Paramètres et déconnexion',
      text: 'Serveur, établissement, compte, synchronisation',
      opens: <pages.SettingsScreen app={app} />,
    },
  ];
  // A React element is an object, so `typeof` is enough to tell a page from an action. An entry
  // must therefore give `<Page />` and not the bare component, which would be called here like an
  // action.
  const open = ({ opens }: Entry) => {
    if (typeof opens === 'function') opens();
    else void navigator.push(opens);
  };
  return (
    <Scroll padding="14px 16px 24px">
      <PageIntro
        title="Toutes les rubriques"
        text="L’appel fonctionne sans réseau ; les autres rubriques demandent la connexion au serveur."
      />
      <VacationMenuEntry app={app} />
      <Panel>
        {entries
          .filter(({ hidden }) => !hidden)
          .map((entry) => (
            <Row
              key={entry.title}
              data-testid={`tmenu-${entry.title}`}
              start={<IconTile icon={entry.icon} color={tonec(entry.tone)} size={46} />}
              title={entry.title}
              text={entry.text}
              end={<ChevronRight />}
              onClick={() => open(entry)}
            />
          ))}
      </Panel>
    </Scroll>
  );
}

/**
 * Draws the line only between neighbouring rows. Hidden entries are filtered out before the rows
 * are made, so the first visible row has no line above it.
 */
const Row = styled(ListRow)({ '& + &': { borderTop: `1px solid ${PK.line}` } });
