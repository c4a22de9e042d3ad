import Schedule from '@mui/icons-material/Schedule';
import Button from '@mui/material/Button';
import { useNavigator } from '../../navigation/navigator';
import { TimeDialog } from './time_dialog';

interface TimeButtonProps {
  /** What stands before the time: "De", "À". */
  label?: string;
  /** Says in the dialog which time is asked for. */
  title: string;
  /** As 08:30. */
  value: string;
  onChange: (time: string) => void;
  disabled?: boolean;
  'data-testid'?: string;
}

/** Shows a time of a form, and opens a dialog to change it. */
export function TimeButton({ label, title, value, onChange, ...button }: TimeButtonProps) {
  const navigator = useNavigator();
  const choose = async () => {
    const chosen = await navigator.dialog<string>(<TimeDialog title={title} value={value} />);
    if (chosen) onChange(chosen);
  };
  return (
    <Button {...button} variant="outlined" startIcon={<Schedule />} onClick={() => void choose()}>
      {label ? `${label} ${value}` : value}
    </Button>
  );
}
