/*
 * Turns the curriculum tasks of the overview into rows to act on. A task that waits for somebody
 * else gives no row and is worded separately for the closing sentence; a missing curriculum takes
 * its own path, which combines the programme's name, its student count and what this person may
 * do. The remaining kinds get their icon, action and tone from a table, with a general look for
 * kinds that it doesn't list.
 */
import type { AcademyProgram, AcademyTask } from '../../../../../core/server/endpoints/university_dashboard';
import { objects } from '../../../../../core/server/readers';
import { groupInt } from '../../../../format/amounts';
import { ds } from '../../../../format/texts';
import { type AcademyAnswers, breakdownOf, studentsOf } from '../academy_data';
import type { AcadTodo } from './acad_todo';

type Look = Pick<AcadTodo, 'icon' | 'action' | 'tone'>;

const looks: Record<string, Look> = {
  APPROUVER: { icon: 'list-tree', action: 'Comparer', tone: 'violet' },
  TRAITER: { icon: 'list-checks', action: 'Valider', tone: 'brand' },
  CORRIGER: { icon: 'circle-alert', action: 'Corriger', tone: 'danger' },
  REPRENDRE: { icon: 'message-square', action: 'Reprendre', tone: 'warning' },
};
const otherLook: Look = { icon: 'send', action: 'Proposer', tone: 'warning' };

export const academyTasks = (overview: AcademyAnswers['overview']) => objects<AcademyTask>(overview?.tasks);

interface CurriculumSources extends Pick<AcademyAnswers, 'overview' | 'scolarite'> {
  /** Whether the head of a programme can be reminded from here. */
  relance: boolean;
}

/** What the curricula ask for. */
export function curriculumTodo(sources: CurriculumSources): AcadTodo[] {
  return academyTasks(sources.overview).flatMap((task, place) => {
    const kind = ds(task.kind);
    if (kind === 'ATTENTE') return [];
    // The first identifier present tells rows of one kind apart: version, then programme, then
    // path, then the position in the list. A version 41 to approve gives "APPROUVER-41".
    const key = `${kind}-${ds(task.versionId ?? task.programId ?? task.to ?? place)}`;
    if (kind === 'CREER') return missingCurriculum(key, task, sources);
    // Object.hasOwn keeps a kind that happens to bear the name of an inherited object property
    // from being taken for a table entry.
    const { icon, ...look } = Object.hasOwn(looks, kind) ? looks[kind]! : otherLook;
    // For an approval only the part before the first separator is kept: "Licence Chimie · version
    // 3" gives "Licence Chimie".
    const sub = ds(task.sub);
    return {
      key,
      ...look,
      icon: kind === 'TRAITER' ? ds(task.icon, icon) : icon,
      title: ds(task.title),
      text: kind === 'APPROUVER' ? `${sub.split(' · ')[0]} · à comparer avec la version en vigueur` : sub,
      target: kind === 'TRAITER' && task.to === '/academy/inscriptions-ue' ? 'ue' : 'computer',
    };
  });
}

/** Curricula that somebody else has to approve: la maquette Licence Informatique. */
export const acadWaiting = (overview: AcademyAnswers['overview']): string[] =>
  academyTasks(overview)
    .filter(({ kind }) => kind === 'ATTENTE')
    .map(({ title }) =>
      ds(title)
        .replace(/^Maquette /, 'la maquette ')
        .replace(/ en attente d’approbation$/, ''),
    );

function missingCurriculum(
  key: string,
  { programId, canRelance, canWrite, headName }: AcademyTask,
  { overview, scolarite, relance }: CurriculumSources,
): AcadTodo[] {
  const programme = objects<AcademyProgram>(overview?.programs).find(({ id }) => id === programId);
  // Without a programme id there is nothing to look up; the unknown number then counts as zero
  // below, and the text speaks of enrolments staying closed.
  const students = programId == null ? null : studentsOf(breakdownOf(scolarite), ds(programId));
  const row = {
    key,
    icon: 'circle-x',
    title: `${ds(programme?.name, 'Une mention')} n’a pas de maquette`,
    text: heldUp(students ?? 0),
    tone: 'danger',
  } as const;
  // Reminding comes before creating: it needs the caller's consent, the task's own permission and
  // a programme id. Failing any of these, the row offers creation, unless canWrite is explicitly
  // false, in which case there is no row.
  if (relance && canRelance === true && programId != null) {
    return [
      {
        ...row,
        text: row.text + (headName == null ? '' : ` · responsable : ${ds(headName)}`),
        action: 'Relancer le responsable',
        target: 'relanceResponsable',
        programId: ds(programId),
      },
    ];
  }
  return canWrite === false ? [] : [{ ...row, action: 'Créer la maquette', target: 'computer' }];
}

function heldUp(students: number): string {
  if (students < 1) return 'les inscriptions aux UE resteront fermées';
  const who = students < 2 ? 'étudiant inscrit ne peut' : 'étudiants inscrits ne peuvent';
  return `${groupInt(students)} ${who} pas choisir leurs UE`;
}
