import type { Asked } from '../frame';
import { awaitsCard } from '../records/student_files';
import { isExpected, piecesOf } from '../records/student_pieces';
import { choicesOf, sentChoice } from '../records/unit_choices';
import { myself } from './myself';

/** What a student is asked to do: each leads to where it is done, or to a desk of the university. */
export function tasksOf(c: Asked) {
  const { school } = c.var;
  const me = myself(c);
  const open = choicesOf(school, me).filter((choice) => !sentChoice(school, choice));
  const pieces = piecesOf(school, me).filter(isExpected).length;
  return [
    {
      kind: 'GARANT',
      title: 'Un garant attend votre accord',
      detail: 'Vous décidez de ce qu’il voit',
      action: { to: '/portail/garants' },
    },
    ...(pieces > 0
      ? [
          {
            kind: 'PIECES',
            title: pieces === 1 ? '1 pièce à envoyer' : `${pieces} pièces à envoyer`,
            detail: 'Pour compléter mon dossier',
            action: { to: '/portail/pieces' },
          },
        ]
      : []),
    {
      kind: 'FRAIS',
      title: 'Une échéance est dépassée',
      detail: 'Elle retient votre quitus',
      action: { to: '/portail/frais' },
    },
    ...open.map(({ semester }) => ({
      kind: 'UE',
      title: `Choisir mes options du semestre ${semester}`,
      detail: 'Puis les envoyer à votre responsable',
      action: { to: '/portail/inscription-ue' },
    })),
    ...(awaitsCard(school, me)
      ? [
          {
            kind: 'CARTE',
            title: 'Retirer ma carte d’étudiant',
            detail: 'Bureau 12, avec une pièce d’identité',
          },
        ]
      : []),
  ];
}
