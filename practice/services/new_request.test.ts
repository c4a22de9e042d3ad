/*
 * Follows one library request through the places where a family meets it: the overview, the list
 * of requests and the notifications. The three are counted before, after a draft and after a sent
 * request, once in an ordinary school and once in a group of schools, which records no
 * notification.
 */
import { expect, test } from 'vitest';
import { createPracticeSchool } from '../school';
import { Visitor } from '../visitor';

type Entries = Record<string, unknown>[];

test.each([
  ['palmiers', 'pal-el-30', 'RECORDED'],
  ['savanes', 'sav-el-30', 'DISABLED'],
])('%s shows what a family asked wherever it belongs', async (code, studentId, acknowledged) => {
  const parent = await new Visitor(createPracticeSchool({ codes: [code] })).signIn('parent');
  const entries = async (path: string) => (await parent.ask<Entries>('GET', path)).body;
  // Counts are compared with the first ones rather than with fixed numbers, so the sample data may
  // grow without breaking the test.
  const count = async () => {
    const children = await entries('/me/service-requests/overview');
    const services = children.find(({ id }) => id === studentId)!.services as Entries;
    return {
      inProgress: (services.find(({ service }) => service === 'BIBLIOTHEQUE')!.requests as Entries).length,
      listed: (await entries('/me/service-requests')).length,
      told: (await entries('/me/notifications')).length,
    };
  };
  // A fresh operationId each time keeps the second request from passing for a repeat of the first.
  // `more` comes last and can add or replace members.
  const ask = (draft: boolean, more?: object) =>
    parent.ask('POST', '/me/service-requests', {
      studentId,
      service: 'BIBLIOTHEQUE',
      operation: 'DESINSCRIPTION',
      payload: { startsOn: '2026-03-02', reason: 'Déménagement', activityId: null, info: null },
      attachments: [],
      draft,
      operationId: crypto.randomUUID(),
      ...more,
    });

  const { inProgress, listed, told } = await count();
  expect((await ask(true)).body.status).toBe('BROUILLON');
  // A draft is listed, but it is neither in progress nor announced.
  expect(await count()).toEqual({ inProgress, listed: listed + 1, told });
  expect((await ask(false)).body.notifications).toMatchObject([{ status: acknowledged }]);
  // Two more than at the start, because the draft stays in the list beside the request that was
  // sent.
  expect(await count()).toEqual({
    inProgress: inProgress + 1,
    listed: listed + 2,
    told: acknowledged === 'RECORDED' ? told + 1 : told,
  });
  // Leaving a service asks for no consent, so even a `true` is one member too many.
  expect((await ask(false, { parentalConsent: true })).body.code).toBe('CONSENT_INVALID');
});
