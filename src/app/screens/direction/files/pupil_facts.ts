/*
 * Turns a school's file of a pupil into texts ready for the screen. pupilFacts picks the current
 * class and words the rest through labelled, birthLine and contactOf; joined puts the parts in a
 * line and drops those that are empty or false, so a missing field leaves no gap.
 */
import type { Enrollment, FiledGuardian, PupilFile } from '../../../../core/server/endpoints/student_files';
import { objects, text } from '../../../../core/server/readers';
import { dateFr } from '../../../format/dates';
import { ds, joined, listedName } from '../../../format/texts';
import type { Contact } from './person_parts';

const statuses = new Map([
  ['INSCRIT', 'Inscrit'],
  ['PREINSCRIT', 'Pré-inscrit'],
  ['PARTI', 'Parti'],
  ['TRANSFERE', 'Transféré'],
  ['ARCHIVE', 'Archivé'],
  ['FUSIONNE', 'Fusionné'],
]);

const relationships = new Map([
  ['MERE', 'Mère'],
  ['PERE', 'Père'],
  ['TUTEUR', 'Tuteur'],
  ['TUTRICE', 'Tutrice'],
  ['GRAND_PARENT', 'Grand-parent'],
  ['AUTRE', 'Autre'],
]);

/** A code that this version doesn't know shows as the school writes it. */
const labelled = (labels: ReadonlyMap<string, string>, code: unknown) => labels.get(ds(code)) ?? ds(code);

/** Né le 04/09/2014, or née; nothing where the school doesn't know the day. */
export function birthLine(birthDate: unknown, woman: boolean): string {
  // The test on the text comes first because dateFr gives a dash for an empty one, which would
  // otherwise read "né le -".
  return text(birthDate) && `né${woman ? 'e' : ''} le ${dateFr(text(birthDate))}`;
}

/** What a school's file says of a pupil. */
export function pupilFacts(file: PupilFile) {
  // The first active enrollment wins if there are several. With none, current is undefined and the
  // class and year come out empty, while enrolledOn shows a dash.
  const current = objects<Enrollment>(file.enrollments).find(({ status }) => status === 'ACTIVE');
  // Any other code, or none, gives false, and the line then holds the birth date alone.
  const sex = file.sex === 'F' ? 'Fille' : file.sex === 'M' && 'Garçon';
  return {
    name: listedName(file),
    classLine: joined(ds(current?.classCode), ds(file.matricule)),
    identity: joined(sex, birthLine(file.birthDate, file.sex === 'F')),
    status: labelled(statuses, file.status),
    classAndYear: joined(ds(current?.classCode), ds(current?.year)),
    matricule: ds(file.matricule),
    enrolledOn: dateFr(text(current?.startsOn)),
    guardians: objects<FiledGuardian>(file.guardians).map(contactOf),
  };
}

/**
 * Only a true isPayer adds "payeur". The phone goes in twice: in the line to be read, and apart
 * for the copy button.
 */
function contactOf(guardian: FiledGuardian): Contact {
  const { relationship, isPayer, phone } = guardian;
  return {
    name: listedName(guardian),
    line: joined(labelled(relationships, relationship), isPayer === true && 'payeur', ds(phone)),
    phone: ds(phone),
  };
}
