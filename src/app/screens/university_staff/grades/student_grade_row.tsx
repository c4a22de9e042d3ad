/*
 * Draws one student's line in a grade sheet: the name, a field for the mark and a chip for
 * absence. It holds no state: a change is reported through onEdit as a complete edit, and the new
 * values come back as props.
 */
import Chip from '@mui/material/Chip';
import { styled } from '@mui/material/styles';
import { memo } from 'react';
import { GradeField } from '../../../kit/fields/grade_field';
import { PK } from '../../../theme/palette';
import type { Edit, StudentRow } from './student_sheet';

/**
 * Leaves out line, an object that rowsOf can build anew at each draw: memo compares props by
 * identity, so it would redraw unchanged rows.
 */
interface StudentGradeRowProps extends Omit<StudentRow, 'filled' | 'line'> {
  disabled: boolean;
  /**
   * Takes the student's id, so that one function serves all rows. It has to keep its identity
   * between draws for memo to help.
   */
  onEdit: (studentId: string, change: Edit) => void;
}

/** The grade of one student. A lecture may have three hundred: only the one that is typed in draws again. */
export const StudentGradeRow = memo(function StudentGradeRow(props: StudentGradeRowProps) {
  const { studentId, matricule, namesake, typed, absent, wrong, onEdit } = props;
  // The number is added where there is one, as in « KONÉ Awa, U-01 », so that the labels of two
  // namesakes differ.
  const name = [props.name, matricule].filter(Boolean).join(', ');
  // A namesake without a number stays locked even on an open sheet, since a grade could land on
  // the wrong person.
  const disabled = props.disabled || namesake;
  // Pressing the chip keeps the typed text in the edit while the field shows empty: 12,5 comes
  // back when the absence is taken back.
  return (
    <Row data-testid={`acad-grade-${studentId}`}>
      <Name>
        <b>{props.name}</b>
        {matricule || (namesake && 'Homonyme : à saisir sur ordinateur')}
      </Name>
      <GradeField
        numeric
        data-testid={`acad-note-${studentId}`}
        name={name}
        value={absent ? '' : typed}
        wrong={wrong}
        disabled={disabled || absent}
        onChange={(text) => onEdit(studentId, { typed: text, absent: false })}
      />
      <Chip
        label="Absent"
        aria-label={`${name} absent`}
        aria-pressed={absent}
        color={absent ? 'primary' : 'default'}
        disabled={disabled}
        onClick={() => onEdit(studentId, { typed, absent: !absent })}
        data-testid={`acad-abs-${studentId}`}
      />
    </Row>
  );
});

const Row = styled('div')({
  contentVisibility: 'auto',
  containIntrinsicSize: 'auto 60px',
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '4px 10px',
  padding: '7px 0',
  '& + &': { borderTop: `1px solid ${PK.line}` },
  '& label:has([aria-invalid="true"])': { borderColor: PK.danger },
  '& .MuiChip-root': { minHeight: 44, borderRadius: 12 },
});

const Name = styled('div')({
  flex: '1 1 8em',
  minWidth: 0,
  color: PK.muted,
  fontSize: 12.5,
  overflowWrap: 'anywhere',
  '& > b': { display: 'block', color: PK.ink, fontSize: 14.5 },
});
