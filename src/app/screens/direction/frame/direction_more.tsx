import Checklist from '@mui/icons-material/Checklist';
import FactCheck from '@mui/icons-material/FactCheckOutlined';
import HowToReg from '@mui/icons-material/HowToRegOutlined';
import Insights from '@mui/icons-material/InsightsOutlined';
import NotificationsNone from '@mui/icons-material/NotificationsNone';
import Send from '@mui/icons-material/SendOutlined';
import Settings from '@mui/icons-material/SettingsOutlined';
import SwitchAccount from '@mui/icons-material/SwitchAccountOutlined';
import { styled } from '@mui/material/styles';
import { type ReactNode, useEffect, useState } from 'react';
import type { DirectionSpace } from '../../../../core/rules/direction';
import { useDestinations } from '../../../destinations';
import { DList, DRow, DScroll } from '../../../kit/direction_page';
import type { Icon } from '../../../kit/icon';
import { useOpenProfileSheet } from '../../../kit/profiles/use_open_profile_sheet';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { AssiduitePage } from '../attendance/assiduite_page';
import { JustificatifsPage } from '../justifications/justificatifs_page';
import { RelancePage } from '../reminders/relance_page';

interface Entry {
  icon: Icon;
  title: string;
  text: string;
  /** Whether this account has such a place. */
  shown: boolean;
  /** The page that it opens, or what it does instead. */
  opens: ReactNode | (() => void);
}

/** Every other place of the space. */
export function DirectionMore({ app, direction }: { app: AppState; direction: DirectionSpace }) {
  const navigator = useNavigator();
  const openProfileSheet = useOpenProfileSheet(app);
  const pages = useDestinations();
  const { rights } = useRights(app);
  const university = direction.edition === 'ACADEMY';
  const given = { app, direction };
  // Who teaches calls the roll without network, also before the school has told the rights.
  const teaches = rights.loaded
    ? rights.can('teaching.self') || rights.can('attendance.roll')
    : (app.referenceStore?.classes.length ?? 0) > 0;
  const entries: Entry[] = [
    {
      icon: Send,
      title: 'Relancer les familles',
      text: 'Impayés échus, relance par e-mail',
      shown: !university,
      opens: <RelancePage {...given} />,
    },
    {
      icon: Checklist,
      title: 'Inscriptions aux UE à valider',
      text: 'Validation des inscriptions sans alerte',
      shown: university,
      opens: <pages.UeValidationPage {...given} />,
    },
    {
      icon: Insights,
      title: 'Suivi de l’assiduité',
      text: 'Taux de présence, étudiants au-dessus du seuil',
      shown: university && rights.can('academy.attendance.read'),
      opens: <AssiduitePage {...given} />,
    },
    {
      icon: FactCheck,
      title: 'Justificatifs à examiner',
      text: 'Valider, refuser ou demander un complément',
      shown: university && rights.can('academy.attendance.justify'),
      opens: <JustificatifsPage {...given} />,
    },
    {
      icon: HowToReg,
      title: 'Espace enseignant',
      text: 'Appel, cahier de textes et notes de vos cours',
      shown: teaches,
      opens: <pages.TeacherHome app={app} />,
    },
    {
      icon: NotificationsNone,
      title: 'Notifications',
      text: 'Alertes et informations',
      shown: true,
      opens: <pages.NotificationsPage app={app} />,
    },
    {
      icon: SwitchAccount,
      title: 'Changer de profil',
      text: 'Autre compte ou autre établissement',
      shown: app.profiles.available,
      opens: openProfileSheet,
    },
    {
      icon: Settings,
      title: 'Paramètres et déconnexion',
      text: 'Serveur, compte, appareil',
      shown: true,
      opens: <pages.SettingsScreen app={app} />,
    },
  ];
  const open = ({ opens }: Entry) => {
    if (typeof opens === 'function') opens();
    else void navigator.push(opens);
  };
  return (
    <DScroll>
      <Intro>
        <h2>Toutes les rubriques</h2>
        <p>L’espace direction demande la connexion au serveur ; rien n’est gardé sur l’appareil.</p>
      </Intro>
      <DList>
        {entries
          .filter(({ shown }) => shown)
          .map((entry) => (
            <DRow
              key={entry.title}
              data-testid={`dmenu-${entry.title}`}
              icon={entry.icon}
              title={entry.title}
              text={entry.text}
              onTap={() => open(entry)}
            />
          ))}
      </DList>
    </DScroll>
  );
}

/** The rights of the account, asked for where the school has not told them yet. */
function useRights({ rights, api }: AppState) {
  const [, setAsked] = useState(false);
  useEffect(() => {
    if (!rights.loaded && api) void rights.load(api).then(() => setAsked(true));
  }, [rights, api]);
  return { rights };
}

const Intro = styled('header')({
  '& > h2': { margin: 0, color: PK.ink, fontSize: 21, fontWeight: 800 },
  '& > p': { margin: '4px 0 0', color: PK.text3, lineHeight: 1.4 },
});
