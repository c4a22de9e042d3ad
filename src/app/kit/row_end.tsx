import { styled } from '@mui/material/styles';

/** A tag and the arrow behind it: they go below the words together. */
export const RowEnd = styled('span')({ display: 'flex', alignItems: 'center', gap: 8 });
