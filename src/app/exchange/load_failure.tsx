import ErrorOutline from '@mui/icons-material/ErrorOutlineOutlined';
import { errorMessage, isUnreachable } from '../../core/server/api_exception';
import { RetryButton } from '../kit/buttons';
import { EmptyState, OfflineUnavailable } from '../kit/notices';

interface LoadFailureProps {
  /** Names the page. */
  title: string;
  failure: unknown;
  onRetry: () => void;
}

/** Stands for a page that could not be read: the network is missing, or the failure says what to do. */
export function LoadFailure({ title, failure, onRetry }: LoadFailureProps) {
  if (isUnreachable(failure)) {
    return <OfflineUnavailable title={title} onRetry={onRetry} />;
  }
  return (
    <EmptyState
      icon={ErrorOutline}
      title={`${title} : chargement impossible`}
      text={errorMessage(failure) || 'Réessayez dans un instant.'}
      action={<RetryButton onTap={onRetry} />}
    />
  );
}
