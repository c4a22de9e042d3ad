/*
 * Checks for both loaders that a home fails while every read is waiting, and that a single answer
 * is enough to build it.
 */
import { expect, test } from 'vitest';
import type { DirectionSpace } from '../../../../core/rules/direction';
import { UserRights } from '../../../../core/rules/user_rights';
import type { ServerVerbs } from '../../../../core/server/api';
import { ApiException } from '../../../../core/server/api_exception';
import { STILL_WAITING } from '../../../../core/server/stale_reads';
import { loadAcademyHome, loadSchoolHome } from './home_load';

test.each([loadSchoolHome, loadAcademyHome])(
  '%o: a silent school makes no home without figures',
  async (load) => {
    // Starts empty, so each path requested throws as still waiting; adding an entry makes that
    // path answer on the next read.
    const answers = new Map<string, unknown>();
    const get = async (path: string) => {
      if (answers.has(path)) return answers.get(path);
      throw new ApiException(0, STILL_WAITING, '');
    };
    const read = () => load({ get } as ServerVerbs, { schoolId: 'a' } as DirectionSpace, new UserRights());
    await expect(read()).rejects.toThrow();
    answers.set('/api/v1/intentions/accueil', { today: '2026-12-30' });
    // The years are still waiting, but that problem stays in their own part.
    expect(await read()).toMatchObject({ home: { problem: null }, years: { problem: 'waiting' } });
  },
);
