/*
 * Runs the page in a browser against a practice school that can lose an answer or refuse a
 * request. The count in the summary and the one on the button show which registrations have left
 * the list and which are ticked. Both tests rely on the practice records, where two registrations
 * have an alert and two were prepared by the signed-in user.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { registrations } from '../../../../../practice/records/registrations';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { UeValidationPage } from './ue_validation_page';

const id = (name: string) => browser.getByTestId(name);
/**
 * `parseInt` stops at the first character that isn't a digit, so '4 à valider' gives 4.
 */
const waiting = () => Number.parseInt(id('ue-summary').element().textContent!, 10);

test('what was validated leaves the list, also when the answer was lost; a colleague is warned of the rest', async () => {
  const { app, school } = await signedInApp('enseignant', 'scolarite', 'univ-demo');
  await showScreen(<UeValidationPage app={app} direction={app.direction!} />);
  await expect.element(id('ue-blocking')).toHaveTextContent('2 inscriptions avec une alerte');
  const before = waiting();
  const validate = id('ue-validate');
  // The summary counts the two with an alert as well, but they come unticked, hence the difference
  // of 2.
  await expect.element(validate).toHaveTextContent(`Valider ${before - 2} inscriptions`);

  // The school validates but its answer never arrives, so the page can learn the outcome only from
  // the list.
  school.control.loseAnswer('POST /api/v1/academy/ped-registrations/decide');
  await validate.click();
  await id('ue-confirm').click();
  // Two have an alert, two were prepared by who validates.
  await expect.element(id('ue-summary')).toHaveTextContent(/^4 à valider/);
  await expect.element(validate).toHaveTextContent('Valider 2 inscriptions');

  const warn = id('prevenir-bouton').first();
  await expect.element(warn).toHaveTextContent(/^Prévenir .+ \(.+\)$/);
  // Even with this answer lost, the page has to tell that the notification was sent, and show no
  // error.
  school.control.loseAnswer('POST /api/v1/prevenir');
  await warn.click();
  await expect.element(id('prevenir-envoyee')).toHaveTextContent(/^Notification envoyée à /);
  await expect.element(id('prevenir-erreur')).not.toBeInTheDocument();
});

test.each(['answered', 'not answered'])(
  'after a validation that was %s, what was unticked stays so, the next ones come ticked, later ones do not',
  async (how) => {
    const { app, school } = await signedInApp('enseignant', 'scolarite', 'univ-demo');
    await showScreen(<UeValidationPage app={app} direction={app.direction!} />);
    const ticked = browser.getByRole('checkbox', { checked: true });
    const validate = id('ue-validate');
    await expect.poll(() => ticked.elements().length).toBeGreaterThan(4);
    // Already validated, so not in the list yet. Setting the status of one back makes it turn up
    // as a new registration.
    const later = registrations(school.state).filter(({ status }) => status === 'VALIDEE');
    // Found again by its test id, because `ticked` is evaluated at each use: once this box is
    // unticked, its first element is another one.
    const kept = id(ticked.elements()[0]!.getAttribute('data-testid')!);
    await kept.click();

    later[0]!.status = 'A_VALIDER';
    if (how === 'not answered') school.control.loseAnswer('POST /api/v1/academy/ped-registrations/decide');
    await validate.click();
    await id('ue-confirm').click();
    // With the two that somebody else must validate.
    await expect.element(validate).toHaveTextContent('Valider 3 inscriptions');
    // The three are those two and `later[0]`, which came with the list after the validation. The
    // box unticked by hand isn't among them.
    await expect.element(kept).not.toBeChecked();

    const before = waiting();
    later[1]!.status = 'A_VALIDER';
    school.control.refuse('POST /api/v1/academy/ped-registrations/decide', 409, 'FERME', 'Fermé.');
    await validate.click();
    await id('ue-confirm').click();
    // `later[1]` joins the list, but the refusal means that nothing was validated, so it comes
    // unticked and the button stays at 3.
    await expect.poll(waiting).toBe(before + 1);
    await expect.element(validate).toHaveTextContent('Valider 3 inscriptions');
  },
);
