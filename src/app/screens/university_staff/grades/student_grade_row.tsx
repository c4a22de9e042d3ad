import Chip from '@mui/material/Chip';
import { styled } from '@mui/material/styles';
import { memo } from 'react';
import { GradeField } from '../../../kit/fields/grade_field';
import { PK } from '../../../theme/palette';
import type { Edit } from './student_sheet';

interface StudentGradeRowProps extends Edit {
  studentId: string;
  name: string;
  wrong: boolean;
  disabled: boolean;
  onEdit: (studentId: string, change: Edit) => void;
}

/** The grade of one student. A lecture may have three hundred: only the one that is typed in draws again. */
export const StudentGradeRow = memo(function StudentGradeRow(props: StudentGradeRowProps) {
  const { studentId, name, typed, absent, wrong, disabled, onEdit } = props;
  return (
    <Row data-testid={`acad-grade-${studentId}`}>
      <b>{name}</b>
      <GradeField
        numeric
        data-testid={`acad-note-${studentId}`}
        name={name}
        value={typed}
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
        onClick={() => onEdit(studentId, { typed: '', absent: !absent })}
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
  '& > b': { flex: '1 1 8em', minWidth: 0, color: PK.ink, fontSize: 14.5, overflowWrap: 'anywhere' },
  '& label:has([aria-invalid="true"])': { borderColor: PK.danger },
  '& .MuiChip-root': { minHeight: 44, borderRadius: 12 },
});
