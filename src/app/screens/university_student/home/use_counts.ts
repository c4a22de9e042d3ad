/*
 * Gathers the unread counts, the student's home record and the rights into one object for the
 * home.
 */
import { useState } from 'react';
import { type PortalHome, portalHome } from '../../../../core/server/endpoints/portal_studies';
import { useHomeCounts } from '../../../shared/home/use_home_counts';
import type { AppState } from '../../../state/app_state';
import { useShown } from '../../../use_shown';

export type Counts = ReturnType<typeof useCounts>;

/** What the bars of the home tell, with who the student is and what the university has opened to them. */
export function useCounts(app: AppState) {
  const shown = useShown();
  const [home, setHome] = useState<PortalHome | null>(null);
  const [rights, setRights] = useState(() => rightsOf(app));

  const readRights = async () => {
    // Rights that are already loaded are not fetched again, while the home record is read at each
    // call of readMore.
    if (!app.api || app.rights.loaded) return;
    await app.rights.load(app.api);
    if (shown()) setRights(rightsOf(app));
  };
  const readMore = async () => {
    // Not awaited, so the home record does not wait for the rights.
    void readRights();
    if (!app.api) return;
    const read = await portalHome(app.api);
    if (shown()) setHome(read);
  };
  return { ...useHomeCounts(app, { parent: false, popUp: false, readMore }), home, rights };
}

/**
 * Reduces the rights to the two answers that decide on places and tabs.
 */
const rightsOf = ({ rights }: AppState) => ({
  game: rights.can('academy.game.play'),
  careers: rights.can('academy.careers.self'),
});
