/*
 * Lists the books lent to a family and lets each loan be extended by two weeks. `Online` loads the
 * list and hands it over with `reload`; each card passes both to `useChange`, which carries the
 * extension through. The card describes the change as functions of the list, and never alters the
 * loan it was given.
 */
import MenuBook from '@mui/icons-material/MenuBook';
import Button from '@mui/material/Button';
import { addDaysIso } from '../../core/rules/days';
import { text } from '../../core/server/readers';
import { Online } from '../exchange/load_frame';
import { useChange } from '../exchange/use_change';
import type { Reload } from '../exchange/use_page_load';
import { withChanged } from '../exchange/with_changed';
import { shortDateFr } from '../format/dates';
import { ds } from '../format/texts';
import { named } from '../kit/buttons';
import { Card2 } from '../kit/cards';
import { PageIntro } from '../kit/headings';
import { AdaptiveGrid, Scroll } from '../kit/layout';
import { Tag } from '../kit/marks';
import { EmptyState } from '../kit/notices';
import { PageFrame } from '../kit/page_frame';
import { useSnack } from '../navigation/messenger_host';
import type { AppState } from '../state/app_state';
import { extendLoan, type Loan, myLoans } from './example_loans';

/** A whole page made with the kit, as an example: it waits, fails, goes offline and reloads by itself. */
export function ExamplePage({ app }: { app: AppState }) {
  return (
    <PageFrame title="Prêts de livres">
      <Online app={app} title="Prêts de livres" load={myLoans}>
        {(loans, reload) => (
          <Scroll>
            <PageIntro title="À rendre" text="Les livres que la bibliothèque a prêtés à vos enfants." />
            {loans.length === 0 && <EmptyState icon={MenuBook} title="Aucun livre à rendre" />}
            <AdaptiveGrid>
              {loans.map((loan) => (
                <LoanCard key={ds(loan.id)} app={app} loans={loans} loan={loan} reload={reload} />
              ))}
            </AdaptiveGrid>
          </Scroll>
        )}
      </Online>
    </PageFrame>
  );
}

interface LoanCardProps {
  app: AppState;
  /**
   * The whole list and not just this loan, because the change is worked out on the list.
   */
  loans: Loan[];
  loan: Loan;
  reload: Reload<Loan[]>;
}

function LoanCard({ app, loans, loan, reload }: LoanCardProps) {
  const snack = useSnack();
  const extending = useChange(loans, reload, snack.error);
  const { id, title, dueOn, late } = loan;
  // Fourteen days after the present date: "2025-03-20" gives "2025-04-03". Sending, showing and
  // recognising the change all refer to this one extension.
  const later = addDaysIso(text(dueOn), 14);
  const extend = () =>
    extending.make({
      content: { id: ds(id) },
      // This `id` is the text from `content`, and hides the loan's raw one used in the lines
      // below.
      send: ({ id, operationId }) => extendLoan(app.api!, id, operationId),
      // The new date is no longer late, so the mark goes with it.
      done: (now) => withChanged(now, { id, dueOn: later, late: false }),
      // Looks for this very loan at the new date; the same id with the old date does not count as
      // extended.
      isDone: (now) => now.some((one) => one.id === id && one.dueOn === later),
      after: () => snack.show('Prêt prolongé de deux semaines.'),
    });
  return (
    <Card2
      icon={MenuBook}
      title={text(title)}
      trailing={late === true && <Tag label="En retard" kind="danger" />}
    >
      <p>À rendre le {shortDateFr(text(dueOn))}</p>
      <Button
        variant="outlined"
        loading={extending.busy}
        onClick={extend}
        {...named('Prolonger', text(title))}
      />
    </Card2>
  );
}
