import type { GivenSession } from '../../../../../core/server/endpoints/lecturer';
import { hoursText } from '../../../../format/amounts';
import { ds, joined } from '../../../../format/texts';

/** The hours that were counted for a confirmed session, and why they may differ from the timetable. */
export function confirmedFacts({ hours, plannedHours, replacesId }: GivenSession): string {
  const corrected = plannedHours != null && hours !== plannedHours;
  return joined(
    hoursText(hours) + (corrected ? ' réelles (corrigée)' : ''),
    replacesId != null && 'rattrapage',
  );
}

/** What is known of a session that only the department can confirm. */
export const waitingFacts = ({ statementRef }: GivenSession): string =>
  statementRef == null ? 'séance déclarée par vous' : `comptée sur l’état ${ds(statementRef)}`;
