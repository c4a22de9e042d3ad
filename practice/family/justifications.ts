import { receive } from '../attachments';
import { addDays, isDay } from '../days';
import { bodyOf, type JsonObject, memory, once, paths, refuse } from '../frame';
import { marksOf } from '../records/roll_calls';
import type { SchoolState } from '../state';
import { demandChild, mayRead, myChildren } from './children';

const CATEGORIES: Record<string, string> = {
  MALADIE: 'Raison de santé',
  FAMILLE: 'Raison familiale',
  TRANSPORT: 'Transport',
  RELIGIEUX: 'Fête religieuse',
  CONVOCATION: 'Convocation officielle',
  AUTRE: 'Autre motif',
};

interface Justification {
  ref: string;
  studentId: string;
  category: string;
  fromDay: string;
  toDay: string;
  status: 'DEPOSE' | 'VALIDE' | 'REFUSE' | 'COMPLEMENT_DEMANDE';
  decisionReason?: string;
}

/** The newest first. Each school begins with one in every status, for its busiest pupil. */
const justifications = memory((school) =>
  school.establishments.flatMap(({ prefix }): Justification[] => {
    const studentId = `${prefix}-el-1`;
    const sent = (number: number, ago: number, days: number) => ({
      ref: `JUS-${number}`,
      studentId,
      fromDay: school.day(-ago),
      toDay: school.day(days - 1 - ago),
    });
    return [
      { ...sent(104, 6, 1), category: 'MALADIE', status: 'DEPOSE' },
      {
        ...sent(103, 10, 1),
        category: 'TRANSPORT',
        status: 'COMPLEMENT_DEMANDE',
        decisionReason: 'Joignez le billet du car, s’il vous plaît.',
      },
      { ...sent(102, 15, 2), category: 'MALADIE', status: 'VALIDE' },
      {
        ...sent(101, 48, 1),
        category: 'AUTRE',
        status: 'REFUSE',
        decisionReason: 'Un anniversaire ne justifie pas une absence.',
      },
    ];
  }),
);

export function pendingJustifications(school: SchoolState, studentId: string): number {
  const mine = justifications(school).filter((one) => one.studentId === studentId);
  return mine.filter(({ status }) => status === 'DEPOSE').length;
}

export const absences = paths();

absences.get('/me/justifications', (c) => {
  const ids = myChildren(c)
    .filter((child) => mayRead(child, 'presences'))
    .map(({ studentId }) => studentId);
  const mine = justifications(c.var.school).filter(({ studentId }) => ids.includes(studentId));
  return c.json(mine.map((one) => ({ ...one, categoryLabel: CATEGORIES[one.category] })));
});

absences.post('/me/justifications', async (c) => {
  const body = await bodyOf(c);
  return once(c, body.operationId, () => {
    const { school } = c.var;
    const child = demandChild(c, body.studentId, 'presences');
    const { fromDay, toDay, category } = readJustification(school, body);
    const known = justifications(school);
    const ref = `JUS-${101 + known.length}`;
    known.unshift({ ref, studentId: child.studentId, category, fromDay, toDay, status: 'DEPOSE' });
    const covered = marksOf(school, child).filter(
      ({ day, status }) => status === 'ABSENT' && day >= fromDay && day <= toDay,
    );
    const warning =
      category === 'MALADIE' && !body.file && toDay >= addDays(fromDay, 2)
        ? 'Au-delà de deux jours, l’établissement demande un certificat médical.'
        : null;
    return { ref, absencesCovered: covered.length, warning };
  });
});

function readJustification(school: SchoolState, { fromDay, toDay, category, comment, file }: JsonObject) {
  if (!isDay(fromDay) || !isDay(toDay)) {
    refuse(400, 'INVALID_BODY', 'Les jours de l’absence sont attendus.');
  }
  if (toDay < fromDay) refuse(400, 'DAYS_INVALID', 'Le dernier jour précède le premier.');
  if (fromDay < school.day(-121) || toDay > school.day(61)) {
    refuse(400, 'DAYS_INVALID', 'Ces jours sont trop loin d’aujourd’hui.');
  }
  if (typeof category !== 'string' || !CATEGORIES[category]) {
    refuse(400, 'CATEGORY_UNKNOWN', 'Ce motif n’existe pas.');
  }
  if (typeof comment === 'string' && comment.length > 1000) {
    refuse(400, 'COMMENT_TOO_LONG', 'Les précisions tiennent en 1000 caractères.');
  }
  if (file) receive(file);
  return { fromDay, toDay, category };
}
