/*
 * Fills the shared PersonHeader for a pupil: the label, the picture and the unread count, all
 * drawn from counts and from whether the first tab is showing.
 */
import { HomeGreeting } from '../../../shared/home/home_greeting';
import { PersonHeader } from '../../../shared/home/person_header';
import type { AppState } from '../../../state/app_state';
import { useIsWide } from '../../../use_is_wide';
import { firstName } from '../day/derived';
import { studentIllustration } from '../illustration';
import type { Counts } from './use_counts';

interface PhoneHeaderProps {
  app: AppState;
  counts: Counts;
  /** Over the first tab, which greets the pupil. */
  first: boolean;
  onNotifications: () => void;
}

/** The top of the home on a phone. */
export function PhoneHeader({ app, counts, first, onNotifications }: PhoneHeaderProps) {
  const { record, unreadNotifications } = counts;
  // Without a record the name is empty, and hello below stays empty with it instead of greeting
  // nobody.
  const name = record ? firstName(record) : '';
  // The hook stands left of the && so that it runs at every render; after first, it would be
  // skipped on other tabs, which React does not allow.
  const pictured = useIsWide(400) && first;
  return (
    <PersonHeader
      app={app}
      label={
        <span data-testid="student-sub">
          {first ? (
            <HomeGreeting hello={name && `Bonjour, ${name} 👋`} space="Espace Élève" />
          ) : (
            'Espace Élève'
          )}
        </span>
      }
      picture={pictured ? studentIllustration(record?.sex) : null}
      unreadNotifications={unreadNotifications}
      onNotifications={onNotifications}
    />
  );
}
