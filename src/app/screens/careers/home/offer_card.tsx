/*
 * Draws one offer as a card with two separate controls: a large button that opens it and a
 * bookmark laid over its corner. The card is memoised on the JSON text of its offer, so an offer
 * read anew with the same fields in the same order counts as unchanged although it is another
 * object. The bookmark has its own component and takes its state from useBookmark. Facts that are
 * null or undefined are left out, each with its icon.
 */
import Bookmark from '@mui/icons-material/Bookmark';
import BookmarkBorder from '@mui/icons-material/BookmarkBorder';
import EventAvailable from '@mui/icons-material/EventAvailableOutlined';
import Payments from '@mui/icons-material/PaymentsOutlined';
import Place from '@mui/icons-material/PlaceOutlined';
import School from '@mui/icons-material/SchoolOutlined';
import Verified from '@mui/icons-material/VerifiedOutlined';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { memo } from 'react';
import type { OfferInList } from '../../../../core/server/endpoints/careers';
import { ds, unbroken } from '../../../format/texts';
import { gameInk } from '../../../shared/game/game_colors';
import { fgc, linec, PK, PRIMARY, solidc } from '../../../theme/palette';
import { careersBlue, careersGreen, careersOrange, OfferPill, OrgLogo, Pills } from '../careers_pieces';
import { kindLook } from '../offer_looks';
import { type BookmarkedOffer, useBookmark } from '../use_bookmark';

interface OfferCardProps extends BookmarkedOffer<OfferInList> {
  /**
   * The comparison of the memo looks at the offer alone. With an equal offer, a new onOpen, app or
   * reload isn't taken up and the card goes on with the earlier one, so these must do the same
   * work for the same offer.
   */
  onOpen: () => void;
}

/**
 * One offer of the list, and its bookmark beside it: two things to touch, neither inside the other. Each read brings all
 * offers anew: among more than a hundred, only those that changed are drawn again.
 */
export const OfferCard = memo(
  function OfferCard({ onOpen, ...kept }: OfferCardProps) {
    // What remains besides onOpen is handed whole to the bookmark, which needs the same props as
    // useBookmark.
    const { offer } = kept;
    const { ink, fill, icon } = kindLook(offer.kind);
    // One place serves both labels: entryLabel is used where payLabel is null or undefined. An
    // empty payLabel still wins, as ?? passes over those two values only.
    const pay = offer.payLabel ?? offer.entryLabel;
    const id = ds(offer.id);
    return (
      <Card>
        <Whole onClick={onOpen} data-testid={`opp-offre-${id}`}>
          <Head>
            <OrgLogo offer={offer} size={52} />
            <span>
              <b>{unbroken(ds(offer.title))}</b>
              <small>
                {ds(offer.orgName)}
                {offer.verifiedCompany === true && (
                  <Verified titleAccess="Entreprise vérifiée" sx={{ color: careersGreen }} />
                )}
              </small>
              {offer.issuerLabel != null && (
                <small style={{ color: careersBlue, fontWeight: 700 }}>
                  <School />
                  {ds(offer.issuerLabel)}
                </small>
              )}
            </span>
          </Head>
          <Pills>
            <OfferPill label={ds(offer.kindLabel)} ink={ink} fill={fill} icon={icon} />
            {offer.isNew === true && <OfferPill label="Nouveau" ink="#FFFFFF" fill={solidc('#DC2626')} />}
          </Pills>
          <Facts>
            {offer.placeLabel != null && (
              <span>
                <Place />
                {ds(offer.placeLabel)}
              </span>
            )}
            {pay != null && (
              <span>
                <Payments />
                {unbroken(ds(pay))}
              </span>
            )}
          </Facts>
          {offer.deadlineLabel != null && (
            <Facts style={{ color: offer.urgent === true ? careersOrange : gameInk, fontWeight: 800 }}>
              <span>
                <EventAvailable />
                {ds(offer.deadlineLabel)}
              </span>
            </Facts>
          )}
        </Whole>
        <BookmarkButton {...kept} />
      </Card>
    );
  },
  (before, now) => JSON.stringify(before.offer) === JSON.stringify(now.offer),
);

/**
 * Calls the hook here and not in OfferCard, so a change of the bookmark's state draws this button
 * again and leaves the rest of the card alone.
 */
function BookmarkButton(kept: BookmarkedOffer<OfferInList>) {
  const { saved, toggle, title } = useBookmark(kept);
  return (
    <Corner
      type="button"
      title={title}
      aria-label={`${title} : ${ds(kept.offer.title)}`}
      aria-pressed={saved}
      onClick={toggle}
      data-testid={`opp-signet-${ds(kept.offer.id)}`}
      style={{ color: saved ? careersBlue : fgc('#4B5567') }}
    >
      {saved ? <Bookmark /> : <BookmarkBorder />}
    </Corner>
  );
}

/** Plain, with the browser's own tooltip: a list holds more than a hundred. */
const Corner = styled('button')({
  position: 'absolute',
  top: 6,
  right: 6,
  display: 'grid',
  placeItems: 'center',
  width: 44,
  height: 44,
  padding: 0,
  border: 0,
  borderRadius: '50%',
  backgroundColor: 'transparent',
  cursor: 'pointer',
  '&:focus-visible': { outline: `2px solid ${PRIMARY}` },
});

/**
 * The relative position makes the card the frame in which Corner is placed. The 170px are the
 * height assumed for a card not drawn yet; with auto, the browser then remembers the real one,
 * which steadies the scrollbar.
 */
const Card = styled('div')({
  // A list may be long: what is out of sight costs nothing.
  contentVisibility: 'auto',
  containIntrinsicSize: 'auto 170px',
  position: 'relative',
  border: `1.5px solid ${linec('#E2E8F2')}`,
  borderRadius: 22,
  backgroundColor: PK.surface,
});

/**
 * ButtonBase centres its content by default; the column, the stretching and the left alignment
 * undo that, so the card reads as a block of text.
 */
const Whole = styled(ButtonBase)({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'stretch',
  gap: 10,
  width: '100%',
  padding: 14,
  borderRadius: 22,
  textAlign: 'left',
});

/**
 * A span, like Facts, because it lies inside a button, where HTML allows no div. Corner reaches
 * 50px in from the right edge (6 + 44); the 14px padding of Whole and the 40px here keep the text
 * 54px away, so 4px stay free.
 */
const Head = styled('span')({
  display: 'flex',
  gap: 12,
  // The bookmark lies over this corner.
  paddingRight: 40,
  '& > span:last-child': { flex: 1, minWidth: 0, overflowWrap: 'anywhere' },
  '& b': { display: 'block', color: gameInk, fontSize: 16, fontWeight: 800, lineHeight: 1.25 },
  '& small': { display: 'flex', alignItems: 'center', gap: 4, marginTop: 2, color: PK.sub, fontSize: 14 },
  '& small svg': { flex: 'none', fontSize: 17 },
});

/**
 * With neither place nor pay the element has no children and is hidden; left in the column, it
 * would add a second 10px gap.
 */
const Facts = styled('span')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: '4px 16px',
  color: fgc('#3B4559'),
  fontSize: 14,
  '&:empty': { display: 'none' },
  '& > span': { display: 'inline-flex', alignItems: 'center', gap: 5 },
  '& svg': { flex: 'none', fontSize: 19 },
});
