import CloudOff from '@mui/icons-material/CloudOff';
import { errorMessage } from '../../core/server/api_exception';
import { RetryButton } from '../kit/buttons';
import { EmptyState, Waiting } from '../kit/notices';

interface NotYetProps {
  /** What is missing, once it is known to be. */
  title: string;
  /** Null while the school may still answer. */
  failure: unknown;
  onRetry?: () => unknown;
}

/** Stands for a page or a form that can't be drawn before the school has answered. */
export function NotYet({ title, failure, onRetry }: NotYetProps) {
  if (failure === null) return <Waiting />;
  return (
    <EmptyState
      icon={CloudOff}
      title={title}
      text={errorMessage(failure)}
      action={onRetry && <RetryButton onTap={onRetry} />}
    />
  );
}
