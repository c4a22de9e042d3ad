/*
 * Checks the parent's home as a whole: the popup of a new notification, the tabs of a phone, the
 * menu of a tablet, and what happens when the device is turned between them. `openHome` signs in,
 * lets the test prepare the school, and only then shows the home, so that faults and held answers
 * meet the very first reads. The tests follow `stack`, on which pages and the popup lie, to tell
 * whether something was opened over the home or the home itself changed. Size and caches are set
 * back around each test.
 */
import { afterEach, beforeEach, expect, onTestFinished, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { PASSWORD } from '../../../../practice/people';
import { absencesToday, confirmAbsence } from '../../../../practice/records/absences';
import { rollCall } from '../../../../practice/records/roll_calls';
import { markNotificationRead, myNotifications } from '../../../core/server/endpoints/notifications';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import { forgetAccountCaches } from '../../account_caches';
import type { Destinations } from '../../destinations';
import { ds } from '../../format/texts';
import { PageFrame } from '../../kit/page_frame';
import { pages } from '../../pages';
import { BrindeloApp } from '../../root/brindelo_app';
import { isUnread } from '../../shared/notifications/notification_actions';
import { notificationsChanged } from '../../shared/notifications/notifications_changed';
import { type ParentSection, useGoParent } from '../../shared/parent_space/parent_sections';
import { sight } from '../../sight';
import { ParentHome } from './parent_home';

const NOTIFICATIONS = '/api/v1/me/notifications';
const DOCUMENTS = '/api/v1/me/documents';

const id = (name: string) => browser.getByTestId(name);
const popup = id('notification-popup');
const tab = (name: string) => browser.getByRole('navigation').getByRole('button', { name });
/**
 * An open popup hides the page behind it from the accessibility tree, so the bell is looked for
 * among hidden elements too. With 2 unread, its name is `Notifications : 2`.
 */
const bell = (unread: number) =>
  browser.getByRole('button', { name: `Notifications : ${unread}`, includeHidden: true });
const heading = (name: string) => browser.getByRole('heading', { name });

// The tests for a tablet change the size themselves, so the phone is set again before each one.
beforeEach(() => browser.viewport(390, 844));
afterEach(() => forgetAccountCaches());

type Parent = Awaited<ReturnType<typeof signedInApp>>;

/** The home of the family with three children; without notifications unless a test is about them. */
async function openHome(
  prepare = ({ school }: Parent) => school.control.refuse(NOTIFICATIONS, 500, 'PANNE'),
) {
  const parent = await signedInApp('parent', 'parent');
  // Must run before the home is shown, or the first reads would already be on their way.
  prepare(parent);
  // Counts only addresses that end with the path: reading the list of documents counts, opening
  // one below it doesn't.
  const reads = (path: string) => parent.device.requests.filter(({ url }) => url.endsWith(path)).length;
  // The two pages given here stand in for the real ones of the same name, so that a test controls
  // what they contain.
  const screen = await showScreen(<ParentHome app={parent.app} />, { GradesPage, MeetingsPage });
  return { ...parent, ...screen, reads };
}

/** The grades page of these tests leads to other places of the space. */
const GradesPage: Destinations['GradesPage'] = ({ app }) => {
  const goParent = useGoParent(app);
  // One section that is a tab on a phone, one that is a page of its own there, and one that opens
  // within the area on a tablet.
  const sections: ParentSection[] = ['documents', 'annonces', 'services-detail'];
  return (
    <>
      <h1>Mes notes</h1>
      {sections.map((section) => (
        <button key={section} type="button" data-testid={`go-${section}`} onClick={() => goParent(section)}>
          {section}
        </button>
      ))}
    </>
  );
};

/** Stands for a page with a form. */
const MeetingsPage = () => (
  <PageFrame title="Rendez-vous">
    <input aria-label="Motif" />
  </PageFrame>
);

test('the first new notification comes up, once; the bars tell what is left to read', async () => {
  const { app, stack } = await openHome(() => {});
  await expect.element(popup).toHaveTextContent('Yao Emmanuel est à l’école');
  await id('notification-close').click();
  // Three were unread; the one that came up counts as read once it is closed, which leaves two.
  await expect.element(bell(2)).toBeVisible();
  await expect
    .element(browser.getByRole('button', { name: /Le bulletin du premier trimestre/ }))
    .toBeVisible();
  // The notification just read has left the news, while the unread bulletin above still stands
  // there.
  expect(browser.getByRole('button', { name: /Yao Emmanuel est à l’école/ }).query()).toBeNull();
  await expect.element(tab('Messages')).toHaveTextContent('1');
  const other = (await myNotifications(app.api!)).find(isUnread);
  await markNotificationRead(app.api!, ds(other!.id));
  // The mark was made past the page, so the page has to be told before the bell can go from 2 to
  // 1.
  notificationsChanged.value += 1;
  await expect.element(bell(1)).toBeVisible();
  // Only the home is left on the stack: the second notification didn't come up after the first.
  expect(stack.entries).toHaveLength(1);
});

test.each(['home', 'application'])(
  'a notification waits until no page of the %s lies over it',
  async (of) => {
    // Replaced in `prepare` by the function that lets the held answer through, so the test can lay
    // a page over the home before the notifications come.
    let answer = () => {};
    const { stack } = await openHome(({ school }) => {
      answer = school.control.silence(NOTIFICATIONS);
    });
    // The home has a navigator of its own within the application's. A page on either of them must
    // hold the popup back.
    const over = of === 'home' ? stack.top.nested[0]! : stack;
    void over.push(<p>une page</p>);
    answer();
    // The bell has its number though it lies under the page, so the notifications did arrive. All
    // three remain unread.
    await expect.element(bell(3)).toBeInTheDocument();
    // The depth of one is the page pushed above; a popup would have made it two.
    expect(stack.depth).toBe(1);
    over.popUntilFirst();
    notificationsChanged.value += 1;
    await expect.element(popup).toBeVisible();
  },
);

test('a notification that comes while nobody looks waits for the return, and is not read until then', async () => {
  let answer = () => {};
  const { app, stack } = await openHome(({ school }) => {
    // Only the first read is held. The test reads the notifications itself below, and that must be
    // answered.
    answer = school.control.silence(NOTIFICATIONS, { once: true });
  });
  sight.away();
  // Registered before any check can fail, so that a failed test doesn't leave the next one with
  // nobody looking.
  onTestFinished(() => sight.back());
  answer();
  await expect.element(bell(3)).toBeInTheDocument();
  // The answer has arrived, yet nothing lies over the home, and the school still counts three
  // unread: neither shown nor marked.
  expect(stack.depth).toBe(0);
  expect((await myNotifications(app.api!)).filter(isUnread)).toHaveLength(3);
  sight.back(performance.now());
  await expect.element(popup).toBeVisible();
});

test('after a sign-out, a notification left unread comes up again', async () => {
  const { app, school } = await signedInApp('parent', 'parent');
  // Marking as read is refused, so the notification stays unread at the school and is due again
  // after the next sign-in.
  school.control.refuse(`POST ${NOTIFICATIONS}/*`, 500, 'PANNE');
  // The whole application is rendered here, because signing out and in again changes more than the
  // home.
  await render(<BrindeloApp app={app} pages={pages} />);
  await expect.element(popup).toBeVisible();
  await app.session.logout();
  await expect.element(popup).not.toBeInTheDocument();
  await app.session.login('parent', PASSWORD);
  await expect.element(popup).toHaveTextContent('Yao Emmanuel est à l’école');
});

test('a tab that was left loads again; one that lies under a page stays as it was', async () => {
  const { reads, stack } = await openHome();
  await tab('Documents').click();
  await expect.element(heading('Documents de mes enfants')).toBeVisible();
  await tab('Plus').click();
  await browser.getByRole('button', { name: /^Vie scolaire/ }).click();

  await id('menu-Annonces').click();
  await expect.element(heading('Annonces').first()).toBeVisible();
  // The tab lay under the page meanwhile, so the group that was opened in it is still open and the
  // entry can be seen.
  await stack.back();
  await expect.element(id('menu-Annonces')).toBeVisible();
  await expect.element(id('menu-Devoirs')).not.toBeInTheDocument();

  // Counted just before the return to the tab, so that the first visit doesn't matter: exactly one
  // more read is expected.
  const before = reads(DOCUMENTS);
  await tab('Documents').click();
  await expect.element(heading('Documents de mes enfants')).toBeVisible();
  expect(reads(DOCUMENTS)).toBe(before + 1);
  await tab('Plus').click();
  // Back on the tab after leaving it, the menu starts from its beginning, with the entry that the
  // opened group had hidden.
  await expect.element(id('menu-Devoirs')).toBeVisible();
});

test('what a notification tells that came after the home is there on the way back, also on the tab that it leads to', async () => {
  const { school, stack } = await openHome(() => {});
  await id('notification-close').click();
  // Found anew at each use, so the same locator serves for the home and later for the presences
  // tab.
  const kid = browser.getByRole('group', { name: 'Enfants' }).getByRole('button').first();
  await expect.element(kid).toHaveTextContent('Présent');
  // Changes the roll call in the practice school directly, behind the page's back. An absence that
  // results is confirmed as well; without one there is nothing to confirm. The screen can learn of
  // it only by reading again.
  const correct = (status: 'ABSENT' | 'EN_RETARD') => {
    const { state } = school;
    rollCall(state, 'pal-cl-1', state.day(), 'AM')!.marks.set('pal-el-1', status);
    const absence = absencesToday(state, 'pal-1').find(({ pupil }) => pupil.id === 'pal-el-1');
    if (absence) confirmAbsence(state, absence);
  };
  const news = browser.getByRole('button', { name: /Yao Emmanuel n’est pas en classe/ }).last();
  const openBell = () => browser.getByRole('button', { name: /^Notifications/ }).click();
  correct('ABSENT');
  await openBell();
  await news.click();
  await id('notification-close').click();
  await stack.back();
  // No pull and no change of tab was made: the way back from the notification alone has to bring
  // the new status.
  await expect.element(kid).toHaveTextContent('Absent');

  await tab('Présences').click();
  await expect.element(kid).toHaveTextContent('Absent');
  correct('EN_RETARD');
  await openBell();
  await news.click();
  // The notification leads to the tab that is already open below. The tab must still load again,
  // or it would keep showing the absence.
  await browser.getByRole('button', { name: 'Voir les présences' }).click();
  await expect.element(kid).toHaveTextContent('En retard');
});

test('a document that was opened is new no longer', async () => {
  const { stack } = await openHome();
  await tab('Documents').click();
  const row = browser.getByRole('button', { name: /^Certificat de scolarité/ });
  await expect.element(row).toHaveTextContent(/Nouveau$/);
  await row.click();
  // Waits until the document is really open; going back too early would find nothing to close.
  await expect.poll(() => stack.canGoBack).toBe(true);
  await stack.back();
  await expect.element(row).not.toHaveTextContent(/Nouveau$/);
});

test('on a phone a page leads to a tab by closing, and to another page by opening it over itself', async () => {
  const { stack } = await openHome();
  await tab('Plus').click();
  await id('menu-Notes et bulletins').click();
  await id('go-annonces').click();
  // The grades and, over them, the announcements: two pages, as announcements are no tab on a
  // phone.
  await expect.poll(() => stack.depth).toBe(2);
  await stack.back();
  await id('go-documents').click();
  await expect.element(heading('Documents de mes enfants')).toBeVisible();
  // Documents are a tab, so the grades page was closed to reach it. Nothing is left to go back to.
  expect(stack.depth).toBe(0);
});

test('beside the menu of a tablet a page leads to a section, or opens another within the area', async () => {
  await browser.viewport(1100, 800);
  const { stack } = await openHome();
  await id('side-notes').click();
  await id('go-services-detail').click();
  await expect.element(heading('Services de mes enfants').first()).toBeVisible();
  // The services replace the grades inside the area, so the menu still marks the section they were
  // reached from, and there is no page to go back from.
  await expect.element(id('side-notes')).toHaveAttribute('aria-current', 'page');
  expect(stack.canGoBack).toBe(false);

  await id('side-notes').click();
  await expect.element(heading('Mes notes')).toBeVisible();
  await id('go-documents').click();
  await expect.element(heading('Documents de mes enfants')).toBeVisible();
  // Documents have an entry of their own in the menu, so here the mark moves along.
  await expect.element(id('side-documents')).toHaveAttribute('aria-current', 'page');

  await id('side-parametres').click();
  // The settings open over the home instead of in its area. Once they are closed, the section
  // chosen before is still there.
  await expect.poll(() => stack.canGoBack).toBe(true);
  stack.popUntilFirst();
  await expect.element(id('side-documents')).toHaveAttribute('aria-current', 'page');
});

test('the card of a child on a tablet leads to the presences of that child', async () => {
  await browser.viewport(1100, 800);
  await openHome();
  // The second child is used on purpose: with the first one, a page that ignored the choice would
  // pass too.
  const mariame = id('kid-card-pal-el-30');
  await mariame.getByRole('button', { name: 'Voir le détail' }).click();
  const chosen = browser.getByRole('group', { name: 'Enfants' }).getByRole('button', { pressed: true });
  await expect.element(chosen).toHaveTextContent('Mariame');
});

test('a narrower tablet keeps its menu in a drawer, and turning the device keeps the section', async () => {
  await browser.viewport(700, 800);
  await openHome();
  await expect.element(browser.getByText(/^Année scolaire \d{4} – \d{4}$/)).toBeVisible();
  await browser.getByRole('button', { name: 'Menu' }).click();
  await id('side-documents').click();
  await expect.element(heading('Documents de mes enfants')).toBeVisible();
  // Choosing a section also closes the drawer, so its entries are gone.
  await expect.element(id('side-documents')).not.toBeInTheDocument();

  // 500 is narrow enough for the tabs of a phone, and 700 brings the drawer back. The chosen
  // section has to come through both changes.
  await browser.viewport(500, 800);
  await expect.element(tab('Documents')).toHaveAttribute('aria-current', 'page');
  await browser.viewport(700, 800);
  await expect.element(heading('Documents de mes enfants')).toBeVisible();
});

test.each([
  ['a phone', 390, 844],
  ['a tablet', 1100, 800],
])('what is typed on a page opened on %s outlives the turns of the device', async (_, width, height) => {
  // Looked up again at each check, so it also finds the field when the page was moved to another
  // layout. What counts is the value.
  const motive = browser.getByRole('textbox', { name: 'Motif' });
  await browser.viewport(width, height);
  const { stack } = await openHome();
  if (width < 600) await tab('Plus').click();
  await id(width < 600 ? 'menu-Rendez-vous' : 'side-rdv').click();
  await motive.fill('Les notes');

  // Each device is turned into the other layout: 390 becomes 844 for the phone, 1100 becomes 390
  // for the tablet. The size after it leads back to the first layout.
  await browser.viewport(width < 600 ? 844 : 390, 700);
  await expect.element(motive).toHaveValue('Les notes');
  await browser.viewport(width, height);
  await expect.element(motive).toHaveValue('Les notes');

  // Ends as a phone in both cases, where the tabs can be seen once the page is closed and the
  // stack is empty.
  await browser.viewport(390, 844);
  await browser.getByRole('button', { name: 'Retour' }).click();
  await expect.element(tab('Accueil')).toBeVisible();
  expect(stack.depth).toBe(0);
});

test('the first tab needs the attendance alone', async () => {
  const { school } = await openHome(({ school }) => {
    // The pattern covers the attendance too, so the whole home fails to load.
    school.control.refuse('/api/v1/me/*', 500, 'PANNE', 'En panne.');
  });
  await expect.element(heading('Accueil : chargement impossible')).toBeVisible();
  // Lifts the refusal of everything, then refuses the four other reads by name, which leaves the
  // attendance to be answered on the retry.
  school.control.restore();
  for (const path of ['announcements', 'documents', 'conversations', 'notifications']) {
    school.control.refuse(`/api/v1/me/${path}`, 500, 'PANNE');
  }
  await browser.getByRole('button', { name: 'Réessayer' }).click();
  await expect.element(browser.getByText('Statut du jour')).toBeVisible();
  // What could not be read is not "nothing".
  await expect.poll(() => browser.getByText('Indisponible pour le moment.').elements().length).toBe(2);
  // Neither block may claim to be empty when its read failed.
  expect(browser.getByText(/^(Aucun document|Rien de nouveau)/).elements()).toEqual([]);
});
