/*
 * Shows a student the people linked to their fees and lets them accept, refuse or revoke each
 * access. The allowed moves are in the DECISIONS table, and the POST route checks a request
 * against it before it changes the status of the link. Both routes search only the links of the
 * student who asks.
 */
import { bodyOf, once, paths, refuse } from '../frame';
import { type GuarantorLink, linksOf, rightsLabels } from '../records/guarantor_links';
import { isAdult } from '../records/pupil_files';
import { myself } from './myself';

const STATUS_LABELS: Record<GuarantorLink['status'], string> = {
  EN_ATTENTE: 'À décider',
  ACCORDE: 'Autorisé',
  REFUSE: 'Refusé',
  RETIRE: 'Retiré',
};

export const KIND_LABELS = { GARANT: 'Garant', PAYEUR: 'Payeur' };

/**
 * Keyed by the last part of the path. Each decision has a single starting status, and none starts
 * from REFUSE or RETIRE, so those two are final here.
 */
const DECISIONS: Record<string, { from: GuarantorLink['status']; to: GuarantorLink['status'] }> = {
  accept: { from: 'EN_ATTENTE', to: 'ACCORDE' },
  refuse: { from: 'EN_ATTENTE', to: 'REFUSE' },
  revoke: { from: 'ACCORDE', to: 'RETIRE' },
};

/** Who may see the fees of the student who asks. */
export const guarantors = paths();

guarantors.get('/academy/portal/guarantors', (c) => {
  const { school } = c.var;
  const me = myself(c);
  const adult = isAdult(school, me);
  const rights =
    'Un garant ou un payeur ne voit que vos frais et vos reçus, et seulement si vous l’autorisez.';
  return c.json({
    notes: {
      rights: adult ? rights : `${rights} Vous pourrez le faire à votre majorité.`,
      revoke: 'Vous pouvez retirer un accès à tout moment.',
    },
    adult,
    enabled: true,
    links: linksOf(school, me).map((link) => {
      const { id, guardianName, status, kind } = link;
      return {
        ...{ id, guardianName, status },
        statusLabel: STATUS_LABELS[status],
        kindLabel: KIND_LABELS[kind],
        rightsLabel: rightsLabels(link).join(', '),
      };
    }),
  });
});

guarantors.post('/academy/portal/guarantors/:id/:decision', async (c) => {
  const { operationId } = await bodyOf(c);
  return once(c, operationId, () => {
    const { school } = c.var;
    const me = myself(c);
    const link = linksOf(school, me).find(({ id }) => id === c.req.param('id'));
    const decision = DECISIONS[c.req.param('decision')];
    if (!link || !decision) refuse(404, 'NOT_FOUND', 'Cet accès n’existe pas.');
    // Accepting twice under two operations ends here: the link is already ACCORDE, while accept
    // starts from EN_ATTENTE.
    if (link.status !== decision.from) refuse(409, 'ALREADY_DECIDED', 'Cet accès a déjà changé.');
    // Only accept leads to ACCORDE, so the age matters for that decision alone; refusing and
    // revoking pass without it.
    if (decision.to === 'ACCORDE' && !isAdult(school, me)) {
      refuse(403, 'MINOR', 'Un étudiant mineur ne décide pas de cet accès.');
    }
    // Written on the object that linksOf returned, so the change lasts only if that object is the
    // record itself and not a copy.
    link.status = decision.to;
    return { status: link.status };
  });
});
