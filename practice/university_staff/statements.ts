/*
 * Words a lecturer's service statements for display and serves the printable page for one month.
 * The labels and amounts are worked out on each call from the stored equivalent hours, so page and
 * list show the same sum. The lecturer's home page uses the exported functions too.
 */
import { handPage } from '../attachments';
import { paths, refuse, signedIn } from '../frame';
import { HOURLY_RATE, type ServiceStatement, statementsOf } from '../records/service_statements';
import { francs } from '../records/vacation_contracts';

const STATUS_LABELS: Record<ServiceStatement['status'], string> = {
  PROVISOIRE: 'En préparation',
  TRANSMIS: 'Transmis à la comptabilité',
  VALIDE: 'Validé',
  RENVOYE: 'Renvoyé',
};

/** "Mars 2025" */
export function monthLabel({ month }: ServiceStatement): string {
  // Noon local time keeps the date clear of midnight, where a clock change could move it to the
  // day before and so to another month.
  const label = new Date(`${month}T12:00:00`).toLocaleDateString('fr-FR', { month: 'long', year: 'numeric' });
  return label.charAt(0).toUpperCase() + label.slice(1);
}

/**
 * The amount follows eqTd, the equivalent hours, and not the hours given, so the two figures of a
 * statement needn't be in step with the rate.
 */
export const shownStatement = (statement: ServiceStatement) => ({
  id: statement.id,
  periodLabel: monthLabel(statement),
  eqTd: statement.eqTd,
  amountLabel: francs(statement.eqTd * HOURLY_RATE),
  status: statement.status,
  statusLabel: STATUS_LABELS[statement.status],
  returnReason: statement.returnReason,
});

/**
 * The steps are fixed: they show the department's validation as current whatever the status of the
 * statement. Callers should pass the month in progress.
 */
export function inProgress(statement: ServiceStatement) {
  return {
    ...shownStatement(statement),
    totals: { hours: statement.hours },
    hasMemoire: true,
    steps: [
      { state: 'done', label: 'Séances confirmées', detail: 'par vous ou par le département' },
      { state: 'cur', label: 'Validation du département', detail: 'à la fin du mois' },
      { state: 'todo', label: 'Validation de la direction' },
      { state: 'todo', label: 'Transmission à la comptabilité', detail: 'qui fait le paiement' },
    ],
  };
}

/** The document that a lecturer keeps of a month's hours. */
export const statements = paths();

statements.get('/academy/vacations/statements/:id/memoire', (c) => {
  // Searches only this lecturer's statements, so another's id is answered like an unknown one.
  const statement = statementsOf(c.var.school, signedIn(c)).find(({ id }) => id === c.req.param('id'));
  if (!statement) refuse(404, 'NOT_FOUND', 'Cet état de service n’est pas le vôtre.');
  const { hours, eqTd } = statement;
  // At most two decimals, written the French way: 12.5 becomes "12,5" and 12 stays "12".
  const shown = (one: number) => one.toLocaleString('fr-FR', { maximumFractionDigits: 2 });
  const lines = [`${shown(hours)} h, soit ${shown(eqTd)} h éq. TD`, `${francs(eqTd * HOURLY_RATE)} brut`];
  // monthLabel starts with a capital, which is undone here because the month stands inside the
  // title.
  const title = `Mémoire de vacation ${monthLabel(statement).toLowerCase()}`;
  return handPage(title, lines);
});
