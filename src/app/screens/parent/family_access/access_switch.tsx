import type { SectionAccess } from '../../../../core/server/endpoints/family_access';
import { text } from '../../../../core/server/readers';
import { SwitchRow } from '../../../kit/fields/switch_row';

interface AccessSwitchProps {
  /** One part of a child's data, as the server tells it for one person. */
  section: SectionAccess;
  disabled: boolean;
  onChange: (open: boolean) => void;
  'data-testid': string;
}

/** Opens or closes one part of a child's data to a person. */
export function AccessSwitch({ section, disabled, ...row }: AccessSwitchProps) {
  const open = section.authorized === true;
  // Anyone may close; only what one sees may be opened.
  const mine = open || section.youHaveIt === true;
  return (
    <SwitchRow
      {...row}
      title={text(section.label)}
      subtitle={stateOf(section)}
      on={open}
      disabled={disabled || !mine}
    />
  );
}

function stateOf({ authorized, schoolAllows }: SectionAccess): string {
  if (authorized === true) return 'Autorisé';
  return schoolAllows === true ? 'Non autorisé' : 'Non autorisé · l’établissement ne l’accorde pas';
}
