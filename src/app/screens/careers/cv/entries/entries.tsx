/*
 * Lists the entries of one section of a CV and lets the student add, edit, move and remove them.
 * Each change writes the section's whole list anew into the shared CvWriting, from which the cards
 * are then drawn again. Editing happens in a sheet that reports each change as it is typed, so
 * going back has to undo what was already written.
 */
import Add from '@mui/icons-material/Add';
import Button from '@mui/material/Button';
import type { CvEntry } from '../../../../../core/server/endpoints/careers';
import { objects } from '../../../../../core/server/readers';
import { ds } from '../../../../format/texts';
import { useNavigator } from '../../../../navigation/navigator';
import { gameMuted } from '../../../../shared/game/game_colors';
import { choicesIn, mostIn, movedUp, newEntry } from '../draft/cv_draft';
import { type EntrySection, entrySections } from '../draft/cv_sections';
import type { CvWriting } from '../draft/cv_writing';
import { useCvPart } from '../draft/use_cv_part';
import { EntryCard } from './entry_card';
import { EntryForm } from './entry_form';

/** The entries of one section of a CV. */
export function Entries({ cv, section }: { cv: CvWriting; section: EntrySection }) {
  const navigator = useNavigator();
  const entries = objects<CvEntry>(useCvPart(cv, ({ draft }) => draft.content[section]));
  const document = useCvPart(cv, (writing) => writing.document);
  // The limit comes with the CV's document; at that number the add button is disabled and its
  // label tells the limit.
  const most = mostIn(document, section);
  const full = entries.length >= most;
  const { add, fields } = entrySections[section];
  // The section's first two fields serve as the title and the text of a card, so their order
  // matters.
  const [first, second] = fields;

  const edit = async (list: CvEntry[], place: number) => {
    const kinds = section === 'experiences' ? choicesIn(document.experienceKinds) : null;
    // The entry as it was on opening, to be put back if the student goes back. It hides the outer
    // `first`, which is a field.
    const first = list[place]!;
    // Read before anything is typed, as typing itself makes the CV changed.
    const { changed } = cv;
    let typed = false;
    // What is typed is kept with the CV, until the student agrees or goes back.
    const put = (entry: CvEntry) => {
      typed = true;
      cv.write({ [section]: list.with(place, entry) });
    };
    const written = await navigator.sheet<CvEntry>(
      <EntryForm entry={first} fields={fields} kinds={kinds} onType={put} />,
    );
    // An agreed entry is written. On going back, "Greffière" typed over "Stagiaire" is replaced by
    // "Stagiaire" if the CV had other unsaved changes, which an undo would lose. If it had none,
    // undoing everything leaves the CV as saved. Nothing typed means nothing to do.
    if (written || (typed && changed)) put(written ?? first);
    else if (typed) cv.undo();
  };
  const addOne = () => {
    // The longer list is passed on to edit, since `entries` still belongs to this render and lacks
    // the new one. With 2 entries, the new one is at place 2. It is in the CV before the sheet
    // opens, and stays there if the student goes back.
    const list = [...entries, newEntry(section)];
    cv.write({ [section]: list });
    void edit(list, entries.length);
  };
  return (
    <>
      {entries.map((entry, place) => (
        <EntryCard
          key={ds(entry.id)}
          title={ds(entry[first!.key])}
          text={ds(entry[second!.key])}
          onEdit={() => void edit(entries, place)}
          onMoveUp={place > 0 && (() => cv.write({ [section]: movedUp(entries, place) }))}
          onRemove={() => cv.write({ [section]: entries.toSpliced(place, 1) })}
          data-testid={`cv-entree-${section}-${place}`}
        />
      ))}
      <Button
        fullWidth
        variant="outlined"
        startIcon={<Add />}
        disabled={full}
        onClick={addOne}
        data-testid={`cv-ajouter-${section}`}
        sx={{ minHeight: 48, borderRadius: '14px', '&.Mui-disabled': { color: gameMuted } }}
      >
        {full ? `${add} (${most} au plus)` : add}
      </Button>
    </>
  );
}
