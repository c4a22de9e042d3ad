/*
 * Plays the life game through its HTTP answers, as a signed-in visitor would, and checks that the
 * practice data covers the cases a page has to show. Each test builds its own school through
 * `student`, so a switch pressed in one does not reach the others.
 */
import { expect, test } from 'vitest';
import { createPracticeSchool } from '../school';
import { SWITCHES } from '../switches';
import { Visitor } from '../visitor';

type Entries = Record<string, unknown>[];
/**
 * Names only the fields the tests look at. Nothing checks an answer against it at run time.
 */
interface Catalog {
  themes: { code: string; missions: { code: string; status: string }[] }[];
}
/**
 * `support` and `content` are optional because the route leaves the keys out altogether when a
 * mission has none.
 */
interface MissionAnswer {
  available: boolean;
  others: Entries;
  support?: object;
  content?: { etapes: { situation?: string }[]; questionReflexion?: object; actionsProposees: string[] };
}

const LIFE = '/academy/jeu/life';

/**
 * Only `eleve` belongs to `palmiers`; any other name is looked up in `univ-demo`. `read` hands
 * back the body without its status, so a refusal would show up as missing fields.
 */
async function student(username = 'etudiant') {
  const school = createPracticeSchool({ codes: ['univ-demo', 'palmiers'] });
  const visitor = await new Visitor(school).signIn(username, username === 'eleve' ? 'palmiers' : 'univ-demo');
  const read = async <T>(path: string) => (await visitor.ask<T>('GET', `${LIFE}/${path}`)).body;
  return { school, visitor, read };
}

// `Promise.all` keeps catalogue order, which `[0, 1]` relies on: the first mission without content
// has no other readable one in its theme, the second has one. Comparing sets demands that lengths
// 1 to 4 all occur and no others.
test('every mission of the catalogue can be read, and among them is each kind that a page must bear', async () => {
  const { read } = await student();
  const { themes } = await read<Catalog>('catalog');
  const codes = themes.flatMap(({ missions }) => missions.map(({ code }) => code));
  const missions = await Promise.all(codes.map((code) => read<MissionAnswer>(`missions/${code}`)));
  const played = missions.flatMap(({ content }) => content ?? []);

  expect(themes).toHaveLength(7);
  expect(missions.filter(({ available }) => !available).map(({ others }) => others.length)).toEqual([0, 1]);
  expect(missions.filter(({ support }) => support)).toHaveLength(1);
  expect(new Set(played.map(({ etapes }) => etapes.length))).toEqual(new Set([1, 2, 3, 4]));
  const [, second, third] = played.find(({ etapes }) => etapes.length === 4)!.etapes;
  expect([second!.situation, third!.situation!.charAt(0)]).toEqual([undefined, '«']);
  expect(played.filter(({ questionReflexion }) => !questionReflexion)).toHaveLength(1);
});

// History runs from newest to oldest, so the final `false` is the oldest play, whose theme is
// absent from the list.
test('a student finds the mission under way, and one whose theme is no longer offered', async () => {
  const { read } = await student();
  const { resume } = await read<{ resume: { code: string } }>('home');
  expect(resume).toMatchObject({ themeCode: 'etudes', position: 2, total: 3 });
  expect(await read(`missions/${resume.code}`)).toMatchObject({ play: { position: 2, status: 'EN_COURS' } });
  const { stats, history, themes } = await read<Record<string, Entries>>('progress');
  expect(stats).toEqual({ finished: 2, themesDiscovered: 1, themesTotal: 7 });
  const known = themes!.map(({ code }) => code);
  expect(history!.map(({ themeCode }) => known.includes(themeCode))).toEqual([true, true, true, false]);
});

// The support page is read before the switch is pressed, since afterwards the door answers every
// GET itself and refuses other methods.
test('while the game is closed it says so; pupils reach the support page all the same', async () => {
  const { school, visitor, read } = await student('eleve');
  expect((await read<{ resources: Entries }>('support')).resources).not.toEqual([]);
  SWITCHES.life!.press(school, {});
  expect(await read('support')).toEqual({ enabled: false });
  expect((await visitor.ask('POST', `${LIFE}/plays`, {})).body.code).toBe('VIE_NON_OUVERT');
});
