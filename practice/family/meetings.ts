/*
 * Keeps the meetings between a family and the teachers: free slots are offered, one is asked for,
 * and the meeting can then be cancelled or a proposed move answered. Slots are held for the
 * school, meetings for the signed-in person, and both are changed in place, so memory and personal
 * have to return the same objects at the next request. A meeting that was asked for here points to
 * its slot, which is how cancelling gives the slot back. Meetings and moves are looked up in the
 * person's own list, so another person's id is answered as not found.
 */
import { moment } from '../days';
import { bodyOf, memory, nothing, once, paths, personal, refuse, signedIn, textsOf } from '../frame';
import type { Person } from '../people';
import { usualName } from '../pupils';
import type { SchoolState } from '../state';
import { childrenOf, demandChild, isBusy } from './children';

interface Slot {
  id: string;
  establishment: string;
  host: string;
  startsAt: string;
  mode: 'PRESENTIEL' | 'TELEPHONE' | 'VISIO';
  room?: string;
  /**
   * Set when a family asks for the slot, and cleared when the meeting is cancelled.
   */
  taken: boolean;
  /** Still offered, but another family is quicker. */
  contested: boolean;
}

interface Meeting {
  id: string;
  host: string;
  startsAt: string;
  status: 'DEMANDE' | 'CONFIRME' | 'ANNULE' | 'TENU';
  student: string;
  subject: string;
  cancelReason?: string;
  /**
   * The move has an id of its own, and that is the one the decision route expects.
   */
  pendingMove?: { id: string; proposedSide: 'FAMILLE' | 'ETABLISSEMENT'; startsAt: string; reason?: string };
  /**
   * Missing on the meetings a person starts with, which were never taken from a slot.
   */
  slot?: Slot;
}

const slots = memory((school) => school.establishments.flatMap(({ code }) => opened(school, code)));

function opened(school: SchoolState, establishment: string): Slot[] {
  const free = { establishment, taken: false, contested: false };
  // The day is part of the id, so two slots of one establishment on the same day would share an
  // id.
  const at = (day: number, time: string) => ({
    id: `creneau-${establishment}-${day}`,
    startsAt: moment(school.day(day), time),
  });
  return [
    { ...free, ...at(2, '16:00'), host: 'Mme Traoré (français)', mode: 'PRESENTIEL', room: '12' },
    { ...free, ...at(3, '12:15'), host: 'M. Konan (mathématiques)', mode: 'TELEPHONE' },
    {
      ...free,
      ...at(4, '17:00'),
      host: 'Mme Aka (histoire)',
      mode: 'PRESENTIEL',
      room: '7',
      contested: true,
    },
    { ...free, ...at(7, '18:30'), host: 'M. Zadi (anglais)', mode: 'VISIO' },
  ];
}

/** The next one first. */
const mine = personal(arranged);

/** For a busy child: one in every status, one move proposed by each side. */
function arranged(school: SchoolState, person: Person): Meeting[] {
  const [child] = childrenOf(school, person);
  // Only the first child is looked at. Any other person starts with an empty list, which later
  // requests can still fill.
  if (!child || !isBusy(child) || person.kind !== 'GUARDIAN' || person.relative) return [];
  const student = usualName(child);
  // Ids carry the person's id to stay distinct between persons. Numbers 51 and 41 name the moves
  // of meetings 5 and 4.
  const id = (number: number) => `${person.id}-rdv-${number}`;
  return [
    {
      id: id(5),
      student,
      host: 'M. Konan (mathématiques)',
      startsAt: moment(school.day(1), '16:30'),
      status: 'CONFIRME',
      subject: 'Préparer le contrôle',
      pendingMove: {
        id: id(51),
        proposedSide: 'ETABLISSEMENT',
        startsAt: moment(school.day(2), '17:00'),
        reason: 'Conseil de classe ce soir-là.',
      },
    },
    {
      id: id(4),
      student,
      host: 'Mme Aka (histoire)',
      startsAt: moment(school.day(5), '12:00'),
      status: 'CONFIRME',
      subject: 'Exposé sur le Nil',
      pendingMove: { id: id(41), proposedSide: 'FAMILLE', startsAt: moment(school.day(6), '12:00') },
    },
    {
      id: id(3),
      student,
      host: 'Mme Bédi (sciences)',
      startsAt: moment(school.day(8), '16:00'),
      status: 'DEMANDE',
      subject: 'Club de sciences',
    },
    {
      id: id(2),
      student,
      host: 'M. Zadi (anglais)',
      startsAt: moment(school.day(-6), '17:00'),
      status: 'ANNULE',
      subject: 'Niveau à l’oral',
      cancelReason: 'Professeur en formation.',
    },
    {
      id: id(1),
      student,
      host: 'Mme Traoré (français)',
      startsAt: moment(school.day(-40), '16:00'),
      status: 'TENU',
      subject: 'Premier trimestre',
    },
  ];
}

export const appointments = paths();

appointments.get('/me/meeting-slots', (c) => {
  const child = demandChild(c, c.req.query('studentId'), 'messages');
  const { establishment } = signedIn(c);
  const free = slots(c.var.school).filter((slot) => slot.establishment === establishment && !slot.taken);
  // A pupil without a class is offered no slot.
  const offered = child.classCode ? free : [];
  return c.json(offered.map(({ id, host, startsAt, mode, room }) => ({ id, host, startsAt, mode, room })));
});

// The slot is an internal link and is left out.
appointments.get('/me/meetings', (c) => c.json(mine(c).map(({ slot: _, ...meeting }) => meeting)));

appointments.post('/me/meetings', async (c) => {
  const { slotId, studentId, subject, operationId } = await bodyOf(c);
  return once(c, operationId, () => {
    const child = demandChild(c, studentId, 'messages');
    // Checked before the slot is touched, so that a bad subject does not use it up.
    if (typeof subject !== 'string' || subject.trim().length < 3) {
      refuse(400, 'SUBJECT_INVALID', 'Dites en quelques mots l’objet du rendez-vous.');
    }
    const { establishment } = signedIn(c);
    const slot = slots(c.var.school).find((one) => one.id === slotId && one.establishment === establishment);
    if (!slot) refuse(404, 'NOT_FOUND', 'Ce créneau n’existe pas.');
    // The order matters. Freedom is read first, then the slot is marked as taken even if the
    // request is about to be refused: a contested slot is lost at the first try and is gone from
    // the next list.
    const free = !slot.taken && !slot.contested;
    slot.taken = true;
    if (!free) refuse(409, 'SLOT_TAKEN', 'Ce créneau n’est plus libre.');
    const { host, startsAt } = slot;
    const id = crypto.randomUUID();
    mine(c).unshift({ id, host, startsAt, status: 'DEMANDE', student: usualName(child), subject, slot });
    // Counted after the insertion: somebody with 5 meetings gets RDV-606 for the next one.
    return { id, ref: `RDV-${600 + mine(c).length}` };
  });
});

appointments.post('/meetings/:id/cancel', async (c) => {
  const { reason } = await textsOf(c, 'reason');
  const meeting = mine(c).find(({ id }) => id === c.req.param('id'));
  if (!meeting) refuse(404, 'NOT_FOUND', 'Ce rendez-vous n’existe pas.');
  // A meeting that was held or already cancelled is closed.
  if (meeting.status !== 'DEMANDE' && meeting.status !== 'CONFIRME') {
    refuse(409, 'MEETING_CLOSED', 'Ce rendez-vous ne peut plus être annulé.');
  }
  if (reason.trim().length < 3) refuse(400, 'REASON_REQUIRED', 'Un motif est attendu.');
  // Clearing the move as well means that it can no longer be answered once the meeting is
  // cancelled.
  Object.assign(meeting, { status: 'ANNULE', cancelReason: reason, pendingMove: undefined });
  // The slot is offered again to the families of the establishment.
  if (meeting.slot) meeting.slot.taken = false;
  return nothing(c);
});

appointments.post('/meeting-moves/:id/decision', async (c) => {
  const { decision, comment } = await bodyOf(c);
  const meeting = mine(c).find(({ pendingMove }) => pendingMove?.id === c.req.param('id'));
  if (!meeting?.pendingMove) refuse(404, 'NOT_FOUND', 'Ce déplacement n’attend plus de réponse.');
  const { proposedSide, startsAt } = meeting.pendingMove;
  // The side that proposed a move cannot decide on it.
  if (proposedSide === 'FAMILLE') refuse(403, 'OWN_MOVE', 'C’est à l’établissement de répondre.');
  // Accepting takes over the proposed time, refusing keeps the old one and needs a comment. Any
  // other decision is refused before the move is cleared, so it still awaits an answer.
  if (decision === 'ACCEPTER') meeting.startsAt = startsAt;
  else if (decision !== 'REFUSER')
    refuse(400, 'INVALID_BODY', 'La décision est « ACCEPTER » ou « REFUSER ».');
  else if (!comment) refuse(400, 'REASON_REQUIRED', 'Un motif est attendu.');
  meeting.pendingMove = undefined;
  return nothing(c);
});
