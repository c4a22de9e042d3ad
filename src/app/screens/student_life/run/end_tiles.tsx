/*
 * Turns the university's answer to a finished mission into a row of tiles. The points tile is
 * there in either of two forms, while the badge and the theme appear only when the answer has
 * something for them. The values are read through helpers such as whole and ds, because the answer
 * is loosely typed.
 */
import WhereToVote from '@mui/icons-material/WhereToVoteOutlined';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import type { LifeFinish } from '../../../../core/server/endpoints/life_game';
import { object, objects, whole } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { IconTile } from '../../../kit/icon_tile';
import { LifeCard, lifeGreen } from '../../../shared/life/life_pieces';
import { fillc, tonec } from '../../../theme/palette';
import { lifeIcon } from '../life_theme';

/** What the student has won by a mission that the university recorded. */
export function EndTiles({ finish }: { finish: LifeFinish }) {
  // The two flags choose the points tile: alreadyRewarded alone shows "+ 0", both flags together
  // show the points, and a missing alreadyRewarded counts as not yet rewarded. Points that read as
  // 0 are shown as "+ 30".
  const { points, alreadyRewarded, alreadyFinished, newBadges, stats } = finish;
  // Only the first new badge gets a tile; with none, badge is undefined and the tile is left out.
  const [badge] = objects<{ icon?: unknown; label?: unknown }>(newBadges);
  const { themesDiscovered } = object<{ themesDiscovered?: unknown }>(stats);
  // An answer that was lost comes again as "already finished": its points still count.
  const counts = alreadyRewarded !== true || alreadyFinished === true;
  return (
    <Tiles>
      {counts ? (
        <Tile label="points de participation" testId="vie-points">
          <Figure>{`+ ${whole(points) === 0 ? 30 : ds(points)}`}</Figure>
        </Tile>
      ) : (
        <Tile label="Points déjà obtenus" testId="vie-points-deja">
          <Figure>+ 0</Figure>
        </Tile>
      )}
      {badge && (
        <Tile label={ds(badge.label)}>
          <IconTile
            round
            icon={lifeIcon(badge.icon)}
            color={tonec('#8A4B0F')}
            background={fillc('#F7C9A1')}
            size={58}
          />
        </Tile>
      )}
      {whole(themesDiscovered) > 0 && (
        <Tile label="Thème découvert">
          <IconTile round icon={WhereToVote} color={lifeGreen} background={tonec('#CDEBDB')} size={58} />
        </Tile>
      )}
    </Tiles>
  );
}

function Tile({ label, testId, children }: { label: string; testId?: string; children: ReactNode }) {
  return (
    <LifeCard padding={10} data-testid={testId}>
      <Centre>
        {children}
        {label}
      </Centre>
    </LifeCard>
  );
}

/** Side by side, where enlarged words leave room for it. */
const Tiles = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: 10,
  '& > *': { flex: '1 1 0', minWidth: 'min-content' },
});

const Centre = styled('div')({
  display: 'grid',
  justifyItems: 'center',
  gap: 6,
  fontSize: 13.5,
  fontWeight: 600,
  lineHeight: 1.3,
  textAlign: 'center',
});

/**
 * The minimum height equals the size of the round icons, so the labels under figures and icons
 * start at the same height.
 */
const Figure = styled('b')({
  display: 'grid',
  placeItems: 'center',
  minHeight: 58,
  fontSize: 27,
  fontWeight: 800,
});
