/*
 * Loads the parts of a head's home side by side, each wrapped so that its problem travels with it.
 * `loadSchoolHome` and `loadAcademyHome` choose the reads, `reader` puts a right in front of some
 * of them, and `anyOf` waits for the outcomes and decides whether there is enough to show. In the
 * university, reads that need a year first wait for the list of years, which is requested once and
 * shared.
 */
import type { DirectionSpace } from '../../../../core/rules/direction';
import { openYear } from '../../../../core/rules/school_years';
import type { UserRights } from '../../../../core/rules/user_rights';
import type { ServerVerbs } from '../../../../core/server/api';
import {
  dashboardActivity,
  dashboardTasks,
  establishmentCheck,
  intentionsHome,
  schoolDashboard,
  schoolOnboarding,
} from '../../../../core/server/endpoints/direction_home';
import { evaluations } from '../../../../core/server/endpoints/evaluations';
import { schoolYears } from '../../../../core/server/endpoints/teacher';
import {
  academyFinancesHome,
  academyOverview,
  academyScolariteHome,
  vacationDashboard,
} from '../../../../core/server/endpoints/university_dashboard';
import { readsByRight } from '../../../exchange/by_right';
import { type OptionalRead, optionalOnline, problemAmong } from '../../../exchange/optional_read';
import { together } from '../../../exchange/together';
import type { AcademyHomeData, SchoolHomeData } from './home_data';

type Read<T> = Promise<OptionalRead<T>>;

/** Each may be missing, but not all: until the school has answered one there is nothing to show. */
async function anyOf<T extends readonly OptionalRead<unknown>[]>(
  ...reads: { [K in keyof T]: Promise<T[K]> }
): Promise<T> {
  const outcomes = await together<T>(...reads);
  // Refused parts have a null answer too, so they do not count as something to show.
  const nothing = outcomes.every(({ answer }) => answer === null);
  // Without any answer, the home fails only if the problem picked is `waiting`; otherwise the
  // outcomes are returned and each part can tell its own problem.
  if (nothing && problemAmong(...outcomes) === 'waiting') throw new Error('Aucune réponse pour le moment.');
  return outcomes;
}

/** What this account may not know. */
const refused: OptionalRead<never> = { answer: null, problem: 'refused' };

/**
 * The read comes as a function, not a started promise, so that the right can be looked at before a
 * request leaves. Without the right, the part becomes `refused`.
 */
function reader(api: ServerVerbs, rights: UserRights) {
  const read = readsByRight(api, rights);
  return <T>(permission: string, part: () => Promise<T>): Read<T> =>
    read([permission], () => optionalOnline(part()), refused);
}

/** What the home of a school's head shows. A lack of network fails it; what the school refuses is missing alone. */
export async function loadSchoolHome(
  api: ServerVerbs,
  { schoolId }: DirectionSpace,
  rights: UserRights,
): Promise<SchoolHomeData> {
  const allowed = reader(api, rights);
  // Names and reads are matched by position: adding or moving one means doing the same in the
  // other list, and in `AcademyHomeData`'s loader likewise.
  const [home, dashboard, onboarding, tasks, activity, check, years, toGrade] = await anyOf(
    optionalOnline(intentionsHome(api, schoolId)),
    optionalOnline(schoolDashboard(api, schoolId)),
    optionalOnline(schoolOnboarding(api, schoolId)),
    optionalOnline(dashboardTasks(api, schoolId)),
    optionalOnline(dashboardActivity(api, schoolId)),
    allowed('establishment.check', () => establishmentCheck(api, schoolId)),
    optionalOnline(schoolYears(api, schoolId)),
    allowed('grades.validate', () => evaluations(api, { schoolId, openYear: true })),
  );
  return { home, dashboard, onboarding, tasks, activity, check, years, evaluations: toGrade };
}

/** The same for a university, where each profile is told its own. */
export async function loadAcademyHome(
  api: ServerVerbs,
  { schoolId, profile }: DirectionSpace,
  rights: UserRights,
): Promise<AcademyHomeData> {
  const allowed = reader(api, rights);
  // One settled promise can stand in several places of the list below, where the profile does not
  // ask for a part.
  const none = Promise.resolve(refused);
  const presidency = profile === 'PRESIDENCE';
  const allYears = optionalOnline(schoolYears(api, schoolId));
  // Reads that depend on the open year. If the years could not be read, their problem becomes that
  // of this part. If they were read but none is open, both answer and problem are null, which a
  // home has to tell apart from a refusal.
  const inYear = async <T>(read: (yearId: string) => Promise<T>): Read<T> => {
    const { answer, problem } = await allYears;
    const year = openYear(answer ?? []);
    return year ? optionalOnline(read(year)) : { answer: null, problem };
  };
  const [home, overview, scolarite, finances, vacations, check, activity, years] = await anyOf(
    optionalOnline(intentionsHome(api, schoolId)),
    optionalOnline(academyOverview(api, schoolId)),
    inYear((year) => academyScolariteHome(api, schoolId, year)),
    presidency ? inYear((year) => academyFinancesHome(api, schoolId, year)) : none,
    profile === 'SCOLARITE' ? none : optionalOnline(vacationDashboard(api, schoolId)),
    presidency ? allowed('establishment.check', () => establishmentCheck(api, schoolId)) : none,
    allowed('audit.read', () => dashboardActivity(api, schoolId, 12)),
    allYears,
  );
  return { home, overview, scolarite, finances, vacations, check, activity, years };
}
