import type { FormEvent } from 'react';

/** What a form does when it is sent, by its button or from the keyboard: `<form onSubmit={submits(send)}>`. */
export const submits = (send: () => void) => (event: FormEvent) => {
  // The browser would load the page again.
  event.preventDefault();
  send();
};
