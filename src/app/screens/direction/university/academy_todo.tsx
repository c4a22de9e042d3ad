import type { DirectionSpace } from '../../../../core/rules/direction';
import type { UserRights } from '../../../../core/rules/user_rights';
import { problemAmong } from '../../../exchange/optional_read';
import { StaffTodoCard } from '../../../shared/staff_home/staff_todo_card';
import type { Places } from '../frame/use_places';
import type { AcademyHomeData } from '../home/home_data';
import type { AcademyFacts } from './academy_data';
import type { AcadTodo, AcadTodos } from './todo/acad_todo';
import { doyenTodo } from './todo/doyen_todo';
import { presidenceTodo } from './todo/presidence_todo';
import { scolariteTodo } from './todo/scolarite_todo';
import { relanceDepartments } from './todo/vacation_todo';

interface AcademyTodoProps {
  profile: DirectionSpace['profile'];
  rights: UserRights;
  data: AcademyHomeData;
  facts: AcademyFacts;
  places: Places;
}

/** What waits for who runs a university. */
export function AcademyTodo({ profile, rights, data, facts, places }: AcademyTodoProps) {
  const { rows, clear } = todosOf(profile, rights, facts);
  // The targets are tried in turn and the last branch takes whatever is left. A reminder to a head
  // that names no programme also ends there, since there would be nobody to address it to.
  const act = ({ target, programId, title }: AcadTodo) => {
    if (target === 'ue') places.validerUe();
    else if (target === 'controle') places.controle();
    else if (target === 'relanceSeances') places.remindDepartments(relanceDepartments(facts.vacations));
    else if (target === 'relanceResponsable' && programId) places.remindHead(programId, title);
    else places.countedOnComputer(title);
  };
  return (
    <StaffTodoCard
      rows={rows.map((row) => ({ ...row, onAction: () => act(row) }))}
      clear={clear}
      {...unknownPart(profile, data)}
    />
  );
}

function todosOf(profile: DirectionSpace['profile'], rights: UserRights, facts: AcademyFacts): AcadTodos {
  if (profile === 'SCOLARITE') return scolariteTodo(facts.scolarite);
  if (profile === 'DOYEN') return doyenTodo(facts, { remind: reminders.some((one) => rights.can(one)) });
  // The rights are settled here, so that the list itself is built from plain yes or no answers.
  const may = { check: rights.can('establishment.check'), waive: rights.can('academy.finance.waive') };
  return presidenceTodo(facts, may);
}

/** Any of them lets a dean remind departments. */
const reminders = [
  'academy.service.manage',
  'academy.service.validate.department',
  'academy.service.validate.direction',
];

/** Why a part of what may wait is not known, and in which words. */
function unknownPart(profile: DirectionSpace['profile'], data: AcademyHomeData) {
  const { overview, scolarite, finances, vacations, check } = data;
  // This list rests on a single read. With neither an answer nor a problem, `failed` is put in its
  // place, or the empty list would read as nothing to do.
  if (profile === 'SCOLARITE') {
    // Without an academic year nobody is asked.
    const problem = scolarite.answer ? null : (scolarite.problem ?? 'failed');
    const unavailable = 'Les démarches de la scolarité sont indisponibles pour le moment.';
    // While the answer is on its way no words are given, because nothing is unavailable yet.
    return { problem, unavailable: problem === 'waiting' ? undefined : unavailable };
  }
  // A refused overview is told in its own words, as it hides the decisions on curricula. This
  // comes first: below, `overview` can no longer be refused.
  if (overview.problem === 'refused') {
    const unavailable = 'Les décisions de l’offre de formation sont indisponibles pour votre profil.';
    return { problem: overview.problem, unavailable };
  }
  // Where a right is missing, nothing waits for this person.
  const others = [scolarite, finances, vacations, check].filter(({ problem }) => problem !== 'refused');
  // With the finances refused and the vacations failed, only the failure is passed on here, beside
  // the overview.
  return { problem: problemAmong(overview, ...others) };
}
