/*
 * Turns a university student's raw file into the texts that screens show, and decides whether the
 * card may be printed. Server fields are typed unknown and go through the readers before use.
 * studentFacts first picks the registration that counts and derives the programme, the chip and
 * the units from it. hasLeft is the rule shared between the chip and the card: a transfer
 * overrides the registration in one and forbids printing in the other. Nothing here keeps state.
 */
import type {
  AdministrativeRegistration,
  StudentCard,
  StudentFile,
  Transfer,
} from '../../../../core/server/endpoints/student_files';
import { count, numberOrNull, object, objects, text, textOrNull } from '../../../../core/server/readers';
import { groupInt } from '../../../format/amounts';
import { dateFr } from '../../../format/dates';
import { capFirst, ds, joined, listedName } from '../../../format/texts';
import type { Contact } from './person_parts';
import { birthLine } from './pupil_facts';

interface Identity {
  lastName?: unknown;
  firstNames?: unknown;
  sex?: unknown;
  status?: unknown;
  matricule?: unknown;
  birthDate?: unknown;
}

interface UnitChoice {
  yearId?: unknown;
  semester?: unknown;
  credits?: unknown;
  statusLabel?: unknown;
}

/**
 * A file that has no student in it counts as not having left.
 */
export const hasLeft = ({ student }: StudentFile) => object<Identity>(student).status === 'TRANSFERE';

/** What a university's file says of a student. */
export function studentFacts(file: StudentFile) {
  const student = object<Identity>(file.student);
  const woman = student.sex === 'F';
  // Takes the first in the order received, without sorting. A registration that has no status also
  // stands, as only "ANNULEE" rules one out.
  const registration = objects<AdministrativeRegistration>(file.registrations).find(
    ({ status }) => status !== 'ANNULEE',
  );
  // With no standing registration all of these are undefined, and the units below are then kept
  // for every year instead of for `yearId` alone.
  const { level, levelLabel, programName, status, yearId, validatedAt } = registration ?? {};
  const validated = status === 'VALIDEE';
  // The name of the level wins over its code: "Licence 1" and "Droit" with number 12 give "Licence
  // 1 Droit · 12". When level and programme are both missing, trim removes the space left between
  // them and only "12" remains. `registration && validated` stays undefined without a
  // registration, which chipOf tells apart from false.
  return {
    name: listedName(student),
    woman,
    programLine: joined(`${ds(levelLabel) || ds(level)} ${ds(programName)}`.trim(), ds(student.matricule)),
    identity: capFirst(birthLine(student.birthDate, woman)),
    chip: chipOf(hasLeft(file), registration && validated, woman),
    mention: joined(ds(programName), ds(level)),
    matricule: ds(student.matricule),
    registered: registration && (validated ? `validée le ${dateFr(text(validatedAt))}` : 'à valider'),
    units: objects<UnitChoice>(file.pedRegistrations)
      .filter((choice) => !registration || choice.yearId === yearId)
      .map(({ semester, credits, statusLabel }) => ({
        label: `UE du semestre ${ds(semester)}`,
        value: `${groupInt(count(credits))} crédits · ${ds(statusLabel).toLowerCase()}`,
      })),
    contacts: contactsOf(file, listedName(student), woman),
  };
}

function chipOf(left: boolean, validated: boolean | undefined, woman: boolean): string {
  const ending = woman ? 'e' : '';
  // Comes first, so a transferred student with a validated registration reads "Transférée" or
  // "Transféré", not "Inscrite" or "Inscrit".
  if (left) return `Transféré${ending}`;
  // Undefined means no registration at all, hence no chip; false means one that waits.
  if (validated === undefined) return '';
  return validated ? `Inscrit${ending}` : 'À valider';
}

/** The student, then who stands surety. */
function contactsOf({ profile, guarantor }: StudentFile, name: string, woman: boolean): Contact[] {
  // Used twice for the student: as text in the line and as the contact's own number. Guarantors
  // get no number, only a name and whether they pay.
  const phone = text(object<{ phone?: unknown }>(profile).phone);
  const links = objects<{ name?: unknown; isPayer?: unknown }>(object<{ links?: unknown }>(guarantor).links);
  return [
    { name, line: joined(woman ? 'Étudiante' : 'Étudiant', phone), phone },
    ...links.map((link) => ({
      name: ds(link.name),
      line: joined('Garant', link.isPayer === true && 'payeur'),
    })),
  ];
}

/**
 * Any status that isn't listed, a missing one included, leaves the card printable.
 */
const outOfUse = ['DESACTIVE', 'PERDU', 'REMPLACE'];

/** The card that this person may print from here, if any. */
export function printableCard(file: StudentFile): { id: string; number: string } | null {
  const { id, number, status } = object<StudentCard>(file.badge);
  // The right must be exactly true, so a file that doesn't mention it refuses the print.
  const may = file.canPrintCard === true && !hasLeft(file) && !outOfUse.includes(text(status));
  // The identifier is required, since a print is asked for by it; a missing number doesn't prevent
  // printing.
  return may && textOrNull(id) !== null ? { id: text(id), number: ds(number) } : null;
}

/** What the registrar's office decided when the student left, line by line. */
export function transferFacts(transfer: Transfer): { label: string; value: string }[] {
  const { destination, destinationCity, destinationCountry, decidedAt, decidedBy } = transfer;
  // Null where no figure was given, kept apart from 0. Only the sign is told further on: 12500
  // becomes "impayé signalé", without the amount.
  const owed = numberOrNull(transfer.remainingAtDecision);
  // Revoked certificates are marked, not dropped: "A1 (révoquée), A2". An empty list joins to an
  // empty string, which gives way to "pas encore délivrée".
  const attestations = objects<{ number?: unknown; status?: unknown }>(transfer.attestations).map(
    ({ number, status }) => `${ds(number)}${status === 'REVOQUE' ? ' (révoquée)' : ''}`,
  );
  // The order is the one on screen, and TransferCard uses the labels as keys, so they must stay
  // distinct.
  return [
    { label: 'Date d’effet', value: dateFr(text(transfer.effectiveOn)) },
    {
      label: 'Établissement d’accueil',
      value: joined(ds(destination), ds(destinationCity), ds(destinationCountry)),
    },
    { label: 'Motif', value: ds(transfer.reason) },
    { label: 'Décidé', value: joined(dateFr(text(decidedAt)), text(decidedBy)) },
    {
      label: 'Solde à la décision',
      value: owed === null ? 'non communiqué' : owed > 0 ? 'impayé signalé' : 'aucun impayé',
    },
    { label: 'Attestation de transfert', value: attestations.join(', ') || 'pas encore délivrée' },
  ];
}
