/*
 * Lays out the reading part of an offer, from the organisation and title down to the written
 * sections. The server's fields pass through ds before they are drawn as text, and a part whose
 * field is missing is left out. The facts in the card are chosen by offerFacts and the colours of
 * the kind by kindLook, so this code holds only the layout and the order. The closing notice that
 * applying is free does not depend on the offer.
 */
import EventAvailable from '@mui/icons-material/EventAvailableOutlined';
import Handshake from '@mui/icons-material/HandshakeOutlined';
import School from '@mui/icons-material/SchoolOutlined';
import Verified from '@mui/icons-material/VerifiedOutlined';
import VerifiedUser from '@mui/icons-material/VerifiedUserOutlined';
import { styled } from '@mui/material/styles';
import type { OfferWhole } from '../../../../core/server/endpoints/careers';
import { ds } from '../../../format/texts';
import { AcadInfo } from '../../../kit/notices';
import { gameInk } from '../../../shared/game/game_colors';
import { GameCard } from '../../../shared/game/game_pieces';
import { fgc, fillc, PK, tonec } from '../../../theme/palette';
import { careersBlue, careersGreen, careersOrange, OfferPill, OrgLogo, Pills } from '../careers_pieces';
import { kindLook } from '../offer_looks';
import { offerFacts } from './offer_facts';

/**
 * Spread into both the partner and the issuer pill, which keeps the two alike.
 */
const blue = { ink: careersBlue, fill: tonec('#E3ECFD') };

/** All that an offer says. */
export function OfferText({ offer }: { offer: OfferWhole }) {
  const { kind, kindLabel, deadlineLabel, urgent, issuerLabel } = offer;
  const { ink, fill, icon } = kindLook(kind);
  // These three kinds are described, while the others, such as STAGE_REMUNERE, have their text
  // headed "Missions".
  const told = kind === 'EVENEMENT' || kind === 'FORMATION' || kind === 'BOURSE';
  // The order here is the order on the page. The texts are unknown in type, so they go through ds,
  // and a text of nothing but spaces loses its heading too. The titles serve as React keys and
  // must stay distinct.
  const sections: [string, unknown][] = [
    [told ? 'Description' : 'Missions', offer.description],
    ['L’organisation', offer.companyText],
    ['Profil recherché', offer.profileText],
    ['Comment postuler', offer.howToApply],
  ];
  // The flags are compared with true itself, so a missing or odd value shows no pill and leaves
  // the deadline in the plain ink. The issuer and the deadline need only be not null.
  return (
    <Column>
      <Head>
        <OrgLogo offer={offer} size={62} />
        <div>
          <h2 data-testid="opp-detail-titre">{ds(offer.title)}</h2>
          <p>{ds(offer.orgName)}</p>
          <Pills>
            {offer.verifiedCompany === true && (
              <OfferPill
                label="Entreprise vérifiée"
                ink={careersGreen}
                fill={tonec('#E6F4EA')}
                icon={Verified}
              />
            )}
            {offer.partner === true && <OfferPill label="Partenaire" icon={Handshake} {...blue} />}
            {issuerLabel != null && <OfferPill label={ds(issuerLabel)} icon={School} {...blue} />}
          </Pills>
        </div>
      </Head>
      <Pills>
        <OfferPill label={ds(kindLabel)} ink={ink} fill={fill} icon={icon} />
      </Pills>
      {deadlineLabel != null && (
        <Deadline style={{ color: urgent === true ? careersOrange : gameInk }}>
          <EventAvailable />
          {ds(deadlineLabel)}
        </Deadline>
      )}
      <GameCard data-testid="opp-faits">
        <Facts>
          {offerFacts(offer).map(({ label, icon: FactIcon, value }) => (
            <div key={label}>
              <FactIcon sx={{ color: PK.sub }} />
              <span>
                <small>{label}</small>
                <b>{value}</b>
              </span>
            </div>
          ))}
        </Facts>
      </GameCard>
      {sections.map(
        ([title, written]) =>
          ds(written).trim() !== '' && (
            <Section key={title}>
              <h2>{title}</h2>
              <p>{ds(written)}</p>
            </Section>
          ),
      )}
      <AcadInfo icon={VerifiedUser} fg={fgc('#14532D')} bg={fillc('#EAF7F0')} data-testid="opp-gratuite">
        <b>Candidature gratuite. </b>
        Personne ne peut vous demander d’argent (frais de dossier, caution, formation payante). Sinon,
        signalez l’offre.
      </AcadInfo>
    </Column>
  );
}

/**
 * Lets a long word or address break at any point. Facts goes back to break-word, whose breaks
 * don't count towards min-content: a fact can thus grow to its longest word and wrap to a row of
 * its own.
 */
const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: 14,
  color: gameInk,
  overflowWrap: 'anywhere',
});

/**
 * The minWidth of 0 lets the text beside the logo get narrower than its content, which a flex item
 * otherwise refuses.
 */
const Head = styled('div')({
  display: 'flex',
  gap: 14,
  '& > div': { flex: 1, minWidth: 0 },
  '& h2': { margin: 0, fontSize: 20, fontWeight: 800, lineHeight: 1.2 },
  '& p': { margin: '4px 0 8px', color: PK.sub, fontSize: 15 },
});

/**
 * Sets no colour, because that depends on the offer and is given inline.
 */
const Deadline = styled('p')({
  display: 'flex',
  alignItems: 'center',
  gap: 8,
  margin: 0,
  fontSize: 16,
  fontWeight: 800,
});

/** Two in a row, where enlarged words leave room for it. */
const Facts = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: '14px 12px',
  overflowWrap: 'break-word',
  '& > div': { display: 'flex', gap: 8, width: 'calc(50% - 6px)', minWidth: 'min-content', maxWidth: '100%' },
  '& svg': { flex: 'none', fontSize: 22 },
  '& small': { display: 'block', color: PK.sub, fontSize: 13.5 },
  '& b': { fontSize: 16, fontWeight: 800, lineHeight: 1.25 },
});

/**
 * The pre-line keeps the line breaks of the written text, which HTML would otherwise fold into
 * spaces.
 */
const Section = styled('section')({
  '& > h2': { margin: 0, fontSize: 20, fontWeight: 800 },
  '& > p': {
    margin: '4px 0 0',
    color: fgc('#3B4559'),
    fontSize: 16,
    lineHeight: 1.45,
    whiteSpace: 'pre-line',
  },
});
