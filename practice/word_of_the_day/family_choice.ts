/*
 * Lets a guardian read and change whether a child gets the word of the day. Both paths pass
 * through `decidedChild`, so a relative can neither change the choice nor read it.
 */
import { demandChild } from '../family/children';
import { type Asked, bodyOf, paths, refuse, signedIn } from '../frame';
import { chooseWord, wordChoiceOf } from '../records/family_words';

/** The legal guardians decide whether a child reads the word of the day. */
export const familyChoice = paths();

function decidedChild(c: Asked) {
  const child = demandChild(c, c.req.param('id'));
  if (signedIn(c).relative) {
    refuse(403, 'GUARDIAN_ONLY', 'Seuls les responsables légaux décident du mot du jour.');
  }
  return child;
}

familyChoice.get('/me/children/:id/mot-du-jour', (c) =>
  c.json(wordChoiceOf(c.var.school, decidedChild(c).studentId)),
);

familyChoice.put('/me/children/:id/mot-du-jour', async (c) => {
  const { studentId } = decidedChild(c);
  const { enabled } = await bodyOf(c);
  // Text such as 'false' would count as true, so only real booleans pass.
  if (typeof enabled !== 'boolean') refuse(400, 'INVALID_BODY', '« enabled » doit être vrai ou faux.');
  if (!wordChoiceOf(c.var.school, studentId).schoolEnabled) {
    refuse(409, 'NOT_OFFERED', 'L’établissement ne propose pas le mot du jour à cet enfant.');
  }
  chooseWord(c.var.school, studentId, enabled);
  // Read again, so that the answer shows what was recorded.
  return c.json(wordChoiceOf(c.var.school, studentId));
});
