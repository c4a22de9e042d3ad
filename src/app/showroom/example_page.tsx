import MenuBook from '@mui/icons-material/MenuBook';
import type { ServerVerbs } from '../../core/server/api';
import { objects } from '../../core/server/readers';
import { Online } from '../exchange/load_frame';
import { useSendOnce } from '../exchange/use_send_once';
import { shortDateFr } from '../format/dates';
import { MBtn } from '../kit/buttons';
import { Card2 } from '../kit/cards';
import { PageIntro } from '../kit/headings';
import { AdaptiveGrid, Scroll } from '../kit/layout';
import { Tag } from '../kit/marks';
import { EmptyState } from '../kit/notices';
import { PageFrame } from '../kit/page_frame';
import { useAction } from '../kit/use_action';
import { useSnack } from '../navigation/messenger_host';
import type { AppState } from '../state/app_state';

interface Loan {
  id?: string;
  title?: string;
  dueOn?: string;
  late?: boolean;
}

const myLoans = async (api: ServerVerbs) => objects<Loan>(await api.get('/api/v1/example/loans'));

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
                <LoanCard key={loan.id} app={app} loan={loan} onExtended={reload} />
              ))}
            </AdaptiveGrid>
          </Scroll>
        )}
      </Online>
    </PageFrame>
  );
}

function LoanCard({ app, loan, onExtended }: { app: AppState; loan: Loan; onExtended: () => void }) {
  const snack = useSnack();
  const extending = useAction(snack.error);
  const sendOnce = useSendOnce();
  const extend = () =>
    extending.run(
      () => sendOnce({}, (body) => app.api!.post(`/api/v1/example/loans/${loan.id}/extend`, body)),
      () => {
        snack.show('Prêt prolongé de deux semaines.');
        onExtended();
      },
    );
  return (
    <Card2 icon={MenuBook} title={loan.title} trailing={loan.late && <Tag label="En retard" kind="danger" />}>
      <p>À rendre le {shortDateFr(loan.dueOn)}</p>
      <MBtn label="Prolonger" secondary compact onTap={!extending.busy && extend} />
    </Card2>
  );
}
