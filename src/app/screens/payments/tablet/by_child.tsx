/*
 * Lists the family's children for the tablet, with one child's fees in a table below. The open
 * child is worked out from the family and the view on each render, and a tap only reports a new
 * view. Children whose account can't be shown keep their place in the list, as a callout with the
 * reason.
 */
import type { PayingChild } from '../../../../core/server/endpoints/payments';
import { text } from '../../../../core/server/readers';
import { Callout } from '../../../kit/notices';
import type { LayoutProps } from '../view';
import { openChild, shownChildren } from './family_figures';
import { FeeTable } from './fee_table';
import { KidRow } from './kid_row';

/** Each child in a line, and the fees of one of them. */
export function ByChild({ app, family, paying, view, onView }: LayoutProps) {
  const shown = shownChildren(family);
  // The same object as in `family.children`, not a copy, which is why `===` can find its row.
  const open = openChild(family, view);
  // A tap on the open row sends `folded: true` and closes the table; a tap on another sends
  // `false` and moves the table to that child.
  return (
    <div>
      {family.children.map((child) =>
        shown.includes(child) ? (
          <KidRow
            key={text(child.studentId)}
            {...{ app, family, child }}
            open={child === open}
            onTap={() => onView({ child: text(child.studentId), folded: child === open })}
          />
        ) : (
          <Callout key={text(child.studentId)} kind="aide">
            {`${text(child.firstNames)} : ${reasonOf(child)}`}
          </Callout>
        ),
      )}
      {open && <FeeTable {...{ app, family, paying }} child={open} />}
    </div>
  );
}

/**
 * Ends a sentence that begins with the child's first name and a colon, hence the small initial
 * letter.
 */
function reasonOf({ financeRight }: PayingChild): string {
  return financeRight === false
    ? 'la consultation des paiements n’est pas ouverte à votre compte (décision de l’établissement).'
    : 'aucun compte de scolarité pour l’année en cours.';
}
