import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const NAMES = [
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
  'chrome.exe',
];
const MAC = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome';

/**
 * The browser that runs the screen tests: the one that `BROWSER_PATH` names, the one carried by a package on
 * Linux (nothing to install there), or the Chrome found on this machine.
 */
export async function browserPath(): Promise<string> {
  const named = process.env.BROWSER_PATH;
  if (named) return named;
  if (process.platform === 'linux' && process.arch === 'x64') {
    // Has the package bring the libraries too that a bare system lacks; fonts stay the system's, if it has some.
    process.env.AWS_LAMBDA_JS_RUNTIME ??= 'nodejs20.x';
    if (existsSync('/etc/fonts')) process.env.FONTCONFIG_PATH ??= '/etc/fonts';
    // It adds these as it starts, while its threads read the others: one start in 800 crashed over it.
    process.env.DBUS_SESSION_BUS_ADDRESS ??= 'disabled:';
    process.env.FC_FONTATIONS ??= '1';
    const { default: chromium } = await import('@sparticuz/chromium');
    return chromium.executablePath();
  }
  const folders = (process.env.PATH ?? '').split(delimiter);
  const found = [...folders.flatMap((folder) => NAMES.map((name) => join(folder, name))), MAC].find(
    existsSync,
  );
  if (found) return found;
  throw new Error('No Chrome found on this machine: name one in the BROWSER_PATH setting.');
}
