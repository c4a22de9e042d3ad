import { useEffect } from 'react';
import { hideStandIn, touchedName } from './stand_in';
import { touchables } from './touchables';
import { watchPage } from './watch_page';

/**
 * Lets the application take the place of what stood in for it once it has something to show, and does what was touched
 * there: on the same element, or not at all. To call above whatever may fail while it is drawn.
 */
export function useStandIn(): void {
  useEffect(
    () =>
      watchPage((pages, waits) => {
        const name = touchedName();
        const touched = name ? touchables(pages).get(name) : undefined;
        if (waits && !touched) return false;
        hideStandIn();
        touched?.focus();
        touched?.click();
        return true;
      }, hideStandIn),
    [],
  );
}
