import { AlreadyReceived, errorMessage } from '../../core/server/api_exception';
import { InView } from './in_view';
import { Callout } from './notices';

interface FailureNoticeProps {
  /** Of an action; null shows nothing. */
  error: unknown;
  title?: string;
  /** Where it can be tried again from here. */
  onRetry?: () => void;
  'data-testid'?: string;
}

/** Says above a form why what it sent didn't arrive, and brings that into sight. */
export function FailureNotice({ error, title = 'Envoi impossible', onRetry, ...tested }: FailureNoticeProps) {
  if (error === null) return null;
  return (
    <InView>
      <Callout
        kind="alerte"
        title={error instanceof AlreadyReceived ? error.title : title}
        action={onRetry && { label: 'Réessayer', onTap: onRetry }}
        {...tested}
      >
        {errorMessage(error)}
      </Callout>
    </InView>
  );
}
