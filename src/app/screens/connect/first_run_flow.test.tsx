/*
 * Drives the real application in a browser through the ways to connect a device: a typed code, a
 * QR code, fields filled in by hand, and a change of establishment from the sign-in page. Each
 * test gets a practice device of its own, acts through test ids, then polls the `AppState` until
 * server, tenant and mode hold what was expected. The polls matter because connecting goes on
 * after a click has returned. The practice network and camera stand in for the outside world, so a
 * test can cut the connection, refuse the camera or show it a text.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { IMPATIENT_CODE } from '../../../../practice/directory';
import { createPracticeSchool } from '../../../../practice/school';
import { startApp } from '../../../testing/practice_app';
import { practiceDevice } from '../../../testing/practice_device';
import { pages } from '../../pages';
import { BrindeloApp } from '../../root/brindelo_app';
import { AppState } from '../../state/app_state';

const AUTHORITY = `-----BEGIN CERTIFICATE-----\n${btoa('École Les Manguiers')}\n-----END CERTIFICATE-----`;

/** The real application on a new device, at the page that connects it. */
async function start() {
  // A second establishment beside the default one, with a certificate authority of its own: the
  // certificate test needs it.
  const apart = createPracticeSchool({ codes: ['manguiers'], authority: AUTHORITY });
  const device = practiceDevice(createPracticeSchool(), apart);
  const app = await startApp(device);
  // Must come before `render`: `FirstRun` picks its stage in the constructor, and only a welcome
  // already seen makes it start at 'connect' rather than 'question'.
  app.welcome.markSeen();
  await render(<BrindeloApp app={app} pages={pages} />);
  await expect.element(key('connect-title')).toBeVisible();
  return { app, device };
}

const key = (id: string) => page.getByTestId(id);
/**
 * Reads the state at the moment of the call, so a poll has to call it anew each time rather than
 * keep one result.
 */
const connection = ({ serverUrl, tenant, mode }: AppState) => [serverUrl, tenant, mode];

test('a new device asks and answers before it has a store, which keeps what was said meanwhile', async () => {
  const device = practiceDevice(createPracticeSchool());
  // Only a placeholder: the promise's executor runs at once and puts the real `resolve` here
  // before anyone can call it.
  let engineComes = () => {};
  const engine = new Promise<void>((resolve) => {
    engineComes = resolve;
  });
  // Holds the store's opening back until `engineComes` is called, then yields an empty one, as on
  // a new device.
  const open = vi.spyOn(device.database, 'open').mockImplementation(() => engine.then(() => new Map()));
  const app = new AppState(device);
  onTestFinished(() => app.dispose());
  await app.start();
  await render(<BrindeloApp app={app} pages={pages} />);
  await expect.element(key('welcome-universite')).toBeVisible();
  // The first question is already on screen, so it can't have waited for the store.
  expect(open).not.toHaveBeenCalled();

  await key('welcome-universite').click();
  await key('welcome-skip').click();
  await key('connect-code').click();
  await key('connect-code-field').fill('palmiers');
  await key('connect-code-go').click();
  await expect.element(key('connect-found')).toBeVisible();
  await key('connect-code-go').click();
  // Released only after the second press, so that everything said so far was said without an open
  // store.
  engineComes();
  // No mode was asked for. After the choice of a university the guess is 'eleve'; the next test
  // makes no such choice and ends as 'parent'.
  await expect.poll(() => connection(app)).toEqual(['https://palmiers.test', 'palmiers', 'eleve']);
  // Both were set before the store opened, so they must have been carried into it.
  expect([app.meta('accueil_choix'), app.meta('accueil_vu')]).toEqual(['ACADEMY', '1']);
});

test('by code: what is typed survives a refusal, and the establishment is recognised before it is kept', async () => {
  const { app } = await start();
  await key('connect-code').click();
  await expect.element(key('connect-code-go')).toBeDisabled();

  // The first code is unknown to the directory; the second makes it answer that there were too
  // many searches.
  for (const [typed, refusal] of [
    ['École inconnue', 'Aucun établissement ne correspond à ce code.'],
    [IMPATIENT_CODE, 'Trop de recherches'],
  ]) {
    await key('connect-code-field').fill(typed!);
    // Counts on the second pass, when the first refusal is still displayed until the field is
    // edited.
    await expect.element(key('connect-code-error')).not.toBeInTheDocument();
    await userEvent.keyboard('{Enter}');
    await expect.element(key('connect-code-error')).toHaveTextContent(refusal!);
    await expect.element(key('connect-code-field')).toHaveValue(typed!);
  }

  // A leading space, capitals and a circumflex must still lead to 'palmiers'.
  await key('connect-code-field').fill(' PÂLMIERS');
  await key('connect-code-go').click();
  await expect.element(key('connect-found')).toHaveTextContent('Collège Les Palmiers');
  // One letter less and the card must go, or Enter could connect to an establishment that the
  // field no longer names.
  await key('connect-code-field').fill('palmier');
  await expect.element(key('connect-found')).not.toBeInTheDocument();
  // With the whole code back, the card returns without another press of the button.
  await key('connect-code-field').fill('palmiers');
  await expect.element(key('connect-found')).toBeVisible();
  // Being found stores nothing yet; it takes the second Enter below to connect.
  expect(app.configured).toBe(false);
  await userEvent.keyboard('{Enter}');
  await expect.poll(() => connection(app)).toEqual(['https://palmiers.test', 'palmiers', 'parent']);
  expect(app.welcome.knownSchoolName).toBe('Collège Les Palmiers');
});

test('by QR code: a wrong one is explained, the right one connects, a camera may be done without', async () => {
  const { app, device } = await start();
  await key('connect-qr').click();
  // The camera starts after the click returns, and a text is shown to it only once it films.
  await expect.poll(() => device.camera.filming).toBe(true);
  // An address on the right server, yet no configuration link: `parseConfigQr` yields nothing and
  // the flow explains which sheet to ask for.
  device.camera.show('https://palmiers.test/administration');
  await expect.element(key('connect-error')).toHaveTextContent('demandez la fiche « Application mobile »');

  device.camera.failure = 'refused';
  await key('connect-qr').click();
  await expect.element(key('scan-page')).toHaveTextContent('saisissez le code à la place');
  // Answers the scan with `TYPE_CODE`, which moves the flow to its 'code' stage instead of
  // reporting an error.
  await key('scan-to-code').click();
  await expect.element(key('connect-code-field')).toBeVisible();
  await key('mtop-back').click();

  device.camera.failure = null;
  await key('connect-qr').click();
  await expect.poll(() => device.camera.filming).toBe(true);
  // This link names its mode, so `establish` takes it as given and guesses nothing.
  device.camera.show('brindelo://configurer?serveur=https://palmiers.test&etablissement=palmiers&mode=eleve');
  await expect.poll(() => connection(app)).toEqual(['https://palmiers.test', 'palmiers', 'eleve']);
});

test('by hand: the certificate of a school that moved to https is refused, then approved', async () => {
  const { app } = await start();
  await key('open-technical').click();
  // Only the code is typed; the lookup has to fill in the server.
  await key('tenant').fill('palmiers');
  await key('lookup-code').click();
  await expect.element(key('scanned')).toHaveTextContent('Collège Les Palmiers');
  await expect.element(key('server')).toHaveValue('https://palmiers.test');

  await key('server').fill('http://manguiers.test');
  await key('tenant').fill('manguiers');
  await page.getByRole('radio', { name: 'Parent' }).click();
  await key('save-setup').click();
  // Fifteen groups of four hexadecimal digits, each with a space, and a last one without: 16 × 4 =
  // 64 digits, or 32 bytes.
  await expect.element(key('cert-fingerprint')).toHaveTextContent(/^([0-9A-F]{4} ){15}[0-9A-F]{4}$/);
  await page.getByRole('button', { name: 'Annuler' }).click();
  // A refusal ends the work without storing anything, and the form can be sent again.
  await expect.element(key('save-setup')).toBeEnabled();
  expect(app.configured).toBe(false);

  await key('save-setup').click();
  // The question comes back on the second attempt: the earlier refusal isn't remembered.
  await key('cert-approve').click();
  // The address kept is the https one, although http was typed.
  await expect.poll(() => connection(app)).toEqual(['https://manguiers.test', 'manguiers', 'parent']);
  expect(app.serverCa).toBe(AUTHORITY);
});

test('by hand: a scanned code fills the fields, and a server out of reach leaves them as they are', async () => {
  const { app, device } = await start();
  await key('open-technical').click();
  const scan = async (text: string) => {
    await key('scan-config').click();
    await expect.poll(() => device.camera.filming).toBe(true);
    device.camera.show(text);
  };
  await scan('brindelo://configurer?serveur=http://palmiers.test&etablissement=palmiers&mode=portail');
  await expect.element(key('scanned')).toBeVisible();
  await expect.element(page.getByRole('radio', { name: 'Pointage portail' })).toBeChecked();
  // A bare code is no configuration link; its error must also take away the confirmation of the
  // previous scan.
  await scan('palmiers');
  await expect.element(key('setup-error')).toHaveTextContent('« Connecter un téléphone »');
  await expect.element(key('scanned')).not.toBeInTheDocument();

  // The tenant is still 'palmiers' from the first scan, so the address alone is at fault here; the
  // blank tenant is tried next with a good address.
  await key('server').fill('le serveur de l’école');
  await key('save-setup').click();
  await expect.element(key('setup-error')).toHaveTextContent('Adresse du serveur invalide');
  await key('server').fill('http://palmiers.test');
  await key('tenant').fill(' ');
  await key('save-setup').click();
  await expect.element(key('setup-error')).toHaveTextContent('Indiquez le code de l’établissement.');

  device.offline = true;
  await key('save-setup').click();
  await expect.element(key('setup-error')).toHaveTextContent('injoignable');
  // The save button is at the end of the form and the error near its top, so being rendered isn't
  // enough: it must be scrolled to.
  await expect.element(key('setup-error')).toBeInViewport();
  await expect.element(key('server')).toHaveValue('http://palmiers.test');
  expect(app.configured).toBe(false);
});

test('the back gesture goes from a stage to the one before it', async () => {
  await start();
  // The first three open a stage of their own. The last only sets `deviceMode` within 'connect',
  // so going back clears that flag instead of changing stage.
  for (const [stage, shown] of [
    ['connect-code', 'connect-code-field'],
    ['connect-nocode', 'nocode-back'],
    ['open-technical', 'save-setup'],
    ['connect-device', 'connect-device-cancel'],
  ]) {
    await key(stage!).click();
    await expect.element(key(shown!)).toBeVisible();
    // The step must be in the history before `history.back()`, which would otherwise act on the
    // entry before it.
    await expect.poll(() => history.state).toEqual({ step: 1 });
    history.back();
    await expect.element(key('connect-nocode')).toBeVisible();
  }
});

/** From the sign-in page to another establishment, by its code. */
async function changeSchool(code: string): Promise<void> {
  await key('login-change-school').click();
  await key('connect-code').click();
  await key('connect-code-field').fill(code);
  await userEvent.keyboard('{Enter}');
  // The first Enter searches and the second connects, so the card has to be there in between.
  await expect.element(key('connect-found')).toBeVisible();
  await userEvent.keyboard('{Enter}');
}

test('over the sign-in page: a QR code and a typed code lead back to it at once', async () => {
  const { app, device } = await start();
  device.network.add(createPracticeSchool({ codes: ['flamboyants', 'savanes'] }));
  // Configured directly, without the flow, to get to the sign-in page.
  await app.configuration.configure('parent', 'https://palmiers.test', 'palmiers');
  await key('login-change-school').click();
  await key('connect-qr').click();
  await expect.poll(() => device.camera.filming).toBe(true);
  device.camera.show('brindelo://configurer?serveur=https://flamboyants.test&etablissement=flamboyants');
  // The configuration now differs from the one `FirstRun` noted when it was opened, which makes it
  // call `leave` and close the page.
  await expect.element(key('connect-title')).not.toBeInTheDocument();
  await expect.element(key('login-tenant')).toHaveTextContent('flamboyants');

  await changeSchool('savanes');
  await expect.element(key('login-tenant')).toHaveTextContent('savanes');
});

test('over the sign-in page: work that waits to be sent holds the device back, and the page says so', async () => {
  const { app, device } = await start();
  device.network.add(createPracticeSchool({ codes: ['savanes'] }));
  await app.configuration.configure('enseignant', 'https://palmiers.test', 'palmiers');
  const roll = { type: 'APPEL', label: '6e A', payload: {}, subject: null } as const;
  // A roll call that waits in the outbox is enough to have the change of establishment refused.
  await app.outbox!.enqueue({ ...roll, author: 'pal-enseignant', at: new Date() });
  await changeSchool('savanes');
  await expect.element(key('connect-code-error')).toHaveTextContent('synchronisez avant de changer');
  await key('connect-code-field').fill('palmiers');
  await expect.element(key('connect-code-error')).not.toBeInTheDocument();
  // The refusal left the device with the establishment it had.
  expect(app.tenant).toBe('palmiers');
});
