/*
 * Checks the endpoint functions against a fake server, without any network. The table runs a
 * function per row and compares the single request it sent, written as one line of verb, address
 * and JSON, with the line expected. The second group turns this round: it fixes the answer and
 * looks at what the function makes of it, be it a value, null or a rejection. Both rely on
 * `server`, which builds a fresh fake with its own record at each call, so no test sees the
 * requests of another.
 */
import { describe, expect, test } from 'vitest';
import type { ServerVerbs } from '../api';
import { myAnnouncements } from './announcements';
import { carrWithdraw } from './careers';
import { saveNotificationPreference } from './child_services';
import { postMessage, unreadMessages } from './conversations';
import { dashboardActivity } from './direction_home';
import { evaluations } from './evaluations';
import { submitCorrection } from './exam_papers';
import { firstSteps } from './first_steps';
import { portalGuarantorDecision } from './guarantors';
import { vacationConfirm, vacationNotDone } from './lecturer';
import { annaleFile } from './pupil';
import { cancelServiceRequest } from './services';
import {
  adminLogin,
  adminLogo,
  adminPage,
  enroll,
  login,
  quickUnlock,
  resetPassword,
  verifyMfa,
} from './session';
import { academyStudents } from './student_files';
import { pushContent, pushUnsubscribe, reference } from './sync';
import { rollPrefill } from './teacher';
import { addAllocation } from './teaching_coverage';

/** A server that answers always the same, and the line of what reached it. */
function server(answer: unknown = {}) {
  // Shared by all the verbs of one fake, so it keeps the requests in the order they were made.
  const received: string[] = [];
  // Being async, a verb that throws gives a rejected promise, as a failed request would.
  const verb = (name: string) => async (path: string, sent?: unknown) => {
    // JSON drops undefined members but keeps null ones, which lets the table tell a profile left
    // out from `"profil":null`. It also keeps the order of the members, so reordering them in an
    // endpoint changes the line and fails its row.
    const body = JSON.stringify(sent);
    // With nothing sent, the body is undefined and `filter` removes it, leaving no trailing blank.
    // An empty object becomes the text `{}`, which is truthy and stays, so "no body" and "empty
    // body" give different lines.
    received.push([name, path, body].filter(Boolean).join(' '));
    // Comes after the recording, so a request that fails is still in `received`.
    if (answer instanceof Error) throw answer;
    return answer;
  };
  // The cast hides from the compiler whatever else `ServerVerbs` may ask for; an endpoint that
  // used a verb not listed here would fail when called.
  const api = {
    get: verb('GET'),
    direct: verb('DIRECT'),
    post: verb('POST'),
    put: verb('PUT'),
    delete: verb('DELETE'),
    file: verb('FILE'),
  } as ServerVerbs;
  // `received` is the live array, not a copy: read it after awaiting the call.
  return { api, received };
}

/**
 * Only shortens the expected lines. The endpoints write the prefix themselves, so changing it
 * there makes the rows fail.
 */
const V1 = '/api/v1';

// Each row holds the name of the test, the call and the line it must send. The JSON after the
// address is the verb's second argument, which is a query for GET and DIRECT and a body for POST,
// PUT and DELETE. A query the endpoint builds into the address itself, as for the logo, shows up
// there already encoded.
test.each<[string, (api: ServerVerbs) => Promise<unknown>, string]>([
  [
    'a sign-in trims the names, keeps the password as typed, and leaves out the profile not given',
    (api) => login(api, ' Palmiers ', ' awa ', ' secret '),
    `POST ${V1}/auth/login {"tenant":"palmiers","username":"awa","password":" secret "}`,
  ],
  [
    'a quick unlock always names the profile',
    (api) => quickUnlock(api, 'PALMIERS', 't', '123456', null),
    `POST ${V1}/auth/quick-unlock {"tenant":"palmiers","token":"t","pin":"123456","profil":null}`,
  ],
  [
    'a reset code is sent without the blanks of its groups',
    (api) => resetPassword(api, 'palmiers', 'awa', ' 123 456\u00a0789 ', 'p'),
    `POST ${V1}/auth/password/reset {"tenant":"palmiers","username":"awa","code":"123456789","password":"p"}`,
  ],
  [
    'the code of an authenticator too, which shows it in two groups',
    (api) => verifyMfa(api, '123 456'),
    `POST ${V1}/auth/mfa/verify {"code":"123456"}`,
  ],
  [
    'the code of a gate device is in capitals',
    (api) => enroll(api, 'Palmiers', ' ab-12 '),
    `POST ${V1}/attendance/devices/enroll {"tenant":"palmiers","code":"AB-12"}`,
  ],
  [
    'the page of the whole administration has no query',
    (api) => adminPage(api, {}),
    `DIRECT ${V1}/auth/administration/page`,
  ],
  [
    'an administration without school says so',
    (api) => adminLogin(api, 'p', null, 'PALMIERS', 'awa '),
    `POST ${V1}/auth/administration/login {"tenant":"palmiers","school":null,"username":"awa","password":"p"}`,
  ],
  [
    'a logo is asked with an encoded query',
    (api) => adminLogo(api, { tenant: 'a&b', school: 'é 1' }),
    `FILE ${V1}/auth/administration/logo?tenant=a%26b&school=%C3%A9+1`,
  ],
  [
    'the reference version travels as text',
    (api) => reference(api, 'c', 12),
    `DIRECT ${V1}/sync/reference {"clientId":"c","since":"12"}`,
  ],
  [
    'a device withdraws its token',
    (api) => pushUnsubscribe(api, { token: 'fcm', motif: 'DECONNEXION' }),
    `DELETE ${V1}/notifications/push/abonnements {"type":"FCM","token":"fcm","motif":"DECONNEXION"}`,
  ],
  [
    'a browser withdraws its address',
    (api) => pushUnsubscribe(api, { endpoint: 'https://e' }),
    `DELETE ${V1}/notifications/push/abonnements {"endpoint":"https://e","motif":"UTILISATEUR"}`,
  ],
  [
    'a message without file has no such member',
    (api) => postMessage(api, 'c/1', 'Bonjour', 'op'),
    `POST ${V1}/me/conversations/c%2F1/messages {"body":"Bonjour","operationId":"op"}`,
  ],
  ['an empty school is no school', (api) => firstSteps(api, ''), `GET ${V1}/premiers-pas`],
  [
    'a key stays one segment',
    (api) => saveNotificationPreference(api, 'cantine/menu du jour', false),
    `PUT ${V1}/me/notification-preferences/cantine%2Fmenu%20du%20jour {"enabled":false}`,
  ],
  [
    'a cancelled request carries its empty reason',
    (api) => cancelServiceRequest(api, 'r'),
    `POST ${V1}/me/service-requests/r/cancel {"reason":null}`,
  ],
  [
    'a past paper is always downloaded',
    (api) => annaleFile(api, 'a', 'CORRIGE'),
    `FILE ${V1}/me/annales/a/file?part=CORRIGE&mode=download`,
  ],
  ['evaluations of no school in particular', (api) => evaluations(api), `GET ${V1}/evaluations`],
  [
    'evaluations of the open year',
    (api) => evaluations(api, { schoolId: 's', openYear: true }),
    `GET ${V1}/evaluations {"schoolId":"s","openYear":"1"}`,
  ],
  [
    'the second corrector',
    (api) => submitCorrection(api, 'p', 2),
    `POST ${V1}/exam-papers/p/correctors/2/submit`,
  ],
  [
    'three lines of activity unless told',
    (api) => dashboardActivity(api, 's'),
    `GET ${V1}/dashboard/school/activity {"schoolId":"s","limit":"3"}`,
  ],
  [
    'a search of students is limited',
    (api) => academyStudents(api, 's', 'y', 'awa'),
    `GET ${V1}/academy/students {"schoolId":"s","yearId":"y","q":"awa","limit":"20"}`,
  ],
  [
    'a session confirmed without content',
    (api) => vacationConfirm(api, 's', 'op', '  '),
    `POST ${V1}/academy/vacations/sessions/s/confirm {"operationId":"op"}`,
  ],
  [
    'a session not held keeps an empty reason',
    (api) => vacationNotDone(api, 's', '  ', 'op'),
    `POST ${V1}/academy/vacations/sessions/s/not-done {"reason":"","operationId":"op"}`,
  ],
  [
    'an allocation receives its identifier',
    (api) => addAllocation(api, { hours: 12 }, 'op'),
    `POST ${V1}/academy/vacations/allocations {"hours":12,"operationId":"op"}`,
  ],
  [
    'a guarantor accepted without reason',
    (api) => portalGuarantorDecision(api, 'l', 'accept', 'op'),
    `POST ${V1}/academy/portal/guarantors/l/accept {"operationId":"op"}`,
  ],
  [
    'a withdrawal has a body, though empty',
    (api) => carrWithdraw(api, 'a'),
    `POST ${V1}/academy/carrieres/candidatures/a/retirer {}`,
  ],
])('%s', async (_, ask, line) => {
  const { api, received } = server();
  // The fake answers `{}`, which an endpoint expecting a list or a given member rejects. That
  // rejection is swallowed because the request has been recorded by then.
  await ask(api).catch(() => 'only what is sent is judged here');
  // Comparing the whole array also proves that exactly one request left; a second one would fail
  // the row.
  expect(received).toEqual([line]);
});

describe('answers', () => {
  test('a list or an object of the wrong shape is a failure of the server, not a lack of network', async () => {
    // `toMatchObject` looks at these members alone, so the error may carry others. `offline:
    // false` is what separates a bad answer from a lost connection.
    const failure = { code: 'INVALID_ANSWER', offline: false, message: 'Erreur du serveur.' };
    // An object holding a list is not itself a list, so it is refused and not unwrapped.
    await expect(myAnnouncements(server({ items: [] }).api)).rejects.toMatchObject(failure);
    await expect(login(server(null).api, 't', 'u', 'p')).rejects.toMatchObject(failure);
    await expect(rollPrefill(server({}).api, 'c', '2025-03-05', 'AM')).rejects.toMatchObject(failure);
    // Here the answer is an object, as it should be, but without `unread`; the check on the number
    // rejects it.
    await expect(unreadMessages(server({}).api)).rejects.toMatchObject(failure);
  });

  test('what is not an object in a list is left out', async () => {
    // One bad entry does not spoil the list: null and the text go, and the object stays.
    expect(await myAnnouncements(server([{ id: 'a' }, null, 'b']).api)).toEqual([{ id: 'a' }]);
  });

  test('unread messages are whole, and notifications show their content unless the server says no', async () => {
    expect(await unreadMessages(server({ unread: 3.7 }).api)).toBe(3);
    // A missing `enabled` counts as yes; the next line shows that an explicit false turns it off.
    expect(await pushContent(server({}).api)).toBe(true);
    expect(await pushContent(server({ enabled: false }).api)).toBe(false);
  });

  test('an administration without a usable logo has none', async () => {
    const image = { mimeType: 'image/png' };
    // `toBe` demands the very same object: the file is handed on untouched.
    expect(await adminLogo(server(image).api, {})).toBe(image);
    expect(await adminLogo(server({ mimeType: 'application/pdf' }).api, {})).toBeNull();
    // A failed request ends in null here instead of a rejection, so a caller can treat a failure
    // like a logo that does not exist.
    expect(await adminLogo(server(new Error('404')).api, {})).toBeNull();
  });
});
