/*
 * Asks for one city in a small form and hands the text to whoever opened the dialog. What is typed
 * lives in local state until the form is submitted; cancelling closes without a value, which the
 * caller treats like an empty entry.
 */
import Button from '@mui/material/Button';
import TextField from '@mui/material/TextField';
import { useState } from 'react';
import { DialogFrame } from '../../../kit/dialogs/dialog_frames';
import { submits } from '../../../kit/fields/submits';
import { usePage } from '../../../navigation/navigator';

/** Closes with the name of a city; with nothing when none was typed. */
export function CityDialog() {
  const page = usePage<string>();
  const [city, setCity] = useState('');
  // Spaces around the name are dropped first, so a field of spaces alone becomes undefined, not an
  // empty city.
  const add = () => page.close(city.trim() || undefined);
  return (
    <form onSubmit={submits(add)}>
      <DialogFrame
        title="Ajouter une ville"
        actions={
          <>
            <Button onClick={() => page.close()}>Annuler</Button>
            <Button type="submit" variant="contained" data-testid="opp-ville-ok">
              Ajouter
            </Button>
          </>
        }
      >
        <TextField
          fullWidth
          autoFocus
          placeholder="Ville"
          value={city}
          onChange={(event) => setCity(event.target.value)}
          slotProps={{
            htmlInput: { 'data-testid': 'opp-ville-champ', 'aria-label': 'Ville', autoCapitalize: 'words' },
          }}
        />
      </DialogFrame>
    </form>
  );
}
