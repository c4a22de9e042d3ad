import type { GivenSession } from '../../../../../core/server/endpoints/lecturer';
import { withChanged } from '../../../../exchange/with_changed';

/** The sessions of two months by what becomes of them. One that can be confirmed may stand in a second group. */
export function sessionGroups(sessions: readonly GivenSession[]) {
  const planned = sessions.filter(({ status }) => status === 'PREVUE');
  return {
    toConfirm: sessions.filter(({ canConfirm }) => canConfirm === true),
    /** Past, and the lecturer can't confirm them. */
    waiting: planned.filter(({ future, canConfirm }) => future !== true && canConfirm !== true),
    /** The latest first. */
    confirmed: sessions.filter(({ status }) => status === 'CONFIRMEE').reverse(),
    upcoming: planned.filter(({ future }) => future === true),
  };
}

/** The sessions as they are once one of them was confirmed, or reported as not held. */
export const settled = (
  sessions: readonly GivenSession[],
  id: unknown,
  status: 'CONFIRMEE' | 'NON_FAITE',
): GivenSession[] => withChanged(sessions, { id, status, canConfirm: false, statusLabel: undefined });
