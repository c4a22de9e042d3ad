import Person from '@mui/icons-material/PersonOutlineOutlined';
import WorkspacePremium from '@mui/icons-material/WorkspacePremiumOutlined';
import { ds, joined } from '../../../format/texts';
import { IconTile } from '../../../kit/icon_tile';
import { FactRow } from '../../../kit/list_row';
import { Nothing } from '../../../kit/notices';
import { tonec } from '../../../theme/palette';
import type { JuryMember } from './defense_views';

/** Who judges a defence; null where that could not be read. */
export function Jury({ members }: { members: readonly JuryMember[] | null }) {
  if (!members) return <Nothing>Composition du jury non disponible pour le moment.</Nothing>;
  if (members.length === 0) return <Nothing>Jury en cours de constitution.</Nothing>;
  return members.map(({ name, role, roleLabel, quality }) => (
    <FactRow
      key={ds(name)}
      start={
        role === 'PRESIDENT' ? (
          <IconTile icon={WorkspacePremium} color={tonec('#B45309')} size={38} />
        ) : (
          <IconTile icon={Person} color={tonec('#2563EB')} size={38} />
        )
      }
      title={ds(name)}
      text={joined(ds(roleLabel), ds(quality))}
    />
  ));
}
