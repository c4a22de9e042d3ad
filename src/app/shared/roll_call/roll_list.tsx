import { styled } from '@mui/material/styles';
import type { RollEntry } from '../../../core/sync/roll_service';
import { LongList } from '../../kit/long_list';
import type { MarkStatus } from './marks';
import { type Called, RollRow } from './roll_row';

interface RollListProps<Student> {
  students: readonly Student[];
  /** One for each of them, in the same order. */
  marks: readonly RollEntry[];
  /** Under the name. */
  noteOf: (student: Student) => string;
  /** Stays the same function: the rows that it doesn't concern are not drawn again. */
  onMark: (studentId: string, status: MarkStatus) => void;
  disabled?: boolean;
  /** Names the rows; each adds the student's identifier. */
  testId: string;
}

/** Those whose roll is called, each with their mark. */
export function RollList<Student extends Called>(props: RollListProps<Student>) {
  const { students, marks, noteOf, onMark, disabled, testId } = props;
  return (
    <List>
      <LongList items={students}>
        {(student, place) => (
          <RollRow
            key={student.id}
            student={student}
            status={marks[place]!.status}
            note={noteOf(student)}
            onMark={onMark}
            disabled={disabled}
            testId={`${testId}-${student.id}`}
          />
        )}
      </LongList>
    </List>
  );
}

const List = styled('ul')({ margin: 0, padding: 0, listStyle: 'none' });
