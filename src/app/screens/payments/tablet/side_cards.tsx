/*
 * Fills the column beside the account with shortcuts, a callout on online payment, the latest
 * payments and useful documents. The cards read the same family as the main column and keep no
 * choice of their own: they ask for another tab through `onView`, start a declaration through
 * `paying`, and open documents through `useOpenIssued`. What `onView` does beyond changing the
 * view is up to the page that passes it.
 */
import Bolt from '@mui/icons-material/Bolt';
import CreditCard from '@mui/icons-material/CreditCard';
import Description from '@mui/icons-material/DescriptionOutlined';
import Download from '@mui/icons-material/Download';
import EventNote from '@mui/icons-material/EventNoteOutlined';
import FolderOpen from '@mui/icons-material/FolderOpenOutlined';
import History from '@mui/icons-material/History';
import UploadFile from '@mui/icons-material/UploadFileOutlined';
import type { UsefulDocument } from '../../../../core/server/endpoints/payments';
import { objects, text } from '../../../../core/server/readers';
import { money } from '../../../format/amounts';
import { shortDateFr } from '../../../format/dates';
import { ds } from '../../../format/texts';
import { ActionTile } from '../../../kit/action_tile';
import { SeeAll } from '../../../kit/buttons';
import { Card2 } from '../../../kit/cards';
import { Grid } from '../../../kit/layout';
import { FactRow, ListRow } from '../../../kit/list_row';
import { Callout, Nothing } from '../../../kit/notices';
import { useOpenIssued } from '../../../shared/file_preview/use_open_issued';
import { tonec } from '../../../theme/palette';
import { AmountAndStatus } from '../amount_and_status';
import { currencyOf, someOnlinePayment } from '../family_account';
import { paymentStatus } from '../statuses';
import { type LayoutProps, TABS } from '../view';
import { childToDeclareFor, paymentsOfAll, shownChildren } from './family_figures';

/** What stands beside the account of a family: the ways to what it does most, and what came last. */
export function SideCards(props: LayoutProps) {
  // The same check decides the online tile in `QuickActions`, so the callout and the tile agree.
  const online = someOnlinePayment(props.family);
  return (
    <>
      <QuickActions {...props} />
      <div>
        <Callout kind="aide" title="Informations importantes">
          {online
            ? 'Le paiement en ligne est activé par l’établissement.'
            : 'Les paiements en ligne ne sont pas encore activés par l’établissement. Si vous avez déjà payé à distance, utilisez « Déclarer un paiement » pour que la caisse le vérifie et émette le reçu.'}
        </Callout>
      </div>
      <LastPayments {...props} />
      <Documents {...props} />
    </>
  );
}

/**
 * Paying online leads to a tab instead of starting at once, because the child is chosen there,
 * with a button for each. A declaration starts straight from here, for a child that is worked out
 * beforehand.
 */
function QuickActions({ family, paying, view, onView }: LayoutProps) {
  // Depends on the view as well as the family, so the child may change with what is selected on
  // the page. When there is none, the tile gets no handler, and `paying.declare` is never called
  // without a child.
  const concerned = childToDeclareFor(family, view);
  return (
    <Card2 icon={Bolt} title="Actions rapides">
      <Grid minTile={140} gap={10} most={2}>
        {someOnlinePayment(family) && (
          <ActionTile
            icon={CreditCard}
            color={tonec('#2563EB')}
            label="Payer en ligne"
            text="Carte, mobile money…"
            data-testid="quick-online"
            onTap={() => onView({ tab: TABS.remote })}
          />
        )}
        <ActionTile
          icon={UploadFile}
          color={tonec('#16A34A')}
          label="Déclarer un paiement"
          text="Vous avez déjà payé ?"
          data-testid="pay-declare"
          onTap={concerned && (() => void paying.declare(concerned))}
        />
        <ActionTile
          icon={Description}
          color={tonec('#DC2626')}
          label="Voir mes reçus"
          text="Tous les justificatifs"
          onTap={() => onView({ tab: TABS.receipts })}
        />
        <ActionTile
          icon={EventNote}
          color={tonec('#7C3AED')}
          label="Plan de paiement"
          text="Échéances à venir"
          onTap={() => onView({ tab: TABS.children })}
        />
      </Grid>
    </Card2>
  );
}

/**
 * A short extract of the history tab, built from the same `paymentsOfAll`.
 */
function LastPayments({ family, onView }: LayoutProps) {
  // The first three are taken as they come, so this relies on a list with the newest first: of ten
  // payments, places 0 to 2 show and the link leads to the rest. The link is left out when there
  // are no payments.
  const payments = paymentsOfAll(shownChildren(family));
  return (
    <Card2
      icon={History}
      title="Derniers paiements"
      trailing={payments.length > 0 && <SeeAll onTap={() => onView({ tab: TABS.history })} />}
    >
      {payments.length === 0 && <Nothing>Aucun paiement enregistré.</Nothing>}
      {payments.slice(0, 3).map(({ payment: { id, createdAt, method, amount, status } }, place) => {
        // A label equal to the raw status means that no wording was found for it. `status` then
        // becomes `false` and the amount stands alone, whereas the history tab draws the tag in
        // either case.
        const look = paymentStatus(status);
        return (
          <FactRow
            key={ds(id) || place}
            title={shortDateFr(text(createdAt))}
            text={text(method)}
            end={
              <AmountAndStatus
                amount={money(amount, currencyOf(family))}
                // One that this version doesn't know is told in the whole list only.
                status={look.label !== status && look}
              />
            }
          />
        );
      })}
    </Card2>
  );
}

function Documents({ app, family }: LayoutProps) {
  // Called before the early return below, since React needs the same hooks in the same order on
  // each render.
  const open = useOpenIssued(app);
  const documents = objects<UsefulDocument>(family.documents);
  // With no documents the whole card goes, unlike the payments card, which stays with a notice.
  if (documents.length === 0) return null;
  return (
    <Card2 icon={FolderOpen} title="Documents utiles">
      {documents.map(({ id, title }) => (
        <ListRow
          key={ds(id)}
          start={<Description />}
          title={text(title)}
          end={<Download />}
          onClick={() => open({ id })}
        />
      ))}
    </Card2>
  );
}
