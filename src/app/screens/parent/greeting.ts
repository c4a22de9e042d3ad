import { daysBetween, isoDay } from '../../../core/rules/days';

/** On a phone: good evening from 18:00, then the whole name on a line of its own. */
export function greeting(name: string | null, now: Date): string {
  const hello = now.getHours() >= 18 ? 'Bonsoir' : 'Bonjour';
  const who = name?.trim();
  return `${hello}${who ? `,\n${who}` : ''} 👋`;
}

/** On a tablet: the first name. */
export function shortGreeting(name: string | null): string {
  const [first] = (name ?? '').trim().split(' ');
  return `Bonjour${first ? `, ${first}` : ''} 👋`;
}

/** Which of so many pictures is the one of the day: the first on 1 January, then each in turn. */
export function pictureOfDay(pictures: number, now: Date): number {
  return daysBetween(`${now.getFullYear()}-01-01`, isoDay(now)) % pictures;
}
