import type { Operation } from '../service_catalogue';
import { type Offer, openActivities } from './offer';

/** What a family fills in: each service asks for some of it. */
export type Values = ReturnType<typeof firstValues>;

export type Change = (changed: Partial<Values>) => void;

/** All that decides on what is asked, refused, shown again and sent. */
export interface Demand {
  service: string;
  operation: Operation;
  offer: Offer;
  values: Values;
}

const later = (one: string, other: string) => (one > other ? one : other);

export function firstValues({ fees, regime, today, year, guardian, outboundStopId, returnStopId }: Offer) {
  return {
    feeItemId: fees.length === 1 ? fees[0]!.id : '',
    regime,
    periodId: '',
    startsOn: later(today, year.startsOn),
    endsOn: year.endsOn,
    /** From 1 for Monday. */
    days: [1, 2, 3, 4, 5],
    info: '',
    pickupAddress: '',
    zone: '',
    outboundStopId,
    returnStopId,
    ecName: guardian.name,
    ecPhone: guardian.phone,
    pickupSelf: true,
    puName: '',
    puPhone: '',
    puRelation: '',
    rulesAccepted: false,
    activityId: '',
    reason: '',
  };
}

/** What is chosen from a list of the school. */
function choicesOf({ operation, offer }: Demand) {
  const { fees, regimes, periods, circuits, followed } = offer;
  const ids = (all: readonly { id: string }[]) => all.map(({ id }) => id);
  const stops = ids(circuits.flatMap((circuit) => circuit.stops));
  return {
    feeItemId: ids(fees),
    regime: regimes,
    periodId: ids(periods),
    outboundStopId: stops,
    returnStopId: stops,
    activityId: ids(
      operation === 'DESINSCRIPTION' ? followed : openActivities(offer).filter(({ full }) => !full),
    ),
  };
}

/** As the form shows them: what was chosen another day, and is offered no longer, gives way to the first value. */
export function offeredValues(demand: Demand): Values {
  const { offer, values } = demand;
  const choices = Object.entries(choicesOf(demand)) as [keyof ReturnType<typeof choicesOf>, string[]][];
  const first = firstValues(offer);
  const gone = choices.filter(([name, offered]) => values[name] !== '' && !offered.includes(values[name]));
  return { ...values, ...Object.fromEntries(gone.map(([name]) => [name, first[name]])) };
}

/** A period of the canteen sets both dates; without one they stay free. */
export function inPeriod({ periods, today }: Offer, periodId: string): Partial<Values> {
  const period = periods.find(({ id }) => id === periodId);
  return { periodId, ...(period && { startsOn: later(period.startsOn, today), endsOn: period.endsOn }) };
}
