import type { Page } from '../../destinations';
import { missing } from '../../missing';

interface ServicesPages {
  ChildServicesPage: Page;
  ServicesPage: Page;
  MyRequestsPage: Page;
  ServiceRequestDetailPage: Page<{ requestId: string }>;
}

declare module '../../destinations' {
  interface Destinations extends ServicesPages {}
}

export const pages: ServicesPages = {
  ChildServicesPage: missing('Services de mon enfant'),
  ServicesPage: missing('Services de mes enfants'),
  MyRequestsPage: missing('Mes demandes'),
  ServiceRequestDetailPage: missing('Ma demande'),
};
