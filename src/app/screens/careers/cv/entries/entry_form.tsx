/*
 * Edits a copy of one entry in a sheet. Each change goes two ways: into the local state that the
 * fields show, and to onType, so that the caller can keep it at once. "Valider" closes the sheet
 * with the entry as it stands; closed in another way, it gives no entry, and the caller decides
 * what becomes of the text already reported.
 */
import Check from '@mui/icons-material/Check';
import { useState } from 'react';
import type { CvEntry } from '../../../../../core/server/endpoints/careers';
import { ds } from '../../../../format/texts';
import { SheetFrame } from '../../../../kit/dialogs/dialog_frames';
import { ChoiceField } from '../../../../kit/fields/choice_field';
import { Fields } from '../../../../kit/fields/fields';
import { usePage } from '../../../../navigation/navigator';
import { BigButton } from '../../../../shared/game/game_pieces';
import { careersBlue } from '../../careers_pieces';
import { CvField } from '../cv_field';
import type { Choices } from '../draft/cv_draft';
import type { EntryField } from '../draft/cv_sections';

interface EntryFormProps {
  /**
   * Only the starting point: a later value of this prop doesn't reach the fields while the sheet
   * is open.
   */
  entry: CvEntry;
  /**
   * Decides which inputs appear and in which order; those marked `long` get several rows.
   */
  fields: readonly EntryField[];
  /** For an experience. */
  kinds: Choices | null;
  /** At each change. */
  onType: (entry: CvEntry) => void;
}

/** Writes one entry of a CV apart: the CV has it once the student agrees. */
export function EntryForm({ entry: first, fields, kinds, onType }: EntryFormProps) {
  const page = usePage<CvEntry>();
  const [entry, setEntry] = useState(first);
  const change = (changed: Partial<CvEntry>) => {
    // Built once and given to both, because `entry` keeps its old value until the next render:
    // passing `entry` to onType would report "Cler" when "Clerc" has just been typed. Spreading
    // the old entry first keeps what has no field here, such as its id.
    const written = { ...entry, ...changed };
    setEntry(written);
    onType(written);
  };
  return (
    <SheetFrame title="Modifier l’entrée">
      <div style={{ padding: '16px 0 12px' }}>
        <Fields sending={false} gap={10}>
          {kinds && (
            <ChoiceField
              label="Type"
              options={kinds}
              value={ds(entry.kind, 'STAGE')}
              onChange={(kind) => change({ kind })}
            />
          )}
          {fields.map(({ key, long, ...field }) => (
            <CvField
              key={key}
              {...field}
              rows={long ? [3, 7] : undefined}
              value={ds(entry[key])}
              onChange={(text) => change({ [key]: text })}
              data-testid={`cv-champ-${key}`}
            />
          ))}
        </Fields>
      </div>
      <BigButton
        label="Valider"
        icon={Check}
        color={careersBlue}
        onTap={() => page.close(entry)}
        data-testid="cv-valider-entree"
      />
    </SheetFrame>
  );
}
