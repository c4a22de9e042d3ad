/*
 * Checks the texts drawn from a student's file with tables of small files and what each must give.
 * The first table covers the choice of registration and the wording, the second who may print a
 * card, the third the balance and the certificates of a departure. Rows of the first table list
 * only the facts they are about, since toMatchObject ignores the other ones.
 */
import { expect, test } from 'vitest';
import type { StudentFile } from '../../../../core/server/endpoints/student_files';
import { printableCard, studentFacts, transferFacts } from './student_facts';

/**
 * Only the year differs between two of these, so nothing but the year can decide which one is
 * kept.
 */
const ofYear = (yearId: string) => ({ yearId, semester: 1, credits: 30, statusLabel: 'Validée' });
/**
 * Has no status; the rows that use it add one.
 */
const registration = { yearId: 'a', level: 'L1', levelLabel: 'Licence 1', programName: 'Droit' };
const validated = { ...registration, status: 'VALIDEE', validatedAt: '2025-10-02' };

// In the first row the registration of year b is cancelled and passed over, so the one of year a
// stands and only the units of year a remain. With no registration there is no year to filter by,
// and both choices stay: `length: 2` checks their number alone.
test.each<[string, StudentFile, object]>([
  [
    'the first registration that stands, with its own year',
    {
      student: { sex: 'F', matricule: '12', birthDate: '2004-01-31' },
      registrations: [{ ...registration, yearId: 'b', status: 'ANNULEE' }, validated],
      pedRegistrations: [ofYear('b'), ofYear('a')],
    },
    {
      programLine: 'Licence 1 Droit · 12',
      identity: 'Née le 31/01/2004',
      chip: 'Inscrite',
      registered: 'validée le 02/10/2025',
      units: [{ label: 'UE du semestre 1', value: '30 crédits · validée' }],
    },
  ],
  [
    'a registration that waits',
    { student: { sex: 'M' }, registrations: [{ ...registration, status: 'EN_ATTENTE' }] },
    { chip: 'À valider', registered: 'à valider', mention: 'Droit · L1' },
  ],
  [
    'no registration, and then the choices of every year',
    { student: { matricule: '12' }, pedRegistrations: [ofYear('a'), ofYear('b')] },
    { programLine: '12', chip: '', mention: '', registered: undefined, units: { length: 2 } },
  ],
  [
    'a departure before all else',
    { student: { sex: 'F', status: 'TRANSFERE' }, registrations: [validated] },
    { chip: 'Transférée' },
  ],
])('a student’s file tells %s', (_, file, facts) => {
  expect(studentFacts(file)).toMatchObject(facts);
});

/**
 * Its status doesn't block printing, so for this card the right to print and a departure decide
 * alone, until a row changes the status.
 */
const card = { id: 'c1', number: 'U-17', status: 'A_IMPRIMER' };

test.each<[string, StudentFile, boolean]>([
  ['that waits for it', { badge: card, canPrintCard: true }, true],
  ['without the right to it', { badge: card }, false],
  ['of who left', { badge: card, canPrintCard: true, student: { status: 'TRANSFERE' } }, false],
  ['that is lost', { badge: { ...card, status: 'PERDU' }, canPrintCard: true }, false],
  ['without an identifier', { badge: { status: 'ACTIF' }, canPrintCard: true }, false],
  ['that was never made', { canPrintCard: true }, false],
])('a card %s is printed or not', (_, file, printed) => {
  expect(printableCard(file)).toEqual(printed ? { id: 'c1', number: 'U-17' } : null);
});

// Zero and a missing amount must read differently: 0 is a known balance with nothing owed, while
// an absent one is "non communiqué". A revoked certificate stays in the list with its mark.
test.each([
  [{ remainingAtDecision: 0 }, 'aucun impayé', 'pas encore délivrée'],
  [
    { remainingAtDecision: 12500, attestations: [{ number: 'A1', status: 'REVOQUE' }, { number: 'A2' }] },
    'impayé signalé',
    'A1 (révoquée), A2',
  ],
  [{}, 'non communiqué', 'pas encore délivrée'],
])('a departure with %o', (transfer, owed, attestations) => {
  const values = transferFacts(transfer).map(({ value }) => value);
  // Relies on the balance and the certificates being the last two lines of transferFacts; a line
  // added after them would break this.
  expect(values.slice(-2)).toEqual([owed, attestations]);
});
