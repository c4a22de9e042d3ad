import Campaign from '@mui/icons-material/CampaignOutlined';
import ChatBubbleOutline from '@mui/icons-material/ChatBubbleOutlineOutlined';
import EventAvailable from '@mui/icons-material/EventAvailable';
import Folder from '@mui/icons-material/FolderOutlined';
import Inventory from '@mui/icons-material/Inventory2Outlined';
import LocalLibrary from '@mui/icons-material/LocalLibraryOutlined';
import NotificationsNone from '@mui/icons-material/NotificationsNone';
import Settings from '@mui/icons-material/SettingsOutlined';
import Verified from '@mui/icons-material/VerifiedOutlined';
import { plural } from '../../../format/texts';
import type { PlaceEntry } from '../../../shared/home/places_menu';
import type { PupilSection } from '../sections';

/** The places of the pupil's space behind the last tab. `unread`: notifications. */
export const moreGroups = (
  unread: number,
): readonly { title: string; entries: readonly PlaceEntry<PupilSection>[] }[] => [
  {
    title: 'Ma scolarité',
    entries: [
      {
        section: 'cours',
        icon: LocalLibrary,
        color: '#15803D',
        title: 'Mes cours',
        text: 'Documents de tes matières, lisibles sans connexion',
      },
      {
        section: 'annales',
        icon: Inventory,
        color: '#0F766E',
        title: 'Annales',
        text: 'Anciens sujets et corrigés',
      },
      {
        section: 'presences',
        icon: EventAvailable,
        color: '#16A34A',
        title: 'Présences',
        text: 'Arrivées, retards, absences',
      },
      {
        section: 'devoirs',
        icon: Verified,
        color: '#7C3AED',
        title: 'Contrôles à venir',
        text: 'Devoirs communs et épreuves',
      },
      {
        section: 'documents',
        icon: Folder,
        color: '#059669',
        title: 'Mes documents',
        text: 'Bulletins et attestations',
      },
    ],
  },
  {
    title: 'Communication',
    entries: [
      {
        section: 'notifications',
        icon: NotificationsNone,
        color: '#7C3AED',
        title: 'Notifications',
        text: unread === 0 ? 'Aucune nouvelle' : `${unread} nouvelle${plural(unread)}`,
        badge: unread,
      },
      {
        section: 'messages',
        icon: ChatBubbleOutline,
        color: '#2563EB',
        title: 'Messages',
        text: 'Écrire à un enseignant de ta classe',
      },
      {
        section: 'annonces',
        icon: Campaign,
        color: '#DB2777',
        title: 'Annonces',
        text: 'Informations de l’établissement',
      },
    ],
  },
  {
    title: 'Mon compte',
    entries: [
      {
        section: 'parametres',
        icon: Settings,
        color: '#64748B',
        title: 'Paramètres',
        text: 'Mot de passe, déconnexion',
      },
    ],
  },
];
