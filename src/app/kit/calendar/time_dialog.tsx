import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { usePage } from '../../navigation/navigator';
import { DialogFrame } from '../dialogs/dialog_frames';
import { ChoiceField } from '../fields/choice_field';

const upTo = (count: number) =>
  Array.from({ length: count }, (_, value) => String(value).padStart(2, '0')).map(
    (value) => [value, value] as const,
  );
const HOURS = upTo(24);
const MINUTES = upTo(60);

/**
 * Asks for a time: `await navigator.dialog<string>(<TimeDialog …/>)` gives it, as 08:30, or nothing. The browser's own
 * field would follow the device and ask some people for a morning or an afternoon.
 */
export function TimeDialog({ title, value }: { title: string; value: string }) {
  const page = usePage<string>();
  const [hours, setHours] = useState(value.slice(0, 2));
  const [minutes, setMinutes] = useState(value.slice(3, 5));
  return (
    <DialogFrame
      title={title}
      actions={
        <>
          <Button onClick={() => page.close()}>Annuler</Button>
          <Button variant="contained" data-testid="time-ok" onClick={() => page.close(`${hours}:${minutes}`)}>
            Choisir
          </Button>
        </>
      }
    >
      <Lists>
        <ChoiceField label="Heures" options={HOURS} value={hours} onChange={setHours} data-testid="time-h" />
        <ChoiceField
          label="Minutes"
          options={MINUTES}
          value={minutes}
          onChange={setMinutes}
          data-testid="time-min"
        />
      </Lists>
    </DialogFrame>
  );
}

// Room above for the labels, which stand on the frames of the lists.
const Lists = styled('div')({ display: 'flex', gap: 12, paddingTop: 8 });
