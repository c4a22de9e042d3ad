/*
 * Shows the outcome of a reminder as a plain list, one sentence per result, with a button that
 * closes the sheet. The results come in as a property and the sentences from the shared wording
 * function, so nothing is loaded or changed here.
 */
import { styled } from '@mui/material/styles';
import type { FamilyReminded } from '../../../../core/server/endpoints/reminders';
import { MBtn } from '../../../kit/buttons';
import { SheetFrame } from '../../../kit/dialogs/dialog_frames';
import { usePage } from '../../../navigation/navigator';
import { PK, PRIMARY } from '../../../theme/palette';
import { reminderResultLine } from './reminder_results';

/** What became of a reminder, pupil by pupil. */
export function ReminderResultsSheet({ results }: { results: readonly FamilyReminded[] }) {
  // Gives the close button the page it has to close.
  const page = usePage();
  return (
    <SheetFrame title="Résultat de la relance">
      <Lines data-testid="relance-results">
        {results.map((result, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the school names the pupils, and two may have one name.
          <li key={place}>{reminderResultLine(result)}</li>
        ))}
      </Lines>
      <MBtn label="Fermer" color={PRIMARY} onTap={() => page.close()} />
    </SheetFrame>
  );
}

/**
 * Declared below the component that uses it, which works because rendering happens after the whole
 * module has run.
 */
const Lines = styled('ul')({
  display: 'grid',
  gap: 8,
  margin: '0 0 14px',
  padding: 0,
  color: PK.ink,
  fontSize: 13.5,
  lineHeight: 1.4,
  listStyle: 'none',
});
