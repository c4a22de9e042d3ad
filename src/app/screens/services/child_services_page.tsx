/*
 * Loads the overview of the children and lays out one card for each, followed by the transport
 * alerts and the other ways to reach the school. A touch on a card goes through `useOpenService`,
 * which opens the sheet or the form. That hook and the alerts share one `reload`, so a change made
 * in either comes back through the same overview. An account without children gets a notice
 * instead.
 */
import Apps from '@mui/icons-material/Apps';
import People from '@mui/icons-material/People';
import { Online } from '../../exchange/load_frame';
import type { Reload } from '../../exchange/use_page_load';
import { ds } from '../../format/texts';
import { PageHead, PageIntro } from '../../kit/headings';
import { Scroll } from '../../kit/layout';
import { Callout, EmptyState } from '../../kit/notices';
import { PageFrame } from '../../kit/page_frame';
import { ParentTabs } from '../../shared/parent_space/parent_tabs';
import type { AppState } from '../../state/app_state';
import { useIsWide } from '../../use_is_wide';
import { ChildCard } from './child_services/child_card';
import { OtherWays } from './child_services/other_ways';
import { type Overview, readOverview } from './child_services/read_overview';
import { useOpenService } from './child_services/use_open_service';
import { TransportAlerts } from './transport_alerts';

/** Where each child stands in the services of its school, and the way to ask for them. */
export function ChildServicesPage({ app }: { app: AppState }) {
  // Title and tabs stand outside the loading part, so they don't depend on an overview having been
  // read.
  return (
    <PageFrame title="Services de mon enfant" foot={<ParentTabs selected={4} />}>
      <Online app={app} title="Services" load={readOverview}>
        {(overview, reload) =>
          overview.children.length > 0 ? (
            <Services {...{ app, overview, reload }} />
          ) : (
            <EmptyState
              icon={People}
              title="Aucun enfant rattaché"
              text="Aucun élève n’est rattaché à votre compte."
            />
          )
        }
      </Online>
    </PageFrame>
  );
}

/**
 * What the loading part hands over once it has an overview with at least one child.
 */
interface ServicesProps {
  app: AppState;
  overview: Overview;
  reload: Reload<Overview>;
}

/**
 * A component of its own because it uses hooks, which can't be called in the render function
 * above, where they would run only for some answers.
 */
function Services({ app, overview, reload }: ServicesProps) {
  const tablet = useIsWide(600);
  // Each card fixes its child in the callbacks. A card can ask for an enrolment only; the other
  // operations are reached through the sheet. Both functions are asynchronous, and `void` marks
  // that nobody waits for them.
  const { ask, showDetails } = useOpenService(app, reload);
  return (
    <Scroll padding="16px">
      {tablet ? (
        <PageHead
          icon={Apps}
          title="Services de mon enfant"
          subtitle="Cantine, transport, bibliothèque et activités, selon les services ouverts par l’établissement."
        />
      ) : (
        <PageIntro
          title="Services de mon enfant"
          text="Touchez « Inscrire » pour faire une demande ; l’établissement la vérifie puis vous répond."
        />
      )}
      <Callout kind="aide">
        Les services affichés dépendent des options activées par votre établissement.
      </Callout>
      {overview.children.map((child) => (
        <ChildCard
          key={ds(child.id)}
          app={app}
          child={child}
          onDetails={(entry) => void showDetails(child, entry)}
          onEnrol={(entry) => void ask(child, entry, 'INSCRIPTION')}
        />
      ))}
      <TransportAlerts
        app={app}
        page={overview}
        title="Alertes du transport scolaire"
        about="Recevoir une notification quand votre enfant monte dans le car ou en descend. L’établissement peut désactiver une alerte pour tous."
        reload={reload}
      />
      <OtherWays app={app} />
    </Scroll>
  );
}
