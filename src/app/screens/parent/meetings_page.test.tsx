/*
 * Runs the meetings page in a browser against a practice school, and checks that what a family
 * typed or asked for survives lost answers, refusals, a missing network and a restart. Before each
 * test a parent signs in and the page is shown; `family` then holds the app, the school and the
 * device that the test works on. The tests press and type on the page, and `asked` reads the
 * result from the school, so that a meeting shown twice or not at all can be told from one really
 * made. A fault has to be set before the press that it is meant to hit.
 */
import { beforeEach, expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { meetings, requestMeeting } from '../../../core/server/endpoints/meetings';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import { forgetAccountCaches } from '../../account_caches';
import { sight } from '../../sight';
import { MeetingsPage } from './meetings_page';

const SUBJECT = 'Choisir une option';
const button = (name: string) => browser.getByRole('button', { name });
const id = (name: string | RegExp) => browser.getByTestId(name);
const said = (words: string | RegExp) => expect.element(browser.getByText(words)).toBeVisible();

let family: Awaited<ReturnType<typeof signedInApp>>;

beforeEach(async () => {
  family = await signedInApp('parent', 'parent');
  await showScreen(<MeetingsPage app={family.app} />);
});

/**
 * Read through the server interface, not from the screen. The filter on the subject leaves out the
 * meetings that the family has from the start.
 */
async function asked() {
  const all = await meetings(family.app.api!);
  return all.filter(({ subject }) => subject === SUBJECT);
}

/**
 * Goes through the whole dialog, and checks on the way that a cancellation can't be sent before a
 * reason is typed.
 */
async function cancel(meetingId: unknown) {
  await id(`cancel-${meetingId}`).click();
  await expect.element(id('reason-ok')).toBeDisabled();
  await id('reason').fill('Empêchement');
  await id('reason-ok').click();
}

/**
 * Takes the first free hour, whichever it is. The short subject comes first to show that sending
 * stays disabled with it, even with a space added; the real one then replaces it.
 */
async function ask() {
  await id(/^slot-/)
    .first()
    .click();
  await id('meeting-subject').fill('no ');
  await expect.element(id('meeting-send')).toBeDisabled();
  await id('meeting-subject').fill(SUBJECT);
  await id('meeting-send').click();
}

test('a meeting whose answer was lost shows with the others, and leaves nothing to be asked for again', async () => {
  // The school records the request though its answer gets lost. The single meeting counted at the
  // end shows that the page found it and didn't leave a second one behind.
  family.school.control.loseAnswer('POST /api/v1/me/meetings');
  await ask();
  await said(`Yao Emmanuel KOUASSI · ${SUBJECT}`);
  await expect.element(browser.getByText(/^(Demande refusée|Pas de connexion)/)).not.toBeInTheDocument();
  await expect.element(id('meeting-send')).not.toBeInTheDocument();
  await id(/^slot-/)
    .first()
    .click();
  await expect.element(id('meeting-subject')).toHaveValue('');
  expect(await asked()).toHaveLength(1);
});

test('an hour that may be theirs stays until the same press tells; cancelled here, it can be asked for anew', async () => {
  const { control } = family.school;
  // A locator looks again at each use: once the first hour is gone, `slot` means the next one.
  // That is why the test id of the hour taken is kept in `place`, to check that this very hour
  // disappears.
  const slot = id(/^slot-/).first();
  await expect.element(slot).toBeVisible();
  const place = slot.element().getAttribute('data-testid')!;
  control.loseAnswer('POST /api/v1/me/meetings');
  // The read that could settle the doubt fails as well, but once only, so the reads that come
  // later, also those of `asked`, are answered.
  control.refuse('GET /api/v1/me/meetings', 500, 'PANNE', 'En panne.', { once: true });
  await ask();
  await said(`Yao Emmanuel KOUASSI · ${SUBJECT}`);
  await expect.element(id(place)).not.toBeInTheDocument();
  // The same button is pressed again for the same hour. `others` being empty proves that this told
  // the first request's fate and made no second meeting.
  await id('meeting-send').click();
  await said(/^Demande RDV-\d+ envoyée/);
  const [first, ...others] = await asked();
  expect(others).toEqual([]);

  // The same double fault again, this time ended by cancelling instead of by a second press.
  control.loseAnswer('POST /api/v1/me/meetings');
  control.refuse('GET /api/v1/me/meetings', 500, 'PANNE', 'En panne.', { once: true });
  // Another teacher, the same subject.
  await slot.click();
  await id('meeting-subject').fill(SUBJECT);
  await id('meeting-send').click();
  await expect.poll(() => browser.getByText(`KOUASSI · ${SUBJECT}`).elements()).toHaveLength(2);
  const second = (await asked()).find((one) => one.id !== first!.id)!;
  await cancel(second.id);
  await said('Motif : Empêchement');
  await slot.click();
  await id('meeting-send').click();
  // One meeting from the first round, one cancelled, one asked for anew: three in all. Sorting the
  // statuses makes the check independent of the order in which they are read.
  await expect.poll(asked).toHaveLength(3);
  expect((await asked()).map(({ status }) => status).sort()).toEqual(['ANNULE', 'DEMANDE', 'DEMANDE']);
});

test('without network a meeting is not said to be refused, and what was typed stays', async () => {
  await expect.element(id(/^slot-/).first()).toBeVisible();
  // Cut only after the hours are on the screen, as `ask` needs one to press.
  family.device.offline = true;
  await ask();
  await said('Pas de connexion : votre saisie est gardée, réessayez.');
  await expect.element(id('meeting-subject')).toHaveValue(SUBJECT);
});

test('an hour that somebody else took meanwhile takes nothing of what is being written', async () => {
  const first = id(/^slot-/).first();
  await first.click();
  const slot = first.element().getAttribute('data-testid')!;
  await id('meeting-subject').fill(SUBJECT);
  // The element itself is kept, to be compared by identity below: a field that was replaced by an
  // equal one would lose the cursor and fail the test.
  const field = document.activeElement;
  // The test id is `slot-` followed by the id of the hour, so cutting the prefix gives what the
  // school expects.
  const slotId = slot.slice('slot-'.length);
  const wish = { slotId, studentId: 'pal-el-1', subject: 'Notes', operationId: crypto.randomUUID() };
  // Sent past the page, which therefore still offers the hour until it reads again.
  await requestMeeting(family.app.api!, wish);
  // Coming back to the application makes the page read again; the hour then goes while the field
  // stays.
  sight.back(performance.now(), true);
  await expect.element(id(slot)).not.toBeInTheDocument();
  expect(document.activeElement).toBe(field);
  await expect.element(id('meeting-send')).not.toBeInTheDocument();
  // `first` now finds another hour, and the subject typed for the lost one is still there to be
  // sent.
  await first.click();
  await expect.element(id('meeting-subject')).toHaveValue(SUBJECT);
  await expect.element(id('meeting-send')).toBeEnabled();
});

test('what the family has done shows though the page can’t be read again; a lost answer is made up for', async () => {
  const { control } = family.school;
  // Without `once` the refusal holds until `restore`, which must come before `asked`, since that
  // reads the same list.
  control.refuse('GET /api/v1/me/meetings', 500, 'PANNE', 'En panne.');
  await ask();
  await said(`Yao Emmanuel KOUASSI · ${SUBJECT}`);
  await said(/En panne/);
  control.restore();

  const [meeting] = await asked();
  control.refuse(`POST /api/v1/meetings/${meeting!.id}/cancel`, 503, 'PANNE', 'Indisponible.', {
    once: true,
  });
  // Refused for good this time, not lost: the meeting stays, and so does the reason, which the
  // reopened dialog shows without typing.
  await cancel(meeting!.id);
  await said('Indisponible.');
  await id(`cancel-${meeting!.id}`).click();
  await expect.element(id('reason')).toHaveValue('Empêchement');
  control.loseAnswer(`POST /api/v1/meetings/${meeting!.id}/cancel`);
  await id('reason-ok').click();
  await said('Motif : Empêchement');
  await expect.element(id(`cancel-${meeting!.id}`)).not.toBeInTheDocument();
  expect(await asked()).toMatchObject([{ status: 'ANNULE' }]);
});

test('a reason that was being typed when the application was closed is found again, until it is cleared', async () => {
  const [meeting] = await meetings(family.app.api!);
  const open = id(`cancel-${meeting!.id}`);
  await open.click();
  await id('reason').fill('Empêchement');
  // As a restart does.
  forgetAccountCaches();
  await button('Retour').last().click();
  await open.click();
  await expect.element(id('reason')).toHaveValue('Empêchement');
  await id('words-draft-clear').click();
  await expect.element(id('reason')).toHaveValue('');
  await expect.element(id('words-draft')).not.toBeInTheDocument();
});

test('the family decides on what the school proposes, not on what it proposed itself', async () => {
  await said(/^Déplacement proposé par vous/);
  const accept = button('Accepter');
  // A move proposed by the family is on the page too, so exactly one button shows that it got
  // none. It must still be there after the other was accepted.
  await expect.poll(() => accept.elements().length).toBe(1);
  await accept.click();
  await said('Déplacement accepté');
  await expect.element(accept).not.toBeInTheDocument();
  await said(/^Déplacement proposé par vous/);
});

test('what is asked for one child never passes to another by itself, and its subject follows a choice', async () => {
  // This is the list of the practice school itself, not a copy: the `splice` below changes which
  // children the next read brings.
  const { children } = family.school.state.find('palmiers', 'parent')!;
  const kid = (name: string) => browser.getByRole('button', { name });
  await id(/^slot-/)
    .first()
    .click();
  await id('meeting-subject').fill(SUBJECT);
  await kid('Ange').click();
  await said(/^Aucun créneau ouvert/);
  // Going to the other child and back was the family's own choice, so the subject typed before is
  // kept.
  await kid('Yao').click();
  await id(/^slot-/)
    .first()
    .click();
  await expect.element(id('meeting-subject')).toHaveValue(SUBJECT);

  // Yao leaves the school; his brother comes into a class.
  children.splice(0, 1);
  // With Yao removed, the last child in the list is given a class, so that the page has somebody
  // to ask a meeting for.
  family.school.state.pupils.find((pupil) => pupil.id === children.at(-1))!.classCode = '6e A';
  const [meeting] = await meetings(family.app.api!);
  // The cancellation makes the page read again and so notice the change of children. Nobody chose
  // Ange this time, hence the empty subject below.
  await cancel(meeting!.id);
  await said('Ange KOUASSI · 6e A');
  await id(/^slot-/)
    .first()
    .click();
  await expect.element(id('meeting-subject')).toHaveValue('');
});
