/*
 * Shows a CV version that is no longer open to writing, as a card with its title, the date of its
 * last change and the button that deletes it. The deletion itself is left to RemoveVersion and the
 * actions passed through to it.
 */
import { styled } from '@mui/material/styles';
import type { CvVersion } from '../../../../../core/server/endpoints/careers';
import { ds, unbroken } from '../../../../format/texts';
import { gameInk } from '../../../../shared/game/game_colors';
import { GameCard } from '../../../../shared/game/game_pieces';
import { CvNote } from '../cv_pieces';
import { cvModified } from '../cv_words';
import type { CvVersionActions } from './use_cv_versions';
import { RemoveVersion } from './version_card';

/** A CV where none can be written any more: it can still be deleted. */
export function ClosedVersion({ version, actions }: { version: CvVersion; actions: CvVersionActions }) {
  // The card offers no way into the editor.
  return (
    <GameCard data-testid={`cv-version-${ds(version.id)}`}>
      <Line>
        <div>
          <b>{ds(version.title)}</b>
          <CvNote>{unbroken(`modifié ${cvModified(version.updatedAt)}`)}</CvNote>
        </div>
        <RemoveVersion version={version} actions={actions} />
      </Line>
    </GameCard>
  );
}

/**
 * The text takes the room left by the button, and the button wraps below when less than about
 * 160px would remain. Without the zero minimum width, a long title in one word could push the card
 * wider instead of breaking.
 */
const Line = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '4px 12px',
  '& > div': { flex: '1 1 160px', minWidth: 0, overflowWrap: 'anywhere' },
  '& b': { color: gameInk, fontSize: 16, fontWeight: 800 },
});
