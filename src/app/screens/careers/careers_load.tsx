/*
 * Shows a titled page for a read that has nothing to show yet: a waiting sign or, once the state
 * is 'failed', the reason and a button that reads again. Any state other than 'failed' gives the
 * waiting sign, so the caller must itself switch to its content when the answer arrives.
 */
import ErrorOutline from '@mui/icons-material/ErrorOutlineOutlined';
import type { PageReads } from '../../exchange/use_page_load';
import { RetryButton } from '../../kit/buttons';
import { EmptyState, Waiting } from '../../kit/notices';
import { GamePage } from '../../shared/game/game_page';
import { careersFailure } from './careers_pieces';

interface CareersLoadProps<T> {
  title: string;
  subtitle: string;
  reads: PageReads<T>;
}

/** Stands for a page of the careers until its answer is there. */
export function CareersLoad<T>({ title, subtitle, reads }: CareersLoadProps<T>) {
  const { loading, reload } = reads;
  return (
    <GamePage title={title} subtitle={subtitle} backTestId="opp-retour">
      {loading.state === 'failed' ? (
        <EmptyState
          icon={ErrorOutline}
          title={`${title} : chargement impossible`}
          text={careersFailure(loading.failure)}
          action={<RetryButton onTap={() => void reload()} />}
        />
      ) : (
        <Waiting />
      )}
    </GamePage>
  );
}
