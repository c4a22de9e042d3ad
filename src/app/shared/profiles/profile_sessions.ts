import { useCallback, useEffect, useState } from 'react';
import type { AppState } from '../../state/app_state';
import { useShown } from '../../use_shown';

/** Tells for each profile of the device whether it still holds a session. */
export type ProfileSessions = Readonly<Record<string, boolean | undefined>>;

export async function profileSessions({ profiles }: AppState): Promise<ProfileSessions> {
  const sessions: Record<string, boolean> = {};
  for (const { id } of profiles.list) sessions[id] = await profiles.hasSession(id);
  return sessions;
}

/** The same for a page, which shows its profiles meanwhile. The function reads them again. */
export function useProfileSessions(app: AppState): [ProfileSessions, () => void] {
  const [sessions, setSessions] = useState<ProfileSessions>({});
  const shown = useShown();
  const read = useCallback(() => {
    profileSessions(app).then(
      (known) => shown() && setSessions(known),
      () => shown() && setSessions({}),
    );
  }, [app, shown]);
  useEffect(read, [read]);
  return [sessions, read];
}
