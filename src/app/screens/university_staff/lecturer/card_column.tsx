import { styled } from '@mui/material/styles';

/** The cards of a section of the home, one below the other. */
export const CardColumn = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: 14,
  padding: '8px 16px 24px',
  '@media (min-width: 600px)': { gap: 16, padding: '18px 22px 28px' },
  // These keep a distance of their own.
  '&& > *': { marginBottom: 0 },
});
