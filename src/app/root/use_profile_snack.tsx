import CheckCircleOutline from '@mui/icons-material/CheckCircleOutlineOutlined';
import { styled } from '@mui/material/styles';
import { useEffect } from 'react';
import { useSnack } from '../navigation/messenger_host';
import type { AppState } from '../state/app_state';
import type { ProfileSnack } from '../state/profile_snack';
import { fgc, fillc } from '../theme/palette';

/**
 * After a switch of profile, says whose space is open and offers the way back: for its whole time, even when the page
 * below is drawn anew because the session that was opened is over.
 */
export function useProfileSnack(app: AppState, ready: boolean): void {
  const snack = useSnack();
  const notice = ready ? app.profiles.snack : null;
  useEffect(() => {
    if (!notice) return;
    const { previousId, until } = notice;
    const goBack = (id: string) => void app.profiles.switchProfile(id).catch(snack.error);
    return snack.show(<Notice {...notice} />, {
      seconds: (until - Date.now()) / 1000,
      testId: 'profile-snack',
      colors: { background: fillc('#1E293B'), action: fgc('#93C5FD') },
      action: previousId
        ? { label: 'Revenir', testId: 'profile-snack-undo', onPressed: () => goBack(previousId) }
        : undefined,
    });
  }, [app, notice, snack]);
}

function Notice({ text, chip, school }: ProfileSnack) {
  return (
    <Line>
      <CheckCircleOutline sx={{ color: fgc('#86EFAC'), fontSize: 18 }} />
      <span>
        {text}
        {chip && <b>{chip}</b>}
        {school && <br />}
        {school}
      </span>
    </Line>
  );
}

const Line = styled('span')({
  display: 'flex',
  alignItems: 'center',
  gap: 10,
  fontSize: 13,
  lineHeight: 1.35,
});
