/*
 * Follows two exchanges from end to end as a signed-in visitor: a refused document sent again, and
 * a message written to a lecturer. Both change the records, so each test creates its own school.
 * Within a test the steps build on one another, and their order matters.
 */
import { expect, test } from 'vitest';
import { createPracticeSchool } from '../school';
import { Visitor } from '../visitor';

interface Pieces {
  toSend: number;
  registrations: { pieces: { id: string; status: string; canSend: boolean }[] }[];
}

test('a refused document is sent again, and is no longer among the things to do', async () => {
  const school = createPracticeSchool({ codes: ['univ-demo'] });
  const student = await new Visitor(school).signIn('etudiant');
  const read = async () => (await student.ask<Pieces>('GET', '/academy/portal/pieces')).body;
  const todo = async () =>
    (await student.ask<{ tasks: { title: string }[] }>('GET', '/academy/portal/home')).body.tasks;

  const { registrations, toSend } = await read();
  const asked = registrations[0]!.pieces;
  // Sorted, so the order of the pieces doesn't matter. Each status occurs exactly once, which is
  // why the search for REFUSEE below can't miss or hesitate.
  expect(asked.map(({ status }) => status).sort()).toEqual([
    'DEMANDEE',
    'DEPOSEE',
    'MANQUANTE',
    'REFUSEE',
    'VALIDEE',
  ]);
  // Ties the two pages together: the number in the task title must be the one that the pieces page
  // gives.
  expect(await todo()).toContainEqual(expect.objectContaining({ title: `${toSend} pièces à envoyer` }));
  const refused = asked.find(({ status }) => status === 'REFUSEE')!;
  const path = `/academy/portal/pieces/${refused.id}/deposit`;
  const file = { filename: 'Photo.png', contentBase64: btoa('une photo nette') };
  // One operation id for both attempts, so that the second counts as a repeat of the first and not
  // as a new deposit.
  const sent = { file, operationId: crypto.randomUUID() };
  // Makes the first attempt fail on the visitor's side. The control wants the path with /api/v1,
  // which ask is given without.
  school.control.loseAnswer(`POST /api/v1${path}`);
  await student.ask('POST', path, sent).catch(() => 'lost');
  expect((await student.ask('POST', path, sent)).status).toBe(200);

  const after = await read();
  // Down by one, although the deposit was posted twice.
  expect(after.toSend).toBe(toSend - 1);
  expect(after.registrations[0]!.pieces.find(({ id }) => id === refused.id)).toMatchObject({
    status: 'DEPOSEE',
    canSend: false,
  });
});

test('a message reaches the lecturer who is written to; one about a grant wants an attachment', async () => {
  const school = createPracticeSchool({ codes: ['univ-demo'] });
  const [student, lecturer] = await Promise.all(
    ['etudiant', 'vacataire'].map((username) => new Visitor(school).signIn(username)),
  );
  const { body } = await student!.ask<{
    channels: { available: boolean; recipients: { userId: string }[] }[];
  }>('GET', '/me/academy/messaging');
  // In the order of the channels: a service without recipients to choose from, a closed one, three
  // lecturers, one supervisor.
  expect(body.channels.map(({ available, recipients }) => [available, recipients.length])).toEqual([
    [true, 0],
    [false, 0],
    [true, 3],
    [true, 1],
  ]);
  const write = (more: object) => {
    const message = {
      channel: 'ENSEIGNANT',
      recipientUserId: 'uni-vacataire',
      topic: 'Exposé',
      body: 'Bonjour.',
    };
    return student!.ask('POST', '/me/academy/conversations', { ...message, ...more });
  };
  // The refused attempt and the completed one share this id, so the test also shows that a refusal
  // doesn't use it up.
  const grant = { topic: 'Ma bourse', operationId: crypto.randomUUID() };
  expect((await write(grant)).body.violations).toHaveLength(2);
  const file = { filename: 'Avis.pdf', contentBase64: btoa('%PDF') };
  expect((await write({ ...grant, file })).status).toBe(200);
  // The recipient can be null, because a closed channel is refused before anyone looks at it.
  const closed = { channel: 'COMPTABILITE', recipientUserId: null, operationId: crypto.randomUUID() };
  expect((await write(closed)).body.code).toBe('CHANNEL_CLOSED');
  const { body: received } = await lecturer!.ask<object[]>('GET', '/me/conversations');
  // A single unread message: the attempt without the attachment left nothing with the lecturer.
  expect(received[0]).toMatchObject({ others: 'Fatou Diarra', topic: 'Ma bourse', unread: 1 });
});
