/*
 * Lists a person's notification preferences and switches one on or off. The change is written on
 * the object that `personal` keeps for that person, so the next reading shows it.
 */
import { bodyOf, nothing, paths, personal, refuse } from '../frame';

/**
 * `enabled` is the person's choice, `schoolEnabled` the school's; the second decides whether the
 * first may change.
 */
const mine = personal(() => [
  { type: 'TRANSPORT_MONTEE', label: 'Montée dans le car', enabled: true, schoolEnabled: true },
  { type: 'TRANSPORT_DESCENTE', label: 'Descente du car', enabled: false, schoolEnabled: false },
  { type: 'NOUVELLE_NOTE', label: 'Nouvelle note', enabled: true, schoolEnabled: true },
]);

export const preferences = paths();

preferences.get('/me/notification-preferences', (c) => c.json(mine(c)));

preferences.put('/me/notification-preferences/:type', async (c) => {
  const preference = mine(c).find(({ type }) => type === c.req.param('type'));
  const { enabled } = await bodyOf(c);
  // The refusals have an order: unknown type, then a value that isn't true or false, then an alert
  // closed by the school. The last applies to switching off as well as on.
  if (!preference) refuse(404, 'NOT_FOUND', 'Cette alerte n’existe pas.');
  if (typeof enabled !== 'boolean') refuse(400, 'INVALID_BODY', '« enabled » doit être vrai ou faux.');
  if (!preference.schoolEnabled)
    refuse(403, 'CLOSED_BY_SCHOOL', 'L’établissement ne propose pas cette alerte.');
  preference.enabled = enabled;
  return nothing(c);
});
