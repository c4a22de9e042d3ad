/*
 * Starts the reads that tell what a teacher has left to do and gathers them in one object. The
 * school's id is found from the teaching, so reads that need it wait for it while the others go
 * ahead. Each read ends as an answer beside a problem, and the problems are merged into one,
 * except that of the late exits.
 */
import { staffSchool } from '../../../../core/rules/staff_school';
import type { ServerVerbs } from '../../../../core/server/api';
import { ApiException } from '../../../../core/server/api_exception';
import { type CommonTest, myCommonTests } from '../../../../core/server/endpoints/common_tests';
import { type Evaluation, evaluations } from '../../../../core/server/endpoints/evaluations';
import { type UnreadCount, unreadCount } from '../../../../core/server/endpoints/notifications';
import {
  type AppreciationsToWrite,
  appreciationsToWrite,
  type Corrections,
  type LateAndExits,
  lateAndExits,
  myCorrections,
  myTeaching,
  type Teaching,
} from '../../../../core/server/endpoints/teacher';
import { type VacationContracts, vacationMine } from '../../../../core/server/endpoints/vacation_contracts';
import { readsByRight } from '../../../exchange/by_right';
import { type OptionalRead, optional, type Problem, problemAmong } from '../../../exchange/optional_read';
import { together } from '../../../exchange/together';
import type { AppState } from '../../../state/app_state';

/** What the school said of each; null where it could not be read, or has nothing of the kind for this account. */
export interface FollowUp {
  /**
   * Also null in the ACADEMY edition, where no school is looked up; the reads made through
   * inSchool then send no request.
   */
  schoolId: string | null;
  evaluations: Evaluation[] | null;
  teaching: Teaching | null;
  appreciations: AppreciationsToWrite | null;
  corrections: Corrections | null;
  commonTests: CommonTest[] | null;
  unread: UnreadCount | null;
  vacation: VacationContracts | null;
  lateExits: LateAndExits | null;
  /** Why nobody can tell that nothing is left to do; null once all that tells it has been read. */
  problem: Problem | null;
}

type Read<T> = Promise<OptionalRead<T | null>>;

/** Never fails: what can't be read is missing alone. */
export async function loadFollowUp(
  api: ServerVerbs,
  { rights, teacherEdition }: Pick<AppState, 'rights' | 'teacherEdition'>,
): Promise<FollowUp> {
  const ofSchool = teacherEdition !== 'ACADEMY';
  const byRight = readsByRight(api, rights);
  // Requested once and used twice: to find the school and as an answer of its own.
  const taught = answered(myTeaching(api));
  const school = ofSchool ? taught.then(({ answer }) => answered(staffSchool(api, answer))) : nothing;

  // The read is passed as a function, so that the request starts only when byRight calls it.
  const allowed = <T>(permissions: string[], read: () => Promise<T>): Read<T> =>
    byRight(permissions, () => answered(read()), noPart);
  // Without an id the read is skipped and brings no problem of its own. If the id is missing
  // because of a failure, that problem is already in school.
  const inSchool = async <T>(read: (schoolId: string) => Read<T>): Read<T> => {
    const { answer: schoolId } = await school;
    return schoolId ? read(schoolId) : nothing;
  };

  // The late exits are kept out of rows because their problem isn't passed to problemAmong: if
  // they fail, only their card is missing.
  const [late, found, ...rows] = await together(
    inSchool((id) => allowed(['attendance.read'], () => lateAndExits(api, id))),
    school,
    allowed(['grades.enter'], () => evaluations(api)),
    taught,
    inSchool((id) => allowed(['appreciations.write'], () => appreciationsToWrite(api, id))),
    allowed(['exams.grade', 'exams.manage'], () => myCorrections(api)),
    ofSchool ? allowed(['grades.enter', 'grades.manage'], () => myCommonTests(api)) : nothing,
    answered(unreadCount(api)),
    inSchool((id) => answered(vacationMine(api, id))),
  );
  // Taken by position: a read added or moved in the call above has to be added or moved here too.
  const [toGrade, teaching, appreciations, corrections, commonTests, unread, vacation] = rows;
  return {
    schoolId: found.answer,
    evaluations: toGrade.answer,
    teaching: teaching.answer,
    appreciations: appreciations.answer,
    corrections: corrections.answer,
    commonTests: commonTests.answer,
    unread: unread.answer,
    vacation: vacation.answer,
    lateExits: late.answer,
    problem: problemAmong(found, ...rows),
  };
}

/** What this account has no part in. */
const noPart: OptionalRead<never> = { answer: null, problem: null };
const nothing: Read<never> = Promise.resolve(noPart);

/** A school that refuses, or has nothing of the kind, has answered. */
const answered = <T>(read: Promise<T>): Read<T> =>
  optional(
    read.catch((failure: unknown) => {
      // A 403 or 404 becomes a null answer without a problem. A 500 or any other failure is thrown
      // on and ends up as a problem, which keeps the panel from saying that all is done.
      if (failure instanceof ApiException && [403, 404].includes(failure.status)) return null;
      throw failure;
    }),
  );
