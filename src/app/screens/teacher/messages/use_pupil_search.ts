import { useRef, useState } from 'react';
import type { ServerVerbs } from '../../../../core/server/api';
import { ApiException } from '../../../../core/server/api_exception';
import { messagingStudents } from '../../../../core/server/endpoints/conversations';
import { myTeaching, type TaughtCourse, type Teaching } from '../../../../core/server/endpoints/teacher';
import { objects, text } from '../../../../core/server/readers';
import { useAnswer } from '../../../exchange/use_answer';
import type { AppState } from '../../../state/app_state';

/** The pupils whose families this person may write to. Each search asks again for what an earlier one did not get. */
export function usePupilSearch(app: AppState, wanted: boolean) {
  const [typed, setTyped] = useState('');
  const [asked, setAsked] = useState({ times: 0, q: '' });
  const school = useRef<string>(null);
  const found = useAnswer(app, wanted ? `${asked.times} ${asked.q}` : null, async (api) => {
    school.current ??= (await schoolTaughtIn(api)) ?? app.direction?.schoolId ?? null;
    return school.current === null ? [] : messagingStudents(api, school.current, asked.q);
  });
  const search = () => setAsked(({ times }) => ({ times: times + 1, q: typed.trim() }));
  return { typed, setTyped, search, found };
}

/** None for whoever teaches no class: a head of establishment may not even have a staff file. */
async function schoolTaughtIn(api: ServerVerbs): Promise<string | null> {
  const { courses } = await myTeaching(api).catch((failure: unknown): Teaching => {
    if (failure instanceof ApiException && failure.status === 404) return {};
    throw failure;
  });
  const schools = objects<TaughtCourse>(courses).map(({ schoolId }) => text(schoolId));
  return schools.find((id) => id !== '') ?? null;
}
