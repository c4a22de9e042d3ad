/*
 * Shows a student the people who see the fees or ask to, and lets each link be decided on.
 * `Online` reads the list and gives it to `Links`, which gets its decisions from `useDecisions`
 * and draws one card per link. After a decision the list is read again through a wrapped reload,
 * which also tells the parent. Busy state and error belong to the page as a whole, not to one
 * card.
 */
import ErrorOutline from '@mui/icons-material/ErrorOutlineOutlined';
import Shield from '@mui/icons-material/ShieldOutlined';
import { styled } from '@mui/material/styles';
import {
  type GuarantorLink,
  type PortalGuarantors,
  portalGuarantors,
} from '../../../../core/server/endpoints/guarantors';
import { object, objects } from '../../../../core/server/readers';
import { Online } from '../../../exchange/load_frame';
import type { Reload } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { PageIntro } from '../../../kit/headings';
import { InView } from '../../../kit/in_view';
import { Scroll } from '../../../kit/layout';
import { AcadInfo, EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import { useIsWide } from '../../../use_is_wide';
import { GuarantorCard } from './guarantor_card';
import { useDecisions } from './use_decisions';

interface AcadGuarantorsProps {
  app: AppState;
  /** Something was sent: the home counts again. */
  onChanged: () => void;
}

/** Who may see a student's fees: the university proposes, the student decides. */
export function AcadGuarantors({ app, onChanged }: AcadGuarantorsProps) {
  return (
    <Online app={app} title="Garants et payeurs" load={portalGuarantors}>
      {(read, reload) => (
        <Links
          app={app}
          read={read}
          reload={(done) => {
            // Called before the reading starts and without waiting for it, so the parent hears of
            // the change even where the list then can't be read.
            onChanged();
            return reload(done);
          }}
        />
      )}
    </Online>
  );
}

interface LinksProps {
  app: AppState;
  read: PortalGuarantors;
  reload: Reload<PortalGuarantors>;
}

/**
 * Kept apart from `AcadGuarantors` because `useDecisions` needs the list, which exists only inside
 * the render function of `Online`. A hook has to be called from a component of its own, not from
 * that function.
 */
function Links({ app, read, reload }: LinksProps) {
  // The title is repeated on wide screens only; narrower ones get the text about rights alone.
  const tablet = useIsWide(600);
  // One `busy` serves all the cards: while a decision on one link is being sent, the buttons of
  // the others are busy too.
  const { decide, busy, error } = useDecisions(app, read, reload);
  const notes = object<{ rights?: unknown; revoke?: unknown }>(read.notes);
  const links = objects<GuarantorLink>(read.links);
  // The message is the key of `InView`, so a different error mounts it anew. Accepting needs
  // `adult` and `enabled` both exactly true: an adult at a university where `enabled` is missing
  // can't accept, but can still refuse or withdraw.
  return (
    <Scroll maxWidth={760}>
      {tablet ? (
        <PageIntro title="Garants et payeurs" text={ds(notes.rights)} />
      ) : (
        <Intro>{ds(notes.rights)}</Intro>
      )}
      {error && (
        <InView key={error}>
          <AcadInfo icon={ErrorOutline} bg={StatusColors.alerteBg} fg={StatusColors.alerteFg}>
            <span role="alert">{error}</span>
          </AcadInfo>
        </InView>
      )}
      {links.length === 0 && (
        <EmptyState
          icon={Shield}
          title="Aucun garant ni payeur"
          text="Si un parent, un employeur ou un organisme paie vos frais, la scolarité peut le proposer : vous déciderez de son accès."
        />
      )}
      <Cards>
        {links.map((link) => (
          <GuarantorCard
            key={ds(link.id)}
            link={link}
            canAccept={read.adult === true && read.enabled === true}
            busy={busy}
            onDecide={(decision) => void decide(link, decision)}
          />
        ))}
      </Cards>
      <After>{ds(notes.revoke)}</After>
    </Scroll>
  );
}

const Intro = styled('p')({ margin: '0 0 12px', color: PK.body, lineHeight: 1.45 });

const Cards = styled('div')({ display: 'grid', gap: 14 });

const After = styled('p')({ margin: '14px 0 0', color: PK.muted, fontSize: 12, textAlign: 'center' });
