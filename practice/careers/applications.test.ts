/*
 * Checks how a student applies to offers, withdraws, and chooses preferred kinds, through the same
 * requests that an app would send. Each test creates its own school and signs a visitor in, so
 * nothing that one test sends is left for the next. The expectations rely on the offers and
 * earlier applications that the practice school gives to its student.
 */
import { expect, test } from 'vitest';
import { createPracticeSchool } from '../school';
import { Visitor } from '../visitor';

interface Applied {
  id: string;
  offer: { title: string };
  status: string;
  canWithdraw: boolean;
}

async function student(username = 'etudiant') {
  const school = createPracticeSchool({ codes: ['univ-demo'] });
  const visitor = await new Visitor(school).signIn(username);
  const read = async <T = Record<string, unknown>>(path: string) =>
    (await visitor.ask<T>('GET', `/academy/carrieres/${path}`)).body;
  const send = (path: string, body: object = {}) => visitor.ask('POST', `/academy/carrieres/${path}`, body);
  const put = (path: string, body: object) => visitor.ask('PUT', `/academy/carrieres/${path}`, body);
  return { school, read, send, put };
}

/**
 * Each call draws a new operationId, so two calls are two separate attempts; to repeat an attempt,
 * send the same object again. Fields in more replace the defaults.
 */
const application = (more = {}) => ({
  offerId: 'stage-notariat',
  cvFileId: 'document-3',
  letterText: 'Madame, Monsieur, …',
  consent: true,
  operationId: crypto.randomUUID(),
  ...more,
});

test('an application whose answer was lost counts once; corrected, it is refused with the reason', async () => {
  const { school, read, send } = await student();
  const before = await read<Applied[]>('candidatures');
  const sent = application();
  school.control.loseAnswer('POST /api/v1/academy/carrieres/candidatures');
  // Status 0 is what the visitor reports when no answer arrives, although the school has recorded
  // the application.
  expect((await send('candidatures', sent)).status).toBe(0);
  // The same operationId marks this as a repeat, so it succeeds instead of being refused as
  // already answered.
  expect((await send('candidatures', sent)).status).toBe(200);
  // A corrected letter comes with a new operationId, so it counts as a second answer to the same
  // offer and gets 409.
  expect(await send('candidatures', application({ letterText: 'Autre lettre' }))).toMatchObject({
    status: 409,
    body: { message: expect.any(String) },
  });
  const after = await read<Applied[]>('candidatures');
  expect(after.length).toBe(before.length + 1);
  // New applications are put at the front of the list.
  expect(after[0]).toMatchObject({ status: 'ENVOYEE', canWithdraw: true });
  expect(await read('offres')).toMatchObject({ applicationsCount: after.length });
  expect(await read('offres/stage-notariat')).toMatchObject({ applicationStatus: 'ENVOYEE' });
});

test('what is withdrawn can be answered again; what is closed, or was withdrawn already, cannot', async () => {
  const { read, send } = await student();
  const sent = await read<Applied[]>('candidatures');
  const { id } = sent.find(({ offer }) => offer.title === 'Stage d’observation au greffe')!;
  expect(await read('offres/stage-greffe')).toMatchObject({ applicationStatus: 'VUE' });
  expect((await send(`candidatures/${id}/retirer`)).status).toBe(200);
  expect((await send(`candidatures/${id}/retirer`)).status).toBe(409);
  expect(await read('offres/stage-greffe')).not.toHaveProperty('applicationStatus');
  // A withdrawn application no longer occupies its offer. The next offer has no earlier answer
  // from this student, so its 409 comes from being closed.
  expect((await send('candidatures', application({ offerId: 'stage-greffe' }))).status).toBe(200);
  expect((await send('candidatures', application({ offerId: 'libraire-rentree' }))).status).toBe(409);
});

test('the chosen kinds decide which offers are for the student', async () => {
  const { read, put } = await student();
  const kindsForMe = async () => {
    const { offers } = await read<{ offers: { kind: string; forYou: boolean }[] }>('offres');
    return new Set(offers.filter(({ forYou }) => forYou).map(({ kind }) => kind));
  };
  expect(await kindsForMe()).not.toContain('ALTERNANCE');
  const { preferences } = await read<{ preferences: object }>('preferences');
  // The other preferences are sent back unchanged, so only the kinds can explain the new result.
  await put('preferences', { ...preferences, kinds: ['ALTERNANCE', 'BOURSE'] });
  expect(await kindsForMe()).toEqual(new Set(['ALTERNANCE', 'BOURSE']));
});
