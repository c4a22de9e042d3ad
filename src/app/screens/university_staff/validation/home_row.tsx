/*
 * Draws a row that can be tapped, with an icon before it and a chevron after it, and passes the
 * remaining props on to `ListRow`.
 */
import ChevronRight from '@mui/icons-material/ChevronRight';
import { styled } from '@mui/material/styles';
import type { Icon } from '../../../kit/icon';
import { ListRow } from '../../../kit/list_row';
import { fgc, PK } from '../../../theme/palette';

interface HomeRowProps {
  icon: Icon;
  title: string;
  text: string;
  onTap: () => void;
  'data-testid': string;
}

export function HomeRow({ icon: RowIcon, onTap, ...row }: HomeRowProps) {
  return (
    <Row {...row} start={<RowIcon sx={{ color: fgc('#1D4ED8') }} />} end={<ChevronRight />} onClick={onTap} />
  );
}

/**
 * The line is drawn only between neighbouring rows, so the first has none.
 */
const Row = styled(ListRow)({ minHeight: 56, '& + &': { borderTop: `1px solid ${PK.line}` } });
