import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { type PointerEvent, useRef } from 'react';
import { PK } from '../theme/palette';

const FAR_ENOUGH = 80;

/**
 * The bar at the top of a sheet: dragged down, it takes the sheet with it. Who goes by keyboard or by ear finds a button
 * there.
 */
export function SheetHandle({ onClose }: { onClose: () => void }) {
  const start = useRef<number | null>(null);

  const sheetOf = (event: PointerEvent<HTMLElement>) => event.currentTarget.parentElement!;
  const down = (event: PointerEvent<HTMLElement>) => {
    start.current = event.clientY;
    event.currentTarget.setPointerCapture(event.pointerId);
  };
  const move = (event: PointerEvent<HTMLElement>) => {
    if (start.current === null) return;
    sheetOf(event).style.translate = `0 ${Math.max(0, event.clientY - start.current)}px`;
  };
  const up = (event: PointerEvent<HTMLElement>) => {
    if (start.current === null) return;
    const distance = event.clientY - start.current;
    start.current = null;
    sheetOf(event).style.translate = '';
    if (event.type === 'pointerup' && distance > FAR_ENOUGH) onClose();
  };
  return (
    <>
      <Bar aria-hidden onPointerDown={down} onPointerMove={move} onPointerUp={up} onPointerCancel={up} />
      <Close size="small" onClick={onClose}>
        Fermer
      </Close>
    </>
  );
}

/** Seen only while it has the focus: fingers drag the bar. */
const Close = styled(Button)({
  position: 'absolute',
  top: 4,
  right: 8,
  zIndex: 1,
  minHeight: 0,
  '&:not(:focus)': { opacity: 0, pointerEvents: 'none' },
});

const Bar = styled('div')({
  flex: 'none',
  height: 28,
  cursor: 'grab',
  touchAction: 'none',
  '&::before': {
    content: '""',
    display: 'block',
    width: 36,
    height: 4,
    margin: '12px auto',
    borderRadius: 2,
    background: PK.borderStrong,
  },
});
