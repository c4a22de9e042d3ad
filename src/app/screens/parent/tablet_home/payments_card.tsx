/*
 * Lists the payment status of each child whose fees the family may see, with the amount, the due
 * date and a tag. A child needs both the right in the overview and a status from payStatusOf to
 * get a row. Touching a row opens the payments of that child, while the button at the top opens
 * them without naming one. The card also passes the payments it was given on to the to-do news.
 */
import AccountBalanceWallet from '@mui/icons-material/AccountBalanceWalletOutlined';
import ChevronRight from '@mui/icons-material/ChevronRight';
import { styled } from '@mui/material/styles';
import { kidLabel } from '../../../../core/rules/children';
import { text } from '../../../../core/server/readers';
import { Unavailable } from '../../../exchange/unavailable';
import { SeeAll } from '../../../kit/buttons';
import { Card2 } from '../../../kit/cards';
import { ListRow } from '../../../kit/list_row';
import { KidPhoto } from '../../../shared/children/kid_photo';
import { useTellTodo } from '../../../shared/todo/todo_news';
import type { AppState } from '../../../state/app_state';
import { PK, tonec } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import { type FamilyHome, opens } from './family_home';
import { payStatusOf } from './pay_status';
import { PayTag } from './pay_tag';

interface PaymentsCardProps {
  app: AppState;
  home: FamilyHome;
  /** Of one child, where its line was touched. */
  onPayments: (studentId?: string) => void;
}

/** What is paid and what is due, for each child whose fees this person may see. */
export function PaymentsCard({ app, home, onPayments }: PaymentsCardProps) {
  const { children, payments } = home;
  // A hook, so it has to stay at the top level and run on each render, even when no row will be
  // shown. It receives null after a failed read.
  useTellTodo({ payments: payments.answer });
  const rows = children
    .filter((child) => opens(child, 'finances'))
    .flatMap((child) => {
      const status = payStatusOf(home, text(child.studentId));
      // Returning an empty array drops the child and, unlike a filter, also tells the compiler
      // that `status` is not null in the rows.
      return status ? [{ child, status }] : [];
    });
  // No row can mean a failed read or a lack of rights. The read's own problem is preferred, and
  // 'refused' is used when the read went well but left nothing to show.
  return (
    <Card2
      icon={AccountBalanceWallet}
      color={tonec('#EA580C')}
      title="Situation des paiements"
      trailing={<SeeAll onTap={() => onPayments()} />}
    >
      {rows.length === 0 && (
        <Unavailable
          problem={payments.problem ?? 'refused'}
          refusal="La situation des paiements est réservée au responsable payeur."
        />
      )}
      {rows.map(({ child, status }) => (
        <ListRow
          key={text(child.studentId)}
          start={
            <KidPhoto
              app={app}
              studentId={text(child.studentId)}
              name={kidLabel(child)}
              hasPhoto={child.hasPhoto === true}
              size={40}
            />
          }
          title={kidLabel(child)}
          text={
            <>
              {status.amount && <Amount data-late={status.kind === 'late'}>{status.amount}</Amount>}
              {status.due}
            </>
          }
          end={
            <>
              <PayTag status={status} />
              <ChevronRight />
            </>
          }
          onClick={() => onPayments(text(child.studentId))}
        />
      ))}
    </Card2>
  );
}

/**
 * React writes a boolean data attribute as text, so false is present as "false". The selector must
 * therefore test for true, or amounts that are not late would turn to the alert colour as well.
 */
const Amount = styled('strong')({
  display: 'block',
  color: PK.title,
  fontSize: 14,
  fontWeight: 800,
  '&[data-late=true]': { color: StatusColors.alerteFg },
});
