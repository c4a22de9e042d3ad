/*
 * Shows one error text of the team screens inside an alert region, so that screen readers announce
 * it when it appears.
 */
import ErrorOutline from '@mui/icons-material/ErrorOutlineOutlined';
import { AcadInfo } from '../../../kit/notices';
import { GameStack } from '../../../shared/game/game_cols';
import { fgc, fillc } from '../../../theme/palette';

export const TeamProblem = ({ children }: { children: string }) => (
  <GameStack role="alert">
    <AcadInfo icon={ErrorOutline} fg={fgc('#9B1C1C')} bg={fillc('#FDECEC')} data-testid="equipe-erreur">
      {children}
    </AcadInfo>
  </GameStack>
);
