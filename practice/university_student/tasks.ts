/*
 * Gathers what a student has to do from their guarantors, pieces, fees, unit choices and card.
 * Nothing is stored: each request reads the records again, so a task goes away with its cause. The
 * order of the returned array is the order of the tasks.
 */
import type { Asked } from '../frame';
import { linksOf } from '../records/guarantor_links';
import { isAdult } from '../records/pupil_files';
import { awaitsCard } from '../records/student_files';
import { isExpected, piecesOf } from '../records/student_pieces';
import { choicesOf, statusOf } from '../records/unit_choices';
import { feeAccountOf } from './fee_account';
import { myself } from './myself';

/** Without a place in the application, it is done at a desk of the university. */
const task = (kind: string, title: string, detail: string, place?: string) => ({
  ...{ kind, title, detail },
  ...(place && { action: { to: `/portail/${place}` } }),
});

/** What a student is asked to do. */
export function tasksOf(c: Asked) {
  const { school } = c.var;
  const me = myself(c);
  // A minor gets no such task, even with a link that is waiting.
  const deciding = isAdult(school, me) && linksOf(school, me).some(({ status }) => status === 'EN_ATTENTE');
  // The same test as for `toSend` in the list of pieces, so both give the same number.
  const pieces = piecesOf(school, me).filter(isExpected).length;
  const account = feeAccountOf(c, me);
  // The summary is read only once the account is known to be available.
  const late = account.available && account.summary.overdue > 0;
  const open = choicesOf(school, me).filter((choice) => statusOf(school, choice) === 'BROUILLON');
  // A source with nothing pending spreads an empty array. Drafts give one task per semester,
  // whereas pieces share a single one: '1 pièce à envoyer', '2 pièces à envoyer'.
  return [
    ...(deciding
      ? [task('GARANT', 'Un garant attend votre accord', 'Vous décidez de ce qu’il voit', 'garants')]
      : []),
    ...(pieces > 0
      ? [
          task(
            'PIECES',
            `${pieces} ${pieces > 1 ? 'pièces' : 'pièce'} à envoyer`,
            'Pour compléter mon dossier',
            'pieces',
          ),
        ]
      : []),
    ...(late ? [task('FRAIS', 'Une échéance est dépassée', 'Elle retient votre quitus', 'frais')] : []),
    ...open.map(({ semester }) =>
      task('UE', `Choisir mes options du semestre ${semester}`, 'Puis les envoyer', 'inscription-ue'),
    ),
    ...(awaitsCard(school, me)
      ? [task('CARTE', 'Retirer ma carte d’étudiant', 'Bureau 12, avec une pièce d’identité')]
      : []),
  ];
}
