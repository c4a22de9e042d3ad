import Switch from '@mui/material/Switch';
import { styled } from '@mui/material/styles';
import { type ReactNode, useId } from 'react';
import { PK } from '../../theme/palette';

interface SwitchRowProps {
  /** An icon, before the words. */
  start?: ReactNode;
  title: string;
  subtitle?: string;
  /** A button, before the switch. */
  end?: ReactNode;
  on: boolean;
  onChange: (on: boolean) => void;
  disabled?: boolean;
  'data-testid'?: string;
  switchTestId?: string;
}

/** A choice with two positions: the whole line moves the switch. */
export function SwitchRow(props: SwitchRowProps) {
  const { start, title, subtitle, end, on, onChange, disabled, switchTestId, ...keyed } = props;
  const id = useId();
  return (
    <Row {...keyed} htmlFor={id}>
      {start}
      <Words>
        <b id={`${id}-title`}>{title}</b>
        {subtitle && <small id={`${id}-text`}>{subtitle}</small>}
      </Words>
      <Controls>
        {/* While the button can't be pressed, a touch there must not move the switch. */}
        {end && <End onClick={(event) => event.preventDefault()}>{end}</End>}
        <Switch
          checked={on}
          disabled={disabled}
          onChange={(_, next) => onChange(next)}
          data-testid={switchTestId}
          slotProps={{
            input: { id, 'aria-labelledby': `${id}-title`, 'aria-describedby': subtitle && `${id}-text` },
          }}
        />
      </Controls>
    </Row>
  );
}

const Row = styled('label')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '4px 12px',
  boxSizing: 'border-box',
  minHeight: 56,
  padding: '10px 14px',
  cursor: 'pointer',
  // The whole line is touched: nothing reaches beyond it, which would make the page scroll sideways.
  '&& .MuiSwitch-input': { left: 0, width: '100%' },
});

const Words = styled('span')({
  flex: '1 1 0',
  // Where enlarged words leave no room beside them, the switch goes below.
  minWidth: 'min-content',
  maxWidth: '100%',
  overflowWrap: 'break-word',
  '& > b': { display: 'block', color: PK.ink, fontSize: 15, fontWeight: 700, lineHeight: 1.3 },
  '& > small': { display: 'block', marginTop: 1, color: PK.sub, fontSize: 12.5, lineHeight: 1.4 },
});

const End = styled('span')({ display: 'flex' });

const Controls = styled('span')({ display: 'flex', alignItems: 'center', gap: 12, marginLeft: 'auto' });
