/*
 * Lists the service requests of a family, child by child in the order of myChildren, with the
 * child's name and a readable status added.
 */
import { paths, signedIn } from '../frame';
import { REQUEST_STATUSES, serviceRequests } from '../records/requests';
import { fullName, myChildren } from './children';

export const requests = paths();

/** Only a legal guardian asks, and so reads, for a child. */
requests.get('/me/service-requests', (c) => {
  // A relative gets an empty list, not a refusal.
  const children = signedIn(c).relative ? [] : myChildren(c);
  return c.json(
    children.flatMap((child) =>
      serviceRequests(c.var.school)
        .filter(({ studentId }) => studentId === child.studentId)
        .map((one) => ({
          ...one,
          studentName: fullName(child),
          statusLabel: REQUEST_STATUSES[one.status],
        })),
    ),
  );
});
