import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isOffline } from '../../../core/server/api_exception';
import { type Courses, myCours } from '../../../core/server/endpoints/pupil';
import { useReadAgain } from '../../exchange/use_read_again';
import type { AppState } from '../../state/app_state';
import { useLatest } from '../../use_latest';
import type { CourseCopies } from './course_copies';
import { renewCopies } from './renew_copies';

interface Loaded {
  /** Null while the first answer is awaited, and after a failure. */
  courses: Courses | null;
  /** There is no network: these are the courses as last kept. */
  offline: boolean;
  failure: unknown;
}

const awaited: Loaded = { courses: null, offline: false, failure: null };

/** The list of course documents: at once as it was kept, then as the school gives it. */
export function useCourses(app: AppState, copies: CourseCopies, academy: boolean) {
  const [loaded, setLoaded] = useState<Loaded>({ ...awaited, courses: copies.list });
  const begin = useLatest();
  const begun = useRef<number | null>(null);

  const load = async () => {
    const latest = begin();
    begun.current = performance.now();
    const { api } = app;
    try {
      const courses = await myCours(api!);
      void copies.keep(api, (store) => store.saveList(courses));
      if (!latest()) return;
      setLoaded({ ...awaited, courses });
      void renewCopies(app, copies, courses, academy);
    } catch (failure) {
      if (latest()) setLoaded(({ courses }) => afterFailure(failure, courses ?? copies.list));
    }
  };
  const retry = () => {
    setLoaded(awaited);
    void load();
  };
  const loadFirst = useEffectEvent(load);
  useEffect(() => void loadFirst(), []);
  const { offline, failure } = loaded;
  useReadAgain(load, { begun: () => begun.current, missed: offline || isOffline(failure) });
  return { ...loaded, load, retry };
}

/** Only a lack of network leaves the list as it was: a refusal of the school holds. */
function afterFailure(failure: unknown, known: Courses | null): Loaded {
  const offline = isOffline(failure);
  return offline && known ? { courses: known, offline, failure: null } : { ...awaited, failure };
}
