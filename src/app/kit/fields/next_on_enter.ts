import type { KeyboardEvent } from 'react';

/** The keyboard's own key leads from one field of a list to the next. */
export function nextOnEnter(event: KeyboardEvent<HTMLElement>) {
  if (event.key !== 'Enter') return;
  const fields = [...event.currentTarget.querySelectorAll('input')];
  fields[fields.indexOf(event.target as HTMLInputElement) + 1]?.focus();
}
