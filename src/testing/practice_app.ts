import { onTestFinished } from 'vitest';
import { PASSWORD } from '../../practice/people';
import { createPracticeSchool } from '../../practice/school';
import { AppState } from '../app/state/app_state';
import type { AppMode } from '../core/rules/app_mode';
import { type PracticeDevice, practiceDevice } from './practice_device';

/** The application as this device starts it; it ends with the test. */
export async function startApp(device: PracticeDevice): Promise<AppState> {
  const app = new AppState(device);
  onTestFinished(() => app.dispose());
  await app.init();
  return app;
}

/**
 * The application on a device that serves a practice school, where nobody has signed in. `device.offline` and
 * `school.control` take the network away and make the school refuse.
 */
export async function connectedApp(mode: AppMode, code = 'palmiers') {
  const school = createPracticeSchool({ codes: [code] });
  const device = practiceDevice(school);
  const app = await startApp(device);
  await app.configuration.configure(mode, `https://${code}.test`, code);
  return { app, device, school };
}

/** The same with someone of the school signed in. */
export async function signedInApp(mode: AppMode, username: string, code?: string) {
  const connected = await connectedApp(mode, code);
  await connected.app.session.login(username, PASSWORD);
  return connected;
}
