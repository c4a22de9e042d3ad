import { styled } from '@mui/material/styles';
import type { OfferedUnit } from '../../../../core/server/endpoints/portal_registration';
import { object } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { TapCard } from '../../../kit/cards';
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
  const closed = isFull(unit, selected);
  const places = capacity == null ? 'places non limitées' : `${ds(left)} place(s) sur ${ds(capacity)}`;
  return (
    <Row
      role="checkbox"
      aria-checked={selected}
      disabled={!canEdit || closed}
      onClick={onTap}
      data-full={closed}
      data-testid={`acad-opt-${ds(code)}`}
    >
      <Check checked={selected} strong={canEdit && !closed} />
      <span>
        <b>{`${ds(code)} · ${ds(name)}`}</b>
        <small>{`${ds(credits)} crédits · ${closed ? 'Complet' : places}`}</small>
      </span>
      {closed && <Tag label="Complet" tone={academyTone('REFUSEE')} />}
      {selected && <Tag label="Choisie" tone={academyTone('VALIDEE')} />}
    </Row>
  );
}

const Row = styled(TapCard)({
  alignItems: 'center',
  marginBottom: 8,
  '&[data-full=true]': { opacity: 0.6 },
  '& > span:nth-of-type(2)': { flex: 1, minWidth: 0, overflowWrap: 'anywhere' },
  '& b': { display: 'block', color: PK.ink, fontSize: 14.5 },
  '& small': { color: PK.muted, fontSize: 12.5 },
});
