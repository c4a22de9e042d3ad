import { errorMessage, isUnreachable } from '../../../../core/server/api_exception';
import { MInfo } from '../../../kit/notices';

interface SearchFailureProps {
  failure: unknown;
  /** What a lack of network means here. */
  offline: string;
}

/** Why a search has no answer; what was found before stays under it. */
export function SearchFailure({ failure, offline }: SearchFailureProps) {
  const alone = isUnreachable(failure);
  return <MInfo kind="warn">{alone ? offline : errorMessage(failure)}</MInfo>;
}
