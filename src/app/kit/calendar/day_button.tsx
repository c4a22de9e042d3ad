import CalendarMonth from '@mui/icons-material/CalendarMonthOutlined';
import Button from '@mui/material/Button';
import { dateFr } from '../../format/dates';
import { useNavigator } from '../../navigation/navigator';
import { DayDialog } from './day_dialog';
import type { Span } from './month';

interface DayButtonProps extends Span {
  /** What stands before the date: "Du", "Payé le". */
  label: string;
  /** Says in the calendar which day is asked for. */
  title: string;
  /** An ISO day, as the limits are. */
  value: string;
  onChange: (day: string) => void;
  'data-testid'?: string;
}

/** Shows a day of a form, and opens a calendar to change it. */
export function DayButton({ label, title, value, min, max, onChange, ...keyed }: DayButtonProps) {
  const navigator = useNavigator();
  const choose = async () => {
    const chosen = await navigator.dialog<string>(
      <DayDialog title={title} value={value} min={min} max={max} />,
    );
    if (chosen) onChange(chosen);
  };
  return (
    <Button {...keyed} variant="outlined" startIcon={<CalendarMonth />} onClick={() => void choose()}>
      {`${label} ${dateFr(value)}`}
    </Button>
  );
}
