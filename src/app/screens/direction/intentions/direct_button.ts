/*
 * Chooses the words and the icon of an action's button according to whether it can be done on the
 * phone. The answer is only a promise in words: opening the page is decided elsewhere.
 */
import Checklist from '@mui/icons-material/Checklist';
import DesktopWindows from '@mui/icons-material/DesktopWindowsOutlined';
import Send from '@mui/icons-material/SendOutlined';
import type { DirectionSpace } from '../../../../core/rules/direction';
import { ds } from '../../../format/texts';
import type { Icon } from '../../../kit/icon';
import { mobileActionOf } from './mobile_action';

const ofUniversity = ['acad.valider-ue', 'acad.salle-libre'];

/** What the button of an action promises. */
export function directButton({ edition }: DirectionSpace, id: unknown): { label: string; icon: Icon } {
  // The university edition goes by its own short list; elsewhere any id known to `mobileActionOf`
  // counts, whatever its prefix.
  const here = edition === 'ACADEMY' ? ofUniversity.includes(ds(id)) : mobileActionOf(id) !== null;
  if (!here) return { label: 'Voir où le faire', icon: DesktopWindows };
  if (id === 'ecole.relancer') return { label: 'Préparer la relance', icon: Send };
  // Matching the ending covers the room search of both editions, 'ecole.salle-libre' and
  // 'acad.salle-libre'.
  const room = ds(id).endsWith('.salle-libre');
  return { label: room ? 'Chercher une salle' : 'Ouvrir la liste', icon: Checklist };
}
