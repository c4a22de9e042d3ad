import type { Space } from '../frame';
import { news } from './announcements';
import { library } from './documents';
import { firstSteps } from './first_steps';
import { help } from './help';
import { mail } from './messages';
import { inbox } from './notifications';
import { push } from './push';
import { quickUnlock } from './quick_unlock';
import { account } from './session';
import { support } from './support';
import { sync } from './sync';
import { years } from './years';

/** What every space shares, and the agent at the gate. */
export const common: Space = {
  inSchools: {
    portail: {
      name: 'Koffi Aké',
      kind: 'STAFF',
      shows: 'agent du portail (appareil de pointage)',
      roles: [{ role: 'AGENT' }],
      permissions: ['attendance.read'],
    },
  },
  paths: [account, quickUnlock, sync, push, support, help, firstSteps, inbox, news, library, mail, years],
};
