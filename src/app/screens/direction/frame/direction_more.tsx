/*
 * Lists the places of the direction space that have no tab of their own, as rows that each open
 * something. Entries are rebuilt at each render from the edition, the rights of the account and
 * the profiles available, then those not meant for this account are filtered out. Most taps go to
 * usePlaces or push a page directly; changing profile opens a sheet. If the rights aren't known
 * yet, useRights asks for them and draws the list again afterwards.
 */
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
import type { Icon } from '../../../kit/icon';
import { useNavigator } from '../../../navigation/navigator';
import { DList, DRow, DScroll } from '../../../shared/direction_page';
import { useOpenProfileSheet } from '../../../shared/profiles/use_open_profile_sheet';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { AssiduitePage } from '../attendance/assiduite_page';
import { usePlaces } from './use_places';

/**
 * Apart from `shown`, these fields are handed to the row as they are, so their names must match
 * what DRow takes.
 */
interface Entry {
  icon: Icon;
  title: string;
  text: string;
  /** Whether this account has such a place. */
  shown: boolean;
  onTap: () => void;
}

/** Every other place of the space. */
export function DirectionMore({ app, direction }: { app: AppState; direction: DirectionSpace }) {
  const navigator = useNavigator();
  const openProfileSheet = useOpenProfileSheet(app);
  const places = usePlaces(app, direction);
  const pages = useDestinations();
  // May not be loaded at the first render. The teacher's entry then depends on whether the
  // device's reference store holds at least one class, and a missing store counts as none; once
  // loaded, either of two rights is enough.
  const { rights } = useRights(app);
  // Splits the list in two: reminders to families belong to schools, while unit registrations,
  // attendance and justifications belong to universities.
  const university = direction.edition === 'ACADEMY';
  // Returns the handler without running it: the element is made at render, but the page is pushed
  // only on a tap.
  const opens = (page: ReactNode) => () => void navigator.push(page);
  // Who teaches calls the roll without network, also before the school has told the rights.
  const teaches = rights.loaded
    ? rights.can('teaching.self') || rights.can('attendance.roll')
    : (app.referenceStore?.classes.length ?? 0) > 0;
  // The order here is the order on screen. The two attendance entries need both the university
  // edition and a right; unit registrations need the edition alone.
  const entries: Entry[] = [
    {
      icon: Send,
      title: 'Relancer les familles',
      text: 'Impayés échus, relance par e-mail',
      shown: !university,
      onTap: places.relancer,
    },
    {
      icon: Checklist,
      title: 'Inscriptions aux UE à valider',
      text: 'Validation des inscriptions sans alerte',
      shown: university,
      onTap: places.validerUe,
    },
    {
      icon: Insights,
      title: 'Suivi de l’assiduité',
      text: 'Taux de présence, étudiants au-dessus du seuil',
      shown: university && rights.can('academy.attendance.read'),
      onTap: opens(<AssiduitePage app={app} direction={direction} />),
    },
    {
      icon: FactCheck,
      title: 'Justificatifs à examiner',
      text: 'Valider, refuser ou demander un complément',
      shown: university && rights.can('academy.attendance.justify'),
      onTap: places.justificatifs,
    },
    {
      icon: HowToReg,
      title: 'Espace enseignant',
      text: 'Appel, cahier de textes et notes de vos cours',
      shown: teaches,
      onTap: opens(<pages.TeacherHome app={app} title="Espace enseignant" />),
    },
    {
      icon: NotificationsNone,
      title: 'Notifications',
      text: 'Alertes et informations',
      shown: true,
      onTap: opens(<pages.NotificationsPage app={app} />),
    },
    {
      icon: SwitchAccount,
      title: 'Changer de profil',
      text: 'Autre compte ou autre établissement',
      shown: app.profiles.available,
      onTap: openProfileSheet,
    },
    {
      icon: Settings,
      title: 'Paramètres et déconnexion',
      text: 'Serveur, compte, appareil',
      shown: true,
      onTap: opens(<pages.SettingsScreen app={app} />),
    },
  ];
  // `shown` is taken out before the rest is spread, so it doesn't reach the row. The title serves
  // as key and as part of the test id: it must be unique, and rewording it changes that id.
  return (
    <DScroll>
      <Intro>
        <h2>Toutes les rubriques</h2>
        <p>L’espace direction demande la connexion au serveur ; rien n’est gardé sur l’appareil.</p>
      </Intro>
      <DList>
        {entries
          .filter(({ shown }) => shown)
          .map(({ shown, ...row }) => (
            <DRow key={row.title} data-testid={`dmenu-${row.title}`} {...row} />
          ))}
      </DList>
    </DScroll>
  );
}

/** The rights of the account, asked for where the school has not told them yet. */
function useRights({ rights, api }: AppState) {
  // The value is never read. Setting it is what makes React draw again after the load, since
  // `rights` is returned as the same object and its change would go unnoticed.
  const [, setAsked] = useState(false);
  useEffect(() => {
    // Nothing is asked when the rights are already there or when there is no connection to the
    // school; an `api` that arrives later runs this again.
    if (!rights.loaded && api) void rights.load(api).then(() => setAsked(true));
  }, [rights, api]);
  return { rights };
}

/**
 * Styles the heading and the paragraph through child selectors, so the markup above needs no
 * components for them.
 */
const Intro = styled('header')({
  '& > h2': { margin: 0, color: PK.ink, fontSize: 21, fontWeight: 800 },
  '& > p': { margin: '4px 0 0', color: PK.text3, lineHeight: 1.4 },
});
