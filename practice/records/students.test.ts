import { expect, test } from 'vitest';
import { createPracticeSchool } from '../school';
import { Visitor } from '../visitor';

interface UnitChoice {
  id: string;
  status: string;
  canEdit: boolean;
  rowVersion: number;
  groups: { units: { id: string; code: string; chosen: boolean; offer: { full: boolean } }[] }[];
}

test('the units that a student chooses reach the registrar, unless the registrar changed something meanwhile', async () => {
  const school = createPracticeSchool({ codes: ['univ-demo'] });
  const [student, registrar] = await Promise.all(
    ['etudiant', 'scolarite'].map((username) => new Visitor(school).signIn(username)),
  );
  const open = async () => {
    const { body } = await student!.ask<{ registrations: UnitChoice[] }>('GET', '/academy/portal/ped');
    return body.registrations[1]!;
  };
  const { id, ...before } = await open();
  const path = `/academy/portal/ped/${id}`;
  const choose = (rowVersion: number, ...options: string[]) =>
    student!.ask('PUT', `${path}/choices`, { rowVersion, options });
  const send = async () => {
    const { rowVersion } = await open();
    return student!.ask('POST', `${path}/submit`, { rowVersion, operationId: crypto.randomUUID() });
  };

  const pressed = new Request('https://school.test/practice/withdraw', {
    method: 'POST',
    body: new FormData(),
  });
  await school.fetch(pressed);
  expect((await choose(before.rowVersion, 'ue-304', 'ue-307', 'ue-310')).body.code).toBe(
    'ROW_VERSION_OUTDATED',
  );
  const { rowVersion, groups } = await open();
  expect(groups.flatMap(({ units }) => units).filter(({ chosen }) => chosen)).toEqual([]);
  expect((await choose(rowVersion, 'ue-305')).body.code).toBe('UNIT_FULL');
  expect((await choose(rowVersion, 'ue-304', 'ue-308')).status).toBe(200);
  expect((await send()).body.code).toBe('CHOICE_MISSING');
  await choose(rowVersion + 1, 'ue-304', 'ue-308', 'ue-310');
  expect((await send()).status).toBe(200);

  const list = '/academy/ped-registrations?schoolId=uni-1&yearId=annee&tab=A_VALIDER&limit=500';
  const { body: waiting } = await registrar!.ask<{ rows: { id: string }[] }>('GET', list);
  expect(waiting.rows).toContainEqual(expect.objectContaining({ id, semester: 3, credits: 30 }));
  const decision = { ids: [id], decision: 'VALIDER', operationId: crypto.randomUUID() };
  await registrar!.ask('POST', '/academy/ped-registrations/decide', decision);
  expect(await open()).toMatchObject({ status: 'VALIDEE', canEdit: false });
  const { body: news } = await student!.ask<{ type: string }[]>('GET', '/me/notifications');
  expect(news[0]).toMatchObject({ type: 'ACAD_INSCRIPTION_UE' });
});
