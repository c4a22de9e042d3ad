/*
 * Hands the groups of moreGroups to the shared PlacesMenu with texts for pupils, and passes open
 * on to it.
 */
import { PlacesMenu } from '../../../shared/home/places_menu';
import type { PupilSection } from '../sections';
import { moreGroups } from './more_entries';

interface MoreMenuProps {
  open: (section: PupilSection) => void;
  unreadNotifications: number;
}

/** The places that have no tab on a phone. */
export function MoreMenu({ open, unreadNotifications }: MoreMenuProps) {
  // The groups are built anew at each render because the notifications entry carries the unread
  // count.
  return (
    <PlacesMenu
      keyed="smenu"
      text="Tout ce que ton établissement a ouvert aux élèves."
      groups={moreGroups(unreadNotifications)}
      note="Les paiements, la santé et les informations des autres élèves ne sont jamais visibles dans l’espace élève."
      open={open}
    />
  );
}
