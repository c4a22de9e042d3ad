/*
 * Chooses between two headers for the phone. When tabTitle has a title and subtitle, they stand
 * beside a way back home and the bell; when it returns null, the person's own header is shown,
 * labelled with the name of the space.
 */
import { styled } from '@mui/material/styles';
import { MTop2 } from '../../../../kit/top_bar';
import { Bell } from '../../../../shared/bell';
import { PersonHeader } from '../../../../shared/home/person_header';
import type { AppState } from '../../../../state/app_state';
import { useLecturerData } from '../lecturer_load';
import { spaceWords } from '../lecturer_words';
import { tabTitle } from './tab_titles';

interface PhoneHeaderProps {
  app: AppState;
  place: string;
  onHome: () => void;
  onNotifications: () => void;
}

/** The top of a tab on a phone. */
export function PhoneHeader({ app, place, onHome, onNotifications }: PhoneHeaderProps) {
  // The data may not be there yet; tabTitle accepts an undefined record and then falls back to
  // general wording.
  const titles = tabTitle(place, useLecturerData()?.me);
  if (!titles) {
    const label = spaceWords(app.vacataire).space;
    return <PersonHeader app={app} label={label} unreadNotifications={0} onNotifications={onNotifications} />;
  }
  const [title, subtitle] = titles;
  return (
    <Row data-testid="vac-title">
      <MTop2 title={title} subtitle={subtitle} back="Retour à l’accueil" onBack={onHome} />
      <Bell unread={0} onTap={onNotifications} />
    </Row>
  );
}

/**
 * The title takes the room that the bell leaves, and may shrink below its natural width so that a
 * long one does not push the bell out.
 */
const Row = styled('div')({
  display: 'flex',
  alignItems: 'center',
  flex: 'none',
  paddingRight: 12,
  '& > header': { flex: 1, minWidth: 0 },
});
