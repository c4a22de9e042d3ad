import type { Asked } from '../frame';
import { awaitsCard } from '../records/student_files';
import { choicesOf, sentChoice } from '../records/unit_choices';
import { myself } from './myself';

/** What a student is asked to do: each leads to where it is done, or to a desk of the university. */
export function tasksOf(c: Asked) {
  const { school } = c.var;
  const me = myself(c);
  const open = choicesOf(school, me).filter((choice) => !sentChoice(school, choice));
  return [
    {
      kind: 'GARANT',
      title: 'Un garant attend votre accord',
      detail: 'Vous décidez de ce qu’il voit',
      action: { to: '/portail/garants' },
    },
    {
      kind: 'PIECES',
      title: '3 pièces à envoyer',
      detail: 'Demandées par la scolarité',
      action: { to: '/portail/pieces' },
    },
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
