/*
 * Lets families and staff write to each other about a pupil. demand finds a conversation among the
 * person's own, so somebody else's answers 404. For a new one, demandPupil settles whom it may be
 * about and contactsAbout who may receive it. Both kinds of writing run inside once with the
 * operationId that the client sent, and reading a conversation updates its seen marks.
 */
import { hand, receive } from '../attachments';
import { demandChild } from '../family/children';
import { type Asked, bodyOf, once, paths, refuse, signedIn } from '../frame';
import { byName, fullName, type Pupil, usualName } from '../pupils';
import { contactsAbout, nameOf } from '../records/contacts';
import { addMessage, begin, type Conversation, conversationsOf, unread } from '../records/conversations';
import { classesTaughtBy } from '../records/courses';

/** Of a file that comes with a message: more than anywhere else. */
export const LARGEST_IN_MESSAGE = 5 * 1024 * 1024;

function demand(c: Asked): Conversation {
  const mine = conversationsOf(c.var.school, signedIn(c));
  const found = mine.find(({ id }) => id === c.req.param('id'));
  if (!found) refuse(404, 'NOT_FOUND', 'Cette conversation n’existe pas.');
  return found;
}

function summary(c: Asked, conversation: Conversation) {
  const { school } = c.var;
  const me = signedIn(c);
  const { id, topic, studentId, participants, messages } = conversation;
  // Relies on a conversation having at least one message. The route that begins one keeps this
  // true by refusing a blank body.
  const last = messages.at(-1)!;
  // A conversation whose pupil is not found is still listed, with null as its student.
  const pupil = school.pupils.find((one) => one.id === studentId);
  return {
    id,
    topic,
    student: pupil ? usualName(pupil) : null,
    others: participants
      .filter((one) => one !== me.id)
      .map((one) => nameOf(school, one))
      .join(', '),
    lastMessage: last.body,
    lastMessageAt: last.createdAt,
    unread: unread(conversation, me),
  };
}

/** The pupil one writes about: a child of the family, or a pupil within the reach of the staff. */
function demandPupil(c: Asked, studentId: unknown): Pupil {
  // Families go through the check on their own children, with messages as the right that is asked
  // for. The search below is for staff only.
  if (signedIn(c).kind !== 'STAFF') return demandChild(c, studentId, 'messages');
  const pupil = withinReach(c).find(({ id }) => id === studentId);
  if (!pupil) refuse(404, 'STUDENT_NOT_FOUND', 'Cet élève n’est pas dans vos classes.');
  return pupil;
}

/** Teachers write about the pupils of their classes, a head of establishment about all of them. */
function withinReach(c: Asked): Pupil[] {
  const { school } = c.var;
  const person = signedIn(c);
  // Only the role DIR widens the reach to the whole establishment. Any other staff member is
  // limited to the classes they teach.
  const heads = person.roles.some(({ role }) => role === 'DIR');
  const classes = heads
    ? school.classes.filter(({ establishment }) => establishment === person.establishment)
    : classesTaughtBy(school, person);
  return classes.flatMap(({ pupils }) => pupils);
}

export const mail = paths();

mail.get('/me/conversations', (c) =>
  c.json(conversationsOf(c.var.school, signedIn(c)).map((one) => summary(c, one))),
);

mail.get('/me/conversations/unread', (c) => {
  const mine = conversationsOf(c.var.school, signedIn(c));
  return c.json({ unread: mine.reduce((sum, one) => sum + unread(one, signedIn(c)), 0) });
});

mail.get('/me/messaging/students', (c) => {
  // The school asked for must belong to the reader's establishment. A request without schoolId
  // matches none and is refused too.
  const mine = c.var.school
    .establishmentOf(signedIn(c))
    .schools.some(({ id }) => id === c.req.query('schoolId'));
  if (!mine) refuse(404, 'NOT_FOUND', 'Cette école n’existe pas.');
  // A missing search becomes an empty text, which every name contains, so everybody within reach
  // is returned.
  const q = (c.req.query('q') ?? '').toLowerCase();
  const found = withinReach(c).filter((pupil) => fullName(pupil).toLowerCase().includes(q));
  return c.json(
    byName(found).map((pupil) => ({ id: pupil.id, name: fullName(pupil), classCode: pupil.classCode })),
  );
});

mail.get('/me/messaging/contacts', (c) => {
  const pupil = demandPupil(c, c.req.query('studentId'));
  // The reader may be a contact of the pupil too, as a teacher of the class for instance, and is
  // left out.
  const others = contactsAbout(c.var.school, pupil).filter(({ userId }) => userId !== signedIn(c).id);
  return c.json(others);
});

mail.post('/me/conversations', async (c) => {
  const { kind, studentId, topic, participantUserIds, body, operationId } = await bodyOf(c);
  return once(c, operationId, () => {
    const { school } = c.var;
    const pupil = demandPupil(c, studentId);
    const offered = contactsAbout(school, pupil).map(({ userId }) => userId);
    // Anything but an array counts as no recipient at all, which the next test refuses.
    const others = Array.isArray(participantUserIds) ? participantUserIds.map(String) : [];
    // The empty list needs its own test, because every is true when there is nothing to check. A
    // single recipient outside the pupil's contacts refuses the whole request.
    if (kind !== 'FAMILLE' || others.length === 0 || !others.every((one) => offered.includes(one))) {
      refuse(403, 'RECIPIENT_REFUSED', 'Vous ne pouvez pas écrire à cette personne.');
    }
    // Lengths are measured without the surrounding spaces: a topic of two letters between spaces
    // is refused. What gets stored is the text as it was sent.
    if (typeof topic !== 'string' || topic.trim().length < 3 || typeof body !== 'string' || !body.trim()) {
      refuse(400, 'INVALID_BODY', 'Un objet et un message sont attendus.');
    }
    return { id: begin(school, signedIn(c), others, { topic, body, studentId: pupil.id }).id };
  });
});

/** Whoever opens a conversation has read it. */
mail.get('/me/conversations/:id', (c) => {
  const conversation = demand(c);
  const { messages, seen } = conversation;
  // The mark is a number of messages, not a time: opening a conversation of five stores 5. It is
  // set before the summary is built, so that the answer already takes this opening into account.
  seen.set(signedIn(c).id, messages.length);
  return c.json({
    ...summary(c, conversation),
    messages: messages.map(({ id, sender, body, createdAt, file }) => ({
      id,
      senderUserId: sender,
      sender: nameOf(c.var.school, sender),
      body,
      createdAt,
      ...(file && { fileId: file.id, fileName: file.filename }),
    })),
  });
});

mail.get('/me/conversations/:id/messages/:message/file', (c) => {
  // The message is looked for inside the reader's own conversation, so knowing the id of a message
  // elsewhere does not lead to its file. An unknown message is passed on as a missing file.
  const message = demand(c).messages.find(({ id }) => id === c.req.param('message'));
  return hand(message?.file);
});

mail.post('/me/conversations/:id/messages', async (c) => {
  const conversation = demand(c);
  const { body, operationId, file } = await bodyOf(c);
  return once(c, operationId, () => {
    if (typeof body !== 'string' || body.trim() === '') refuse(400, 'INVALID_BODY', 'Le message est vide.');
    // The file is received while this argument is being built, before addMessage runs, so a file
    // refused there leaves no message behind. The limit is 5,242,880 bytes.
    const { id } = addMessage(conversation, {
      sender: signedIn(c).id,
      body,
      createdAt: c.var.school.now().toISOString(),
      ...(file && { file: receive(file, LARGEST_IN_MESSAGE) }),
    });
    return { id };
  });
});
