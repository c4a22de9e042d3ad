/*
 * Serves the files of university students and the printing of their cards. `studentsSeen` sets the
 * scope for search, file, transfer and printing: students of the person's establishment whose
 * programme that person can see. A card goes through two requests: printing returns the PDF with a
 * batch id in a header, and confirming that batch marks the student's card as done. The batches
 * are kept in the state behind `prints`, which has to last from one request to the next.
 */
import { badgesOf } from '../badges';
import { OPEN_YEAR } from '../common/years';
import { pdf } from '../files';
import { type Asked, bodyOf, file, paths, refuse, signedIn } from '../frame';
import { fullName, identityOf, matriculeOf, type Pupil } from '../pupils';
import { guardiansOf } from '../records/guardians';
import { writeDown } from '../records/journal';
import { fullTitle } from '../records/programmes';
import { birthDateOf, phoneOf } from '../records/pupil_files';
import { registrationOf, studiesOf } from '../records/registrations';
import { awaitsCard, prints, storyOf } from '../records/student_files';
import { programmesSeen } from './academy';
import { demandRight, may, schoolAsked } from './asked';
import { named } from './phrases';

/** Those of the programmes that this person runs. */
function studentsSeen(c: Asked): Pupil[] {
  // Students without studies are left out here. That is why the code further down can read
  // `studiesOf` with `!` for anyone who came through this function.
  const programmes = programmesSeen(c);
  const { establishment } = signedIn(c);
  return c.var.school.pupils.filter((student) => {
    const studies = student.establishment === establishment && studiesOf(c.var.school, student);
    return studies && programmes.includes(studies.programme);
  });
}

function demandStudent(c: Asked): Pupil {
  // An unknown student and one outside the scope get the same 404. Only for routes that have an
  // `:id`.
  const found = studentsSeen(c).find(({ id }) => id === c.req.param('id'));
  return found ?? refuse(404, 'STUDENT_NOT_FOUND', 'Cet étudiant n’est pas dans votre périmètre.');
}

/** The files of students, and their cards. */
export const studentFiles = paths();

studentFiles.get('/academy/students', (c) => {
  schoolAsked(c);
  // `named` returns nothing for a blank phrase, so a search without `q` gives no rows rather than
  // every student.
  const found = named(c.req.query('q') ?? '', studentsSeen(c));
  return c.json({
    rows: found.slice(0, Number(c.req.query('limit') ?? 20)).map((student) => {
      const { programme, level } = studiesOf(c.var.school, student)!;
      // A row has `studentId` only if the student's story holds no `registration`; `id` is there
      // in both cases.
      const { registration, transfer } = storyOf(student);
      return {
        id: student.id,
        ...(!registration && { studentId: student.id }),
        name: fullName(student),
        programName: fullTitle(programme),
        level,
        matricule: matriculeOf(student),
        transferred: transfer !== undefined,
      };
    }),
  });
});

/** A newcomer has none yet. */
async function cardOf(c: Asked, student: Pupil) {
  const badges = await badgesOf(c.var.school);
  // Lost badges are passed over, so a student whose badges are all lost has no card here and gets
  // null.
  const own = badges.find(({ pupil, lost }) => pupil === student && !lost);
  if (!own) return null;
  const lost = storyOf(student).card === 'PERDU';
  // Waiting for a print wins over being lost; `ACTIF` is what remains when neither holds.
  const status = awaitsCard(c.var.school, student) ? 'A_IMPRIMER' : lost ? 'PERDU' : 'ACTIF';
  return { id: `carte-${student.id}`, number: own.number, status };
}

studentFiles.get('/academy/students/:id', async (c) => {
  const { school } = c.var;
  const student = demandStudent(c);
  const { programme, level } = studiesOf(school, student)!;
  const { transfer, registration } = storyOf(student);
  // Comes from the stored course registrations, not from the student's story, and may be missing;
  // `pedRegistrations` is then empty.
  const choice = registrationOf(school, student.id);
  const badge = await cardOf(c, student);
  // The story's `registration` has three cases: `NONE` gives an empty list, no value means
  // validated with a date, and any other value is shown as the status without a date. In the
  // label, `L2` becomes "Licence 2" and `M1` "Master 1". The first guardian is the payer.
  // `canPrintCard` needs the right and a card that isn't `ACTIF`.
  return c.json({
    student: {
      ...identityOf(student),
      sex: student.sex,
      status: transfer ? 'TRANSFERE' : 'INSCRIT',
      birthDate: birthDateOf(school, student),
    },
    profile: { phone: phoneOf(student) },
    registrations:
      registration === 'NONE'
        ? []
        : [
            {
              status: registration ?? 'VALIDEE',
              yearId: OPEN_YEAR,
              level,
              levelLabel: level.replace('L', 'Licence ').replace('M', 'Master '),
              programName: programme.name,
              validatedAt: registration ? null : school.day(-90),
            },
          ],
    pedRegistrations: choice
      ? [
          {
            yearId: OPEN_YEAR,
            semester: choice.semester,
            credits: choice.credits,
            statusLabel: choice.status === 'VALIDEE' ? 'Validée' : 'À valider',
          },
        ]
      : [],
    guarantor: {
      links: guardiansOf(school, student).map(({ name }, index) => ({ name, isPayer: index === 0 })),
    },
    badge,
    canPrintCard: may(c, 'documents.generate') && badge !== null && badge.status !== 'ACTIF',
  });
});

studentFiles.get('/academy/students/:id/outgoing-transfer', (c) => {
  const { school } = c.var;
  const { transfer } = storyOf(demandStudent(c));
  if (transfer === 'refused') refuse(403, 'FORBIDDEN', 'Ce transfert est réservé à la présidence.');
  // Without a transfer the value is undefined, and JSON leaves the key out.
  return c.json({
    transfer: transfer && {
      effectiveOn: school.day(-20),
      destination: 'Université du Fleuve',
      destinationCity: 'Saint-Louis',
      destinationCountry: 'Sénégal',
      reason: 'Rapprochement familial',
      decidedAt: school.day(-26),
      decidedBy: 'Urbain Djè',
      remainingAtDecision: 0,
      attestations: [
        { number: 'AT-0018', status: 'REVOQUE' },
        { number: 'AT-0021', status: 'EMIS' },
      ],
    },
  });
});

studentFiles.post('/badges/print', async (c) => {
  demandRight(c, 'documents.generate');
  const { badgeIds } = await bodyOf(c);
  // Only the first id of the list is used. It is compared with the id that `cardOf` builds,
  // `carte-` and the student's id; anything but an array matches nobody and ends in the 404.
  const student = studentsSeen(c).find(({ id }) => Array.isArray(badgeIds) && badgeIds[0] === `carte-${id}`);
  if (!student) refuse(404, 'BADGE_NOT_FOUND', 'Cette carte n’existe pas.');
  const { number } =
    (await cardOf(c, student)) ?? refuse(404, 'BADGE_NOT_FOUND', 'Cette carte n’existe pas.');
  const card = pdf('Carte d’étudiant', [[fullName(student), number], ['Université des Lagunes']]);
  const answer = file(card, '', 'application/pdf');
  // The print service doesn't encode the name.
  answer.headers.set('content-disposition', `attachment; filename="carte-${number}.pdf"`);
  // Some stories have no batch: the PDF then comes without the header, and there is nothing to
  // confirm.
  if (!storyOf(student).withoutBatch) {
    const batch = crypto.randomUUID();
    prints(c.var.school).batches.set(batch, student.id);
    answer.headers.set('x-print-batch-id', batch);
  }
  return answer;
});

studentFiles.post('/badge-prints/:id/confirm', (c) => {
  demandRight(c, 'documents.generate');
  const { school, session } = c.var;
  const { batches, done } = prints(school);
  const studentId = batches.get(c.req.param('id'));
  if (!studentId) refuse(404, 'NOT_FOUND', 'Ce tirage n’existe pas.');
  // Printing alone doesn't mark the card; this confirmation does. The batch stays in the map, and
  // adding the same student again changes nothing in `done`.
  done.add(studentId);
  writeDown(school, session.person, school.schoolOf(session.person).id, 'badge.issue', 'badge');
  return c.json({ status: 'CONFIRME' });
});
