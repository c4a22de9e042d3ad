import '../../../core/platform/older_browsers';
import { followNewestPage, openNewestPage } from '../../../core/platform/newest_page';
import { BrowserSecretStorage } from '../../../core/platform/secret_storage';
import { isNewDevice } from '../../state/new_device';
import { compileEngine } from './compile_engine';
import { showLastView } from './show_last_view';
import { leaveTouch, showStandIn, standInGone } from './stand_in';

/** What the build has made for this script to load. */
declare const __FILES__: {
  application: string;
  fonts: string;
  /** The welcome question, and what it leads to. */
  welcome: string;
  /** The database engine, larger than all the rest. */
  engine: { script: string; code: string };
};
const RETRY_MS = 2000;
const { application, fonts, welcome, engine } = __FILES__;

/**
 * The page itself holds this script. It shows something before any other file has come, and has them come in the order
 * of their use: a new device begins with a question, for which it needs no database.
 */
async function start(): Promise<void> {
  followNewestPage(leaveTouch);
  const secrets = new BrowserSecretStorage();
  // No file is asked of a version that makes way: a browser may lose the question.
  const newest = openNewestPage(showSplash);
  const known = Promise.all([isNewDevice(secrets), newest]).then(([isNew]) => !isNew);
  const letters = known.then((one) => (one ? lettersOfPage() : undefined));
  // What can't be read again is no reason not to start.
  const lastView = showLastView(secrets, letters, newest).catch(() => false);
  const isNew = !(await known);
  if (isNew) {
    link({ rel: 'modulepreload', href: welcome });
    // As the application looks until someone chooses otherwise.
    document.documentElement.style.colorScheme = 'light';
    await showStandIn(drawn('question'));
  } else {
    link({ rel: 'modulepreload', href: engine.script });
    if (!(await lastView)) showSplash();
    compileEngine(engine.script);
  }
  // Only now: while the application starts, a slow phone draws nothing.
  await import(/* @vite-ignore */ application).catch((failure) =>
    hasNotCome(failure) ? beginAgain() : sayObstacle(),
  );
  if (!isNew) return;
  await standInGone();
  link({ rel: 'stylesheet', href: fonts });
  for (const href of Object.values(engine)) link({ rel: 'prefetch', href });
}

/** Browsers then speak of the module. A script that came, and failed, names something else. */
const hasNotCome = (failure: unknown) => failure instanceof TypeError && failure.message.includes('module');

/** A page remembers for good that a script could not be loaded. It opens anew once the network brings that script. */
async function beginAgain(): Promise<void> {
  const comes = () =>
    fetch(application).then(
      ({ ok }) => ok,
      () => false,
    );
  while (!(await comes())) await new Promise((resolve) => setTimeout(resolve, RETRY_MS));
  leaveTouch();
  location.reload();
  await new Promise(() => {});
}

/** The application came, and can't run here: that would be the same after any reload. */
async function sayObstacle(): Promise<void> {
  const sentence = document.createElement('p');
  sentence.className = 'obstacle';
  sentence.role = 'alert';
  sentence.textContent = mayKeepData()
    ? document.getElementById('too-old')!.textContent
    : 'Ce navigateur refuse de garder les données de ce site : autorisez-les dans ses réglages, ou ouvrez une fenêtre ordinaire.';
  document.body.append(sentence);
  await new Promise(() => {});
}

function mayKeepData(): boolean {
  try {
    return Boolean(localStorage && sessionStorage);
  } catch {
    return false;
  }
}

const showSplash = () => document.getElementById('root')!.replaceChildren(drawn('splash'));

/** What the build has drawn into the page, as a text: reading it takes time, which only its use is worth. */
function drawn(name: 'question' | 'splash'): DocumentFragment {
  const template = document.createElement('template');
  template.innerHTML = document.getElementById(name)!.textContent;
  return template.content;
}

/** Resolves once texts can be drawn with them. */
async function lettersOfPage(): Promise<void> {
  const styles = link({ rel: 'stylesheet', href: fonts });
  await new Promise((loaded) => styles.addEventListener('load', loaded));
  await document.fonts.load('16px Roboto');
}

function link(file: Partial<HTMLLinkElement>): HTMLLinkElement {
  const element = Object.assign(document.createElement('link'), { crossOrigin: 'anonymous' }, file);
  document.head.append(element);
  return element;
}

void start();
