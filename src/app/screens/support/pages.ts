import type { Page } from '../../destinations';
import { page } from '../../page_on_demand';

interface SupportPages {
  /** `screenName` tells from where the problem is reported: "Plus", "Paramètres". */
  ReportProblemScreen: Page<{ screenName: string }>;
  /** `banner` confirms what was just sent. */
  MyReportsScreen: Page<{ banner?: string }>;
}

declare module '../../destinations' {
  interface Destinations extends SupportPages {}
}

export const pages: SupportPages = {
  ReportProblemScreen: page(() => import('./report_problem_screen'), 'ReportProblemScreen'),
  MyReportsScreen: page(() => import('./my_reports_screen'), 'MyReportsScreen'),
};
