import FormControlLabel from '@mui/material/FormControlLabel';
import Radio from '@mui/material/Radio';
import RadioGroup from '@mui/material/RadioGroup';
import { styled } from '@mui/material/styles';
import { PK } from '../../../../theme/palette';

interface RadioRow {
  value: string;
  title: string;
  text: string;
  disabled?: boolean;
}

interface RadioRowsProps {
  /** What is chosen here, for those who don't see the page. */
  name: string;
  rows: readonly RadioRow[];
  value: string;
  onChange: (value: string) => void;
}

/** One of a few choices, each with a line that explains it. */
export function RadioRows({ name, rows, value, onChange }: RadioRowsProps) {
  return (
    <RadioGroup aria-label={name} value={value} onChange={(_, chosen) => onChange(chosen)} sx={{ gap: 0.75 }}>
      {rows.map((row) => (
        <Row
          key={row.value}
          value={row.value}
          disabled={row.disabled}
          control={<Radio />}
          label={
            <>
              <b>{row.title}</b>
              <small>{row.text}</small>
            </>
          }
        />
      ))}
    </RadioGroup>
  );
}

const Row = styled(FormControlLabel)({
  minHeight: 56,
  marginRight: 0,
  color: PK.ink,
  '&.Mui-disabled': { opacity: 0.5 },
  '& b': { fontWeight: 700 },
  '& small': { display: 'block', color: PK.sub, fontSize: 13 },
});
