/*
 * Draws the roles as a row of toggle buttons, and leaves the choice to the parent: a click calls
 * `onChoose`, and the pressed look follows `selected` when it comes back.
 */
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { type AppMode, modeLabel } from '../../../core/rules/app_mode';
import { dayNight, PK, PRIMARY } from '../../theme/palette';

interface RoleChipsProps {
  roles: readonly AppMode[];
  academy: boolean;
  /**
   * Null leaves all the buttons unpressed.
   */
  selected: AppMode | null;
  disabled: boolean;
  onChoose: (mode: AppMode) => void;
}

/** In what role a person signs in. */
export function RoleChips({ roles, academy, selected, disabled, onChoose }: RoleChipsProps) {
  return (
    <Chips role="group" aria-label="Profil" data-testid="login-roles">
      {roles.map((mode) => (
        <ButtonBase
          key={mode}
          data-testid={`login-role-${mode}`}
          aria-pressed={mode === selected}
          disabled={disabled}
          onClick={() => onChoose(mode)}
        >
          {modeLabel(mode, academy)}
        </ButtonBase>
      ))}
    </Chips>
  );
}

/**
 * The pressed look hangs on `aria-pressed`, so what is seen and what a screen reader says can't
 * differ. Equal `flex` shares the row, and buttons that don't fit wrap to the next.
 */
const Chips = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: 4,
  padding: 4,
  borderRadius: 13,
  backgroundColor: PK.surface3,
  '& > button': {
    flex: 1,
    minHeight: 42,
    borderRadius: 10,
    color: PK.text2,
    fontSize: 14,
    fontWeight: 600,
  },
  '& > [aria-pressed="true"]': {
    backgroundColor: dayNight(PK.surface, PK.borderStrong),
    boxShadow: '0 1px 3px rgba(15, 23, 42, 0.18)',
    color: PRIMARY,
    fontWeight: 800,
  },
});
