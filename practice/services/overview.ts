/*
 * Shows each child of the family with the services open to them and the requests under way for
 * each service. The school's requests are narrowed down once, then matched by child and service.
 * The signed-in person's `relative` flag settles both what is shown and whether asking is
 * possible.
 */
import { filled, myChildren } from '../family/children';
import { paths, signedIn } from '../frame';
import { usualName } from '../pupils';
import { isOpen, REQUEST_STATUSES, serviceRequests } from '../records/requests';
import { subscriptionsOf } from '../records/subscriptions';

export const overview = paths();

/** A relative sees where the children stand, and asks for nothing. */
overview.get('/me/service-requests/overview', (c) => {
  // Used twice: as a member of each service, and to empty the pending requests for a relative.
  const acceptsRequests = !signedIn(c).relative;
  // Drafts are left out, as the school hasn't received them. The list still holds requests of
  // other families; matching on studentId below keeps those out.
  const pending = serviceRequests(c.var.school).filter(
    (request) => acceptsRequests && isOpen(request) && request.status !== 'BROUILLON',
  );
  return c.json(
    myChildren(c).map((child) => {
      // `enrolled` is worked out from a null class code, so a child without a class is still
      // listed, with its services.
      const { studentId, lastName, firstNames, hasPhoto, classCode } = child;
      return {
        ...filled({ id: studentId, name: usualName(child), lastName, firstNames, hasPhoto, classCode }),
        enrolled: classCode !== null,
        services: subscriptionsOf(studentId).map(({ service, label, state, detail }) => ({
          ...filled({ service, label, state, detail }),
          acceptsRequests,
          requests: pending
            .filter((request) => request.studentId === studentId && request.service === service)
            .map(({ id, ref, operation, status }) => ({
              id,
              ref,
              operation,
              status,
              statusLabel: REQUEST_STATUSES[status],
            })),
        })),
      };
    }),
  );
});
