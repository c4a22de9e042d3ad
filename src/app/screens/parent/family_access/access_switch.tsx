import Switch from '@mui/material/Switch';
import { styled } from '@mui/material/styles';
import { useId } from 'react';
import { type JsonObject, text } from '../../../../core/server/readers';
import { PK } from '../../../theme/palette';

interface AccessSwitchProps {
  /** One part of a child's data, as the server tells it for one person. */
  section: JsonObject;
  disabled: boolean;
  onChange: (open: boolean) => void;
  'data-testid': string;
}

/** Opens or closes one part of a child's data to a person. */
export function AccessSwitch({ section, disabled, onChange, ...keyed }: AccessSwitchProps) {
  const id = useId();
  const open = section.authorized === true;
  // Anyone may close; only what one sees may be opened.
  const mine = open || section.youHaveIt === true;
  return (
    <Row {...keyed}>
      <span>
        <b id={`${id}-label`}>{text(section.label)}</b>
        <small id={`${id}-state`}>{stateOf(section)}</small>
      </span>
      <Switch
        checked={open}
        disabled={disabled || !mine}
        onChange={(_, wanted) => onChange(wanted)}
        slotProps={{ input: { 'aria-labelledby': `${id}-label`, 'aria-describedby': `${id}-state` } }}
      />
    </Row>
  );
}

function stateOf({ authorized, schoolAllows }: JsonObject): string {
  if (authorized === true) return 'Autorisé';
  return schoolAllows === true ? 'Non autorisé' : 'Non autorisé · l’établissement ne l’accorde pas';
}

const Row = styled('label')({
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  minHeight: 56,
  '& > span:first-of-type': { flex: 1, minWidth: 0 },
  '& b': { display: 'block', color: PK.ink, fontSize: 15, fontWeight: 500 },
  '& small': { display: 'block', color: PK.sub, fontSize: 13, lineHeight: 1.35 },
});
