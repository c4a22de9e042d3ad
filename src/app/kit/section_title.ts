import { styled } from '@mui/material/styles';
import { PK } from '../theme/palette';

/** The title of a part of a long form or page. */
export const SectionTitle = styled('h3')({
  margin: '16px 0 8px',
  color: PK.ink,
  fontSize: 15,
  fontWeight: 700,
});
