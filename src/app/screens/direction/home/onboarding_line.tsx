/*
 * Draws one line of progress from the counts of `onboardingOf`, for settings that are continued on
 * a larger screen.
 */
import Flag from '@mui/icons-material/FlagOutlined';
import { styled } from '@mui/material/styles';
import { plural } from '../../../format/texts';
import { PK } from '../../../theme/palette';
import type { Onboarding } from './onboarding';

/** How far the first settings of the establishment are; nothing once they are finished. */
export function OnboardingLine({ doneCount, total, finished }: Onboarding) {
  // A total of zero means that no step concerns the school, and a line saying 0 of 0 would tell
  // nothing.
  if (finished || total <= 0) return null;
  return (
    <Line data-testid="onboarding-line">
      <Flag />
      {`Mise en route : ${doneCount} étape${plural(doneCount)} sur ${total} - à poursuivre sur ordinateur ou tablette`}
    </Line>
  );
}

const Line = styled('div')({
  display: 'flex',
  gap: 6,
  color: PK.text3,
  fontSize: 12.5,
  '& > svg': { flex: 'none', fontSize: 16 },
});
