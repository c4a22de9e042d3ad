/*
 * Turns the optional read of a jury into one row a member, or into a message when there is nobody
 * to list. The president gets an icon and a colour of their own; any other role shares the second
 * pair.
 */
import Person from '@mui/icons-material/PersonOutlineOutlined';
import WorkspacePremium from '@mui/icons-material/WorkspacePremiumOutlined';
import type { OptionalRead } from '../../../exchange/optional_read';
import { Unavailable } from '../../../exchange/unavailable';
import { ds, joined } from '../../../format/texts';
import { IconTile } from '../../../kit/icon_tile';
import { FactRow } from '../../../kit/list_row';
import { Nothing } from '../../../kit/notices';
import { tonec } from '../../../theme/palette';
import type { JuryMember } from './defense_views';

/** Who judges a defence. */
export function Jury({ jury: { answer: members, problem } }: { jury: OptionalRead<JuryMember[]> }) {
  // Tested before the answer, since a read that is waiting has its own message; other problems
  // without an answer end in the plain notice below.
  if (problem === 'waiting') return <Unavailable problem={problem} />;
  if (!members) return <Nothing>Composition du jury non disponible pour le moment.</Nothing>;
  // An empty array is truthy and gets past the line above: the jury was read, but names nobody.
  if (members.length === 0) return <Nothing>Jury en cours de constitution.</Nothing>;
  return members.map(({ name, role, roleLabel, quality }, place) => (
    <FactRow
      // biome-ignore lint/suspicious/noArrayIndexKey: two may bear the same name.
      key={place}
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
