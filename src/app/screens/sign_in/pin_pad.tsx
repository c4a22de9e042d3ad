/*
 * Shows a keypad with six dots and turns clicks and key presses into a growing string of digits.
 * The parent owns that string: `type` and `erase` only report the next value, and the pad changes
 * once it comes back as `value`. Both ways of typing go through the same two functions, so the
 * limit of six holds for both.
 */
import BackspaceOutlined from '@mui/icons-material/BackspaceOutlined';
import ButtonBase from '@mui/material/ButtonBase';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import { useEffect, useRef } from 'react';
import { plural } from '../../format/texts';
import { PK, PRIMARY } from '../../theme/palette';

const LENGTH = 6;
/**
 * One entry for each dot, so its size has to follow `LENGTH`.
 */
const PLACES = [0, 1, 2, 3, 4, 5];
const DIGITS = ['1', '2', '3', '4', '5', '6', '7', '8', '9', '0'];

interface PinPadProps {
  /** The digits typed so far: whoever shows the pad keeps them. */
  value: string;
  onChanged: (digits: string) => void;
  /** Called with the sixth digit, after `onChanged`. */
  onComplete: (digits: string) => void;
}

/** Six digits, typed on the screen or on a keyboard. */
export function PinPad({ value, onChanged, onComplete }: PinPadProps) {
  const pad = useRef<HTMLDivElement>(null);
  // `value` is still the old string after `onChanged`, so the full code is built again for
  // `onComplete`: '48203' and then 9 reports '482039' to both. A seventh digit is dropped until
  // the parent shortens the value.
  const type = (digit: string) => {
    if (value.length >= LENGTH) return;
    onChanged(value + digit);
    if (value.length + 1 === LENGTH) onComplete(value + digit);
  };
  // On an empty value this reports an empty string again, which the Backspace key can cause; the
  // button is disabled then.
  const erase = () => onChanged(value.slice(0, -1));

  // No dependency list: the listener is replaced after each render, otherwise it would go on
  // adding digits to an old `value`.
  useEffect(() => {
    const onKeyDown = ({ key, ctrlKey, metaKey, altKey }: KeyboardEvent) => {
      // Shortcuts such as Ctrl+1 are left alone. The listener sits on the document and would still
      // hear keys while the pad is in an inert part of the page, hence the test on its ancestors.
      if (ctrlKey || metaKey || altKey || pad.current?.closest('[inert]')) return;
      if (DIGITS.includes(key)) type(key);
      else if (key === 'Backspace') erase();
    };
    document.addEventListener('keydown', onKeyDown);
    return () => document.removeEventListener('keydown', onKeyDown);
  });

  const typed = value.length;
  return (
    <Pad ref={pad}>
      <Dots role="img" data-testid="pin-dots" aria-label={`${typed} chiffre${plural(typed)} sur ${LENGTH}`}>
        {PLACES.map((place) => (
          <i key={place} data-filled={place < typed || undefined} />
        ))}
      </Dots>
      {DIGITS.map((digit) => (
        <Key key={digit} data-testid={`pin-key-${digit}`} onClick={() => type(digit)}>
          {digit}
        </Key>
      ))}
      <Tooltip title="Effacer le dernier chiffre">
        <span>
          <IconButton
            data-testid="pin-key-effacer"
            aria-label="Effacer le dernier chiffre"
            disabled={typed === 0}
            onClick={erase}
          >
            <BackspaceOutlined />
          </IconButton>
        </span>
      </Tooltip>
    </Pad>
  );
}

const Pad = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'repeat(3, 1fr)',
  gap: 10,
  width: '100%',
  maxWidth: 320,
  margin: '0 auto',
  // The zero stands under the eight.
  '& > [data-testid="pin-key-0"]': { gridColumn: 2 },
  '& > span': { display: 'grid', placeItems: 'center' },
});

const Dots = styled('div')({
  gridColumn: '1 / -1',
  display: 'flex',
  justifyContent: 'center',
  gap: 14,
  marginBottom: 4,
  '& > i': {
    boxSizing: 'border-box',
    width: 16,
    height: 16,
    border: `2px solid ${PK.borderStrong}`,
    borderRadius: '50%',
  },
  '& > i[data-filled]': { borderColor: PRIMARY, backgroundColor: PRIMARY },
});

const Key = styled(ButtonBase)({
  height: 56,
  border: `1px solid ${PK.borderStrong}`,
  borderRadius: 14,
  backgroundColor: PK.surface,
  color: PK.ink,
  fontSize: 24,
  fontWeight: 700,
});
