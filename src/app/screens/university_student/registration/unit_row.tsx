/*
 * Draws one optional unit as a checkbox row with its credits and places. It keeps no state:
 * `selected` comes from the block, and a click just calls `onTap`.
 */
import { styled } from '@mui/material/styles';
import type { OfferedUnit } from '../../../../core/server/endpoints/portal_registration';
import { object } from '../../../../core/server/readers';
import { counted } from '../../../format/amounts';
import { ds } from '../../../format/texts';
import { ListRow } from '../../../kit/list_row';
import { Check, Tag } from '../../../kit/marks';
import { academyTone } from '../../../shared/academy_tone';
import { PK } from '../../../theme/palette';
import { isFull } from './ped_choices';

interface UnitRowProps {
  unit: OfferedUnit;
  selected: boolean;
  canEdit: boolean;
  onTap: () => void;
}

/** One option. */
export function UnitRow({ unit, selected, canEdit, onTap }: UnitRowProps) {
  const { code, name, credits, offer } = unit;
  const { capacity, left } = object<{ capacity?: unknown; left?: unknown }>(offer);
  // A full unit that the school already holds for this student stays open, so after unticking it
  // they can still tick it again before saving.
  const closed = isFull(unit, selected);
  // Only a null or absent capacity means unlimited; a capacity of 0 is still shown as a limit.
  const places = capacity == null ? 'places non limitées' : `${ds(left)} place(s) sur ${ds(capacity)}`;
  return (
    <Row
      role="checkbox"
      aria-checked={selected}
      disabled={!canEdit || closed}
      onClick={onTap}
      data-full={closed}
      data-testid={`acad-opt-${ds(code)}`}
      start={<Check checked={selected} strong={canEdit && !closed} />}
      title={`${ds(code)} · ${ds(name)}`}
      text={`${counted(credits, 'crédit')} · ${closed ? 'Complet' : places}`}
      end={
        closed ? (
          <Tag label="Complet" tone={academyTone('REFUSEE')} />
        ) : (
          selected && <Tag label="Choisie" tone={academyTone('VALIDEE')} />
        )
      }
    />
  );
}

/**
 * `data-full` dims a row for want of places only; a row that is disabled because the registration
 * can't be edited keeps its full opacity.
 */
const Row = styled(ListRow)({
  marginBottom: 8,
  padding: 14,
  border: `1px solid ${PK.line}`,
  borderRadius: 16,
  backgroundColor: PK.surface,
  '&[data-full=true]': { opacity: 0.6 },
});
