import type {
  OfferedUnit,
  PortalRegistrations,
  UnitGroup,
  UnitRegistration,
} from '../../../../core/server/endpoints/portal_registration';
import { list, objects } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';

/** What the registrations become with what the student has just done, until the school tells it. */
type Done = (read: PortalRegistrations) => PortalRegistrations;

const changed =
  (id: unknown, change: (registration: UnitRegistration) => UnitRegistration): Done =>
  (read) => ({
    ...read,
    registrations: objects<UnitRegistration>(read.registrations).map((one) =>
      one.id === id ? change(one) : one,
    ),
  });

export const withStart =
  (semester: number): Done =>
  (read) => ({ ...read, startable: list(read.startable).filter((one) => one !== semester) });

export const withChoices = (id: unknown, options: readonly string[]): Done =>
  changed(id, (registration) => ({
    ...registration,
    groups: objects<UnitGroup>(registration.groups).map((group) => ({
      ...group,
      units: objects<OfferedUnit>(group.units).map((unit) => ({
        ...unit,
        chosen: options.includes(ds(unit.id)),
      })),
    })),
  }));

export const withSubmission = (id: unknown): Done =>
  changed(id, (registration) => ({
    ...registration,
    status: 'A_VALIDER',
    statusLabel: 'Envoyée',
    display: 'A_VALIDER',
    canEdit: false,
  }));
