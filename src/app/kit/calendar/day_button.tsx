import CalendarMonth from '@mui/icons-material/CalendarMonthOutlined';
import Button from '@mui/material/Button';
import { isoDay } from '../../../core/rules/days';
import { schoolClock } from '../../../core/server/school_clock';
import { dateFr } from '../../format/dates';
import { useNavigator } from '../../navigation/navigator';
import { useEdited } from '../fields/fields';
import type { Icon } from '../icon';
import { DayDialog } from './day_dialog';
import type { Span } from './month';

interface DayButtonProps extends Span {
  /** What stands before the date: "Du", "Payé le". */
  label: string;
  /** Says in the calendar which day is asked for. */
  title: string;
  /** An ISO day, as the limits are; null while none is chosen. */
  value: string | null;
  /** What the button says while no day is chosen. */
  unset?: string;
  /** The day that the calendar then opens on, unless it is today. */
  opensOn?: string;
  icon?: Icon;
  onChange: (day: string) => void;
  'data-testid'?: string;
}

/** Shows a day of a form, and opens a calendar to change it. */
export function DayButton(props: DayButtonProps) {
  const { label, title, value, unset = title, opensOn = isoDay(schoolClock.now()), ...rest } = props;
  const { icon: ButtonIcon = CalendarMonth, min, max, onChange, ...keyed } = rest;
  const navigator = useNavigator();
  const edited = useEdited();
  const choose = async () => {
    const chosen = await navigator.dialog<string>(
      <DayDialog title={title} value={value} opensOn={opensOn} min={min} max={max} />,
    );
    if (!chosen) return;
    onChange(chosen);
    edited?.();
  };
  return (
    <Button {...keyed} variant="outlined" startIcon={<ButtonIcon />} onClick={() => void choose()}>
      {value === null ? unset : `${label} ${dateFr(value)}`}
    </Button>
  );
}
