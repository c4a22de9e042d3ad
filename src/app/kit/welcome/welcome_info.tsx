/*
 * Draws a framed text with an icon and an optional title, in ordinary or warning colours. One flag
 * picks both the default icon and, through an attribute on the box, the colours.
 */
import GppMaybeOutlined from '@mui/icons-material/GppMaybeOutlined';
import InfoOutlined from '@mui/icons-material/InfoOutlined';
import { styled } from '@mui/material/styles';
import { fgc, fillc, linec, PK, tonec } from '../../theme/palette';
import type { Icon } from '../icon';

interface WelcomeInfoProps {
  text: string;
  title?: string;
  warning?: boolean;
  icon?: Icon;
}

/** A boxed piece of advice. */
export function WelcomeInfo({ text, title, warning = false, icon }: WelcomeInfoProps) {
  // A given icon wins even in a warning, which then changes only the colours.
  const InfoIcon = icon ?? (warning ? GppMaybeOutlined : InfoOutlined);
  // False must become undefined: React would write data-warning="false", and the selector matches
  // the attribute whatever its value.
  return (
    <Box data-warning={warning || undefined}>
      <InfoIcon />
      <div>
        {title && <strong>{title}</strong>}
        <p>{text}</p>
      </div>
    </Box>
  );
}

const Box = styled('div')({
  display: 'flex',
  alignItems: 'flex-start',
  gap: 9,
  padding: '10px 12px',
  border: `1px solid ${PK.brand100}`,
  borderRadius: 14,
  backgroundColor: PK.brand50,
  color: tonec('#1E3A8A'),
  fontSize: 12.5,
  lineHeight: 1.4,
  '& svg': { flex: 'none', marginTop: 1, fontSize: 17 },
  '& strong': { display: 'block', fontSize: 13, fontWeight: 700 },
  '& p': { margin: 0 },
  '&[data-warning]': {
    borderColor: linec('#FBE3BD'),
    backgroundColor: fillc('#FFF8EC'),
    color: tonec('#7C3A02'),
    '& svg': { color: fgc('#E07B0A') },
  },
});
