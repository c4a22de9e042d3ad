/*
 * Answers the reading side of the life game: the home page, the catalogue, one mission and a
 * person's progress. Each answer is put together on request from the themes offered to whoever is
 * signed in and from that person's plays; nothing is written here. A mission without content stays
 * listed but cannot be played or resumed.
 */
import { type Asked, paths, refuse, signedIn } from '../frame';
import { type LifePlay, lifePlaysOf } from '../records/life_plays';
import type { Mission } from './mission';
import { findMission, themesFor } from './themes';

/**
 * `toSorted` leaves the given array as it was. Comparing text gives the order in time only while
 * all `at` values share one sortable format.
 */
const latestFirst = (plays: LifePlay[]) => plays.toSorted((a, b) => b.at.localeCompare(a.at));

/**
 * The newest play counts, not the best: starting a finished mission again hides its `TERMINEE`.
 */
const latestPlay = (c: Asked, { code }: Mission) =>
  latestFirst(lifePlaysOf(c).filter(({ mission }) => mission === code))[0];

function inShort(c: Asked, mission: Mission) {
  const { code, title, minutes, fromUniversity = false } = mission;
  return { code, title, minutes, fromUniversity, status: latestPlay(c, mission)?.status ?? 'NOUVELLE' };
}

/** The mission to go on with, unless the university has withdrawn it since. */
function resumed(c: Asked) {
  const underWay = latestFirst(lifePlaysOf(c).filter(({ status }) => status !== 'TERMINEE'));
  // An empty array drops a play whose mission has no content, so an older one can take its place.
  const [first] = underWay.flatMap(({ mission: code, position }) => {
    // Every recorded code must still be found, even if its theme is no longer offered; otherwise
    // this destructuring throws.
    const { theme, mission } = findMission(signedIn(c), code)!;
    return mission.content ? { theme, mission, position, total: mission.content.etapes.length } : [];
  });
  if (!first) return null;
  const { theme, mission, position, total } = first;
  // The current step counts as still to do: 5 minutes, position 2 of 3 gives 5 × 2 / 3, rounded up
  // to 4.
  const minutesLeft = Math.ceil((mission.minutes * (total - position + 1)) / total);
  const { code, title } = mission;
  return { code, themeCode: theme.code, title, position, total, minutesLeft };
}

/** What can be played, and how far whoever asks has come. */
export const life = paths();

life.get('/academy/jeu/life/home', (c) => {
  const themes = themesFor(signedIn(c)).map(({ code, short, icon, color, bg }) => ({
    code,
    short,
    icon,
    color,
    bg,
  }));
  return c.json({ enabled: true, resume: resumed(c), themes });
});

// Defaults come before the spread so that a theme's own values win.
life.get('/academy/jeu/life/catalog', (c) =>
  c.json({
    enabled: true,
    themes: themesFor(signedIn(c)).map(({ statements, missions, ...theme }) => ({
      sensitive: false,
      optional: false,
      ...theme,
      autoeval: statements !== undefined,
      missions: missions.map((mission) => inShort(c, mission)),
    })),
  }),
);

life.get('/academy/jeu/life/missions/:code', (c) => {
  const found = findMission(signedIn(c), c.req.param('code'));
  // `refuse` does not return, which lets the next line take `found` apart.
  if (!found) refuse(404, 'MISSION_NOT_FOUND', 'Cette mission n’existe pas.');
  const { theme, mission } = found;
  const { banner, content } = mission;
  const play = latestPlay(c, mission);
  return c.json({
    enabled: true,
    available: content !== undefined,
    ...inShort(c, mission),
    theme: { title: theme.title },
    others: theme.missions.filter((one) => one.content && one !== mission).map((one) => inShort(c, one)),
    ...(banner && { support: { highlighted: true, banner } }),
    ...(play && play.status !== 'TERMINEE' && { play: underWay(play) }),
    ...(content && { decisions: content.etapes.length, content: coded(content) }),
  });
});

function underWay({ id, position, status, at }: LifePlay) {
  return { id, position, status, ...(status === 'INTERROMPUE' && { interruptedAt: at }) };
}

/** Devices remember what was chosen by these codes. */
function coded(content: NonNullable<Mission['content']>) {
  // Codes follow position, so reordering steps or reactions changes what a remembered code means.
  // Three letters allow three reactions; a fourth would get an empty code.
  return {
    ...content,
    etapes: content.etapes.map((step, index) => ({
      ...step,
      code: `decision-${index + 1}`,
      choix: step.choix.map((reaction, rank) => ({ ...reaction, code: 'abc'.charAt(rank) })),
    })),
  };
}

life.get('/academy/jeu/life/progress', (c) => {
  const themes = themesFor(signedIn(c));
  const history = latestFirst(lifePlaysOf(c)).map(({ mission: code, status, at }) => {
    const { theme, mission } = findMission(signedIn(c), code)!;
    return { themeCode: theme.code, title: mission.title, date: at, status, code };
  });
  const finished = history.filter(({ status }) => status === 'TERMINEE');
  // Only offered themes count here, whereas `finished` below includes missions of withdrawn
  // themes, each once however often it was replayed.
  const discovered = themes.filter((theme) => finished.some(({ themeCode }) => themeCode === theme.code));
  return c.json({
    enabled: true,
    stats: {
      finished: new Set(finished.map(({ code }) => code)).size,
      themesDiscovered: discovered.length,
      themesTotal: themes.length,
    },
    themes: themes.map(({ code, title, icon, color, bg }) => ({ code, title, icon, color, bg })),
    history: history.map(({ code: _, ...play }) => play),
  });
});
