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
