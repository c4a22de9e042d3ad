/*
 * Plays whole service requests in a browser against a practice school. Each test goes through
 * open(), which signs a parent in, finds the child and the service through the API and pushes the
 * form on the screen stack. The tests then act through locators, and make the school lose, refuse
 * or hold back answers. They check what the family sees and, where something was sent, what the
 * school has received.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { Attachment } from '../../../../core/files/attachment';
import {
  myServiceRequests,
  type ServedChild,
  type ServiceEntry,
  serviceOverview,
} from '../../../../core/server/endpoints/services';
import { objects } from '../../../../core/server/readers';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { forgetAccountCaches } from '../../../account_caches';
import type { Operation } from '../service_catalogue';
import { ServiceRequestForm } from './service_request_form';

const REQUESTS = '/api/v1/me/service-requests';
/**
 * Places in the list of serviceOverview, not ids: they hold as long as the practice school lists
 * its children in this order.
 */
const YAO = 0;
const MARIAME = 1;

/**
 * A locator looks its element up at each use, so these can be made before a screen exists and
 * still work after the form is opened again.
 */
const next = browser.getByTestId('srf-next');
const send = browser.getByTestId('srf-send');
const draft = browser.getByTestId('srf-draft');
const modify = browser.getByRole('button', { name: 'Modifier' });
const consent = browser.getByTestId('srf-consent');
const problem = browser.getByTestId('srf-error');
const acknowledged = browser.getByTestId('srf-ack');
const written = (name: string) => browser.getByTestId(`srf-${name}`);

interface Opening {
  username?: string;
  child?: number;
  service: string;
  operation?: Operation;
  /** Before the form opens. */
  meanwhile?: (family: Awaited<ReturnType<typeof signedInApp>>) => void;
}

/**
 * The child and the service are read before meanwhile runs. An offline or refusing school thus
 * meets the form's own loading and not this preparation.
 */
async function open({ username = 'parent', child: place = YAO, service: name, ...more }: Opening) {
  const family = await signedInApp('parent', username);
  const api = family.app.api!;
  const child: ServedChild = (await serviceOverview(api))[place]!;
  const service = objects<ServiceEntry>(child.services).find((one) => one.service === name)!;
  more.meanwhile?.(family);
  const screen = await showScreen(<p>Services</p>);
  const asking = { child, service, operation: more.operation ?? 'INSCRIPTION' };
  // Kept as a function so that a test can open the same request a second time on the same stack.
  const show = () => screen.stack.push<unknown[]>(<ServiceRequestForm app={family.app} {...asking} />);
  // Settles when the form closes, with the requests that have arrived. It is returned inside an
  // object because an async function that returned it alone would wait for it.
  const closed = show();
  // Asks the school anew at each call, so it tells what arrived whatever the screen says.
  const received = async () =>
    (await myServiceRequests(api)).filter((one) => one.service === name && one.studentId === child.id);
  return { ...family, ...screen, show, closed, received };
}

test('a request corrected after a lost answer leaves once the family knows that the first one is there', async () => {
  const { device, school, stack, closed, received } = await open({ child: MARIAME, service: 'CANTINE' });
  for (const name of ['certificat.jpg', 'fiche.jpg']) {
    device.picker.next = new Attachment(name, new Uint8Array(900_000));
    await browser.getByTestId('attach-photo').first().click();
    await expect.element(browser.getByText(`${name} · 900 ko`)).toBeVisible();
  }
  await next.click();
  await expect.element(browser.getByText('Certificat médical (certificat.jpg)')).toBeVisible();
  await expect.element(send).toBeDisabled();
  await consent.click();
  // With the answer to the POST lost, the form looks in the list for its request; this refusal
  // makes that look fail too, and the outcome stays unknown. Being for once, it leaves the list
  // readable for received() below.
  school.control.refuse(`GET ${REQUESTS}`, 500, 'PANNE', 'Panne.', { once: true });
  school.control.loseAnswer(`POST ${REQUESTS}`);
  await send.click();
  await expect.element(problem).toBeVisible();
  expect(await received()).toHaveLength(1);

  // A draft would say that it can be sent later.
  await draft.click();
  await expect.element(problem).toHaveTextContent('Déjà reçu');
  await modify.click();
  await written('info').fill('Il mange peu.');
  await expect.element(problem).not.toBeInTheDocument();
  await next.click();
  // Lost again, but now the list can be read: the form finds the corrected request there and shows
  // the acknowledgement.
  school.control.loseAnswer(`POST ${REQUESTS}`);
  await send.click();
  await expect.element(acknowledged).toHaveTextContent('Un accusé de réception a été déposé');
  // The first request and the corrected one; pressing the draft button in between added none.
  expect(await received()).toHaveLength(2);
  // The bodies were sent as JSON text. The last POST must carry the correction and still both
  // photos, which were not attached again.
  const sent = device.requests
    .filter(({ method }) => method === 'POST')
    .map(({ body }) => JSON.parse(`${body}`));
  expect(sent.at(-1).payload.info).toBe('Il mange peu.');
  expect(sent.at(-1).attachments).toHaveLength(2);
  await stack.top.back();
  expect(await closed).toHaveLength(1);
});

test('what was filled in is found again, but for what the family must agree to anew', async () => {
  const { stack, show } = await open({ child: MARIAME, service: 'BIBLIOTHEQUE' });
  const rules = written('rules').getByRole('checkbox');
  await written('info').fill('Elle lit beaucoup.');
  await rules.click();
  await next.click();
  await expect.element(browser.getByText('Accepté', { exact: true })).toBeVisible();
  // From the recapitulation, going back would return to the fields. Only from the fields does the
  // next step back leave the form.
  await modify.click();
  await stack.top.back();
  // Waits for the first form to be gone, or the checks below could find it instead of the second.
  await expect.element(next).not.toBeInTheDocument();
  // As a restart does.
  forgetAccountCaches();
  void show();
  await expect.element(written('info')).toHaveValue('Elle lit beaucoup.');
  // useRequest keeps this agreement in a state of its own that starts as false, apart from the
  // values that are found again.
  await expect.element(rules).not.toBeChecked();
  await written('restored-clear').click();
  await expect.element(written('info')).toHaveValue('');
});

test('what is on its way can’t be changed, and whoever leaves meanwhile is followed by its end', async () => {
  const { school, stack, closed, received } = await open({ service: 'CANTINE', operation: 'RENOUVELLEMENT' });
  await next.click();
  await consent.click();
  // Holds the answer back until answer() is called, which keeps the form busy in between.
  const answer = school.control.silence(`POST ${REQUESTS}`);
  await draft.click();
  for (const control of [send, modify, consent.getByRole('checkbox')])
    await expect.element(control).toBeDisabled();
  // While a request is on its way the back guard is off, so this leaves at once, even from the
  // recapitulation.
  await stack.top.back();
  let ended = false;
  // A promise can't be asked whether it has settled; the flag tells it without waiting.
  void closed.then(() => {
    ended = true;
  });
  await expect.element(browser.getByText('Services')).toBeVisible();
  expect(ended).toBe(false);
  answer();
  expect(await closed).toHaveLength(1);
  expect((await received())[0]).toMatchObject({ status: 'BROUILLON' });
});

test('a change of canteen begins with what the child eats; a day chosen by hand ends the period', async () => {
  const change = await open({ service: 'CANTINE', operation: 'MODIFICATION' });
  await expect.element(written('regime')).toHaveDisplayValue('Sans porc');
  await change.unmount();
  // The reading of the child's diet fails here while the offer still loads: dietOf turns the
  // failure into an empty diet, shown as “Non précisé”.
  const untold: Opening['meanwhile'] = ({ school }) =>
    school.control.refuse('/api/v1/me/children/*', 500, 'PANNE');
  const unknown = await open({ service: 'CANTINE', operation: 'MODIFICATION', meanwhile: untold });
  await expect.element(written('regime')).toHaveDisplayValue('Non précisé');
  await unknown.unmount();

  // An enrolment doesn't read the child's present diet, so the field starts from the offer.
  await open({ child: MARIAME, service: 'CANTINE' });
  await expect.element(written('regime')).toHaveDisplayValue('Standard');
  const { options } = written('periodId').element() as HTMLSelectElement;
  await written('periodId').selectOptions(options[1]!);
  await browser.getByRole('button', { name: /^Date de fin/ }).click();
  // The day pressed is the one already chosen: picking even the same date by hand parts the dates
  // from the period.
  await browser.getByRole('dialog').getByRole('button', { pressed: true }).click();
  await expect.element(written('periodId')).toHaveDisplayValue('Dates libres');
});

test('a stop that is gone shows as chosen, until the family takes another', async () => {
  const { received } = await open({ child: MARIAME, service: 'TRANSPORT', operation: 'MODIFICATION' });
  const stop = written('outboundStopId');
  // No circuit serves the stop that the child holds. stopChoices still lists it first, and
  // stopName finds no name for it but “-”.
  await expect.element(stop).toHaveDisplayValue('-');
  await stop.selectOptions('Aucun');
  await written('returnStopId').selectOptions('Aucun');
  await next.click();
  await expect.element(problem).toHaveTextContent('Choisissez au moins un point de montée ou de descente.');
  // The label joins circuit, stop and places left; the recapitulation below words the same stop
  // through stopName, with the circuit last.
  await stop.selectOptions('A1 - Riviera 2 (06:12) · 5 places restantes');
  await expect.element(problem).not.toBeInTheDocument();
  await next.click();
  await expect.element(browser.getByText('Riviera 2 (06:12) - circuit A1')).toBeVisible();
  await send.click();
  await expect.element(acknowledged).toBeVisible();
  expect((await received())[0]).toMatchObject({ operation: 'MODIFICATION', status: 'SOUMISE' });
});

const offline: Opening['meanwhile'] = ({ device }) => {
  device.offline = true;
};
const untrusted: Opening['meanwhile'] = ({ school }) => Object.assign(school, { authority: 'une autre' });
/**
 * Refuses the offer alone; the form has nothing to show without it.
 */
const refused: Opening['meanwhile'] = ({ school }) =>
  school.control.refuse(`${REQUESTS}/offer`, 500, 'ERREUR', 'Réessayez plus tard.');

test.each<[string | RegExp, Opening]>([
  ['Demande d’inscription : indisponible hors ligne', { service: 'CANTINE', meanwhile: offline }],
  [/^Certificat du serveur non reconnu/, { service: 'CANTINE', meanwhile: untrusted }],
  ['Demande impossible', { service: 'CANTINE', meanwhile: refused }],
  [
    'L’établissement ne reçoit pas de demande en ligne pour ce service : adressez-vous au secrétariat.',
    { service: 'TRANSPORT', username: 'parent.proche' },
  ],
])('nothing can be asked: %s', async (reason, opening) => {
  await open(opening);
  await expect.element(browser.getByText(reason)).toBeVisible();
  // In the first three cases the offer never loads and there is no button, which counts as
  // disabled here.
  expect(next.query()?.hasAttribute('disabled') ?? true).toBe(true);
});
