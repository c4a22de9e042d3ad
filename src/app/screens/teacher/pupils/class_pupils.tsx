/*
 * Shows the pupils of one class, with chips to change class and a field to narrow the list. The
 * chosen class and the typed words belong to the parent, which receives changes through the two
 * callbacks; that is why a search survives a change of class. The filtered list feeds the summary
 * line, the empty notice and the rows, so the three agree. Tapping a row opens that pupil's
 * record.
 */
import ChevronRight from '@mui/icons-material/ChevronRight';
import PersonOutline from '@mui/icons-material/PersonOutlineOutlined';
import { styled } from '@mui/material/styles';
import type { PupilsOfClass, TaughtPupil } from '../../../../core/server/endpoints/taught_pupils';
import { objects, text } from '../../../../core/server/readers';
import { listedName } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { ChoiceChip, ChoiceChips } from '../../../kit/choice_chip';
import { SearchField } from '../../../kit/fields/search_field';
import { Scroll } from '../../../kit/layout';
import { ListRow } from '../../../kit/list_row';
import { LongList } from '../../../kit/long_list';
import { Nothing } from '../../../kit/notices';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { classLine, findPupils } from './find_pupils';
import { TeacherStudentPage } from './pupil_page';

interface ClassPupilsProps {
  app: AppState;
  /**
   * The chips appear only when there are at least two.
   */
  classes: readonly PupilsOfClass[];
  /** One of them. */
  shown: PupilsOfClass;
  onClass: (classId: string) => void;
  /**
   * The search as typed: trimming and accent folding happen when it is compared, so the field
   * keeps exactly what was entered.
   */
  typed: string;
  onTyped: (text: string) => void;
}

/** One class at a time; what is searched stays when another one is chosen. */
export function ClassPupils({ app, classes, shown, onClass, typed, onTyped }: ClassPupilsProps) {
  const navigator = useNavigator();
  // Filtered again on each render from the class shown and the current words. Its length goes to
  // the summary line, which therefore counts matches and not the whole class: a class of 25 reads
  // "1 élève" when the search leaves one.
  const pupils = findPupils(objects<TaughtPupil>(shown.students), typed);
  // The chip of the class shown is found by comparing raw ids, while the callback gets the id as
  // text. The parent has to look the class up by that text form.
  return (
    <Scroll maxWidth={760} padding="16px">
      {classes.length > 1 && (
        <ChoiceChips role="group" aria-label="Classe">
          {classes.map(({ id, code }) => (
            <ChoiceChip
              key={text(id)}
              data-testid={`eleves-classe-${text(code)}`}
              label={text(code)}
              chosen={id === shown.id}
              onTap={() => onClass(text(id))}
            />
          ))}
        </ChoiceChips>
      )}
      <ClassLine data-testid="eleves-classe-courante">{classLine(shown, pupils.length)}</ClassLine>
      <SearchField
        hint="Rechercher un élève"
        value={typed}
        onChange={onTyped}
        data-testid="eleves-recherche"
      />
      <Panel sx={{ marginTop: 1.5 }}>
        {pupils.length === 0 && <Nothing>Aucun élève ne correspond.</Nothing>}
        <LongList items={pupils} of={text(shown.id)} first={12}>
          {(pupil) => (
            <Pupil
              key={text(pupil.id)}
              data-testid={`eleve-${text(pupil.id)}`}
              start={<PersonOutline />}
              title={listedName(pupil)}
              text={text(pupil.matricule)}
              end={<ChevronRight />}
              onClick={() => void navigator.push(<TeacherStudentPage app={app} studentId={text(pupil.id)} />)}
            />
          )}
        </LongList>
      </Panel>
    </Scroll>
  );
}

const ClassLine = styled('h2')({ margin: '14px 0 10px', color: PK.title, fontSize: 15.5, fontWeight: 700 });

/**
 * The line is drawn only on a row that directly follows another, so the first one has no border on
 * top.
 */
const Pupil = styled(ListRow)({ '& + &': { borderTop: `1px solid ${PK.lineSoft}` } });
