/*
 * Builds the menu behind the last tab of a phone from the student's rights and unread counts.
 * Icons and titles come from the shared list of places, while the colours and the descriptions are
 * set here. Places that are not open to the student drop out.
 */
import SwitchAccount from '@mui/icons-material/SwitchAccountOutlined';
import { plural } from '../../../format/texts';
import type { PlaceEntry } from '../../../shared/home/places_menu';
import type { StudentRights, StudentSection } from '../sections';
import { isOpen, places } from './side_entries';
import { hasTab } from './tabs';

/** A place of the space, or the other profiles of the device. */
export type MorePlace = StudentSection | 'profils';

/**
 * Just the two counts needed here, so a larger record that holds them can be passed whole.
 */
interface Unread {
  unreadMessages: number;
  unreadNotifications: number;
}

/** The places behind the last tab of a phone. */
export function moreEntries(rights: StudentRights, unread: Unread): PlaceEntry<MorePlace>[] {
  const { unreadMessages: messages, unreadNotifications: notifications } = unread;
  // Gives a list of one entry or none, so that spreading it below leaves no gap for a closed
  // place.
  const place = (
    section: StudentSection,
    color: string,
    text: string,
    badge = 0,
  ): PlaceEntry<MorePlace>[] => {
    // The section must be in places: without a match, taking icon and label from undefined would
    // throw.
    const { icon, label: title } = places.find((one) => one.section === section)!;
    return isOpen(section, rights) ? [{ section, icon, color, title, text, badge }] : [];
  };
  // The fees are listed only when they have no tab, which is the case when careers are open.
  // "accueil", "edt" and "notes" are not listed, as they have a tab under any rights. "profils" is
  // written out by hand because it is not a section of the space: it has no entry in places and no
  // right to test.
  return [
    ...(hasTab('frais', rights)
      ? []
      : place('frais', '#16A34A', 'Ce que vous devez et ce que vous avez payé')),
    ...place('opportunites', '#0E7490', 'Stages, emplois et candidatures'),
    ...place('cours', '#2563EB', 'Documents de vos UE, lisibles sans connexion'),
    ...place('annales', '#0D9488', 'Anciennes épreuves et corrigés'),
    ...place('absences', '#DC2626', 'Absences et retards par ECUE, justificatifs'),
    ...place('ue', '#7C3AED', 'Options du semestre, envoi, validation'),
    ...place('pieces', '#E07B0A', 'Envoyer les pièces demandées par la scolarité'),
    ...place('documents', '#059669', 'Relevés, attestations, diplômes'),
    ...place('soutenance', '#E07B0A', 'Date, salle, jury, binôme et note publiés'),
    ...place('garants', '#2563EB', 'Autoriser ou retirer un accès'),
    ...place('defis', '#4F46E5', 'Jeu pour réviser, seul ou en duel'),
    ...place('vie', '#5046C8', 'Situations du quotidien, 5 minutes, sans note'),
    ...place(
      'messages',
      '#0EA5E9',
      messages === 0
        ? 'Écrire à la scolarité, à la comptabilité, à un enseignant'
        : `${messages} non lu${plural(messages)}`,
      messages,
    ),
    ...place(
      'notifications',
      '#DB2777',
      notifications === 0 ? 'Aucune nouvelle' : `${notifications} nouvelle${plural(notifications)}`,
      notifications,
    ),
    {
      section: 'profils',
      icon: SwitchAccount,
      color: '#0EA5E9',
      title: 'Changer de profil',
      text: 'Autre compte ou autre établissement',
    },
    ...place('parametres', '#64748B', 'Mot de passe, déconnexion'),
  ];
}
