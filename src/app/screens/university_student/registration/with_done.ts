import type {
  OfferedUnit,
  PortalRegistrations,
  UnitGroup,
  UnitRegistration,
} from '../../../../core/server/endpoints/portal_registration';
import { list, objects } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { standing } from './ped_choices';

/** What a student has done with the registrations: how they look then, and whether they do already. */
interface Done<Answer = unknown> {
  done: (read: PortalRegistrations, answer: Answer) => PortalRegistrations;
  isDone: (read: PortalRegistrations) => boolean;
}

const registrationsOf = (read: PortalRegistrations) => objects<UnitRegistration>(read.registrations);

const changed = (
  read: PortalRegistrations,
  id: unknown,
  change: (registration: UnitRegistration) => UnitRegistration,
) => ({ ...read, registrations: registrationsOf(read).map((one) => (one.id === id ? change(one) : one)) });

/** What the page shows: a registration that was begun stands in no list before the school has told it again. */
export interface ShownRegistrations extends PortalRegistrations {
  begun?: true;
}

export const started = (semester: number): Done => ({
  done: (read): ShownRegistrations => ({
    ...read,
    startable: list(read.startable).filter((one) => one !== semester),
    begun: true,
  }),
  isDone: (read) => !list(read.startable).includes(semester),
});

export const saved = (
  id: unknown,
  options: readonly string[],
): Done<Pick<UnitRegistration, 'rowVersion'>> => ({
  done: (read, answer) =>
    changed(read, id, (registration) => ({
      ...registration,
      // The next step is taken on what the student has just saved.
      rowVersion: answer.rowVersion ?? registration.rowVersion,
      groups: objects<UnitGroup>(registration.groups).map((group) => ({
        ...group,
        units: objects<OfferedUnit>(group.units).map((unit) => ({
          ...unit,
          chosen: options.includes(ds(unit.id)),
        })),
      })),
    })),
  isDone: (read) => registrationsOf(read).some((one) => one.id === id && !standing(one, options).differs),
});

const open: readonly unknown[] = ['BROUILLON', 'RENVOYEE'];

export const submitted = (id: unknown): Done => ({
  done: (read) =>
    changed(read, id, (registration) => ({
      ...registration,
      status: 'A_VALIDER',
      statusLabel: 'Envoyée',
      display: 'A_VALIDER',
      canEdit: false,
    })),
  isDone: (read) => registrationsOf(read).some((one) => one.id === id && !open.includes(one.status)),
});
