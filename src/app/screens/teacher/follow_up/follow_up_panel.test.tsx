/*
 * Shows the panel in a browser against a practice school and checks what it says and where its
 * buttons lead. One account has plenty to do, the other has nothing left. Refusals, silences and
 * the loss of the network are set before the panel is shown, because its reads start from there.
 */
import { beforeEach, expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { markNotificationRead, myNotifications } from '../../../../core/server/endpoints/notifications';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { TeacherFollowUpPanel } from './follow_up_panel';

const id = (name: string) => browser.getByTestId(name);
const allClear = browser.getByText(/^Tout est à jour/);

/**
 * These small pages print what they were given, so a test can tell which evaluation or school a
 * button passed on.
 */
const Evaluation = ({ evaluationId }: { evaluationId: string }) => <p>{`évaluation ${evaluationId}`}</p>;
const Contracts = ({ schoolId }: { schoolId: string }) => <p>{`contrats de ${schoolId}`}</p>;
const Alerts = () => <p>les alertes</p>;

beforeEach(() => browser.viewport(390, 844));

test('each thing to do leads to where it is done', async () => {
  const { app } = await signedInApp('enseignant', 'enseignant');
  const { stack } = await showScreen(<TeacherFollowUpPanel app={app} reloadedAt={0} />, {
    EvaluationPage: Evaluation,
    VacationContractsPage: Contracts,
  });
  // The texts of the block run together: the title, the number in its tag, then the first row. So
  // this also checks that the urgent alerts come first.
  await expect.element(id('bloc-a-faire')).toHaveTextContent(/^À faire\d+Alertes urgentes/);
  await expect.element(id('card-late-exits')).toHaveTextContent(/Sorties anticipées5.*4 sans autorisation/);
  await id('card-appreciations').getByRole('button', { name: 'Détail' }).click();
  await expect.element(browser.getByText('• 3e C · Français : 3 sur', { exact: false })).toBeVisible();
  // Closes the sheet before the next button is pressed.
  await stack.back();
  await id('open-contrat-vacation').click();
  await expect.element(browser.getByText('contrats de pal-1')).toBeVisible();
  await stack.back();
  // An evaluation that was sent back has this button too, and stands before the corrections, so
  // the first match must open an evaluation.
  await browser.getByRole('button', { name: 'Corriger' }).first().click();
  await expect.element(browser.getByText('évaluation evaluation-pal-cl-2-en-cours-1')).toBeVisible();
});

test('what was done on the page that it opened is gone on the way back', async () => {
  const { app } = await signedInApp('enseignant', 'enseignant');
  await showScreen(<TeacherFollowUpPanel app={app} reloadedAt={0} />, { NotificationsPage: Alerts });
  await id('urgent-alerts').getByRole('button', { name: 'Lire' }).click();
  await expect.element(browser.getByText('les alertes')).toBeVisible();
  // The page opened here does nothing itself, so the notifications are marked as read directly at
  // the school.
  for (const { id } of await myNotifications(app.api!)) await markNotificationRead(app.api!, String(id));
  history.back();
  await expect.element(id('urgent-alerts')).not.toBeInTheDocument();
  // An empty screen would also pass the check above; this one shows that the panel is still there.
  await expect.element(id('card-appreciations')).toBeVisible();
});

test('nothing is left to do only once the school has said so, a refusal included', async () => {
  const { app, school } = await signedInApp('enseignant', 'enseignant.nouveau');
  // A 403 and a 404 both count as answers, so neither keeps the panel from saying that all is
  // done.
  school.control.refuse('/api/v1/vacation-contracts/mine', 403, 'FORBIDDEN');
  school.control.refuse('/api/v1/me/corrections', 404, 'NOT_FOUND');
  await showScreen(<TeacherFollowUpPanel app={app} reloadedAt={0} />);
  await expect.element(allClear).toBeVisible();
});

// Each of these reads has a part in the problem of the panel. The late exits are not in the list,
// since their failure doesn't count there.
test.each([
  '/api/v1/auth/me',
  '/api/v1/schools',
  '/api/v1/me/teaching',
  '/api/v1/evaluations',
  '/api/v1/me/appreciations-to-write',
  '/api/v1/me/corrections',
  '/api/v1/me/common-tests',
  '/api/v1/me/notifications/unread-count',
  '/api/v1/vacation-contracts/mine',
])('while %s fails, nobody reads that all is done', async (path) => {
  const { app, school } = await signedInApp('enseignant', 'enseignant.nouveau');
  school.control.refuse(path, 500, 'PANNE');
  await showScreen(<TeacherFollowUpPanel app={app} reloadedAt={0} />);
  // Waiting for this text first gives weight to the next check, which would also pass while the
  // panel is still loading.
  await expect.element(browser.getByText('Indisponible : rien n’est affiché à la place.')).toBeVisible();
  await expect.element(allClear).not.toBeInTheDocument();
});

test('what the school is slow to tell doesn’t hold back the rest', async () => {
  const { app, school } = await signedInApp('enseignant', 'enseignant');
  // The request stays open until the function returned here is called.
  const answer = school.control.silence('/api/v1/me/corrections', { once: true });
  await showScreen(<TeacherFollowUpPanel app={app} reloadedAt={0} />);
  // Once this card is there, other answers have been drawn, so the missing corrections are due to
  // the silence and not to a panel that has yet to appear.
  await expect.element(id('card-common-tests')).toBeVisible();
  await expect.element(id('card-corrections')).not.toBeInTheDocument();
  answer();
  await expect.element(id('card-corrections')).toBeVisible();
});

test('what could be read shows beside what could not; without network the panel says so', async () => {
  const { app, device, school } = await signedInApp('enseignant', 'enseignant');
  school.control.refuse('/api/v1/evaluations', 500, 'PANNE');
  const screen = await showScreen(<TeacherFollowUpPanel app={app} reloadedAt={0} />);
  await expect.element(id('card-common-tests')).toHaveTextContent('1 à surveiller · 1 à corriger');
  // Removed so that the second panel starts with its own reads, this time without network.
  await screen.unmount();
  device.offline = true;
  await showScreen(<TeacherFollowUpPanel app={app} reloadedAt={0} />);
  await expect
    .element(browser.getByText('Indisponible hors ligne : rien n’est affiché à la place.'))
    .toBeVisible();
});
