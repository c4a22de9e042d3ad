/*
 * Edits the languages of the CV as a list of entries with an id, a name and a level. Nothing is
 * kept in the component: the list comes from the draft, and each edit, removal or addition writes
 * a whole new array through cv.write. The levels to choose from and the highest number of entries
 * come from the document instead.
 */
import Add from '@mui/icons-material/Add';
import DeleteOutline from '@mui/icons-material/DeleteOutlineOutlined';
import Button from '@mui/material/Button';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import type { CvEntry } from '../../../../../core/server/endpoints/careers';
import { objects } from '../../../../../core/server/readers';
import { ds } from '../../../../format/texts';
import { ChoiceField } from '../../../../kit/fields/choice_field';
import { CvField } from '../cv_field';
import { choicesIn, mostIn, newEntryId } from '../draft/cv_draft';
import type { CvWriting } from '../draft/cv_writing';
import { useCvPart } from '../draft/use_cv_part';

/**
 * Rows are keyed by id rather than by place, so removing one leaves the fields of the others
 * attached to their own entries. A new entry therefore needs its id at once, before it has a name.
 */
export function Languages({ cv }: { cv: CvWriting }) {
  const languages = objects<CvEntry>(useCvPart(cv, ({ draft }) => draft.content.languages));
  const document = useCvPart(cv, (writing) => writing.document);
  const levels = choicesIn(document.languageLevels);
  // Copies the list with one entry replaced, and leaves the draft's own array untouched. With a
  // change of { level } at place 1 of three, entries 0 and 2 stay the same objects and entry 1
  // keeps its id and name. A place past the end would make with() throw a RangeError.
  const change = (place: number, changed: Partial<CvEntry>) =>
    cv.write({ languages: languages.with(place, { ...languages[place], ...changed }) });
  return (
    <>
      {languages.map((language, place) => (
        <Language key={ds(language.id)}>
          <CvField
            label="Langue"
            longest={40}
            value={ds(language.name)}
            onChange={(name) => change(place, { name })}
          />
          <ChoiceField
            label="Niveau"
            options={levels}
            value={ds(language.level, 'B1')}
            onChange={(level) => change(place, { level })}
          />
          <Tooltip title="Supprimer la langue">
            <IconButton onClick={() => cv.write({ languages: languages.toSpliced(place, 1) })}>
              <DeleteOutline />
            </IconButton>
          </Tooltip>
        </Language>
      ))}
      <Button
        variant="outlined"
        startIcon={<Add />}
        disabled={languages.length >= mostIn(document, 'languages')}
        onClick={() => cv.write({ languages: [...languages, { id: newEntryId(), name: '', level: 'B1' }] })}
        data-testid="cv-ajouter-langue"
      >
        Ajouter une langue
      </Button>
    </>
  );
}

/**
 * The two fields share the width equally and the delete button takes what it needs. The minimum of
 * 0 lets the fields shrink on a narrow screen instead of overflowing.
 */
const Language = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'repeat(2, minmax(0, 1fr)) auto',
  alignItems: 'center',
  gap: 8,
});
