/*
 * Takes problem reports, lists them with readable statuses, and plays the support team that
 * answers them. The paths that touch reports go through mine, which hands over the caller's own
 * list after settling the answers that have come due. A new report starts as NOUVEAU with a due
 * time in answerDue; the first read from that time on turns it into RESOLU. A reply then closes it
 * or sends it back to EN_COURS. Nothing runs on a timer: time counts only when someone asks.
 */
import { type Asked, bodyOf, type JsonObject, once, paths, personal, refuse, textsOf } from '../frame';
import type { Person } from '../people';
import type { SchoolState } from '../state';

export const support = paths();

/** The last one is there for devices that don't know it yet. */
const CATEGORIES = [
  { code: 'CONNEXION', label: 'Connexion' },
  { code: 'AFFICHAGE', label: 'Affichage' },
  { code: 'DONNEES', label: 'Données fausses' },
  { code: 'DOCUMENT', label: 'Document' },
  { code: 'PAIEMENT', label: 'Paiement' },
  { code: 'LENTEUR', label: 'Lenteur' },
  { code: 'AUTRE', label: 'Autre chose' },
  { code: 'TRANSPORT', label: 'Transport scolaire' },
];

/**
 * The order of the keys matters: earlierReports derives ids, numbers, dates and categories from
 * it, so a status inserted in the middle shifts those after it. There must be at least as many
 * categories as statuses.
 */
const STATUSES: Record<string, string> = {
  NOUVEAU: 'Nouveau',
  EN_COURS: 'En cours',
  EN_ATTENTE: 'En attente de votre réponse',
  RESOLU: 'Résolu',
  CLOS: 'Clos',
  TRANSMIS: 'Transmis à l’équipe technique',
};

interface Report {
  id: string;
  number: string;
  status: string;
  categoryLabel: string;
  createdAt: string;
  lastReply?: { comment: string };
}

/** The newest first. */
const reports = personal(earlierReports);

/** When support answers a report made here, on the school's clock: soon enough to be seen while trying. */
const answerDue = new WeakMap<Report, number>();
const ANSWER_TIME = 30_000;

/** One in every status for the parent and the teacher of each school, none for the others. */
function earlierReports(school: SchoolState, { username }: Person): Report[] {
  if (username !== 'parent' && username !== 'enseignant') return [];
  const replies: Record<string, string> = {
    EN_ATTENTE: 'Sur quel téléphone le voyez-vous ?',
    RESOLU: 'Corrigé ce matin : la page s’affiche de nouveau.',
  };
  // With EN_ATTENTE at index 2, the parent gets sig-parent-3, numbered SIG-102, under « Données
  // fausses », dated two days ago.
  return Object.keys(STATUSES).map((status, index) => ({
    id: `sig-${username}-${index + 1}`,
    number: `SIG-${100 + index}`,
    status,
    categoryLabel: CATEGORIES[index]!.label,
    createdAt: status === 'TRANSMIS' ? 'hier' : `${school.day(-index)}T14:05:00.000Z`,
    ...(replies[status] && { lastReply: { comment: replies[status] } }),
  }));
}

support.get('/support/categories', (c) => c.json(CATEGORIES));

support.get('/support/reports/mine', (c) =>
  c.json(mine(c).map((report) => ({ ...report, statusLabel: STATUSES[report.status] }))),
);

support.post('/support/reports', async (c) => {
  const body = await bodyOf(c);
  return once(c, body.operationId, () => {
    const category = CATEGORIES.find((one) => one.code === body.category);
    if (!category) refuse(400, 'CATEGORY_UNKNOWN', 'Cette catégorie n’existe pas.');
    checkReport(body);
    // Counted before the report is added: a parent who starts with six gets SIG-206, then SIG-207.
    // Earlier reports stop at SIG-105, so the two series don't meet.
    const number = `SIG-${200 + mine(c).length}`;
    const now = c.var.school.now();
    const report: Report = {
      id: crypto.randomUUID(),
      number,
      status: 'NOUVEAU',
      categoryLabel: category.label,
      createdAt: now.toISOString(),
    };
    mine(c).unshift(report);
    answerDue.set(report, now.getTime() + ANSWER_TIME);
    return { number };
  });
});

function checkReport({ description, channel, tech, screenshot, screenshotConfirmed }: JsonObject): void {
  const length = typeof description === 'string' ? description.trim().length : 0;
  if (length < 5 || length > 2000)
    refuse(400, 'DESCRIPTION_INVALID', 'Décrivez le problème en 5 à 2000 caractères.');
  const known = ['appVersion', 'screen', 'os', 'viewport', 'language'];
  if (channel !== 'MOBILE' || !known.every((name) => typeof (tech as JsonObject)?.[name] === 'string')) {
    refuse(400, 'INVALID_BODY', 'Les informations techniques du signalement sont incomplètes.');
  }
  if (screenshot === undefined) return;
  if (screenshotConfirmed !== true)
    refuse(400, 'SCREENSHOT_NOT_CONFIRMED', 'Confirmez ce que montre la capture.');
  // atob gives one character per byte, so the pattern compares the first bytes of the file and the
  // length is its decoded size, not that of the base64 text.
  const image = atob(String((screenshot as JsonObject).contentBase64));
  if (!/^(\xff\xd8\xff|\x89PNG)/.test(image) || image.length > 1_500_000) {
    refuse(400, 'SCREENSHOT_INVALID', 'La capture doit être une image JPEG ou PNG de 1,5 Mo au plus.');
  }
}

support.post('/support/reports/:id/reply', async (c) => {
  const { comment } = await textsOf(c, 'comment');
  const { action } = await bodyOf(c);
  const report = mine(c).find(({ id }) => id === c.req.param('id'));
  if (!report) refuse(404, 'NOT_FOUND', 'Ce signalement n’existe pas.');
  // Waiting reports take a comment without an action, resolved ones need CONFIRM or REOPEN, and
  // other statuses accept nothing. Since mine ran first, a report whose answer is due already
  // counts as RESOLU here.
  const expected = { EN_ATTENTE: [undefined], RESOLU: ['CONFIRM', 'REOPEN'] }[report.status] ?? [];
  if (comment.trim() === '' || !(expected as unknown[]).includes(action)) {
    refuse(409, 'REPLY_NOT_EXPECTED', 'Ce signalement n’attend pas cette réponse.');
  }
  report.status = action === 'CONFIRM' ? 'CLOS' : 'EN_COURS';
  if (action !== 'CONFIRM') report.lastReply = { comment: 'Merci, nous regardons.' };
  return c.json({
    status: report.status,
    statusLabel: STATUSES[report.status],
    lastReply: report.lastReply ?? null,
  });
});

function mine(c: Asked): Report[] {
  const own = reports(c);
  for (const report of own) {
    const due = answerDue.get(report);
    if (due === undefined || c.var.school.now().getTime() < due) continue;
    // Forgotten once applied; otherwise a report reopened to EN_COURS would jump back to RESOLU at
    // the next read.
    answerDue.delete(report);
    Object.assign(report, {
      status: 'RESOLU',
      lastReply: { comment: 'C’est corrigé : regardez à nouveau.' },
    });
  }
  return own;
}
