/*
 * Draws the small coloured marks: short labels, a label with an icon, and a tick box. Each
 * component picks its colours from a kind, a status or a state, then hands them to a styled span
 * that holds the fixed shape. None of them keeps state; what they show follows from their props
 * alone.
 */
import CheckIcon from '@mui/icons-material/Check';
import { styled } from '@mui/material/styles';
import { unbroken } from '../format/texts';
import { fgc, PK, PRIMARY, pfill } from '../theme/palette';
import { type CalloutKind, calloutTones, neutralTone, type Tone } from '../theme/status_colors';
import { statusLook } from './status_look';

/**
 * A word that is not listed gives undefined here, and `Tag` then falls back to the neutral tone;
 * "warning" gives that of `surveiller`.
 */
const tagTones = new Map([
  ['success', calloutTones.confirme],
  ['warning', calloutTones.surveiller],
  ['danger', calloutTones.alerte],
  ['info', calloutTones.aide],
]);

interface TagProps {
  label: string;
  /** "success", "warning", "danger", "info"; any other word is neutral. */
  kind?: string;
  /**
   * Wins over `kind`, which is looked up only when this is left out.
   */
  tone?: Tone;
}

/** A small label in the colours of what it means. */
export function Tag({ label, kind = '', tone = tagTones.get(kind) ?? neutralTone }: TagProps) {
  return (
    <Round style={{ color: tone.foreground, backgroundColor: tone.background }}>{unbroken(label)}</Round>
  );
}

/** The attendance status of a pupil. */
export function Pill({ label, status }: { label: string; status: string }) {
  const { icon: StatusIcon, foreground, background } = statusLook(status);
  return (
    <Round data-large sx={{ color: foreground, backgroundColor: background }}>
      <StatusIcon />
      {label}
    </Round>
  );
}

/** A small status label; without a kind it is neutral. */
export function StatusPill({ text, kind }: { text: string; kind?: CalloutKind }) {
  const { background, foreground } = kind ? calloutTones[kind] : neutralTone;
  return <Word sx={{ backgroundColor: background, color: foreground }}>{text}</Word>;
}

/** Shows whether a row is chosen; the row itself is the control. */
export function Check({ checked, strong }: { checked: boolean; strong?: boolean }) {
  // `strong` counts only while the box is unchecked; once checked, the border follows the primary
  // colour.
  const colours = checked
    ? { backgroundColor: pfill(PRIMARY), borderColor: fgc(PRIMARY) }
    : { backgroundColor: PK.surface, borderColor: strong ? PK.borderStrong : PK.border };
  return (
    <Square aria-hidden sx={colours}>
      {checked && <CheckIcon />}
    </Square>
  );
}

const Word = styled('span')({
  display: 'inline-block',
  padding: '2px 8px',
  borderRadius: 10,
  fontSize: 12,
  fontWeight: 700,
});

const Round = styled('span')({
  display: 'inline-flex',
  alignItems: 'center',
  gap: 5,
  padding: '4px 9px',
  borderRadius: 20,
  fontSize: 12,
  fontWeight: 700,
  '&[data-large]': { padding: '5px 10px', fontSize: 12.5 },
  '& svg': { fontSize: 15 },
});

/**
 * The border is counted in the 24 px, which leaves 20 for the tick of 16. It names no colour, so
 * `Check` has to set one for both states.
 */
const Square = styled('span')({
  display: 'grid',
  placeItems: 'center',
  flex: 'none',
  boxSizing: 'border-box',
  width: 24,
  height: 24,
  border: '2px solid',
  borderRadius: 7,
  color: '#FFFFFF',
  '& svg': { fontSize: 16 },
});
