/*
 * Keeps which devices receive a person's messages and whether those messages may show their
 * contents. The routes change these two records for whoever is signed in, while devicesOf and
 * messageFor read them for code that sends.
 */
import { bodyOf, memory, nothing, paths, refuse, signedIn } from '../frame';
import type { SchoolState } from '../state';

/** What a device shows by itself. */
export interface PushMessage {
  notification: { title: string; body: string };
}

interface Subscriptions {
  /** The person that each device token serves. */
  devices: Map<string, string>;
  /** People whose notifications hide what they are about. */
  discreet: Set<string>;
}

const subscriptions = memory((): Subscriptions => ({ devices: new Map(), discreet: new Set() }));

/** The tokens of the devices that receive this person's messages. */
export function devicesOf(school: SchoolState, personId: string): string[] {
  const all = [...subscriptions(school).devices];
  // The map goes from token to person, so finding somebody's devices means going through all of
  // it. One person may have several.
  return all.filter(([, owner]) => owner === personId).map(([token]) => token);
}

/** The message as this person chose to receive it. */
export function messageFor(school: SchoolState, personId: string, title: string, body: string): PushMessage {
  const discreet = subscriptions(school).discreet.has(personId);
  return {
    notification: discreet
      ? { title: 'Nouvelle information', body: 'Ouvrez l’application.' }
      : { title, body },
  };
}

export const push = paths();

push.get('/notifications/push/config', (c) =>
  c.json({ fcm: c.var.school.establishmentOf(signedIn(c)).push }),
);

push.post('/notifications/push/abonnements', async (c) => {
  const { type, token } = await bodyOf(c);
  // Checked before the body's fields, so an establishment without push gives this answer even to a
  // malformed subscription.
  if (!c.var.school.establishmentOf(signedIn(c)).push) {
    refuse(409, 'PUSH_INACTIVE', 'Votre établissement n’envoie pas de notifications.');
  }
  if (type !== 'FCM' || typeof token !== 'string' || token === '') {
    refuse(400, 'SUBSCRIPTION_INVALID', 'Cet abonnement est mal formé.');
  }
  // A token has one owner. When another person signs up on the same device, they replace the
  // previous one, who no longer receives anything there.
  subscriptions(c.var.school).devices.set(token, signedIn(c).id);
  return nothing(c);
});

push.delete('/notifications/push/abonnements', async (c) => {
  const { type, token, motif } = await bodyOf(c);
  if (
    type !== 'FCM' ||
    typeof token !== 'string' ||
    !['UTILISATEUR', 'DECONNEXION'].includes(String(motif))
  ) {
    refuse(400, 'SUBSCRIPTION_INVALID', 'Ce retrait est mal formé.');
  }
  const { devices } = subscriptions(c.var.school);
  // Somebody who no longer owns the token removes nothing, yet gets the same answer. A late
  // withdrawal therefore does not cut off the device's next user.
  if (devices.get(token) === signedIn(c).id) devices.delete(token);
  return nothing(c);
});

// The set records who hides the contents, so enabled is its opposite and is true for anyone who
// never chose.
push.get('/notifications/push/contenu', (c) =>
  c.json({ enabled: !subscriptions(c.var.school).discreet.has(signedIn(c).id) }),
);

push.put('/notifications/push/contenu', async (c) => {
  const { enabled } = await bodyOf(c);
  const { discreet } = subscriptions(c.var.school);
  // Only a literal false hides the contents. Any other value, or none, shows them again.
  if (enabled === false) discreet.add(signedIn(c).id);
  else discreet.delete(signedIn(c).id);
  return nothing(c);
});
