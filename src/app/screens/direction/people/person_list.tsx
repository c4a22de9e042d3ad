/*
 * Lists people as rows, each opening a file page through the navigator. The edition of the space
 * picks the page, and the caller gives the people, the test names and, if it wants, a lower number
 * of rows. A closing line invites the user to narrow the search when the list may be incomplete.
 */
import PersonIcon from '@mui/icons-material/PersonOutlined';
import type { DirectionSpace } from '../../../../core/rules/direction';
import { Nothing } from '../../../kit/notices';
import { useNavigator } from '../../../navigation/navigator';
import { DList, DRow } from '../../../shared/direction_page';
import type { AppState } from '../../../state/app_state';
import { AcademyStudentPage } from '../files/academy_student_page';
import { SchoolStudentPage } from '../files/school_student_page';
import type { Person } from './people_found';

interface PersonListProps {
  app: AppState;
  direction: DirectionSpace;
  people: readonly Person[];
  /** How many of them show. */
  most?: number;
  /** What each row is known by. */
  testId: (person: Person) => string;
}

/** How many the school sends at most of those whom a search finds. */
const SENT = 20;

/** People whose files open. */
export function PersonList({ app, direction, people, most = SENT, testId }: PersonListProps) {
  const navigator = useNavigator();
  // Both pages take the same props, so a row needs only the fileId, whichever page opens.
  const File = direction.edition === 'ACADEMY' ? AcademyStudentPage : SchoolStudentPage;
  // A full batch of 20 may hide others, so the closing line shows even when no row was cut. With
  // 12 people it stays away by default, but appears if most is 5.
  return (
    <>
      <DList>
        {people.slice(0, most).map((person) => (
          <DRow
            key={person.id}
            data-testid={testId(person)}
            icon={PersonIcon}
            title={person.name}
            text={person.line}
            onTap={() => void navigator.push(<File app={app} id={person.fileId} />)}
          />
        ))}
      </DList>
      {(people.length > most || people.length >= SENT) && (
        <Nothing data-testid="people-more">
          {`Les ${most} premiers : ajoutez le prénom ou le matricule.`}
        </Nothing>
      )}
    </>
  );
}
