import { asSomebody } from './as_somebody';
import { timeFromEvent } from './large_class';
import { tab, timeToType } from './lists';

/** How many attend it. */
const STUDENTS = 300;
const MARKS = '[data-testid^=acad-roll-][data-testid$=-ABSENT]';
const GRADES = '[data-testid^=acad-note-]';

/** Milliseconds until a mark or a grade shows among the students of a lecture, for the slower, on a slow processor. */
export async function lecture(url: string): Promise<number> {
  return asSomebody(
    url,
    { code: 'univ-demo', role: 'Enseignant', username: 'permanent' },
    async (page, slow) => {
      await tab(page, 'Plus');
      await page.getByTestId('vmenu-appel').click();
      await page.getByTestId('acad-appel-now').getByRole('button').click();
      await page
        .locator(MARKS)
        .nth(STUDENTS - 1)
        .waitFor({ state: 'attached' });
      await slow(true);
      const marked = await timeFromEvent(page, 'click', `${MARKS}[aria-checked=true]`, () =>
        page.locator(MARKS).first().click(),
      );

      await page.getByTestId('mtop-back').click();
      // Not that of the page just left, which is still drawn while it fades.
      const back = page.getByRole('button', { name: 'Retour' });
      await back.and(page.locator(':not([data-leaving] *)')).click();
      await page.getByTestId('vmenu-notes').click();
      await page.getByText(`/ ${STUDENTS} ·`).first().click();
      const last = page.locator(GRADES).nth(STUDENTS - 1);
      await last.waitFor({ state: 'attached' });
      const typed = await timeToType(page, (await last.getAttribute('data-testid'))!);
      return Math.max(marked, typed);
    },
  );
}
