import { onTestFinished } from 'vitest';
import { PASSWORD } from '../../practice/people';
import { createPracticeSchool } from '../../practice/school';
import { AppState } from '../app/state/app_state';
import type { AppMode } from '../core/rules/app_mode';
import { PracticeDevice, PracticeNetwork } from './practice_device';

/**
 * The application in memory, with someone of a practice school signed in. `device.offline` and `school.control`
 * take the network away and make the school refuse.
 */
export async function signedInApp(mode: AppMode, username: string, code = 'palmiers') {
  const school = createPracticeSchool({ codes: [code] });
  const device = new PracticeDevice(new PracticeNetwork(school));
  const app = new AppState(device);
  onTestFinished(() => app.dispose());
  await app.init();
  await app.configuration.configure(mode, `https://${code}.test`, code);
  await app.session.login(username, PASSWORD);
  return { app, device, school };
}
