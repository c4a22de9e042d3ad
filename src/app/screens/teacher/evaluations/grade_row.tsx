/*
 * Draws the line of one pupil: initials, name, a small text and the field for the grade. It keeps
 * no state of its own; each change goes up through onType with the pupil's id, and the new text
 * comes back down in typed.
 */
import { styled } from '@mui/material/styles';
import { memo, useId } from 'react';
import { initials } from '../../../format/texts';
import { fewLines } from '../../../kit/cut_text';
import { GradeField } from '../../../kit/fields/grade_field';
import { InitialsDisc } from '../../../kit/initials_disc';
import { PK, PRIMARY } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';

/**
 * Everything here is a plain value or a function, which memo compares one by one. An object built
 * anew on each draw would make every row draw again, and so would an onType that changes identity.
 */
interface GradeRowProps {
  studentId: string;
  name: string;
  matricule: string;
  /**
   * The raw text of the field and not a parsed grade, so a half-written "12," stays as it is.
   */
  typed: string;
  changed: boolean;
  /**
   * Shown in the place of the matricule; null when the text can be read or is empty.
   */
  problem: string | null;
  /** What stands behind the grade, as "/20". */
  scale: string;
  disabled: boolean;
  onType: (studentId: string, typed: string) => void;
}

/** The grade of one pupil. A class may have sixty: only the one that is typed in draws again. */
export const GradeRow = memo(function GradeRow(props: GradeRowProps) {
  const { studentId, name, matricule, typed, changed, problem, scale, disabled, onType } = props;
  // Links the small text to the field as its description, so that a problem is told along with the
  // field it concerns.
  const said = useId();
  // A problem outranks a change: "21" out of 20 is both, and the row is marked as wrong.
  return (
    <Row data-state={problem ? 'wrong' : changed ? 'changed' : undefined}>
      <InitialsDisc initials={initials(name)} size={38} />
      <div>
        <b>{name}</b>
        <small id={said}>{problem ?? matricule}</small>
      </div>
      <GradeField
        data-testid={`grade-${studentId}`}
        name={name}
        scale={scale}
        value={typed}
        wrong={problem !== null}
        describedBy={said}
        disabled={disabled}
        onChange={(text) => onType(studentId, text)}
      />
    </Row>
  );
});

const Row = styled('li')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '4px 10px',
  marginBottom: 8,
  padding: '7px 10px',
  border: `1px solid ${PK.line}`,
  borderRadius: 14,
  backgroundColor: PK.surface,
  '&[data-state="changed"]': { border: `1.5px solid ${PRIMARY}` },
  '&[data-state="wrong"]': { border: `1.5px solid ${StatusColors.alerteFg}` },
  '& > div': { flex: '1 1 12ch', minWidth: 0 },
  '& b': { ...fewLines(2), color: PK.ink, fontSize: 14.5, fontWeight: 600, overflowWrap: 'anywhere' },
  '& small': { color: PK.muted, fontSize: 12, overflowWrap: 'anywhere' },
  '&[data-state="wrong"] small': { color: StatusColors.alerteFg },
  '& > label': { marginLeft: 'auto' },
});
