/*
 * Registers the pages of the services area, each behind a dynamic import so that its module is
 * loaded on demand.
 */
import type { Page } from '../../destinations';
import { page } from '../../page_on_demand';

interface ServicesPages {
  ChildServicesPage: Page;
  ServicesPage: Page;
  MyRequestsPage: Page;
  ServiceRequestDetailPage: Page<{ requestId: string }>;
}

/**
 * Merges these pages into the app-wide Destinations type, so their names and parameters are
 * checked there too.
 */
declare module '../../destinations' {
  interface Destinations extends ServicesPages {}
}

/**
 * The string must name the module's export.
 */
export const pages: ServicesPages = {
  ChildServicesPage: page(() => import('./child_services_page'), 'ChildServicesPage'),
  ServicesPage: page(() => import('./services_page'), 'ServicesPage'),
  MyRequestsPage: page(() => import('./my_requests_page'), 'MyRequestsPage'),
  ServiceRequestDetailPage: page(() => import('./service_request_detail_page'), 'ServiceRequestDetailPage'),
};
