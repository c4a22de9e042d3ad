import AutoAwesome from '@mui/icons-material/AutoAwesomeOutlined';
import CheckCircle from '@mui/icons-material/CheckCircleOutlineOutlined';
import Circle from '@mui/icons-material/CircleOutlined';
import PlayArrow from '@mui/icons-material/PlayArrowOutlined';
import { styled } from '@mui/material/styles';
import { ds } from '../../format/texts';
import { fgc, tonec } from '../../theme/palette';

const looks = new Map([
  ['EN_COURS', { label: 'En cours', icon: PlayArrow, color: tonec('#5046C8'), bg: tonec('#ECEBFB') }],
  ['TERMINEE', { label: 'Terminée', icon: CheckCircle, color: fgc('#1F7A4D'), bg: tonec('#E4F2EC') }],
  ['NOUVELLE', { label: 'Nouvelle', icon: AutoAwesome, color: tonec('#A4521A'), bg: tonec('#FDEEE2') }],
]);

/** Whether a mission has it as far as the student is concerned. */
export const isKnownStatus = (status: unknown): boolean => looks.has(ds(status));

/** How far a mission is; a status that is not known here shows as the university writes it. */
export function StatusChip({ status }: { status: unknown }) {
  const written = ds(status);
  const other = { label: written, icon: Circle, color: fgc('#5E6478'), bg: tonec('#F1EEE8') };
  const { label, icon: StatusIcon, color, bg } = looks.get(written) ?? other;
  return (
    <Chip style={{ color, backgroundColor: bg }}>
      <StatusIcon />
      {label}
    </Chip>
  );
}

const Chip = styled('span')({
  display: 'inline-flex',
  alignItems: 'center',
  flex: 'none',
  gap: 4,
  padding: '4px 9px',
  borderRadius: 20,
  fontSize: 12,
  fontWeight: 700,
  '& > svg': { fontSize: 15 },
});
