/*
 * Turns what the services of a child answered into blocks of short French lines, ready to be
 * drawn. blocksOf fixes the order of the services and block handles closed and failed ones, so the
 * functions for each service deal only with an answer that came. Those read fields through the
 * server readers, since a field may be missing or of another type.
 */
import { hhmm } from '../../../../core/rules/days';
import type {
  Activities,
  Boarding,
  Canteen,
  FollowedActivity,
  Loan,
  Loans,
  Menu,
  Transport,
} from '../../../../core/server/endpoints/child_services';
import { count, isObject, objects, text } from '../../../../core/server/readers';
import type { OptionalRead, Problem } from '../../../exchange/optional_read';
import { dateFr, dayName, readIso } from '../../../format/dates';
import { joined } from '../../../format/texts';
import type { ChildToday } from './read_services';

export interface Line {
  words: string;
  tag?: { label: string; kind: string };
  /** Behind the words, without a tag's weight. */
  note?: string;
}

/** One service of a child: what it holds today, or why that can't be told. */
export interface Block {
  title: string;
  problem: Problem | null;
  lines: Line[];
}

export function blocksOf({ canteen, transport, library, activities }: ChildToday): Block[] {
  return [
    ...block('Cantine', canteen, canteenLines),
    ...block('Transport scolaire', transport, transportLines),
    ...block('Bibliothèque', library, loanLines),
    ...block('Activités', activities, activityLines),
  ];
}

/**
 * Returns a list so that a closed service can vanish when blocksOf spreads it. An open one without
 * an answer keeps its title and problem but has no lines.
 */
function block<T>(title: string, read: OptionalRead<T> | null, linesOf: (answer: T) => Line[]): Block[] {
  if (!read) return [];
  return [{ title, problem: read.problem, lines: read.answer ? linesOf(read.answer) : [] }];
}

const MENUS = 5;
const BOARDINGS = 4;

function canteenLines({ subscription, menus }: Canteen): Line[] {
  // Takes the first ones in the order the server gives; nothing is sorted here.
  const dishes = objects<Menu>(menus).slice(0, MENUS);
  return [
    isObject(subscription) ? subscriptionLine(subscription) : { words: 'Pas d’abonnement à la cantine.' },
    ...dishes.map(({ day, main, dessert, allergens }) => {
      // Missing parts drop out with their separators: "Alloco" and "mangue" give "Alloco, mangue",
      // and "Alloco" alone has no comma.
      const meal = [text(main), text(dessert)].filter(Boolean).join(', ');
      const warning = text(allergens) && ` (allergènes : ${text(allergens)})`;
      return { words: `${dateFr(text(day))} : ${meal}${warning}` };
    }),
  ];
}

function subscriptionLine(subscription: Record<string, unknown>): Line {
  const { label, startsOn, endsOn, regime, status } = subscription;
  const name = ['Abonnement', text(label)].filter(Boolean).join(' ');
  const time = `du ${dateFr(text(startsOn))} au ${dateFr(text(endsOn))}`;
  // Any status but ACTIF is told as suspended, a missing one included.
  return {
    words: joined(`${name} ${time}`, text(regime) && `régime ${text(regime)}`),
    tag: status === 'ACTIF' ? { label: 'Actif', kind: 'success' } : { label: 'Suspendu', kind: 'warning' },
  };
}

function transportLines({ subscription, recent }: Transport): Line[] {
  const boardings = objects<Boarding>(recent).slice(0, BOARDINGS);
  return [
    { words: isObject(subscription) ? stopsLine(subscription) : 'Pas d’abonnement au transport.' },
    ...boardings.map(({ day, kind, at }) => {
      // A time that can't be read leaves out the hour and keeps the rest of the line.
      const time = readIso(text(at));
      // Any kind but MONTEE is told as getting off.
      const what = kind === 'MONTEE' ? 'montée' : 'descente';
      return { words: `${dateFr(text(day))} : ${what}${time ? ` à ${hhmm(time)}` : ''}` };
    }),
  ];
}

function stopsLine({ outboundStop, outboundTime, returnStop, returnTime }: Record<string, unknown>): string {
  // A stop without a name shows a dash. "Riviera" with "06:40" gives "Riviera 06:40", and with
  // neither the trim leaves "-".
  const stop = (name: unknown, time: unknown) => `${text(name) || '-'} ${text(time)}`.trim();
  return `Aller : ${stop(outboundStop, outboundTime)} · Retour : ${stop(returnStop, returnTime)}`;
}

function loanLines({ loans }: Loans): Line[] {
  // A book gets its tag from one day late on. Otherwise false is spread, which adds no field.
  const lent = objects<Loan>(loans).map(({ title, dueOn, daysLate }) => ({
    words: `${text(title)} · à rendre le ${dateFr(text(dueOn))}`,
    ...(count(daysLate) > 0 && { tag: { label: `${count(daysLate)} j de retard`, kind: 'warning' } }),
  }));
  return lent.length > 0 ? lent : [{ words: 'Aucun ouvrage emprunté.' }];
}

function activityLines({ activities }: Activities): Line[] {
  const followed = objects<FollowedActivity>(activities).map((activity) => {
    const { name, dayOfWeek, startsAt, attended, sessions } = activity;
    // The hour depends on the day: without a day's name, startsAt isn't shown either.
    const day = dayName(dayOfWeek);
    return {
      words: joined(text(name), day && `${day} ${text(startsAt)}`.trim()),
      note: `${count(attended)}/${count(sessions)} séance(s)`,
    };
  });
  // Reached only when the read succeeded, so an empty list can be told as a fact.
  return followed.length > 0 ? followed : [{ words: 'Aucune activité.' }];
}
