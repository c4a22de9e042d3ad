/*
 * Turns the server's offer into the object that the form, the checks and the recap work with.
 * `readOffer` throws when the day, the year, the setting or a list that the service needs isn't
 * there, and reads the remaining members leniently. The small readers below it make ids comparable
 * as text and prepare words for display, such as amounts, time slots and places left.
 */
import { invalidAnswer } from '../../../../core/server/endpoints/request';
import type {
  CurrentRecord,
  Enrollment,
  OfferActivity,
  OfferFee,
  OfferGuardian,
  OfferLibrary,
  OfferPeriod,
  OfferRoute,
  OfferSetting,
  OfferStop,
  OfferYear,
  ServiceOffer,
} from '../../../../core/server/endpoints/services';
import { isObject, list, numberOrNull, object, objects, text } from '../../../../core/server/readers';
import { money } from '../../../format/amounts';
import { dayName } from '../../../format/dates';
import { ds, joined } from '../../../format/texts';

/** What the school offers a child of one service, each member safe to read. */
export type Offer = ReturnType<typeof readOffer>;

/**
 * Refuses an offer without what its form is made of. `diet`: what a child who is subscribed eats, as far as the school
 * tells it; null for one who isn't yet.
 */
export function readOffer(answer: ServiceOffer, service: string, diet: string | null = null) {
  const { today, year, setting, library, fees, periods, routes, activities } = answer;
  // Fees and routes are owed whatever the service, periods only for CANTINE and activities only
  // for ACTIVITES. For other services an empty array takes their place, so the test below passes.
  // An empty list is accepted; an absent one is not.
  const owed = [
    fees,
    routes,
    service === 'CANTINE' ? periods : [],
    service === 'ACTIVITES' ? activities : [],
  ];
  if (
    !text(today) ||
    !isObject<OfferYear>(year) ||
    !isObject<OfferSetting>(setting) ||
    !owed.every(Array.isArray)
  ) {
    throw invalidAnswer();
  }
  const guardian = object<OfferGuardian>(answer.guardian);
  // The child's present stops and enrolments sit two levels down, and both levels go through
  // `object` first. An answer without `current` therefore still gives an offer.
  const current = object<CurrentRecord>(object<{ record?: unknown }>(answer.current).record);
  const regimes = list(setting.regimes).map((regime) => ds(regime));
  // Compared without regard to case, but the result keeps the school's spelling: a diet 'standard'
  // finds 'Standard'. When a diet is given and not listed, the form begins with no regime rather
  // than with the first one, which would silently change what the child eats.
  const ownRegime = regimes.find((regime) => regime.toLowerCase() === diet?.toLowerCase());
  // The three flags are true only for a real `true`, so an absent setting counts as a refusal to
  // take requests. `library` is false when the answer has none, and has to be tested before its
  // members are read.
  return {
    today: text(today),
    year: { label: text(year.label), startsOn: text(year.startsOn), endsOn: text(year.endsOn) },
    acceptsRequests: setting.acceptsRequests === true,
    parentalAuthorization: setting.parentalAuthorization === true,
    directionApproval: setting.directionApproval === true,
    regimes,
    /** The form begins with it. */
    regime: (diet === null ? regimes[0] : ownRegime) ?? '',
    requiredDocuments: list(setting.requiredDocuments).map((document) => ds(document)),
    conditions: text(setting.conditions),
    rulesText: text(setting.rulesText),
    guardian: { name: text(guardian.name), phone: text(guardian.phone) },
    library: isObject<OfferLibrary>(library) && { quota: ds(library.quota), loanDays: ds(library.loanDays) },
    outboundStopId: ds(current.outboundStopId),
    returnStopId: ds(current.returnStopId),
    followed: objects<Enrollment>(current.enrollments).map(readEnrollment),
    fees: objects<OfferFee>(fees).map(readFee),
    periods: objects<OfferPeriod>(periods).map(readPeriod),
    circuits: objects<OfferRoute>(routes).map(readCircuit),
    activities: objects<OfferActivity>(activities).map(readActivity),
  };
}

/** The child isn't offered again what it already follows. */
export const openActivities = ({ activities, followed }: Offer) =>
  activities.filter(({ id }) => followed.every((one) => one.id !== id));

/**
 * The activity's id becomes `id`, not the enrolment's own, so that `openActivities` and the recap
 * can compare it with an offered activity or the chosen one.
 */
const readEnrollment = ({ activityId, name }: Enrollment) => ({ id: ds(activityId), name: text(name) });

/**
 * The amount is already formatted text from here on, fit for display and not for sums.
 */
const readFee = ({ id, label, amount }: OfferFee) => ({
  id: ds(id),
  label: text(label),
  amount: money(amount),
});

const readPeriod = ({ id, name, startsOn, endsOn }: OfferPeriod) => ({
  id: ds(id),
  name: text(name),
  startsOn: text(startsOn),
  endsOn: text(endsOn),
});

/**
 * The planned time becomes part of the stop's name, as in 'Riviera 1 (06:10)'; without a time the
 * name stands alone.
 */
const readCircuit = ({ code, direction, remaining, stops }: OfferRoute) => ({
  code: ds(code),
  direction,
  places: placesLeft(remaining),
  stops: objects<OfferStop>(stops).map(({ id, name, plannedTime }) => ({
    id: ds(id),
    name: text(plannedTime) ? `${text(name)} (${text(plannedTime)})` : text(name),
  })),
});

const readActivity = (activity: OfferActivity) => ({
  id: ds(activity.id),
  name: text(activity.name),
  full: activity.full === true,
  slot: slotOf(activity),
  location: text(activity.location),
  places: placesLeft(activity.remaining),
});

/** mercredi · 15:00–17:00 */
function slotOf({ dayOfWeek, startsAt, endsAt }: OfferActivity): string {
  const day = dayName(dayOfWeek);
  // Without a start there are no times at all, even if the end is known. With a start only, the
  // empty end is filtered out, so '16:30' carries no dangling dash.
  const times = text(startsAt) && [text(startsAt), text(endsAt)].filter(Boolean).join('–');
  return joined(day, times) || 'Créneau non précisé';
}

function placesLeft(remaining: unknown): string {
  const places = numberOrNull(remaining);
  // No number means no limit, which must not be confused with 0, a full service.
  if (places === null) return 'places non limitées';
  if (places === 0) return 'complet';
  return places > 1 ? `${places} places restantes` : `${places} place restante`;
}
