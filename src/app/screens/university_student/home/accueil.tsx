/*
 * Sets the student's dashboard on the page, with a card of first steps above it on a phone.
 */
import { Scroll } from '../../../kit/layout';
import { FirstStepsCard } from '../../../shared/first_steps/first_steps_card';
import { useIsWide } from '../../../use_is_wide';
import { AcadHome } from './acad_home';
import type { StudentPageProps } from './student_page';

/** The dashboard; on a phone after the first steps, which scroll with it. */
export function Accueil({ app, open }: Pick<StudentPageProps, 'app' | 'open'>) {
  const tablet = useIsWide(600);
  // The card has its own names for its shortcuts: its "resultats" is the place called "notes"
  // here, while the other two keep their names.
  const shortcuts = { edt: () => open('edt'), ue: () => open('ue'), resultats: () => open('notes') };
  return (
    <>
      {!tablet && (
        <Scroll padding="0 16px">
          <FirstStepsCard app={app} shortcuts={shortcuts} />
        </Scroll>
      )}
      <AcadHome app={app} open={open} />
    </>
  );
}
