/*
 * Plays a student who writes, leaves and reopens a CV in the browser, and checks both what the
 * page shows and what the practice school holds afterwards. Tests start through openEditor, which
 * signs in and gives handles on the navigation stack, the file picker and the school. Answers are
 * held back or refused so that leaving, typing or reopening falls in the middle of a save. Closing
 * with popUntilFirst asks nothing, whereas stack.back lets the editor ask about unsaved changes.
 * Several tests then push a second editor for the same CV, to see what was kept of the first.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { Attachment, ComingAttachment } from '../../../../../core/files/attachment';
import type { FilePicker } from '../../../../../core/platform/platform';
import { cvGet, cvSave } from '../../../../../core/server/endpoints/careers';
import { signedInApp } from '../../../../../testing/practice_app';
import { showScreen } from '../../../../../testing/show_screen';
import { forgetAccountCaches } from '../../../../account_caches';
import { CvEditor } from './cv_editor';

/**
 * The editor is pushed over a plain first screen, so that going back has somewhere to land. The
 * name field exists only once the CV has loaded, so waiting for it means that a test starts with
 * the form ready.
 */
async function openEditor(id: string, username = 'etudiant') {
  const { app, device, school } = await signedInApp('eleve', username, 'univ-demo');
  const { stack } = await showScreen(<h1>Mes CV</h1>);
  void stack.push(<CvEditor app={app} id={id} />);
  await expect.element(browser.getByTestId('cv-nom')).toBeVisible();
  return {
    app,
    stack,
    picker: device.picker as FilePicker,
    control: school.control,
    // Asks the school afresh, so that an assertion on it can't be satisfied by what the editor
    // merely shows.
    held: () => cvGet(app.api!, id),
    /** Another device gives the CV this headline. */
    elsewhere: async (headline: string) => {
      // The row version just read goes back with the other fields, so this write rests on the
      // latest CV and changes only the headline. The open editor still holds the document it
      // loaded before.
      const { title, template, color, showResults, content, rowVersion } = await cvGet(app.api!, id);
      const written = { title, template, color, showResults, content: { ...content, headline }, rowVersion };
      await cvSave(app.api!, id, written);
    },
  };
}

const button = (name: string) => browser.getByRole('button', { name, exact: true });
const saveAndLeave = browser.getByRole('dialog').getByRole('button', { name: 'Enregistrer', exact: true });
const leaveWithout = browser.getByRole('dialog').getByRole('button', { name: 'Quitter sans enregistrer' });
const editor = browser.getByTestId('cv-editeur');
const headline = browser.getByTestId('cv-titre');
const found = browser.getByTestId('cv-retrouve');

test('who leaves during a save can wait for it', async () => {
  const { stack, control, held } = await openEditor('cv-1');
  // Holds back the answer to the first PUT until answer() is called; with `once`, a later save is
  // answered as usual.
  const answer = control.silence('PUT /api/v1/academy/carrieres/cv/cv-1', { once: true });
  await browser.getByTestId('cv-titre').fill('Notaire');
  await browser.getByTestId('cv-enregistrer').click();
  // Not awaited: the page can't close before the dialog is answered, and that click comes on the
  // next line.
  void stack.back();
  await saveAndLeave.click();
  answer();
  await expect.element(editor).not.toBeInTheDocument();
  expect((await held()).content.headline).toBe('Notaire');
});

test('what is typed during a save is neither lost nor said to be saved', async () => {
  const { stack, control, held } = await openEditor('cv-1');
  const answer = control.silence('PUT /api/v1/academy/carrieres/cv/cv-1', { once: true });
  await headline.fill('Notaire');
  await browser.getByTestId('cv-enregistrer').click();
  // Typed between the request and its answer: the school receives "Notaire" while the draft
  // already says "Greffière".
  await headline.fill('Greffière');
  answer();
  // The preview can't be tapped while a save is being sent, so its being enabled again marks the
  // end of the save. The checks below would prove nothing before that.
  await expect.element(browser.getByTestId('cv-apercu')).toBeEnabled();
  await expect.element(browser.getByText('Modifications non enregistrées')).toBeVisible();
  // "CV enregistré" must not be announced, since the draft has moved on from what was sent.
  await expect.element(browser.getByRole('status')).toBeEmptyDOMElement();
  await expect.element(headline).toHaveValue('Greffière');
  expect((await held()).content.headline).toBe('Notaire');
  void stack.back();
  // The second PUT carries "Greffière"; it isn't held back, and nothing is left to save after it,
  // so the editor closes.
  await saveAndLeave.click();
  await expect.element(editor).not.toBeInTheDocument();
  expect((await held()).content.headline).toBe('Greffière');
});

test('who leaves with a skill that found no room in its list doesn’t lose it by saving', async () => {
  const { stack } = await openEditor('cv-10', 'etudiant.ancien');
  await browser.getByText('Compétences').click();
  // Left in the input without being added. The list has no room for it, so a save can't take it
  // along.
  await browser.getByTestId('cv-ajout-skills').fill('Excel');
  void stack.back();
  await saveAndLeave.click();
  // The dialog goes but the editor stays: the save succeeds, yet the CV still counts as changed,
  // so the guard doesn't let the page close.
  await expect.element(saveAndLeave).not.toBeInTheDocument();
  await expect.element(browser.getByTestId('cv-apercu')).toBeEnabled();
  await expect.element(browser.getByTestId('cv-ajout-skills')).toHaveValue('Excel');
});

test('who saves on leaving without success stays, with what was written', async () => {
  const { stack, control } = await openEditor('cv-1');
  // Without `once`, unlike the held answers of the other tests: the refusal isn't limited to the
  // first PUT.
  control.refuse('PUT /api/v1/academy/carrieres/cv/cv-1', 409, 'CV_MODIFIE', 'Modifié entre-temps.');
  await browser.getByText('Compétences').click();
  await browser.getByTestId('cv-ajout-skills').fill('Excel');
  void stack.back();
  await saveAndLeave.click();
  await expect.element(browser.getByTestId('opp-erreur')).toHaveTextContent('Modifié entre-temps.');
  // getByText doesn't look at what a text input contains, so finding "Excel" here means that the
  // skill has moved from the input into the list, although the save was refused.
  await expect.element(editor.getByText('Excel', { exact: true })).toBeVisible();
  await expect.element(browser.getByText('Modifications non enregistrées')).toBeVisible();
});

/** Chooses a photo, which is made lighter until the function that this gives is called. */
async function choosePhoto(picker: FilePicker) {
  // Does nothing until the picker has got as far as its wait, where it is replaced by the function
  // that ends that wait.
  let lighter = () => {};
  picker.pickFile = async (_, onChosen) => {
    // Lets pickFile return before onChosen runs. The editor's addPhoto defines `add` just after
    // its call to pickFile, and an onChosen called at once would use it too early and throw.
    await Promise.resolve();
    onChosen?.(new ComingAttachment('moi.jpg'));
    await new Promise<void>((done) => {
      lighter = done;
    });
    return new Attachment('moi.jpg', new Uint8Array([0xff, 0xd8, 0xff, 0xe0]));
  };
  await browser.getByText('Photo (facultative)').click();
  await browser.getByTestId('cv-photo').click();
  // The button is disabled once the choice has been announced, so the caller goes on with a photo
  // that is really under way.
  await expect.element(browser.getByTestId('cv-photo')).toBeDisabled();
  // Reads `lighter` when called, not now, so it reaches the function put there by the picker.
  return () => lighter();
}

test('who leaves while a photo is made lighter doesn’t lose it, and opens the CV that has it', async () => {
  const { app, stack, picker, held } = await openEditor('cv-1');
  const lighter = await choosePhoto(picker);
  // Can be awaited, since no text was changed and the editor leaves without a question.
  await stack.back();
  await expect.element(editor).not.toBeInTheDocument();
  // Opened while the photo is still pending; lighter() comes after, so the new editor has to end
  // up with a CV that includes it for the save below to be accepted.
  void stack.push(<CvEditor app={app} id="cv-1" />);
  lighter();
  await browser.getByTestId('cv-titre').fill('Notaire');
  await browser.getByTestId('cv-enregistrer').click();
  await expect.element(browser.getByRole('status')).toHaveTextContent('CV enregistré');
  expect(await held()).toMatchObject({ hasPhoto: true, content: { headline: 'Notaire' } });
});

test('who leaves without saving wants none of the photo that is made lighter', async () => {
  const { app, stack, picker, held } = await openEditor('cv-1');
  const lighter = await choosePhoto(picker);
  // Gives the editor something unsaved, so that leaving brings up the dialog with its way out
  // without saving.
  await headline.fill('Notaire');
  void stack.back();
  await leaveWithout.click();
  await expect.element(editor).not.toBeInTheDocument();
  // The photo becomes ready only after the student has given up, and must then not reach the
  // school.
  lighter();
  void stack.push(<CvEditor app={app} id="cv-1" />);
  await expect.element(headline).toHaveValue('');
  expect((await held()).hasPhoto).toBe(false);
});

test('who leaves without saving takes nothing back of the save on its way', async () => {
  const { app, stack, control } = await openEditor('cv-1');
  const answer = control.silence('PUT /api/v1/academy/carrieres/cv/cv-1', { once: true });
  await headline.fill('Notaire');
  await browser.getByTestId('cv-enregistrer').click();
  void stack.back();
  await leaveWithout.click();
  await expect.element(editor).not.toBeInTheDocument();
  void stack.push(<CvEditor app={app} id="cv-1" />);
  // The save was sent before the student left and can't be recalled. The new editor is already
  // opening when its answer comes, and must show "Notaire" as the saved headline, not as writing
  // found again.
  answer();
  await expect.element(headline).toHaveValue('Notaire');
  await expect.element(found).not.toBeInTheDocument();
});

test('what the school refused is offered again until it is taken, whatever else is looked at or dropped', async () => {
  const { app, stack, elsewhere } = await openEditor('cv-3');
  // Expects a stack.back() just before it, so that the dialog is already on its way.
  const reopen = async () => {
    await leaveWithout.click();
    await expect.element(editor).not.toBeInTheDocument();
    void stack.push(<CvEditor app={app} id="cv-3" />);
    await expect.element(found).toHaveTextContent('ce CV a changé depuis');
  };
  // The CV changes at the school after the editor has loaded it, so the save below is refused.
  await elsewhere('Juriste');
  await headline.fill('Notaire');
  await browser.getByTestId('cv-enregistrer').click();
  await expect.element(browser.getByTestId('opp-erreur')).toBeVisible();
  void stack.back();
  await reopen();

  await button('Modifier').click();
  // Closes the entry's sheet, not the editor. Nothing was typed in it, so the CV must still count
  // as saved.
  await stack.back();
  await expect.element(browser.getByText(/^Enregistré/)).toBeVisible();
  // A second writing, dropped by reopen(). Only this one may go: the refused "Notaire" must still
  // be offered afterwards.
  await headline.fill('Greffière');
  void stack.back();
  await reopen();
  // Typed again, but this time the editor is closed unasked, so "Greffière" is kept beside the
  // refused "Notaire". After the reopening the first stands in the form and the second is what
  // "Les reprendre" brings back.
  await headline.fill('Greffière');
  // As a restart does.
  stack.popUntilFirst();
  await expect.element(editor).not.toBeInTheDocument();
  forgetAccountCaches();
  void stack.push(<CvEditor app={app} id="cv-3" />);
  await expect.element(headline).toHaveValue('Greffière');
  await button('Les reprendre').click();
  await expect.element(headline).toHaveValue('Notaire');
  await expect.element(found).not.toBeInTheDocument();
});

test('what was written and not saved is found again, and only offered where the CV has changed since', async () => {
  const { app, stack, elsewhere } = await openEditor('cv-1');
  await headline.fill('Notaire');
  // As a sign-out closes it: unasked.
  stack.popUntilFirst();
  await expect.element(editor).not.toBeInTheDocument();
  void stack.push(<CvEditor app={app} id="cv-1" />);
  // The CV is the same at the school as when "Notaire" was typed, so the text goes straight back
  // into the form.
  await expect.element(found).toHaveTextContent('Relisez-les');
  await expect.element(headline).toHaveValue('Notaire');

  stack.popUntilFirst();
  await expect.element(editor).not.toBeInTheDocument();
  // Now the school's CV has moved on: the form shows its "Juriste", and "Notaire" waits until the
  // student takes it up.
  await elsewhere('Juriste');
  void stack.push(<CvEditor app={app} id="cv-1" />);
  await expect.element(found).toHaveTextContent('ce CV a changé depuis');
  await expect.element(headline).toHaveValue('Juriste');
  await button('Les reprendre').click();
  await expect.element(headline).toHaveValue('Notaire');
  await expect.element(found).not.toBeInTheDocument();
});

test('an entry is written apart: only "Valider" changes the CV', async () => {
  const { stack, held } = await openEditor('cv-3');
  await button('Modifier').click();
  await browser.getByTestId('cv-champ-role').fill('Greffière');
  // Leaves the sheet without "Valider", so the role typed there has to give way to the one before
  // it.
  await stack.back();
  await expect.element(browser.getByText('Stagiaire à l’accueil')).toBeVisible();

  await browser.getByTestId('cv-ajouter-experiences').click();
  await browser.getByTestId('cv-champ-role').fill('Clerc');
  await browser.getByTestId('cv-valider-entree').click();
  // The new entry stands second, at place 1; moving it up puts it at place 0, the order expected
  // from the school below.
  await browser.getByTestId('cv-entree-experiences-1').getByRole('button', { name: 'Monter' }).click();
  await browser.getByTestId('cv-enregistrer').click();
  await expect.element(browser.getByRole('status')).toHaveTextContent('CV enregistré');
  // Only the role of the new entry was typed; its kind and empty organisation come from the blank
  // entry it started as. An array given to toMatchObject must also match in length, so no third
  // entry can slip in.
  expect((await held()).content.experiences).toMatchObject([
    { role: 'Clerc', kind: 'STAGE', org: '' },
    { role: 'Stagiaire à l’accueil' },
  ]);
});

test('an entry that was only looked at during a save leaves the CV saved', async () => {
  const { stack, control } = await openEditor('cv-3');
  const answer = control.silence('PUT /api/v1/academy/carrieres/cv/cv-3', { once: true });
  // Makes the CV changed when the entry is opened, and saved by the time it is closed. Going back
  // must not act on the state at opening, as nothing was typed.
  await headline.fill('Notaire');
  await browser.getByTestId('cv-enregistrer').click();
  await button('Modifier').click();
  answer();
  await expect.element(browser.getByText(/^Enregistré/)).toBeInTheDocument();
  await stack.back();
  await expect.element(browser.getByRole('dialog')).not.toBeInTheDocument();
  await expect.element(browser.getByText(/^Enregistré/)).toBeVisible();
});

test('an entry that was being typed when the application was closed is found again', async () => {
  const { app, stack } = await openEditor('cv-3');
  await button('Modifier').click();
  // Reaches the draft without "Valider", and the sheet is never closed, so what is found below was
  // kept at the moment of typing.
  await browser.getByTestId('cv-champ-role').fill('Greffière');
  // As a restart does.
  forgetAccountCaches();
  void stack.push(<CvEditor app={app} id="cv-3" />);
  await expect.element(browser.getByTestId('cv-entree-experiences-0')).toHaveTextContent('Greffière');
});
