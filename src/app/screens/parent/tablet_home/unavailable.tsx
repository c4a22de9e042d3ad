import { styled } from '@mui/material/styles';
import { PK } from '../../../theme/palette';
import type { Problem } from '../optional_read';

/** In place of a card's content: a right that was not given is never confused with a read that failed. */
export function Unavailable({ problem, refusal }: { problem: Problem; refusal: string }) {
  return <CardText>{problem === 'refused' ? refusal : 'Indisponible pour le moment.'}</CardText>;
}

/** What a card says when it has nothing to list. */
export const CardText = styled('p')({ margin: 0, color: PK.body, lineHeight: 1.45 });
