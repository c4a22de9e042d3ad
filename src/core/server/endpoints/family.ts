import type { ServerVerbs } from '../api';
import { given, listOf, objectOf, path } from './request';

export const familyOverview = (api: ServerVerbs) => objectOf(api.get('/api/v1/me/family/overview'));

export const familyChildren = (api: ServerVerbs) => listOf(api.get('/api/v1/me/school-life/children'));

export const childPhoto = (api: ServerVerbs, childId: string) =>
  api.file(path`/api/v1/me/children/${childId}/photo`);

export const childTimetable = (api: ServerVerbs, childId: string, week: string) =>
  objectOf(api.get(path`/api/v1/me/children/${childId}/timetable`, { week }));

export const myAttendance = (api: ServerVerbs) => listOf(api.get('/api/v1/me/attendance'));

export const myJustifications = (api: ServerVerbs) => listOf(api.get('/api/v1/me/justifications'));

export const createJustification = (api: ServerVerbs, justification: object) =>
  objectOf(api.post('/api/v1/me/justifications', justification));

export const meetings = (api: ServerVerbs) => listOf(api.get('/api/v1/me/meetings'));

export const meetingSlots = (api: ServerVerbs, studentId: string) =>
  listOf(api.get('/api/v1/me/meeting-slots', { studentId }));

export const requestMeeting = (api: ServerVerbs, request: object) =>
  objectOf(api.post('/api/v1/me/meetings', request));

export const cancelMeeting = (api: ServerVerbs, meetingId: string, reason: string) =>
  api.post(path`/api/v1/meetings/${meetingId}/cancel`, { reason });

export const decideMeetingMove = (api: ServerVerbs, moveId: string, decision: string, comment?: string) =>
  api.post(path`/api/v1/meeting-moves/${moveId}/decision`, { decision, comment });

export const mySummons = (api: ServerVerbs) => listOf(api.get('/api/v1/me/summons'));

export const mySummonsLetter = (api: ServerVerbs, summonsId: string) =>
  api.file(path`/api/v1/me/summons/${summonsId}/letter`);

/** Never from a copy: who may see a child is decided on it. */
export const familyAccess = (api: ServerVerbs) => objectOf(api.direct('/api/v1/me/family-access'));

/** Opens or closes one section of a child's data to another person attached to this child. */
export const changeFamilyAccess = (
  api: ServerVerbs,
  linkId: string,
  change: 'grant' | 'revoke',
  section: string,
) => api.post(path`/api/v1/me/family-access/${linkId}/${change}`, { section });

export const dismissFamilyAccessNotice = (api: ServerVerbs) =>
  api.post('/api/v1/me/family-access/notice/dismiss');

export const firstSteps = (api: ServerVerbs, schoolId?: string) =>
  objectOf(api.get('/api/v1/premiers-pas', given({ schoolId: schoolId || undefined })));

export const saveFirstSteps = (api: ServerVerbs, state: object) =>
  objectOf(api.post('/api/v1/premiers-pas/etat', state));
