/*
 * Keeps the sheet of a roll call as one state: the half-day, its marks and a number that grows
 * with each opening. Opening a half-day looks up its marks; a change of marks updates the state
 * and, until a call is recorded, the draft. `recorded` is to be called once saving has succeeded.
 */
import { useState } from 'react';
import { schoolClock } from '../../../../core/server/school_clock';
import type { LocalClass } from '../../../../core/sync/reference_items';
import { type RollEntry, RollService, rollPayload } from '../../../../core/sync/roll_service';
import { type MarkStatus, marked, startingMarks } from '../../../shared/roll_call/marks';
import type { AppState } from '../../../state/app_state';
import { formDraft, saveFormDraft } from '../../../state/form_drafts';
import { useStable } from '../../../use_stable';
import { type HalfDay, halfDayOf, openingHalfDay } from './half_day';

/**
 * The half-day that is called, and its marks: those recorded last or else, until it has been called, those that were set
 * earlier today and never recorded.
 */
export function useRollSheet(app: AppState, schoolClass: LocalClass, asked?: string) {
  const studentIds = schoolClass.students.map(({ id }) => id);
  const lastRoll = ({ day, slot }: HalfDay) => app.sync.lastRoll(schoolClass.id, day, slot ?? '');
  const draftOf = ({ day, slot }: HalfDay) => RollService.subjectOf(schoolClass.id, day, slot ?? '');
  const sheetOf = (halfDay: HalfDay, opening: number) => {
    const last = lastRoll(halfDay);
    const named = last ? last.payload.marks : formDraft(app, draftOf(halfDay));
    return { ...halfDay, marks: startingMarks(studentIds, named), opening };
  };
  // Made once, at the first draw: a later change of `asked` or of the lists does not move an open
  // sheet.
  const [sheet, setSheet] = useState(() => sheetOf(openingHalfDay(schoolClass, schoolClock.now(), asked), 1));
  const { day, marks, opening } = sheet;
  // Looked up at each draw and not kept in the state, so that a call recorded meanwhile shows and
  // ends the drafts.
  const last = lastRoll(sheet);

  const change = (marks: RollEntry[]) => {
    setSheet({ ...sheet, marks });
    // Once a call is recorded, `sheetOf` no longer reads the draft, so writing one would be of no
    // use.
    if (!last) saveFormDraft(app, draftOf(sheet), rollPayload(marks).marks);
  };
  // From morning to afternoon and back, the openings are 1, 2 and 3.
  const open = (halfDay: HalfDay) => setSheet(sheetOf(halfDay, opening + 1));
  return {
    sheet,
    last,
    mark: useStable((studentId: string, status: MarkStatus) => change(marked(marks, studentId, status))),
    allPresent: () => change(startingMarks(studentIds)),
    // The day already shown is left alone, because opening it again would replace the marks on
    // screen. The same goes for the slot.
    chooseDay: (chosen: string) => chosen !== day && open(halfDayOf(schoolClass, chosen, schoolClock.now())),
    chooseSlot: (slot: string) => slot !== sheet.slot && open({ day, slot }),
    /** Its marks are recorded. */
    recorded: () => saveFormDraft(app, draftOf(sheet), null),
  };
}
