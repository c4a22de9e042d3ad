import type { Offer } from './offer';

const directions = { outboundStopId: 'ALLER', returnStopId: 'RETOUR' };

/** The stops where a child may get on in the morning, or off in the evening. */
export function stopChoices(offer: Offer, way: keyof typeof directions): [id: string, label: string][] {
  const served = offer.circuits
    .filter(({ direction }) => direction === directions[way])
    .flatMap(({ code, places, stops }) =>
      stops.map(({ id, name }): [string, string] => [id, `${code} - ${name} · ${places}`]),
    );
  const held = offer[way];
  // Where no circuit serves the child's stop any more, the family still sees that it is chosen.
  return !held || served.some(([id]) => id === held) ? served : [[held, stopName(offer, held)], ...served];
}

export function stopName({ circuits }: Offer, stopId: string): string {
  const stops = circuits.flatMap(({ code, stops }) => stops.map((stop) => ({ ...stop, code })));
  const stop = stops.find(({ id }) => id === stopId);
  return stop ? `${stop.name} - circuit ${stop.code}` : '-';
}
