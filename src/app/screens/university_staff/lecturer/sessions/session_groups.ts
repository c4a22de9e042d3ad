import type { GivenSession, HoursDone } from '../../../../../core/server/endpoints/lecturer';
import { count, object, objects } from '../../../../../core/server/readers';
import { withChanged } from '../../../../exchange/with_changed';
import type { LecturerData } from '../lecturer_data';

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

/** What the home shows once a session was confirmed, or reported as not held: it no longer asks for it. */
export function withSettled(
  data: LecturerData,
  session: GivenSession,
  status: 'CONFIRMEE' | 'NON_FAITE',
): LecturerData {
  const { me, sessions } = data;
  // Read again since, it says so already.
  if (!sessions.some(({ id, canConfirm }) => id === session.id && canConfirm === true)) return data;
  const kpis = object<HoursDone>(me.kpis);
  const asked = objects<GivenSession>(me.toConfirmList);
  const place = asked.findIndex(({ date, label }) => date === session.date && label === session.label);
  return {
    ...data,
    me: {
      ...me,
      kpis: { ...kpis, toConfirm: count(kpis.toConfirm) - 1 },
      toConfirmList: asked.filter((_, at) => at !== place),
    },
    sessions: withChanged(sessions, { id: session.id, status, canConfirm: false, statusLabel: undefined }),
  };
}
