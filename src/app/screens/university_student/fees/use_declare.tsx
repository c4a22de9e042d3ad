import type { Child } from '../../../../core/rules/children';
import type { BrindeloApi, ServerVerbs } from '../../../../core/server/api';
import type { Declaration, SchoolPayments } from '../../../../core/server/endpoints/payments';
import type { StudentAccount } from '../../../../core/server/endpoints/student_fees';
import { object } from '../../../../core/server/readers';
import { useDestinations } from '../../../destinations';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { currencyOf, isDeclared, leftToPay, summaryOf } from './student_account';

interface Declared {
  title?: string;
  /** Whose fees they are; empty for one's own. */
  feesOf: string;
  /** Whose fees were paid, where the page must name them. */
  student: Child;
  account: StudentAccount;
  /** How the university takes payments at a distance. */
  remote: unknown;
  post: (api: BrindeloApi, declaration: object) => Promise<unknown>;
  /** Reads that account again. */
  read: (api: ServerVerbs) => Promise<StudentAccount>;
}

/** Lets declare a payment made at a distance. Gives what the school has received. */
export function useDeclare(app: AppState) {
  const navigator = useNavigator();
  const { DeclarePage } = useDestinations();
  return ({ title, feesOf, student, account, remote, post, read }: Declared) =>
    navigator.push<Declaration[]>(
      <DeclarePage
        app={app}
        title={title}
        child={student}
        feesOf={feesOf}
        remote={object<SchoolPayments>(remote)}
        currency={currencyOf(account)}
        remaining={leftToPay(account)}
        declared={summaryOf(account).declaredPending}
        post={post}
        look={async (api, declaration) => isDeclared(await read(api), declaration)}
      />,
    );
}
