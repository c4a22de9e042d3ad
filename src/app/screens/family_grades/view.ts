import type { ChildGrades } from '../../../core/server/endpoints/grades';
import type { AppState } from '../../state/app_state';
import type { FamilyGrades } from './family_grades';

/** What the person has chosen on the page. */
export interface GradesView {
  /** The `studentId` of the chosen child: the first one until another is chosen. */
  child?: string;
  /** The period that a phone shows of each child, by `studentId`: that of the last grades unless told otherwise. */
  periods: Readonly<Record<string, string>>;
  /** The subjects that are folded on a phone, whatever the child and the period. */
  folded: readonly string[];
  /** Of a tablet. */
  tab: number;
}

/** What the page is drawn from, on a phone and on a tablet. */
export interface LayoutProps {
  app: AppState;
  family: FamilyGrades;
  child: ChildGrades;
  view: GradesView;
  onView: (changed: Partial<GradesView>) => void;
  onHelp: () => void;
}
