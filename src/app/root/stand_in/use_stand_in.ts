import { useEffect } from 'react';
import { hideStandIn, scrolled, touchedThere } from './stand_in';
import { touchable } from './touchables';
import { watchPage } from './watch_page';

/**
 * Lets the application take the place of what stood in for it once it has something to show, and does what was touched
 * there: on the same element, or not at all. To call above whatever may fail while it is drawn.
 */
export function useStandIn(): void {
  useEffect(
    () =>
      watchPage((pages, waits) => {
        const seen = touchedThere();
        const found = seen ? touchable(pages, seen.dataset.key!) : undefined;
        // A favourite that was none when it was touched must not be removed.
        const touched = found?.ariaPressed === seen?.ariaPressed ? found : undefined;
        if (waits && !touched) return false;
        const reading = scrolled();
        hideStandIn();
        // Drawn by the same component, it has the same class.
        if (reading) pages.getElementsByClassName(reading.className)[0]?.scrollTo(0, reading.scrollTop);
        touched?.focus();
        touched?.click();
        return true;
      }, hideStandIn),
    [],
  );
}
