/*
 * Tells a student whom they can write to and begins the conversations. Both routes rest on the
 * same CHANNELS list: the GET route shows it, and the POST route checks the request against it
 * through readersOf, so a person who was not offered is refused. A newcomer gets no channel and
 * can't write. The conversation begins only after every check has passed.
 */
import { receive } from '../attachments';
import { LARGEST_IN_MESSAGE } from '../common/messages';
import { type Asked, bodyOf, type JsonObject, once, paths, refuse, signedIn } from '../frame';
import { nameOf } from '../records/contacts';
import { begin } from '../records/conversations';
import { isNewcomer } from './myself';

interface Channel {
  channel: string;
  label?: string;
  /** Read by whoever works there. */
  service?: boolean;
  /** Why it is closed. */
  reason?: string;
  /** By user name, with what they do for the student. */
  people: Record<string, string>;
}

/**
 * A reason is what closes a channel: it makes it unavailable in the list and refused when writing.
 */
const CHANNELS: Channel[] = [
  { channel: 'SCOLARITE', label: 'Scolarité', service: true, people: { scolarite: 'Guichet central' } },
  {
    channel: 'COMPTABILITE',
    label: 'Comptabilité',
    service: true,
    reason: 'Fermée pendant l’inventaire de la caisse : présentez-vous au guichet.',
    people: {},
  },
  {
    channel: 'ENSEIGNANT',
    people: { vacataire: 'Méthodes 1', tano: 'Méthodes 1, soutien', ettien: 'Droit constitutionnel' },
  },
  { channel: 'ENCADRANT', people: { permanent: 'Mémoire de licence' } },
];

function recipientsOf(c: Asked, { people }: Channel) {
  const { prefix } = c.var.school.establishmentOf(signedIn(c));
  return Object.entries(people).map(([username, detail]) => {
    // User names are completed with the prefix of the student's establishment: uni and vacataire
    // give uni-vacataire. The client sends this id back as recipientUserId.
    const userId = `${prefix}-${username}`;
    return { userId, name: nameOf(c.var.school, userId), detail };
  });
}

/** Whom a student may write to. */
export const messaging = paths();

messaging.get('/me/academy/messaging', (c) => {
  if (isNewcomer(c)) return c.json({ mode: 'DESACTIVE', channels: [] });
  return c.json({
    mode: 'OUVERTE',
    channels: CHANNELS.map((one) => {
      // The people are taken out of what is sent, since they are keyed by user name. A service
      // lists no recipients because the student doesn't choose one there, while the reason stays
      // in and explains a closed channel.
      const { people: _, service = false, ...channel } = one;
      return {
        ...channel,
        service,
        available: !one.reason,
        recipients: service ? [] : recipientsOf(c, one),
      };
    }),
  });
});

/** The people who will read it. */
function readersOf(c: Asked, { channel, recipientUserId }: JsonObject): string[] {
  const wanted = CHANNELS.find((one) => one.channel === channel);
  // An unknown channel and a closed one get the same refusal.
  if (!wanted || wanted.reason) refuse(403, 'CHANNEL_CLOSED', 'Cet interlocuteur n’est pas joignable ici.');
  const offered = recipientsOf(c, wanted).map(({ userId }) => userId);
  // For a service, everyone listed reads the message, and a recipientUserId in the request is
  // ignored.
  if (wanted.service) return offered;
  // The id that goes on comes from the offered list and not from the request. A missing id, or one
  // from another channel, leaves nothing and is refused.
  const chosen = offered.filter((one) => one === recipientUserId);
  return chosen.length > 0
    ? chosen
    : refuse(403, 'RECIPIENT_REFUSED', 'Vous ne pouvez pas écrire à cette personne.');
}

messaging.post('/me/academy/conversations', async (c) => {
  const sent = await bodyOf(c);
  return once(c, sent.operationId, () => {
    if (isNewcomer(c)) refuse(403, 'MESSAGING_CLOSED', 'La messagerie ne vous est pas encore ouverte.');
    const readers = readersOf(c, sent);
    const { topic, body, file } = sent;
    // The body is plain JSON, so the types are tested before the lengths. Spaces around the text
    // don't count: a topic of one letter between two spaces is too short.
    if (typeof topic !== 'string' || topic.trim().length < 2 || typeof body !== 'string' || !body.trim()) {
      refuse(400, 'INVALID_BODY', 'Un objet et un message sont attendus.');
    }
    // The word is looked for in the topic and the text, in capitals or not. Without a file, the
    // topic "Ma bourse" gets a 422 with both violations; the same message with a file goes
    // through.
    if (!file && `${topic} ${body}`.toLowerCase().includes('bourse')) {
      const violations = [
        { message: 'Joignez l’avis de la commission des bourses.' },
        { message: 'Sans cette pièce, la demande ne peut pas être étudiée.' },
      ];
      refuse(422, 'MESSAGE_INCOMPLETE', 'Ce message est incomplet.', { violations });
    }
    // Taken in only once the text is accepted. Without a file the key is absent from the message.
    const attached = file ? { file: receive(file, LARGEST_IN_MESSAGE) } : {};
    return { id: begin(c.var.school, signedIn(c), readers, { topic, body, ...attached }).id };
  });
});
