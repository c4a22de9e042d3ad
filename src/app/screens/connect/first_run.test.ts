/*
 * Runs the connecting flow against practice schools, with a scripted person in place of the camera
 * and the dialogs. Each test gets a fresh application from `start`, then one or more flows on it
 * from `open`, and checks both the flow and what the application has stored. Opening a second flow
 * on the same application is how the tests see what outlives the first.
 */
import { beforeAll, describe, expect, test } from 'vitest';
import { createPracticeSchool } from '../../../../practice/school';
import { createAuthority } from '../../../../tools/certificates';
import { startApp } from '../../../testing/practice_app';
import { practiceDevice } from '../../../testing/practice_device';
import type { AppState } from '../../state/app_state';
import { type Exchange, FirstRun, TYPE_CODE } from './first_run';

let authority: string;

// Has to come before any call of `start`, which hands the certificate to the practice school.
beforeAll(async () => {
  authority = (await createAuthority('Manguiers')).cert;
});

/** A device that reaches two ordinary schools and `manguiers`, which has moved to https with its own authority. */
async function start() {
  // Only this school is given an authority, so it is the only one for which the tests expect a
  // question about the certificate.
  const apart = createPracticeSchool({ codes: ['manguiers'], authority });
  const schools = ['palmiers', 'univ-demo'].map((code) => createPracticeSchool({ codes: [code] }));
  const device = practiceDevice(apart, ...schools);
  const app = await startApp(device);
  return { app, device };
}

interface Answers {
  scanned?: string;
  approved?: boolean;
  fromInside?: boolean;
}

/**
 * By default the person scans nothing and refuses any certificate, so a test that needs approval
 * has to say so.
 */
function open(app: AppState, { scanned, approved = false, fromInside = false }: Answers = {}) {
  const asked: string[] = [];
  const told: string[] = [];
  const person: Exchange = {
    scan: async () => scanned,
    approve: async ({ fingerprint }) => {
      // Noted before the answer, so refusals are counted as well.
      asked.push(fingerprint);
      return approved;
    },
    tell: (text) => told.push(text),
  };
  const flow = new FirstRun(app, fromInside, person);
  let left = false;
  // `show` reports through this callback that the flow wants to be left, and returns the function
  // that stands for the person going away.
  const hide = flow.show(() => {
    left = true;
  });
  // `left` is a function because a plain boolean would be copied here, while still false.
  return { flow, asked, told, hide, left: () => left };
}

/**
 * Without a mode the link still carries `mode=`, with nothing after it.
 */
const link = (code: string, mode = '') =>
  `brindelo://configurer?serveur=https://${code}.test&etablissement=${code}&mode=${mode}`;

const INTRODUCTION = ['accueil_nom', 'accueil_edition_serveur'];
/**
 * Gives the stored name and edition in that order, null for whatever is not known.
 */
const introduction = (app: AppState) => INTRODUCTION.map((key) => app.meta(key));

describe('the welcome', () => {
  test('shows once, and speaks of the person’s own establishment', async () => {
    const { app } = await start();
    const { flow } = open(app);
    expect(flow.stage).toBe('question');
    flow.choose('ACADEMY');
    expect([flow.stage, app.welcome.academy]).toEqual(['presentation', true]);
    flow.endWelcome();
    expect(flow.stage).toBe('connect');
    // A new flow on the same application skips the welcome, so its end is remembered outside the
    // flow.
    expect(open(app).flow.stage).toBe('connect');
  });

  test('is spared to a device that its establishment has erased', async () => {
    const { app } = await start();
    app.notice = 'Appareil révoqué par l’établissement.';
    expect(open(app).flow.stage).toBe('connect');
    app.clearNotice();
    // Still spared once the notice is gone: reading it must not bring the welcome back.
    expect(open(app).flow.stage).toBe('connect');
  });
});

test('what an erasure has left to say is read once: while the device is connected anew', async () => {
  const { app } = await start();
  app.notice = 'Appareil révoqué par l’établissement.';
  const { flow } = open(app);
  // A blank code makes this attempt fail, and a failed attempt must not use up the notice.
  await flow.establish('https://palmiers.test', ' ');
  expect([flow.error !== null, app.notice]).toEqual([true, 'Appareil révoqué par l’établissement.']);
  const saidAgain = new Set<string | null>();
  // Notes what a listener sees at each notification once the device is configured. Expecting
  // exactly one null means that there was a notification, and that none showed the old notice
  // beside the new connection.
  app.addListener(() => saidAgain.add(app.configured ? app.notice : null));
  await flow.establish('https://palmiers.test', 'palmiers');
  expect([app.configured, ...saidAgain]).toEqual([true, null]);
});

test('going back leaves the flow only where nothing lies before', async () => {
  const { flow } = open((await start()).app);
  flow.choose('SCOLAIRE');
  flow.back();
  expect([flow.stage, flow.atStart]).toEqual(['question', true]);
  for (const stage of ['code', 'nocode', 'technical'] as const) {
    flow.go(stage);
    // Going back from a stage clears the error, while leaving device mode, further down, keeps it.
    flow.error = 'Serveur injoignable';
    expect(flow.atStart).toBe(false);
    flow.back();
    expect([flow.stage, flow.error]).toEqual(['connect', null]);
  }
  flow.setDeviceMode(true);
  flow.error = 'Serveur injoignable';
  // The stage is `connect`, yet device mode counts as something to go back from, so this is not
  // the start.
  expect(flow.atStart).toBe(false);
  flow.back();
  expect(flow).toMatchObject({
    stage: 'connect',
    atStart: true,
    deviceMode: false,
    error: 'Serveur injoignable',
  });
});

describe('a scanned code', () => {
  // A use named in the link is taken as it is. An empty one is guessed from the welcome, `parent`
  // for a school and `eleve` for a university, and marked as a guess. Device mode overrides even a
  // named use: `eleve` becomes `portail`.
  test.each([
    { mode: 'parent', academy: true, expected: 'parent', guessed: false },
    { mode: 'portail', academy: false, expected: 'portail', guessed: false },
    { mode: '', academy: false, expected: 'parent', guessed: true },
    { mode: '', academy: true, expected: 'eleve', guessed: true },
    { mode: 'eleve', academy: false, device: true, expected: 'portail', guessed: false },
  ])('with the use "$mode" connects for $expected', async ({ mode, academy, device, expected, guessed }) => {
    const { app } = await start();
    app.welcome.choice = academy ? 'ACADEMY' : 'SCOLAIRE';
    const { flow } = open(app, { scanned: link('palmiers', mode) });
    if (device) flow.setDeviceMode(true);
    await flow.scan();
    expect(flow.error).toBeNull();
    expect([app.serverUrl, app.tenant, app.mode]).toEqual(['https://palmiers.test', 'palmiers', expected]);
    expect(app.welcome.modeGuessed).toBe(guessed);
  });

  test('of another kind is explained, and nothing is stored', async () => {
    const { app } = await start();
    // An ordinary web address of a known school, to show that reaching a real server is not
    // enough.
    const { flow } = open(app, { scanned: 'https://palmiers.test/administration' });
    await flow.scan();
    expect(flow.error).toContain('n’est pas celui de connexion de l’établissement');
    expect(app.configured).toBe(false);
  });

  test('may be left for a typed one', async () => {
    const { app } = await start();
    // `TYPE_CODE` is what the scan returns when the person prefers to type, in place of a scanned
    // text.
    const { flow } = open(app, { scanned: TYPE_CODE });
    await flow.scan();
    expect(flow.stage).toBe('code');
  });
});

describe('a school that has moved to https with its own authority', () => {
  // Starts from the old http address; the https one expected below has to be found by the flow.
  const connect = (flow: FirstRun) =>
    flow.establish('http://manguiers.test', 'manguiers', { name: 'Manguiers' });

  test('is trusted once a person has approved its certificate', async () => {
    const { app } = await start();
    const { flow, asked } = open(app, { approved: true });
    await connect(flow);
    expect(asked).toHaveLength(1);
    expect([app.serverUrl, app.serverCa, app.welcome.knownSchoolName]).toEqual([
      'https://manguiers.test',
      authority,
      'Manguiers',
    ]);
  });

  test('leaves no trace when the certificate is refused, or when the person has gone meanwhile', async () => {
    const { app } = await start();
    // Run once with nothing known and once with an earlier school on record, since a trace could
    // be an added value or an overwritten one.
    for (const known of [
      [null, null],
      ['Les Palmiers', 'SCOLAIRE'],
    ]) {
      INTRODUCTION.forEach((key, i) => {
        app.store!.setMeta(key, known[i]!);
      });
      const { flow, hide, asked } = open(app);
      await connect(flow);
      // Refusing is a choice and not a failure, so no error is shown.
      expect(flow).toMatchObject({ busy: false, error: null });
      const connecting = connect(flow);
      // The person leaves while the attempt is under way. The count of questions stays at one,
      // that of the first attempt: nobody is asked after leaving.
      hide();
      await connecting;
      expect(asked).toHaveLength(1);
      expect(introduction(app)).toEqual(known);
      expect(app.configured).toBe(false);
    }
  });
});

test('a server out of reach is reported, and what was known of the last one stays', async () => {
  const { app, device } = await start();
  app.store!.setMeta('accueil_nom', 'Les Palmiers');
  const { flow } = open(app);
  device.offline = true;
  const first = flow.establish('http://manguiers.test', 'manguiers', { name: 'Manguiers' });
  // Started while the first attempt is still running. The error expected below names
  // `manguiers.test`, so this second call must not take its place.
  await flow.establish('https://palmiers.test', 'palmiers');
  expect(app.configured).toBe(false);
  await first;
  expect(flow).toMatchObject({ busy: false, error: expect.stringContaining('manguiers.test') });
  // The name given with the failed attempt, `Manguiers`, must not replace the stored one.
  expect(introduction(app)).toEqual(['Les Palmiers', null]);
});

test('opened over the application, it asks to be left once the device serves another establishment', async () => {
  const { app } = await start();
  await app.configuration.configure('parent', 'https://palmiers.test', 'palmiers');
  const same = open(app, { fromInside: true, scanned: link('palmiers', 'parent') });
  // Same school, same role: the person is told so and the flow stays open.
  await same.flow.scan();
  expect([same.flow.stage, same.left()]).toEqual(['connect', false]);
  expect(same.told).toEqual([expect.stringContaining('déjà')]);
  const other = open(app, { fromInside: true, scanned: link('univ-demo', 'eleve') });
  await other.flow.scan();
  // A real change closes the flow without a message.
  expect([other.left(), other.told]).toEqual([true, []]);
});

test('an establishment that is connected again keeps the role of the person who signs in there', async () => {
  const { app } = await start();
  await app.configuration.configure('enseignant', 'https://palmiers.test', 'palmiers');
  await open(app, { fromInside: true }).flow.establish('https://palmiers.test', 'palmiers');
  expect(app.mode).toBe('enseignant');
  await open(app, { fromInside: true }).flow.establish('https://univ-demo.test', 'univ-demo');
  // The teacher's role belongs to the former school and is not carried over to another one.
  expect(app.mode).toBe('parent');
});

test('connected again for a guarantor, a university is still known as one', async () => {
  const { app } = await start();
  app.welcome.choice = 'ACADEMY';
  await open(app).flow.establish('https://univ-demo.test', 'univ-demo', { name: 'Université des Lagunes' });
  // Written straight into the store, so that connecting again has an edition to lose.
  app.store!.setMeta('accueil_edition_serveur', 'ACADEMY');
  const { flow, left } = open(app, { fromInside: true, scanned: link('univ-demo', 'parent') });
  await flow.scan();
  // The school is the same but the link asks for `parent`; the flow asks to be left, and the name
  // and edition have to survive.
  expect([left(), app.mode]).toEqual([true, 'parent']);
  expect(introduction(app)).toEqual(['Université des Lagunes', 'ACADEMY']);
});
