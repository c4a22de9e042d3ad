import type { KeyboardEvent } from 'react';

/** The keyboard's own key leads from one field of a list to the next, whose text is then typed over, as after a tab. */
export function nextOnEnter(event: KeyboardEvent<HTMLElement>) {
  if (event.key !== 'Enter') return;
  const fields = [...event.currentTarget.querySelectorAll('input')];
  const next = fields[fields.indexOf(event.target as HTMLInputElement) + 1];
  next?.focus();
  next?.select();
}
