import type { LifeCatalogTheme, LifeMissionInShort } from '../../../../core/server/endpoints/life_game';
import { objects } from '../../../../core/server/readers';

export const missionsOf = (theme: LifeCatalogTheme) => objects<LifeMissionInShort>(theme.missions);

/** The theme that was chosen, or else the one with a mission under way, or the first; and the one after it. */
export function shownTheme(themes: LifeCatalogTheme[], chosen: string | null) {
  const underWay = (theme: LifeCatalogTheme) => missionsOf(theme).some(({ status }) => status === 'EN_COURS');
  const shown = themes.find(({ code }) => code === chosen) ?? themes.find(underWay) ?? themes[0];
  if (!shown) return null;
  const next = themes[(themes.indexOf(shown) + 1) % themes.length]!;
  return { shown, next: next === shown ? null : next };
}
