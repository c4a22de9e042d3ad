/*
 * Draws one student of a roll call, with the initials, the name, an optional note and the choice
 * of a mark. The row holds no state: a choice goes out through `onMark`, and the new mark comes
 * back as `status`. Because the row is memoised, it draws again only when one of its props is no
 * longer the same value.
 */
import { styled } from '@mui/material/styles';
import { memo } from 'react';
import { fewLines } from '../../kit/cut_text';
import { InitialsDisc } from '../../kit/initials_disc';
import { Segments } from '../../kit/segments';
import { alpha, PK } from '../../theme/palette';
import { type MarkStatus, markLooks, toneOfMark } from './marks';

export interface Called {
  id: string;
  lastName: string;
  firstNames: string;
}

interface RollRowProps {
  /**
   * Compared by reference: a list that rebuilds its student objects at each drawing makes all its
   * rows draw again.
   */
  student: Called;
  status: MarkStatus;
  note: string;
  /**
   * Receives the student's identifier, so one function can serve the whole list. A new function at
   * each drawing would undo the memo.
   */
  onMark: (studentId: string, status: MarkStatus) => void;
  disabled?: boolean;
  testId: string;
}

/** One person of a roll call. There may be hundreds: only the one that is touched draws again. */
export const RollRow = memo(function RollRow(props: RollRowProps) {
  const { student, status, note, onMark, disabled, testId } = props;
  // An empty name is harmless to the initials: `slice(0, 1)` then adds nothing.
  const { id, lastName, firstNames } = student;
  // Names the whole group of choices. Inside the map below, `name` and `status` are those of a
  // mark's look and hide these two.
  const name = `${lastName} ${firstNames}`;
  const { foreground, background } = toneOfMark(status);
  return (
    <Row
      data-testid={testId}
      style={status === 'PRESENT' ? undefined : { borderColor: alpha(foreground, 0.4) }}
    >
      <InitialsDisc
        initials={`${lastName.slice(0, 1)}${firstNames.slice(0, 1)}`.toUpperCase()}
        size={36}
        color={foreground}
        background={background}
      />
      <div>
        <b>{name}</b>
        {note && <small>{note}</small>}
      </div>
      <Segments
        compact
        name={name}
        items={markLooks.map(({ status, letter, name, tone }) => ({
          value: status,
          label: letter,
          name,
          tone,
          testId: `${testId}-${status}`,
        }))}
        selected={status}
        onSelect={(chosen) => onMark(id, chosen)}
        disabled={disabled}
      />
    </Row>
  );
});

/**
 * The 66px hold the place of a row that has not been drawn yet, which keeps the scroll bar steady;
 * afterwards the browser uses the height it remembers. When the name and the choices don't fit
 * side by side, the choices wrap below, still at the right.
 */
const Row = styled('li')({
  // What is out of sight costs nothing.
  contentVisibility: 'auto',
  containIntrinsicSize: 'auto 66px',
  display: 'flex',
  alignItems: 'center',
  flexWrap: 'wrap',
  gap: '4px 10px',
  marginBottom: 8,
  padding: '6px 8px 6px 10px',
  border: `1px solid ${PK.line}`,
  borderRadius: 14,
  backgroundColor: PK.surface,
  '& > div:first-of-type': { flex: '1 1 11ch', minWidth: 0 },
  '& b': { ...fewLines(2), color: PK.ink, fontSize: 14, fontWeight: 600, overflowWrap: 'anywhere' },
  '& small': { color: PK.muted, fontSize: 11.5 },
  '& > [role=radiogroup]': { flex: 'none', marginLeft: 'auto' },
});
