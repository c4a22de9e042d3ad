/*
 * Reads the grades of a family and shows those of one child in the phone or the tablet layout, or
 * says why there are none. What the parent has chosen is held above the reading, so a new answer
 * replaces the data and leaves the choices alone. The layouts receive these choices as `view` and
 * change them through `onView`.
 */
import Grade from '@mui/icons-material/GradeOutlined';
import { useCallback, useState } from 'react';
import { childName, chosenAmong } from '../../../core/rules/children';
import { Online } from '../../exchange/load_frame';
import { EmptyState } from '../../kit/notices';
import { PageFrame } from '../../kit/page_frame';
import { useNavigator } from '../../navigation/navigator';
import { ParentTabs } from '../../shared/parent_space/parent_tabs';
import type { AppState } from '../../state/app_state';
import { useIsWide } from '../../use_is_wide';
import { readGrades } from './family_grades';
import { GradesHelp } from './grades_help';
import { PhoneGrades } from './phone/phone_grades';
import { TabletGrades } from './tablet/tablet_grades';
import type { GradesView, LayoutProps } from './view';

interface GradesPageProps {
  app: AppState;
  /** Of the child to show first. */
  studentId?: string;
}

/** The validated grades of each child, and its report cards. */
export function GradesPage({ app, studentId }: GradesPageProps) {
  const navigator = useNavigator();
  const help = () => void navigator.sheet(<GradesHelp />);
  return (
    <PageFrame title="Notes et bulletins" foot={<ParentTabs selected={2} />} onHelp={help}>
      <Grades app={app} studentId={studentId} onHelp={help} />
    </PageFrame>
  );
}

/** Within the frame, which another choice leaves as it is. */
function Grades({ app, studentId, onHelp }: GradesPageProps & Pick<LayoutProps, 'onHelp'>) {
  // `studentId` only gives the first value: if the prop changes later, the child on show stays.
  const [view, setView] = useState<GradesView>({ child: studentId, periods: {}, folded: [], tab: 0 });
  // Merges at the top level only: a caller that changes `periods` must pass the other children's
  // entries along, or they are lost. The function stays the same between renders, which the
  // memoised parts below rely on to skip work.
  const change = useCallback(
    (changed: Partial<GradesView>) => setView((now) => ({ ...now, ...changed })),
    [],
  );
  return (
    <Online app={app} title="Notes" load={readGrades}>
      {(family) => <Content {...{ app, family, view, onHelp }} onView={change} />}
    </Online>
  );
}

function Content(props: Omit<LayoutProps, 'child'>) {
  const { children, withoutRight } = props.family;
  // Crossing the width swaps one layout for the other and drops what the old one held itself;
  // `view` survives, since it lives in the parent.
  const Layout = useIsWide(600) ? TabletGrades : PhoneGrades;
  const child = chosenAmong(children, props.view.child);
  if (child) return <Layout {...props} child={child} />;
  // With nobody in the list this is an empty string, which selects the sentence about an account
  // without children.
  const names = withoutRight.map(childName).join(', ');
  return (
    <EmptyState
      icon={Grade}
      title="Notes non disponibles"
      text={
        names
          ? `La consultation des notes n’est pas ouverte pour ${names} (décision de l’établissement).`
          : 'Aucun enfant rattaché à votre compte.'
      }
    />
  );
}
