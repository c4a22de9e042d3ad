/*
 * Shows how the application speaks of its state: the sync bar for several link situations, the
 * status of queued operations, callouts, and the notices for empty, waiting or unavailable
 * content. Each situation is a sample application built once when the module loads, so the notices
 * don't depend on the real network. One of them answers reads as an older copy, which passes
 * through the same loading component as a page would use.
 */
import EventBusy from '@mui/icons-material/EventBusy';
import School from '@mui/icons-material/School';
import { styled } from '@mui/material/styles';
import type { QueuedOp } from '../../core/sync/queued_op';
import { Online } from '../exchange/load_frame';
import { Unavailable } from '../exchange/unavailable';
import { Panel } from '../kit/cards';
import { PageIntro, Section } from '../kit/headings';
import { AdaptiveGrid } from '../kit/layout';
import { AcadInfo, Callout, EmptyState, MInfo, Nothing, OfflineUnavailable, Waiting } from '../kit/notices';
import { OpStatusChip } from '../shared/sync/op_status_chip';
import { SyncBar } from '../shared/sync/sync_bar';
import { sampleApp } from './sample_app';

const nothing = () => {};
const STATUSES = ['EN_ATTENTE', 'ACCEPTEE', 'DEJA_RECUE', 'CONFLIT', 'REFUSEE'] as const;
/**
 * Months count from zero, so 2 is March: this is 12 March 2025 at 08:02, in the local time zone.
 */
const morning = new Date(2025, 2, 12, 8, 2);

/**
 * One application per state of the bar. Facts left out take the defaults of sampleApp, so the
 * fourth entry, for instance, is signed in, has never synced, and has one operation pending while
 * syncing.
 */
const links = [
  sampleApp({ linkState: 'jamais', signedIn: false }),
  sampleApp({ linkState: 'enLigne', lastSyncAt: morning }),
  sampleApp({
    linkState: 'horsLigne',
    offlineSince: new Date(2025, 2, 12, 8, 15),
    pending: 3,
    lastSyncAt: morning,
  }),
  sampleApp({ linkState: 'enLigne', syncing: true, pending: 1 }),
  sampleApp({ linkState: 'erreur', pending: 1 }),
  sampleApp({ linkState: 'revoque' }),
];

/**
 * Adding a time to reads before returning reports the answer as a copy kept since 08:02. Without
 * that line the same two marks would come back with no date recorded.
 */
const copy = sampleApp({
  answer: async (_path, reads) => {
    reads.add(morning);
    return ['Mathématiques : 14,5', 'Français : 12'];
  },
});

/**
 * Draws the groups from the link state down to the empty notices; every action offered is a no-op.
 */
export function NoticeSamples() {
  // The chip's operation carries only status, code and conflictRef, and the cast hides the other
  // fields of a QueuedOp; a chip that came to read another field would find undefined. The marks
  // use their own text as key, so the sample lines must stay distinct.
  return (
    <>
      <div>
        {links.map((app, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
          <SyncBar key={place} app={app} />
        ))}
      </div>
      <Row>
        {STATUSES.map((status) => (
          <OpStatusChip key={status} op={{ status, code: null, conflictRef: null } as QueuedOp} />
        ))}
      </Row>
      <PageIntro title="Absences" text="Ce que l’établissement a relevé, et ce que vous pouvez justifier." />
      <AdaptiveGrid>
        <Callout kind="aide" title="Bon à savoir">
          Les notes paraissent le vendredi soir.
        </Callout>
        <Callout kind="surveiller" action={{ label: 'Voir les frais', onTap: nothing }}>
          Une échéance arrive dans trois jours.
        </Callout>
        <Callout kind="alerte" title="Envoi impossible">
          Le serveur ne répond pas. Votre texte est gardé.
        </Callout>
        <Callout kind="confirme">Votre demande est enregistrée.</Callout>
        <MInfo kind="info" title="Votre session a expiré">
          Saisissez votre mot de passe pour continuer.
        </MInfo>
        <MInfo kind="warn">Une seule tentative avant le blocage du compte.</MInfo>
        <MInfo kind="bad" title="Établissement non connecté">
          Ce code n’est pas connu.
        </MInfo>
        <AcadInfo icon={School}>La session de rattrapage ouvre le 2 juin.</AcadInfo>
      </AdaptiveGrid>
      <Online app={copy} title="Notes" load={(api) => api.get('/api/v1/example/marks') as Promise<string[]>}>
        {(marks) => marks.map((mark) => <p key={mark}>{mark}</p>)}
      </Online>
      <Panel>
        <Section icon={School} title="Convocations" />
        <Nothing>Aucune convocation.</Nothing>
        <Unavailable problem="failed" />
      </Panel>
      <AdaptiveGrid>
        <Waiting />
        <OfflineUnavailable title="Emploi du temps" onRetry={nothing} />
        <EmptyState icon={EventBusy} title="Aucune absence" text="Rien à justifier depuis la rentrée." />
      </AdaptiveGrid>
    </>
  );
}

/**
 * Lets the five status chips continue on a new line when the width runs out.
 */
const Row = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: 8 });
