/*
 * Collects what the home shows around its pages: the shared counts, the pupil's record and the
 * homework count. useHomeCounts is handed readMore, which fills the two states kept here.
 */
import { useState } from 'react';
import { isoDay } from '../../../../core/rules/days';
import { homeworkSince } from '../../../../core/server/endpoints/homework';
import { type PupilRecord, studentMe } from '../../../../core/server/endpoints/pupil';
import { text } from '../../../../core/server/readers';
import { schoolClock } from '../../../../core/server/school_clock';
import { useHomeCounts } from '../../../shared/home/use_home_counts';
import type { AppState } from '../../../state/app_state';
import { useLatest } from '../../../use_latest';
import { homeworkDue } from './homework_due';

export type Counts = ReturnType<typeof useCounts>;

/** What the bars of the home tell, with who the pupil is and the homework still due, which only the tablet's shows. */
export function useCounts(app: AppState, tablet: boolean) {
  const begin = useLatest();
  const [record, setRecord] = useState<PupilRecord | null>(null);
  const [homework, setHomework] = useState(0);

  const readMore = async () => {
    if (!app.api) return;
    // After each await, latest tells whether this run is still the newest, so a slow answer does
    // not overwrite a later one.
    const latest = begin();
    const read = await studentMe(app.api);
    if (!latest()) return;
    setRecord(read);
    // The homework request needs the id from the record, so the two reads cannot run side by side.
    const studentId = text(read.studentId);
    if (!tablet || !studentId) return;
    // One value serves both the request and the count, so they agree even if midnight passes
    // between them.
    const today = isoDay(schoolClock.now());
    const given = await homeworkSince(app.api, studentId, today, 'due');
    if (latest()) setHomework(homeworkDue(given, today));
  };
  return { ...useHomeCounts(app, { parent: false, readMore }), record, homework };
}
