/*
 * Shows hourly paid staff their contracts and records their agreement. The list and the document
 * only read; the signature sets signedAt, and from this one field follow the steps, the right to
 * accept and the count still to sign.
 */
import { handPage } from '../attachments';
import { yearLabel } from '../days';
import { type Asked, once, paths, refuse, textsOf } from '../frame';
import { francs, myVacationContracts, type VacationContract } from '../records/vacation_contracts';

/**
 * The hourly rate is held back as a number and appears as a label. Lines of 20 and 10 hours at
 * 5000 give 30 hours and a planned amount of 150000.
 */
function shown(c: Asked, { hourlyRate, ...contract }: VacationContract) {
  const totalHours = contract.lines.reduce((sum, { hours }) => sum + hours, 0);
  const signed = contract.signedAt !== null;
  return {
    ...contract,
    yearLabel: yearLabel(c.var.school),
    totalHours,
    hourlyRateLabel: francs(hourlyRate),
    plannedAmountLabel: francs(totalHours * hourlyRate),
    steps: [
      { state: 'done', label: 'Validé par la direction', detail: null },
      { state: signed ? 'done' : 'cur', label: 'Votre accord', detail: signed ? 'en ligne' : 'attendu' },
      { state: signed ? 'cur' : 'todo', label: 'Heures et paiement', detail: null },
    ],
    rights: { acceptOnline: !signed, download: true },
  };
}

/**
 * Searches the caller's own contracts, so the id of somebody else's gives the same 404 as an
 * unknown one.
 */
function named(c: Asked): VacationContract {
  const contract = myVacationContracts(c).find(({ id }) => id === c.req.param('id'));
  if (!contract) refuse(404, 'NOT_FOUND', 'Ce contrat n’existe pas.');
  return contract;
}

/** The contracts of who is paid by the hour: read, then agreed to. */
export const vacationContracts = paths();

vacationContracts.get('/vacation-contracts/mine', (c) => {
  const contracts = myVacationContracts(c);
  return c.json({
    items: contracts.map((contract) => shown(c, contract)),
    toSign: contracts.filter(({ signedAt }) => signedAt === null).length,
    signatureNotice: 'Votre accord en ligne vaut signature : il est daté et conservé avec le contrat.',
  });
});

vacationContracts.get('/vacation-contracts/:id/document', (c) => {
  const { ref, lines } = named(c);
  return handPage(
    `Contrat ${ref}`,
    lines.map(({ label, hours }) => `${label} : ${hours} h`),
  );
});

vacationContracts.post('/vacation-contracts/:id/signature', async (c) => {
  const contract = named(c);
  const { mode, operationId } = await textsOf(c, 'mode', 'operationId');
  // A wrong mode is refused before once sees the operationId.
  if (mode !== 'ACCORD_EN_LIGNE') refuse(400, 'INVALID_BODY', 'Ce mode de signature n’existe pas.');
  // The test for a signature belongs inside once: a repeat of the same operation gets its first
  // answer again, while a new operation on a signed contract gets the 409.
  return once(c, operationId, () => {
    if (contract.signedAt) refuse(409, 'ALREADY_SIGNED', 'Ce contrat est déjà signé.');
    contract.signedAt = c.var.school.now().toISOString();
    return { signedAt: contract.signedAt };
  });
});
