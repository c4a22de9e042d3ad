import { beforeEach, expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { meetings } from '../../../core/server/endpoints/family';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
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

async function asked() {
  const all = await meetings(family.app.api!);
  return all.filter(({ subject }) => subject === SUBJECT);
}

async function cancel(meetingId: unknown) {
  await id(`cancel-${meetingId}`).click();
  await expect.element(id('reason-ok')).toBeDisabled();
  await id('reason').fill('Empêchement');
  await id('reason-ok').click();
}

test('a meeting is asked for and cancelled once, even when the first answers were lost', async () => {
  const { control } = family.school;
  await id(/^slot-/)
    .first()
    .click();
  await id('meeting-subject').fill('no ');
  await expect.element(id('meeting-send')).toBeDisabled();
  await id('meeting-subject').fill(SUBJECT);
  control.loseAnswer('POST /api/v1/me/meetings');
  await id('meeting-send').click();
  await said(/^Demande refusée : /);
  await id('meeting-send').click();
  await said('Ce créneau vient d’être pris : choisissez-en un autre.');
  await said(`Yao Emmanuel KOUASSI · ${SUBJECT}`);
  const [meeting, ...others] = await asked();
  expect(others).toEqual([]);

  control.loseAnswer(`POST /api/v1/meetings/${meeting!.id}/cancel`);
  await cancel(meeting!.id);
  await expect.element(id(`cancel-${meeting!.id}`)).toBeEnabled();
  await cancel(meeting!.id);
  await said('Motif : Empêchement');
  await expect.element(id(`cancel-${meeting!.id}`)).not.toBeInTheDocument();
  expect(await asked()).toMatchObject([{ status: 'ANNULE' }]);
});

test('the family decides on what the school proposes, not on what it proposed itself', async () => {
  await said(/^Déplacement proposé par vous/);
  const accept = button('Accepter');
  await expect.poll(() => accept.elements().length).toBe(1);
  await accept.click();
  await said('Déplacement accepté');
  await expect.element(accept).not.toBeInTheDocument();
  await said(/^Déplacement proposé par vous/);
});
