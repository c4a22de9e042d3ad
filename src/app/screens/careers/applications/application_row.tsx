/*
 * Draws one application as a tappable row: the offer, a progress bar or a closing sentence, a
 * status pill, and sometimes the last message. The status sets the colours and decides where the
 * message goes, while the step number fills the bar. The row keeps no state and reports a tap to
 * its parent.
 */
import ChatBubble from '@mui/icons-material/ChatBubbleOutlineOutlined';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import type { Application, Offer } from '../../../../core/server/endpoints/careers';
import { object, whole } from '../../../../core/server/readers';
import { hdm } from '../../../format/dates';
import { ds, joined, unbroken } from '../../../format/texts';
import { gameInk } from '../../../shared/game/game_colors';
import { alpha, fgc, fillc, linec, PK } from '../../../theme/palette';
import { OfferPill, OrgLogo } from '../careers_pieces';
import { beforeHour } from './before_hour';
import { statusLook } from './status_look';

interface ApplicationRowProps {
  application: Application;
  /** The school's day; empty where it isn't known. */
  today: string;
  onTap: () => void;
}

/** One application: to whom, how far it is, and what was last said of it. */
export function ApplicationRow({ application, today, onTap }: ApplicationRowProps) {
  const { status, statusLabel } = application;
  const id = ds(application.id);
  const offer = object<Offer>(application.offer);
  const created = ds(application.createdAt);
  // The first ten characters of the timestamp are its date: "2026-03-02T08:15" on the day
  // "2026-03-02" reads as today. Without the test for an empty day, a missing date would equal it
  // and pass for today too.
  const day = today !== '' && created.slice(0, 10) === today ? 'aujourd’hui' : hdm(created);
  const { accent, ink, fill, icon } = statusLook(status);
  // Below 1 there is no bar, and the sentence for a refused application may stand there. Above 4,
  // say 5, the four segments are full and the label still says 4 of 4.
  const step = whole(application.step);
  const message = ds(application.message);
  // The message of a refused application is left out here because it already stands in place of
  // the bar.
  const told = message !== '' && (status === 'ENTRETIEN' || status === 'RETENUE');
  // The date is dropped from the small line if it has fewer than ten characters. In the message,
  // the cut relies on beforeHour returning the beginning of the text. Its length is taken before
  // unbroken is applied, so a change made there can't shift the rest.
  return (
    <Row onClick={onTap} data-testid={`opp-candidature-${id}`}>
      <Head>
        <OrgLogo offer={offer} size={52} />
        <span>
          <b>{ds(offer.title)}</b>
          <small>{joined(ds(offer.orgName), created.length >= 10 && day)}</small>
        </span>
      </Head>
      <Progress>
        {step >= 1 ? (
          <Steps role="img" aria-label={`Étape ${Math.min(step, 4)} sur 4`}>
            {[1, 2, 3, 4].map((place) => (
              <i
                key={place}
                data-testid={place <= step ? `opp-etape-${id}-${place}` : undefined}
                style={{ backgroundColor: place <= step ? accent : fillc('#E1E6F0') }}
              />
            ))}
          </Steps>
        ) : (
          <span>
            {status === 'NON_RETENUE' &&
              (message || 'Merci pour votre candidature : un message vous attend.')}
          </span>
        )}
        <OfferPill label={ds(statusLabel)} ink={ink} fill={fill} icon={icon} />
      </Progress>
      {told && (
        <Message
          data-testid={`opp-message-${id}`}
          style={{ backgroundColor: alpha(fill, 0.55), borderColor: alpha(accent, 0.25) }}
        >
          <ChatBubble sx={{ color: accent }} />
          <span>
            <b>{unbroken(beforeHour(message))}</b>
            {message.slice(beforeHour(message).length)}
          </span>
        </Message>
      )}
    </Row>
  );
}

/**
 * Until a row has been rendered it counts as 120 px high, then its last known size is used, which
 * keeps the scroll bar steady. The top border goes to rows that follow another, so the first has
 * none.
 */
const Row = styled(ButtonBase)({
  // A list may be long: what is out of sight costs nothing.
  contentVisibility: 'auto',
  containIntrinsicSize: 'auto 120px',
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'stretch',
  gap: 10,
  width: '100%',
  padding: 14,
  textAlign: 'left',
  '& + &': { borderTop: `1.5px solid ${linec('#E2E8F2')}` },
});

/**
 * These parts are spans because the row is a button, which may not contain block elements. The
 * zero minimum width lets long titles wrap instead of widening the row.
 */
const Head = styled('span')({
  display: 'flex',
  gap: 12,
  '& > span:last-child': { flex: 1, minWidth: 0, overflowWrap: 'anywhere' },
  '& b': { display: 'block', color: gameInk, fontSize: 16, fontWeight: 800, lineHeight: 1.25 },
  '& small': { color: PK.sub, fontSize: 14 },
});

/**
 * The bar or sentence asks for at least 8em and takes the free width. If the pill doesn't fit
 * beside it, the pill goes to the next line.
 */
const Progress = styled('span')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '8px 12px',
  color: fgc('#3B4559'),
  fontSize: 14,
  '& > span:first-of-type': { flex: '1 1 8em', minWidth: 0 },
});

const Steps = styled('span')({
  display: 'flex',
  gap: 5,
  '& > i': { flex: 1, height: 6, borderRadius: 3 },
});

/**
 * The border has no colour here: the row gives it one from the status, along with the background.
 */
const Message = styled('span')({
  display: 'flex',
  gap: 8,
  padding: 10,
  border: '1px solid',
  borderRadius: 12,
  color: fgc('#3B4559'),
  fontSize: 14,
  lineHeight: 1.3,
  '& > svg': { flex: 'none', fontSize: 20 },
  '& > span': { flex: 1, minWidth: 0, overflowWrap: 'anywhere' },
  '& b': { color: gameInk },
});
