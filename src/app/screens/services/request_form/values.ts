import type { Operation } from '../service_catalogue';
import type { Offer } from './offer';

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

/** A period of the canteen sets both dates; without one they stay free. */
export function inPeriod({ periods, today }: Offer, periodId: string): Partial<Values> {
  const period = periods.find(({ id }) => id === periodId);
  return { periodId, ...(period && { startsOn: later(period.startsOn, today), endsOn: period.endsOn }) };
}
