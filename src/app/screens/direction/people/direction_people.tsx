/*
 * Shows a search field and, under it, what the search currently has to say. Typed text goes to a
 * PeopleSearch, and useSearch gives back the text, the people found and the failure that decide
 * which notices and rows appear. The edition of the space sets the wording, and PersonList uses it
 * again to pick the kind of file.
 */
import { useState } from 'react';
import type { DirectionSpace } from '../../../../core/rules/direction';
import { useSearch } from '../../../exchange/use_search';
import { joined } from '../../../format/texts';
import { SearchField } from '../../../kit/fields/search_field';
import { MInfo } from '../../../kit/notices';
import { DScroll, DTitle } from '../../../shared/direction_page';
import type { AppState } from '../../../state/app_state';
import { PeopleSearch } from './people_search';
import { PersonList } from './person_list';
import { SearchFailure } from './search_failure';

interface DirectionPeopleProps {
  app: AppState;
  direction: DirectionSpace;
}

/** Finds a pupil or a student by name or number, and opens the file. */
export function DirectionPeople({ app, direction }: DirectionPeopleProps) {
  const university = direction.edition === 'ACADEMY';
  // Built once and kept across renders: for a university it remembers the open year, which a new
  // search on each render would ask for again. Another direction therefore needs a new mount.
  const [search] = useState(() => new PeopleSearch(app.api!, direction));
  // No result yet shows the hint, an empty one the "none found" notice; a failure hides both, but
  // leaves people already found in the list.
  const { typed, found, failure } = useSearch(search);
  const person = university ? 'étudiant' : 'élève';
  return (
    <DScroll>
      <DTitle>{university ? 'Étudiants' : 'Élèves'}</DTitle>
      <SearchField
        data-testid="people-field"
        hint={`Nom ou matricule d’un ${person}`}
        value={typed}
        onChange={(text) => search.type(text)}
        onEnter={() => void search.ask()}
      />
      {failure !== null && <SearchFailure failure={failure} offline="Recherche indisponible hors ligne." />}
      {!found && failure === null && (
        <MInfo kind="info">
          {`Écrivez au moins deux lettres du nom, du prénom ou du matricule. Consultation seulement : ${university ? 'le dossier' : 'la fiche'} se modifie sur ordinateur.`}
        </MInfo>
      )}
      {found?.length === 0 && failure === null && (
        <MInfo kind="info" data-testid="people-none">{`Aucun ${person} trouvé.`}</MInfo>
      )}
      {found && found.length > 0 && (
        <PersonList
          app={app}
          direction={direction}
          people={found.map((one) => ({
            ...one,
            line: joined(one.line, one.transferred && 'transfert sortant'),
          }))}
          testId={({ fileId }) => `person-${fileId}`}
        />
      )}
    </DScroll>
  );
}
