import type { SecretStorage } from '../../../core/platform/platform';
import { hhmm, isoDay } from '../../../core/rules/days';
import { type Apparence, DEVICE_LOOK, resolveDark } from '../../theme/day_night';
import { showStandIn } from './stand_in';

/** What the home of a family or a pupil showed when it was last opened. */
export interface LastView {
  /** The session that saw it: no other may see it again. */
  session: string;
  /** The school's day, as yyyy-mm-dd. */
  takenOn: string;
  /** How far the school's clock was ahead of the device's, in milliseconds. */
  clockGap?: number;
  /** The width of the window: the home of another width looks otherwise. */
  width: number;
  styles: string;
  html: string;
}

/** The look that was chosen: that may change long after the home was kept. */
export interface ChosenLook {
  look: Apparence;
  darkAtNight: boolean;
}

/** Letters that the device has are there by then. Drawn before them, the home would be laid out twice. */
const LETTERS_MS = 100;

/** Their names among the device's secrets, where they lie sealed. */
export const LAST_VIEW = 'last_view';
export const CHOSEN_LOOK = 'chosen_look';

/**
 * Shows the home as it was last seen, within the second that a slow phone still needs to start the application. It says
 * how old it is until the home itself takes its place. False when there is none to show. Its pictures are files of the
 * page: it waits until these may be asked for.
 */
export async function showLastView(
  secrets: SecretStorage,
  letters: Promise<unknown> = Promise.resolve(),
  mayAsk: Promise<unknown> = Promise.resolve(),
): Promise<boolean> {
  const [session, kept, chosen] = await Promise.all([
    secrets.read('session_token'),
    secrets.read(LAST_VIEW),
    secrets.read(CHOSEN_LOOK),
    mayAsk,
  ]);
  if (session === null || kept === null) return false;
  const view: LastView = JSON.parse(kept);
  if (view.session !== session || view.width !== innerWidth) return false;

  const { look = 'clair', darkAtNight = false }: Partial<ChosenLook> = JSON.parse(chosen ?? '{}');
  const dark = resolveDark(look, darkAtNight, new Date(), matchMedia(DEVICE_LOOK).matches);
  document.documentElement.style.colorScheme = dark ? 'dark' : 'light';
  const home = document.createElement('div');
  home.className = 'last-view';
  home.innerHTML = view.html;
  const now = new Date(Date.now() + (view.clockGap ?? 0));
  for (const part of home.querySelectorAll<HTMLElement>('[data-today]')) {
    // What was true of another day, or until an hour, must not be read as true now.
    const over = view.takenOn !== isoDay(now) || part.dataset.today! <= hhmm(now);
    part.toggleAttribute('data-outdated', over);
  }
  const styles = document.createElement('style');
  styles.textContent = view.styles + STYLES;
  await Promise.race([letters, new Promise((late) => setTimeout(late, LETTERS_MS))]);
  await showStandIn(styles, home);
  return true;
}

const STYLES = `
.last-view { height: 100%; }
.last-view [data-outdated] > * { visibility: hidden; }
.last-view .age { animation: last-view-age 600ms; }
.last-view .age ~ * { animation: last-view-age 60ms 540ms reverse forwards; }
.last-view [data-age] { position: relative; }
.last-view [data-age] > .age { position: absolute; inset: 0; overflow: hidden; }
.last-view > * > .age {
  position: absolute; inset: auto 0 88px; width: fit-content; margin: auto; padding: 8px 14px; border-radius: 20px;
  background: #0f1e3d; color: white; font-size: 13px; white-space: nowrap;
}
@keyframes last-view-age { from, 90% { opacity: 0; } }
`;
