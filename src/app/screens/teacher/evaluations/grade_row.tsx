import { styled } from '@mui/material/styles';
import { memo, useId } from 'react';
import { initials } from '../../../format/texts';
import { fewLines } from '../../../kit/cut_text';
import { InitialsDisc } from '../../../kit/initials_disc';
import { PK, PRIMARY } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';

interface GradeRowProps {
  studentId: string;
  name: string;
  matricule: string;
  typed: string;
  changed: boolean;
  problem: string | null;
  /** What stands behind the grade, as "/20". */
  scale: string;
  disabled: boolean;
  onType: (studentId: string, typed: string) => void;
}

/** The grade of one pupil. A class may have sixty: only the one that is typed in draws again. */
export const GradeRow = memo(function GradeRow(props: GradeRowProps) {
  const { studentId, name, matricule, typed, changed, problem, scale, disabled, onType } = props;
  const said = useId();
  return (
    <Row data-state={problem ? 'wrong' : changed ? 'changed' : undefined}>
      <InitialsDisc initials={initials(name)} size={38} />
      <div>
        <b>{name}</b>
        <small id={said}>{problem ?? matricule}</small>
      </div>
      <label>
        <input
          data-testid={`grade-${studentId}`}
          aria-label={`Note de ${name}`}
          aria-describedby={said}
          aria-invalid={problem !== null}
          autoComplete="off"
          autoCapitalize="none"
          enterKeyHint="next"
          placeholder="-"
          value={typed}
          disabled={disabled}
          onChange={({ target }) => onType(studentId, target.value)}
        />
        {scale}
      </label>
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
  '& > div': { flex: '1 1 7em', minWidth: 0 },
  '& b': { ...fewLines(2), color: PK.ink, fontSize: 14.5, fontWeight: 600, overflowWrap: 'anywhere' },
  '& small': { color: PK.muted, fontSize: 12, overflowWrap: 'anywhere' },
  '&[data-state="wrong"] small': { color: StatusColors.alerteFg },
  '& > label': {
    display: 'flex',
    alignItems: 'center',
    flex: 'none',
    boxSizing: 'border-box',
    minWidth: 92,
    minHeight: 44,
    marginLeft: 'auto',
    paddingRight: 10,
    border: `1px solid ${PK.borderStrong}`,
    borderRadius: 10,
    color: PK.muted,
    fontSize: 13,
    '&:focus-within': { outline: `2px solid ${PRIMARY}` },
  },
  '& input': {
    flex: 1,
    width: 0,
    // Enlarged texts take more room.
    '@supports (field-sizing: content)': { width: 'auto', fieldSizing: 'content' },
    alignSelf: 'stretch',
    border: 'none',
    outline: 'none',
    backgroundColor: 'transparent',
    color: PK.ink,
    font: 'inherit',
    fontSize: 16,
    fontWeight: 700,
    textAlign: 'center',
  },
});
