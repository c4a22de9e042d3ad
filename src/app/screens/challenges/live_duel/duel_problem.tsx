/*
 * Puts a failure text in a red notice whose alert role makes screen readers announce it when it
 * appears.
 */
import WifiOff from '@mui/icons-material/WifiOff';
import type { ReactNode } from 'react';
import { AcadInfo } from '../../../kit/notices';
import { fgc, fillc } from '../../../theme/palette';

export const DuelProblem = ({ children }: { children: ReactNode }) => (
  <div role="alert">
    <AcadInfo icon={WifiOff} fg={fgc('#991B1B')} bg={fillc('#FEF2F2')} data-testid="duel-erreur">
      {children}
    </AcadInfo>
  </div>
);
