/*
 * Decides which part of a university somebody sees, then turns it into the counts, units and tasks
 * of the overview page. The scope narrows in a chain: the faculty limits the programmes, the
 * programmes limit the registrations, and the registrations give the students. Changing an early
 * link therefore changes every later one, including the figures that import programmesSeen and
 * studentsSeen.
 */
import { isUniversity } from '../establishments';
import { type Asked, paths, signedIn } from '../frame';
import {
  DEPARTMENTS,
  FACULTIES,
  facultyOf,
  fullTitle,
  PROGRAMME_HEAD,
  type Programme,
  programmesOf,
} from '../records/programmes';
import { type Registration, registrations } from '../records/registrations';
import { may, schoolAsked } from './asked';

/** The faculty of a dean; everybody else sees the whole university. */
export function facultySeen(c: Asked): (typeof FACULTIES)[number] | undefined {
  // One DOY role among several is enough to narrow the view, and it is to the first entry of
  // FACULTIES. Undefined means no limit, not an empty view.
  return signedIn(c).roles.some(({ role }) => role === 'DOY') ? FACULTIES[0] : undefined;
}

export function programmesSeen(c: Asked): Programme[] {
  // The list starts from the person's own establishment; the faculty filter only takes programmes
  // away from it.
  const seen = facultySeen(c);
  const all = programmesOf(c.var.school.establishmentOf(signedIn(c)));
  return seen ? all.filter((programme) => facultyOf(programme) === seen.id) : all;
}

export function registrationsSeen(c: Asked): Registration[] {
  // The includes test compares objects, not ids: a registration must hold the very programme
  // object that programmesOf returns. Copying programmes on the way would empty this list.
  const seen = programmesSeen(c);
  return registrations(c.var.school).filter(({ programme }) => seen.includes(programme));
}

/** The first registration of each student: another one is for the next semester. */
export function studentsSeen(c: Asked): Registration[] {
  const seen = new Set<string>();
  // Set.add returns the set, which is truthy, so the filter both remembers the id and keeps the
  // registration. With registrations of students a, b, a, the third is dropped, so the order of
  // registrations decides which one stays.
  return registrationsSeen(c).filter(({ student: { id } }) => !seen.has(id) && seen.add(id));
}

/** What the curriculum of a programme asks of somebody. */
function curriculumTask(c: Asked, programme: Programme) {
  const { id: programId, open, inForce } = programme;
  const title = `Maquette ${fullTitle(programme)}`;
  // An open version 2 of programme p gives the versionId p-v2; without an open version there is
  // nothing to point to.
  const about = { programId, versionId: open && `${programId}-v${open.version}` };
  const approves = may(c, 'academy.service.validate.direction');
  // A programme yields at most one task, chosen by its open version. A proposed version is a task
  // to approve for whoever holds the right and a plain wait for the others. A draft is resumed
  // when another version is in force, and proposed when none is.
  switch (open?.status) {
    case 'PROPOSEE':
      if (!approves) return { ...about, kind: 'ATTENTE', title: `${title} en attente d’approbation` };
      return {
        ...about,
        kind: 'APPROUVER',
        title: `Approuver : ${title}`,
        sub: `${fullTitle(programme)} · version ${open.version}`,
      };
    case 'RENVOYEE':
      return { ...about, kind: 'CORRIGER', title: `Corriger : ${title}`, sub: 'Renvoyée avec un motif' };
    case 'BROUILLON':
      return inForce
        ? { ...about, kind: 'REPRENDRE', title: `Reprendre : ${title}`, sub: 'Un brouillon attend' }
        : { ...about, kind: 'PROPOSER', title: `Proposer : ${title}`, sub: 'Le brouillon est complet' };
    // Reached above all when no version is open. A programme already in force then asks for
    // nothing, and the null is dropped by tasksOf; otherwise a curriculum has to be created.
    default:
      return inForce
        ? null
        : { ...about, kind: 'CREER', canRelance: approves, canWrite: true, headName: headOf(c) };
  }
}

const headOf = (c: Asked) => c.var.school.find(signedIn(c).establishment, PROGRAMME_HEAD)?.name;

function tasksOf(c: Asked, programmes: Programme[]) {
  // Counts registrations, not students: somebody with two waiting registrations counts twice.
  const waiting = registrationsSeen(c).filter(({ status }) => status === 'A_VALIDER').length;
  const choices = {
    kind: 'TRAITER',
    icon: 'list-checks',
    to: '/academy/inscriptions-ue',
    title: `${waiting} inscriptions aux UE à valider`,
    sub: 'Les étudiants attendent leur emploi du temps',
  };
  const equivalences = {
    kind: 'TRAITER',
    icon: 'split',
    to: '/academy/equivalences',
    title: '2 équivalences à décider',
    sub: 'Des études faites ailleurs',
  };
  const curricula = programmes.flatMap((programme) => curriculumTask(c, programme) ?? []);
  // Somebody who sees no programme gets no task at all, not even the equivalences. The
  // registrations task disappears when none waits, so its title never says 0.
  return programmes.length > 0 ? [...curricula, ...(waiting > 0 ? [choices] : []), equivalences] : [];
}

/** What a university teaches, and what that asks of whoever runs it. */
export const academy = paths();

academy.get('/academy/overview', (c) => {
  const place = schoolAsked(c);
  const faculty = facultySeen(c);
  const programmes = programmesSeen(c);
  const open = isUniversity(c.var.school.establishmentOf(signedIn(c)));
  // A dean's page is broken down by the departments of the faculty, everybody else's by faculty.
  const units = faculty ? DEPARTMENTS.filter((one) => one.faculty === faculty.id) : FACULTIES;
  // The id may be a department or a faculty. A programme attached directly to a faculty can meet
  // both conditions but still counts once.
  const among = (id: string) =>
    programmes.filter((programme) => programme.unitId === id || facultyOf(programme) === id).length;
  const preparing = (...wanted: string[]) =>
    programmes.filter((one) => wanted.includes(one.open?.status ?? '')).length;
  return c.json({
    school: place.name,
    scopeLabel: faculty?.name,
    counts: { components: open ? FACULTIES.length : 0, programs: programmes.length },
    curricula: {
      inForce: programmes.filter(({ inForce }) => inForce).length,
      toApprove: preparing('PROPOSEE'),
      drafts: preparing('BROUILLON', 'RENVOYEE'),
      without: programmes.filter((one) => !one.inForce && !one.open).length,
    },
    byUnit: open ? units.map(({ id, name }) => ({ id, name, programs: among(id) })) : [],
    programs: programmes.map(({ unitId, inForce, ...programme }) => ({
      ...programme,
      orgUnitId: unitId,
      componentId: facultyOf({ ...programme, unitId }),
      unitName: [...DEPARTMENTS, ...FACULTIES].find(({ id }) => id === unitId)?.name,
      inForce: inForce && { version: inForce },
    })),
    tasks: tasksOf(c, programmes),
  });
});
