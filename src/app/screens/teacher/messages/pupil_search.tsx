/*
 * Shows a search field and the pupils that the last search found, and hands the one tapped to the
 * caller. It keeps no state: the typed words, the search and its answer live in the hook whose
 * result it receives. Typing only changes the field; the list changes once the search is launched
 * and answered.
 */
import PersonOutline from '@mui/icons-material/PersonOutlineOutlined';
import LinearProgress from '@mui/material/LinearProgress';
import { styled } from '@mui/material/styles';
import { text } from '../../../../core/server/readers';
import { SearchField } from '../../../kit/fields/search_field';
import { ListRow } from '../../../kit/list_row';
import { LongList } from '../../../kit/long_list';
import { Nothing } from '../../../kit/notices';
import type { PupilConcerned } from '../../../shared/messages/use_first_message';
import type { usePupilSearch } from './use_pupil_search';

interface PupilSearchProps {
  /**
   * Typed from the hook itself, so a change in what the hook returns shows up here as a type
   * error.
   */
  search: ReturnType<typeof usePupilSearch>;
  onPick: (pupil: PupilConcerned) => void;
}

/** Finds the pupil that a message is about. */
export function PupilSearch({ search: { typed, setTyped, search, found }, onPick }: PupilSearchProps) {
  // Stays undefined until there is an answer, which differs from an empty array. Undefined without
  // a failure shows the progress bar, an empty array shows the "Aucun élève" text, and a failure
  // shows neither, since the page above reports it.
  const pupils = found.data?.map(({ id, name, classCode }) => ({
    id: text(id),
    name: text(name),
    classCode: text(classCode),
  }));
  return (
    <>
      <SearchField
        hint="Élève de vos classes"
        value={typed}
        onChange={setTyped}
        onSearch={search}
        data-testid="student-search"
      />
      {!pupils && found.failure === null && <LinearProgress />}
      {pupils?.length === 0 && (
        <Nothing sx={{ marginTop: 1.5 }}>Aucun élève trouvé dans vos classes.</Nothing>
      )}
      <Found>
        <LongList items={pupils ?? []} first={12}>
          {(pupil) => (
            <ListRow
              key={pupil.id}
              data-testid={`student-${pupil.id}`}
              start={<PersonOutline />}
              title={pupil.name}
              text={pupil.classCode}
              onClick={() => onPick(pupil)}
            />
          )}
        </LongList>
      </Found>
    </>
  );
}

const Found = styled('div')({ marginTop: 8 });
