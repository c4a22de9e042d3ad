/*
 * Shows a heading and one toggle button for each role in the texts, and marks the one that is
 * chosen. The choice belongs to the caller: a press only calls onRole, and the mark moves when the
 * new role comes back as a prop. The layout depends on the number of roles and on the width of the
 * picker itself, not of the screen.
 */
import BackpackOutlined from '@mui/icons-material/BackpackOutlined';
import CheckCircleRounded from '@mui/icons-material/CheckCircleRounded';
import FamilyRestroom from '@mui/icons-material/FamilyRestroom';
import MenuBookOutlined from '@mui/icons-material/MenuBookOutlined';
import SchoolOutlined from '@mui/icons-material/SchoolOutlined';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { useId } from 'react';
import { type AppMode, modeLabel } from '../../../core/rules/app_mode';
import { oneLine } from '../../kit/cut_text';
import type { Icon } from '../../kit/icon';
import type { WelcomeTexts } from '../../shared/welcome/welcome_texts';
import { fgc, fillc, linec, PK } from '../../theme/palette';
import { BLUE, INK, WIDE } from './look';

interface RolePickerProps {
  texts: WelcomeTexts;
  /**
   * If it is not among texts.roles, no button is marked.
   */
  role: AppMode;
  onRole: (role: AppMode) => void;
}

/** "Je suis..." */
export function RolePicker({ texts, role, onRole }: RolePickerProps) {
  // A generated id ties the section's name to its heading without clashing with another picker on
  // the same page.
  const heading = useId();
  // Three roles get the row that can stack icon over label; with any other number the buttons keep
  // icon and label side by side at every width.
  const Row = texts.roles.length === 3 ? ThreeRoles : Roles;
  return (
    <Picker aria-labelledby={heading}>
      <h2 id={heading}>Je suis...</h2>
      <Row>
        {texts.roles.map((each) => {
          const RoleIcon = iconOf(each, texts.academy);
          // The check mark has to stay the second svg of the button: ThreeRoles finds it by that
          // position to put it in the corner.
          return (
            <Role
              key={each}
              data-testid={`welcome-role-${each}`}
              aria-pressed={each === role}
              onClick={() => onRole(each)}
            >
              <RoleIcon />
              <span>{modeLabel(each, texts.academy)}</span>
              {each === role && <CheckCircleRounded />}
            </Role>
          );
        })}
      </Row>
    </Picker>
  );
}

/**
 * Any role but those two counts as a learner, and only there does academy change the icon.
 */
function iconOf(role: AppMode, academy: boolean): Icon {
  if (role === 'enseignant') return MenuBookOutlined;
  if (role === 'parent') return FamilyRestroom;
  return academy ? SchoolOutlined : BackpackOutlined;
}
/**
 * Makes the section the container that the query in ThreeRoles measures. Without it the 560px
 * would be compared with some other ancestor, or with nothing.
 */
const Picker = styled('section')({
  containerType: 'inline-size',
  '& h2': { margin: '0 0 12px', color: INK, fontSize: 19, fontWeight: 700, lineHeight: 1.2 },
  [WIDE]: { '& h2': { marginBottom: 14, fontSize: 22 } },
});

/**
 * ButtonBase adds its ripple as a span of its own, which must go on covering the button, so the
 * rules for the label leave it out.
 */
const Role = styled(ButtonBase)({
  position: 'relative',
  flex: 1,
  gap: 12,
  minWidth: 0,
  minHeight: 40,
  padding: '0 12px',
  border: `1.2px solid ${linec('#DDE2EE')}`,
  borderRadius: 17.4,
  backgroundColor: PK.surface,
  color: INK,
  fontSize: 16,
  fontWeight: 600,
  '& svg': { flex: 'none', color: fgc('#4651C4'), fontSize: 22 },
  '& span:not(.MuiTouchRipple-root)': {
    flex: 1,
    ...oneLine,
    textAlign: 'start',
  },
  '&[aria-pressed="true"]': {
    border: `1.8px solid ${linec('#3360EE')}`,
    backgroundColor: fillc('#F1F5FF'),
    '& svg': { color: BLUE },
  },
  [WIDE]: { minHeight: 58, borderRadius: 25.2, fontSize: 18, '& svg': { fontSize: 25 } },
});

/**
 * The buttons share what the gap leaves: two of them in 400px get (400 - 10) / 2 = 195 each.
 */
const Roles = styled('div')({ display: 'flex', gap: 10 });

/** Where three roles don't fit side by side, each stands under its icon. */
const ThreeRoles = styled(Roles)({
  gap: 8,
  '@container (max-width: 560px)': {
    '& > button': {
      flexDirection: 'column',
      justifyContent: 'center',
      gap: 2,
      minHeight: 58,
      padding: '0 4px',
      borderRadius: 25.2,
      fontSize: 14,
    },
    '& > button > span:not(.MuiTouchRipple-root)': { flex: 'none', maxWidth: '100%' },
    '& > button > svg': { fontSize: 22 },
    '& > button > svg:nth-of-type(2)': { position: 'absolute', top: 5, right: 8, fontSize: 17 },
  },
});
