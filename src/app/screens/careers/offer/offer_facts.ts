/*
 * Turns an offer into rows of label, icon and value, ready to be drawn in order. Each row comes
 * from a helper that returns a list of one or of none, so spreading the lists drops what the offer
 * doesn't tell.
 */
import ConfirmationNumber from '@mui/icons-material/ConfirmationNumberOutlined';
import CalendarToday from '@mui/icons-material/EventOutlined';
import Group from '@mui/icons-material/GroupOutlined';
import Payments from '@mui/icons-material/PaymentsOutlined';
import Place from '@mui/icons-material/PlaceOutlined';
import Schedule from '@mui/icons-material/Schedule';
import School from '@mui/icons-material/SchoolOutlined';
import type { OfferWhole } from '../../../../core/server/endpoints/careers';
import { dateFr } from '../../../format/dates';
import { capFirst, ds, joined } from '../../../format/texts';
import type { Icon } from '../../../kit/icon';
import { placeOf } from '../offer_looks';

interface Fact {
  label: string;
  icon: Icon;
  value: string;
}

/** What a student looks for first in an offer. An event has no pay and no length, the others no hour. */
export function offerFacts(offer: OfferWhole): Fact[] {
  const { eventDate, eventHours, payLabel, placeLabel, entryLabel, places, audienceLabel } = offer;
  const event = offer.kind === 'EVENEMENT';
  // The given field decides whether there is a row, the value what it says. The value is worked
  // out before the null check, so its expression must bear missing fields. A given 0 is not null
  // and still makes a row.
  const fact = (label: string, icon: Icon, given: unknown, value = ds(given)): Fact[] =>
    given == null ? [] : [{ label, icon, value }];
  return [
    ...(event
      ? fact('Date', CalendarToday, eventDate, joined(dateFr(ds(eventDate)), ds(eventHours)))
      : fact('Rémunération', Payments, payLabel)),
    ...fact('Lieu', Place, placeLabel, placeOf(offer)),
    ...(event
      ? fact('Entrée', ConfirmationNumber, entryLabel)
      : fact('Durée', Schedule, offer.durationLabel ?? offer.startsOn, duration(offer))),
    ...fact('Places', Group, places),
    ...fact('Pour', School, audienceLabel),
  ];
}

/** 6 mois, dès le 01/03/2025 */
function duration({ durationLabel, startsOn }: OfferWhole): string {
  const start = startsOn == null ? '' : `dès le ${dateFr(ds(startsOn))}`;
  // Without a length the start opens the text and takes a capital: 2025-03-01 gives "Dès le
  // 01/03/2025". With neither, the text is empty, but the caller then drops the row.
  if (durationLabel == null) return capFirst(start);
  return start ? `${ds(durationLabel)}, ${start}` : ds(durationLabel);
}
