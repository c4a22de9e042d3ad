/*
 * Shows a family's services on one page, from a single read. `Online` runs `readServices` and
 * hands its result to the render function along with `reload`, which goes on to the family's
 * panels. Each child gets a panel in the left column, and what concerns the whole family stands in
 * the right one. An account without children gets an explanation in place of both columns.
 */
import Restaurant from '@mui/icons-material/Restaurant';
import { Online } from '../../exchange/load_frame';
import type { Reload } from '../../exchange/use_page_load';
import { ds } from '../../format/texts';
import { Cols, Scroll } from '../../kit/layout';
import { EmptyState } from '../../kit/notices';
import { PageFrame } from '../../kit/page_frame';
import { ParentTabs } from '../../shared/parent_space/parent_tabs';
import type { AppState } from '../../state/app_state';
import { DocumentRequestsPanel } from './document_requests/document_requests_panel';
import { ChildPanel } from './everyday/child_panel';
import { InfirmaryPanel } from './everyday/infirmary_panel';
import { type Everyday, readServices } from './everyday/read_services';
import { TransportAlerts } from './transport_alerts';

/** What the services of all children hold today: meals, the bus, books, activities, the infirmary, certificates. */
export function ServicesPage({ app }: { app: AppState }) {
  // With an empty list of children, the family's panels are left out too, so their own empty cases
  // only matter from one child on.
  return (
    <PageFrame title="Services de mes enfants" foot={<ParentTabs selected={4} />}>
      <Online app={app} title="Services" load={readServices}>
        {(everyday, reload) =>
          everyday.children.length > 0 ? (
            <Scroll padding="16px">
              <Cols
                left={everyday.children.map((today) => <ChildPanel key={ds(today.child.id)} today={today} />)}
                right={<FamilyPanels {...{ app, everyday, reload }} />}
              />
            </Scroll>
          ) : (
            <EmptyState
              icon={Restaurant}
              title="Aucun enfant rattaché"
              text="Aucun élève n’est rattaché à votre compte."
            />
          )
        }
      </Online>
    </PageFrame>
  );
}

interface FamilyPanelsProps {
  app: AppState;
  everyday: Everyday;
  reload: Reload<Everyday>;
}

/** What concerns the whole family. */
function FamilyPanels({ app, everyday, reload }: FamilyPanelsProps) {
  // The three panels share the same `everyday` and `reload`. `TransportAlerts` takes it as `page`
  // because it has an `alerts` field, and draws nothing when there are none, so no condition is
  // needed here.
  return (
    <>
      <InfirmaryPanel {...{ app, everyday, reload }} />
      <DocumentRequestsPanel {...{ app, everyday, reload }} />
      <TransportAlerts
        app={app}
        page={everyday}
        title="Alertes du transport"
        about="Être prévenu(e) quand votre enfant monte dans le car ou en descend."
        reload={reload}
      />
    </>
  );
}
