import type { Report } from '../../../core/server/endpoints/support';
import { ds } from '../../format/texts';
import type { CalloutKind } from '../../theme/status_colors';

/** What the person may answer: a question, or to a problem said to be solved. */
export type Expected = 'reply' | 'verdict';

const STATUSES: Record<string, { tone: CalloutKind; expected?: Expected }> = {
  NOUVEAU: { tone: 'aide' },
  EN_COURS: { tone: 'surveiller' },
  EN_ATTENTE: { tone: 'alerte', expected: 'reply' },
  RESOLU: { tone: 'confirme', expected: 'verdict' },
};

/** How a problem that is said to be solved is answered. */
export type Verdict = 'CONFIRM' | 'REOPEN';

/** Whether it shows that this answer has arrived: a settled problem expects nothing more, the others are looked into. */
export const isAnswered = ({ status }: Report, verdict?: Verdict): boolean =>
  verdict === 'CONFIRM' ? !Object.hasOwn(STATUSES, ds(status)) : ['NOUVEAU', 'EN_COURS'].includes(ds(status));

/** A status that this application doesn't know is neutral, and expects nothing. */
export function statusOf({ status }: Report): { tone?: CalloutKind; expected?: Expected } {
  return (typeof status === 'string' && Object.hasOwn(STATUSES, status) && STATUSES[status]) || {};
}
