/*
 * Draws one role of a team in one of three ways. A held role shows its member and a "Présent" tag;
 * a free one that this student can take has a button below; a free one that cannot be taken has a
 * "Libre" tag instead. The row decides nothing about joining: `takeable` and `onTake` come from
 * the parent.
 */
import PersonAdd from '@mui/icons-material/PersonAddAlt1Outlined';
import Person from '@mui/icons-material/PersonOutlined';
import { styled } from '@mui/material/styles';
import type { TeamMember } from '../../../../core/server/endpoints/game_teams';
import { ds } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { IconTile } from '../../../kit/icon_tile';
import { Tag } from '../../../kit/marks';
import { gameMuted } from '../../../shared/game/game_colors';
import { alpha, fgc, fillc, linec, PK } from '../../../theme/palette';
import { MemberDisc } from './member_disc';
import { type Role, teamPink, teamPinkBg } from './team_roles';

interface RoleRowProps {
  role: Role;
  /** Null while it is free. */
  holder: TeamMember | null;
  /** By this student. */
  takeable: boolean;
  /**
   * False while taking is not possible for the moment; the button then stays in place without an
   * action, whereas `takeable` removes it.
   */
  onTake: (() => void) | false;
}

const present = { foreground: fgc('#15803D'), background: fillc('#DCFCE7') };
const free = { foreground: fgc('#475569'), background: fillc('#EEF1F7') };

/** One role of a team, with who holds it. */
export function RoleRow({ role, holder, takeable, onTake }: RoleRowProps) {
  // The data attributes fall back to undefined so that React omits them. A plain false would be
  // written as "false", and the selectors `[data-me]` and `[data-free]` match on presence,
  // whatever the value.
  return (
    <Row data-testid={`equipe-role-${role.code}`} data-me={holder?.me === true || undefined}>
      <div>
        <IconTile icon={role.icon} color={teamPink} background={teamPinkBg} size={38} />
        {holder ? (
          <MemberDisc name={holder.name} size={34} />
        ) : (
          <Vacant aria-hidden>
            <Person />
          </Vacant>
        )}
        <p>
          <b data-free={!holder || undefined}>{holder ? ds(holder.name) : 'Rôle libre'}</b>
          <small>
            <strong>{role.label}</strong>
            {` · ${role.skill}`}
          </small>
        </p>
        {holder ? <Tag label="Présent" tone={present} /> : !takeable && <Tag label="Libre" tone={free} />}
      </div>
      {!holder && takeable && (
        <MBtn
          icon={PersonAdd}
          color={teamPink}
          label={`Prendre le rôle ${role.label.toLowerCase()}`}
          onTap={onTake}
          data-testid={`equipe-prendre-${role.code}`}
        />
      )}
    </Row>
  );
}

/**
 * `data-me` sets the student's own row apart by border and background. Children wrap, and the text
 * keeps a basis of 90px so that long names break inside the row rather than widen it.
 */
const Row = styled('div')({
  display: 'grid',
  gap: 10,
  padding: 10,
  border: `1px solid ${linec('#F3E3D3')}`,
  borderRadius: 14,
  backgroundColor: alpha(PK.surface, 0.7),
  '&[data-me]': { borderColor: linec('#F9A8D4'), backgroundColor: fillc('#FDF2F8') },
  '& > div': { display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  '& p': { flex: '1 1 90px', maxWidth: '100%', margin: 0, lineHeight: 1.35, overflowWrap: 'break-word' },
  '& b': { display: 'block', fontSize: 15 },
  '& [data-free]': { color: gameMuted },
  '& small': { color: gameMuted, fontSize: 13 },
  '& strong': { color: teamPink, fontWeight: 800 },
});

/**
 * Stands in for the disc of a member and shares its size of 34. With `border-box` the border
 * counts within that size, so the texts of free and held roles line up.
 */
const Vacant = styled('span')({
  display: 'grid',
  placeItems: 'center',
  boxSizing: 'border-box',
  width: 34,
  height: 34,
  border: `1.5px solid ${PK.borderStrong}`,
  borderRadius: '50%',
  color: PK.muted,
  '& svg': { fontSize: 18 },
});
