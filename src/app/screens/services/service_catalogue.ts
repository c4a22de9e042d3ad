import Apps from '@mui/icons-material/Apps';
import DirectionsBus from '@mui/icons-material/DirectionsBus';
import Groups from '@mui/icons-material/Groups';
import MenuBook from '@mui/icons-material/MenuBook';
import Restaurant from '@mui/icons-material/Restaurant';
import type { ServedChild, ServiceEntry } from '../../../core/server/endpoints/services';
import { text } from '../../../core/server/readers';
import type { Icon } from '../../kit/icon';
import { tonec } from '../../theme/palette';

export interface ServiceLook {
  label: string;
  icon: Icon;
  color: string;
}

/** The services that every establishment names alike. */
export const serviceMeta: Readonly<Record<string, ServiceLook>> = {
  CANTINE: { label: 'Cantine', icon: Restaurant, color: tonec('#DC2626') },
  TRANSPORT: { label: 'Transport scolaire', icon: DirectionsBus, color: tonec('#EA580C') },
  BIBLIOTHEQUE: { label: 'Bibliothèque', icon: MenuBook, color: tonec('#2563EB') },
  ACTIVITES: { label: 'Activités', icon: Groups, color: tonec('#7C3AED') },
};

/** A service of the establishment's own bears the name that it gives. */
export function serviceLook({ service, label }: ServiceEntry): ServiceLook {
  return serviceMeta[text(service)] ?? { label: text(label), icon: Apps, color: tonec('#64748B') };
}

const operations = {
  INSCRIPTION: 'Inscription',
  MODIFICATION: 'Modification',
  DESINSCRIPTION: 'Désinscription',
  RENOUVELLEMENT: 'Renouvellement',
} as const;

/** What a family can ask of a service. */
export type Operation = keyof typeof operations;

export const operationLabel = (code: string): string => operations[code as Operation] ?? code;

/** What a request form opens on: it closes with the requests that have arrived. */
export interface Asking {
  child: ServedChild;
  service: ServiceEntry;
  operation: Operation;
}
