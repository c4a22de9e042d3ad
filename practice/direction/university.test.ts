/*
 * Drives a practice university through signed-in visitors, each test on a school of its own, so no
 * state passes between them. The first test reads the coverage as president, allocates an
 * uncovered teaching twice under one operation id, then reads the coverage again. The second lets
 * the registrar decide on three registrations at once, then warn the president about one that was
 * refused.
 */
import { expect, test } from 'vitest';
import { createPracticeSchool } from '../school';
import { Visitor } from '../visitor';

const SCHOOL = 'schoolId=uni-1';

interface Coverage {
  units: { lines: Record<string, unknown>[] }[];
  summary: { uncovered: number };
}

test('a lecturer is given a teaching once, also when the first answer was lost', async () => {
  const school = createPracticeSchool({ codes: ['univ-demo'] });
  const president = await new Visitor(school).signIn('presidence');
  const lecturer = await new Visitor(school).signIn('vacataire');
  const read = async () =>
    (await president.ask<Coverage>('GET', `/academy/enseignements/couverture?${SCHOOL}&cohortId=uni-cl-1`))
      .body;
  const before = await read();
  // The practice data must hold at least one uncovered line; without it the destructuring below
  // throws.
  const free = before.units.flatMap(({ lines }) => lines).find(({ state }) => state === 'SANS_ENSEIGNANT')!;
  const { elementId, sessionType, groupId } = free;
  const path = '/academy/vacations/allocations';
  const allocation = {
    ...{ schoolId: 'uni-1', yearId: 'annee', classId: 'uni-cl-1', elementId, sessionType, groupId },
    ...{ staffId: 'uni-vacataire', label: 'EC12', plannedHours: 1.5, groups: 1 },
    operationId: crypto.randomUUID(),
  };
  // Must come before the post it applies to. The `catch` below absorbs that failure, so the same
  // request can be sent again.
  school.control.loseAnswer(`POST /api/v1${path}`);
  await president.ask('POST', path, allocation).catch(() => 'lost');
  // The same object goes out, operation id included, so this is a repeat and not a second
  // allocation: the uncovered count must fall by one, not two, and the lecturer must have one
  // notification.
  expect((await president.ask('POST', path, allocation)).status).toBe(200);

  const after = await read();
  expect(after.summary.uncovered).toBe(before.summary.uncovered - 1);
  const given = after.units
    .flatMap(({ lines }) => lines)
    .find(
      (line) => line.elementId === elementId && line.sessionType === sessionType && line.groupId === groupId,
    );
  expect(given).toMatchObject({ state: 'ATTRIBUE', plannedHours: 1.5 });
  const { body: news } = await lecturer.ask<object[]>('GET', '/me/notifications');
  expect(news).toHaveLength(1);
});

test('the registrar validates what has no serious alert and was prepared by somebody else', async () => {
  const school = createPracticeSchool({ codes: ['univ-demo'] });
  const [registrar, president] = await Promise.all(
    ['scolarite', 'presidence'].map((username) => new Visitor(school).signIn(username)),
  );
  const ids = ['uni-el-2', 'uni-el-5', 'uni-el-11'].map((id) => `inscription-${id}`);
  const decision = { ids, decision: 'VALIDER', operationId: crypto.randomUUID() };
  const { body } = await registrar!.ask('POST', '/academy/ped-registrations/decide', decision);
  // Results are matched by position: uni-el-2 passes and the two others are refused, hence `done:
  // 1`.
  expect(body).toMatchObject({ done: 1, results: [{ ok: true }, { ok: false }, { ok: false }] });

  const warned = { objet: 'INSCRIPTION_UE', id: ids[1]!, destinataire: 'uni-presidence' };
  expect((await registrar!.ask('POST', '/prevenir', warned)).body).toMatchObject({ sent: true });
  expect((await registrar!.ask('POST', '/prevenir', warned)).body).toMatchObject({ sent: false });
  const { body: news } = await president!.ask('GET', '/me/notifications');
  expect(news).toMatchObject([{ type: 'PREVENIR_INSCRIPTION_UE' }]);
});
