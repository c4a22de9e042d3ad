/*
 * Holds the fixed colours and roles of the teams, and looks a role up by its code. The tiles and
 * texts read labels and icons from here, so a role is described in one place.
 */
import Balance from '@mui/icons-material/BalanceOutlined';
import Calculate from '@mui/icons-material/CalculateOutlined';
import Campaign from '@mui/icons-material/CampaignOutlined';
import Explore from '@mui/icons-material/ExploreOutlined';
import Person from '@mui/icons-material/PersonOutlined';
import { ds } from '../../../format/texts';
import type { Icon } from '../../../kit/icon';
import { fillc, linec, tonec } from '../../../theme/palette';

/** The colours of the teams. */
export const teamPink = tonec('#BE185D');
export const teamPinkBg = fillc('#FCE7F3');
export const teamOrange = tonec('#EA580C');
export const teamOrangeBg = fillc('#FFF7ED');
export const teamOrangeLine = linec('#FED7AA');

export interface Role {
  /**
   * The value that is sent, stored and compared; the label and the skill are for display.
   */
  code: string;
  label: string;
  skill: string;
  icon: Icon;
}

/** A team has one of each at most. */
export const roles: readonly Role[] = [
  { code: 'ANALYSTE', label: 'Analyste', skill: 'Chiffres et calculs', icon: Calculate },
  { code: 'JURISTE', label: 'Juriste', skill: 'Règles et obligations', icon: Balance },
  { code: 'STRATEGE', label: 'Stratège', skill: 'Décision et conséquences', icon: Explore },
  { code: 'PORTE_PAROLE', label: 'Porte-parole', skill: 'Synthèse et réponse de l’équipe', icon: Campaign },
];

/** One that is not known here shows as the university writes it. */
export function roleOf(code: unknown): Role {
  // The lookup never comes back empty. An unlisted code such as TRESORIER becomes a role with that
  // code as its label, no skill and the person icon, so callers can read `label` without a check.
  const written = ds(code);
  return (
    roles.find((role) => role.code === written) ?? { code: written, label: written, skill: '', icon: Person }
  );
}
