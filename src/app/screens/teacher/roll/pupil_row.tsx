/*
 * Draws a pupil's initials, name, sign of arrival and three choices of mark. The row keeps no
 * state: a choice goes up through `onMark`, and the new status comes back as a prop, which sets
 * the colours of the disc and the border.
 */
import { styled } from '@mui/material/styles';
import { memo } from 'react';
import type { LocalClass } from '../../../../core/sync/reference_items';
import { fewLines } from '../../../kit/cut_text';
import { InitialsDisc } from '../../../kit/initials_disc';
import { Segments } from '../../../kit/segments';
import { alpha, PK } from '../../../theme/palette';
import { type MarkStatus, markLooks, toneOfMark } from './marks';

interface PupilRowProps {
  pupil: LocalClass['students'][number];
  status: MarkStatus;
  seenAtGate: boolean;
  /**
   * Takes the pupil's id so that one function can serve all rows. It must stay the same function
   * from draw to draw, as `pupil` must stay the same object: `memo` compares props by identity,
   * and a new one would draw each row again.
   */
  onMark: (studentId: string, status: MarkStatus) => void;
}

/**
 * Built once, outside the component, so that the choices are the same array at each draw.
 */
const choices = markLooks.map(({ status, letter, name, tone }) => ({
  value: status,
  label: letter,
  name,
  tone,
}));

/** One pupil of a roll call. A class may have sixty: only the one that is touched draws again. */
export const PupilRow = memo(function PupilRow({ pupil, status, seenAtGate, onMark }: PupilRowProps) {
  // An empty first or last name simply adds no initial: the disc then shows one letter.
  const { id, lastName, firstNames } = pupil;
  const name = `${lastName} ${firstNames}`;
  const { foreground, background } = toneOfMark(status);
  return (
    <Row style={status === 'PRESENT' ? undefined : { borderColor: alpha(foreground, 0.4) }}>
      <InitialsDisc
        initials={`${lastName.slice(0, 1)}${firstNames.slice(0, 1)}`.toUpperCase()}
        size={36}
        color={foreground}
        background={background}
      />
      <div>
        <b>{name}</b>
        {seenAtGate && <small>🚪 Vu au portail</small>}
      </div>
      <Segments
        compact
        data-testid={`mark-${id}`}
        name={name}
        items={choices}
        selected={status}
        onSelect={(chosen) => onMark(id, chosen)}
      />
    </Row>
  );
});

/**
 * The name gives way first, down to 6em and two lines. Below that the choices wrap under it, held
 * to the right by their automatic margin.
 */
const Row = styled('li')({
  display: 'flex',
  alignItems: 'center',
  flexWrap: 'wrap',
  gap: '4px 10px',
  marginBottom: 8,
  padding: '6px 8px 6px 10px',
  border: `1px solid ${PK.line}`,
  borderRadius: 14,
  backgroundColor: PK.surface,
  '& > div:first-of-type': { flex: '1 1 6em', minWidth: 0 },
  '& b': { ...fewLines(2), color: PK.ink, fontSize: 14, fontWeight: 600, overflowWrap: 'anywhere' },
  '& small': { color: PK.muted, fontSize: 11.5 },
  '& > [role="group"]': { flex: 'none', marginLeft: 'auto' },
});
