import CircularProgress from '@mui/material/CircularProgress';
import { Nothing } from '../kit/notices';
import type { Problem } from './optional_read';

interface UnavailableProps {
  problem: Problem;
  /** What to say of a right that this account doesn't have. */
  refusal?: string;
}

/** In place of a block's content: a read that failed is never taken for "nothing", nor for a missing right. */
export function Unavailable({ problem, refusal }: UnavailableProps) {
  if (problem === 'waiting') return <CircularProgress size={24} aria-label="Chargement" />;
  return <Nothing>{(problem === 'refused' && refusal) || 'Indisponible pour le moment.'}</Nothing>;
}
