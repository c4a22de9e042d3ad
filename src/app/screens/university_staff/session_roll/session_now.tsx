/*
 * Draws a highlighted card with the hours, title and audience of one session, and a wide button
 * that runs `onCall`. It keeps no state and doesn't check that the session is due: whoever renders
 * it picks the session and decides what the button opens.
 */
import HowToReg from '@mui/icons-material/HowToReg';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import type { TeachingSession } from '../../../../core/server/endpoints/teaching_day';
import { fgc, fillc, PK } from '../../../theme/palette';
import { audienceOf, hoursOf, sessionTitle } from './session_words';

interface SessionNowProps {
  session: TeachingSession;
  onCall: () => void;
}

/** The session whose roll is to be called now. */
export function SessionNow({ session, onCall }: SessionNowProps) {
  return (
    <Card data-testid="acad-appel-now">
      <small>{`À FAIRE · ${hoursOf(session)}`}</small>
      <h2>{sessionTitle(session)}</h2>
      <p>{audienceOf(session)}</p>
      <Button fullWidth startIcon={<HowToReg />} onClick={onCall}>
        Faire l’appel
      </Button>
    </Card>
  );
}

/**
 * The selectors reach direct children only, so wrapping the texts or the button in another element
 * would lose their styles. The hover state is named with the button to keep its background the
 * same.
 */
const Card = styled('section')({
  marginBottom: 14,
  padding: 16,
  borderRadius: 18,
  background: `linear-gradient(to bottom right, ${fillc('#1D4ED8')}, ${fillc('#4F46E5')})`,
  color: '#FFFFFF',
  overflowWrap: 'anywhere',
  '& > small': { fontSize: 12.5, fontWeight: 800 },
  '& > h2': { margin: '4px 0 2px', fontSize: 18, fontWeight: 800, lineHeight: 1.25 },
  '& > p': { margin: '0 0 12px', fontSize: 13.5 },
  '& > button, & > button:hover': {
    minHeight: 48,
    borderRadius: 12,
    backgroundColor: PK.surface,
    color: fgc('#1D4ED8'),
    fontSize: 15,
    fontWeight: 700,
  },
});
