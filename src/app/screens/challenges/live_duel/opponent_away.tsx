/*
 * Tells the student that the opponent is away and, when the school proposes one, offers the same
 * challenge alone. The proposal decides both the text and whether there is a button. Starting goes
 * through two steps in order: a consent to leave where a question is under way, then the solo
 * game, opened with this page's navigation.
 */
import { styled } from '@mui/material/styles';
import type { Duel, DuelPlayer } from '../../../../core/server/endpoints/duels';
import { isObject, object } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { useAction } from '../../../kit/use_action';
import { usePage } from '../../../navigation/navigator';
import { BigButton } from '../../../shared/game/game_pieces';
import type { AppState } from '../../../state/app_state';
import { fgc, fillc, linec } from '../../../theme/palette';
import { questionOf } from '../solo/play';
import { useStartSolo } from '../solo/use_start_solo';
import { useLeaveDuel } from './use_leave_duel';

/** Nobody has to wait for an opponent who left: the same challenge can be played alone. */
export function OpponentAway({ app, duel }: { app: AppState; duel: Duel }) {
  const page = usePage();
  const startSolo = useStartSolo(app);
  const starting = useAction();
  // Anything but an object counts as no proposal, so the button can rely on it being there.
  const proposal = isObject<{ themeCode?: unknown; level?: unknown }>(duel.soloProposal)
    ? duel.soloProposal
    : null;
  const leaves = useLeaveDuel();
  // Asks only while a question is under way, since between questions no answer is at stake. A no
  // ends it before anything starts, and the button turns busy only after a yes.
  const start = async (theme: string, level: string) => {
    if (questionOf(duel) && !(await leaves())) return;
    await starting.run(() => startSolo({ theme, level }, page));
  };
  return (
    <Card role="status" data-testid="duel-absent">
      <b>{`${ds(object<DuelPlayer>(duel.opponent).name)} n’est pas là pour le moment.`}</b>
      <p>
        {proposal
          ? 'Vous pouvez faire ce défi en solo et reprendre le duel plus tard.'
          : 'Vous pourrez reprendre le duel quand votre adversaire reviendra.'}
      </p>
      {proposal && (
        <BigButton
          outlined
          label="Faire ce défi en solo"
          data-testid="duel-solo"
          busy={starting.busy}
          onTap={() => void start(ds(proposal.themeCode), ds(proposal.level))}
        />
      )}
    </Card>
  );
}

/**
 * Amber tones set it apart from the red notices that report failures.
 */
const Card = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: 8,
  padding: 14,
  border: `1px solid ${linec('#F2D9A8')}`,
  borderRadius: 16,
  backgroundColor: fillc('#FFF8EC'),
  '& > b': { color: fgc('#7C3A02'), fontWeight: 800 },
});
