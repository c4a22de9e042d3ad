/*
 * Makes the notifications that a pupil finds on signing in. The homework one is built apart by
 * newsOfHomework, from the pupil's own lessons, and the others are fixed texts;
 * notificationsOfPupil then gives them all an id, the pupil and an unread state.
 */
import { moment } from '../days';
import type { SchoolState } from '../state';
import { lessonsOf } from './lessons';
import type { News, Notification } from './notifications';

/** Of what is due tomorrow. */
export function newsOfHomework(school: SchoolState, studentId: string): News {
  const homework = lessonsOf(school, studentId).find(({ dueOn }) => dueOn === school.day(1));
  return {
    type: 'NOUVEAU_DEVOIR',
    typeLabel: 'Nouveau devoir',
    subject: `${homework?.subject.subjectName} : ${homework?.title}`,
    body: homework?.homework,
    sourceId: homework?.id,
  };
}

/** All unread. */
export function notificationsOfPupil(school: SchoolState, studentId: string): Notification[] {
  // Written from the newest to the oldest, 18:30 down to 16:30, since nothing sorts them
  // afterwards.
  const sent: Omit<Notification, 'id' | 'readAt'>[] = [
    { ...newsOfHomework(school, studentId), createdAt: moment(school.day(-1), '18:30') },
    {
      type: 'NOUVEAU_MESSAGE',
      typeLabel: 'Nouveau message',
      subject: 'Alphonse Konan t’a écrit',
      body: 'Ouvre la conversation pour lire et répondre.',
      createdAt: moment(school.day(-1), '18:25'),
    },
    {
      type: 'PUBLICATION_BULLETIN',
      typeLabel: 'Bulletin publié',
      subject: 'Ton bulletin du premier trimestre est là',
      body: 'Tu peux le lire dans « Notes ».',
      urgency: 'IMPORTANTE',
      createdAt: moment(school.day(-1), '16:30'),
    },
  ];
  // Ids count down, so the newest of the three is not-3 and the oldest not-1.
  return sent.map((one, index) => ({ ...one, id: `not-${sent.length - index}`, studentId, readAt: null }));
}
