/*
 * Draws the three steps of an addition in a row, each with a circle and a label, joined by lines.
 * The position of a step against the current one gives its state, and the styles take their
 * colours from that state.
 */
import Check from '@mui/icons-material/Check';
import { styled } from '@mui/material/styles';
import { Fragment } from 'react';
import { oneLine } from '../../kit/cut_text';
import { PK } from '../../theme/palette';

/**
 * The order is that of the numbers passed as current, from 0. Each label is also the key of its
 * step, so two can't be the same.
 */
const STEPS = ['Établissement', 'Usage', 'Connexion'];

/** How far the addition has come. Where the labels have no room, the lines between them shrink, then the labels. */
export function StepHeader({ current }: { current: number }) {
  // With current at 1, the first step has a tick, the second shows 2 and is announced as the
  // current step, and the third shows 3.
  return (
    <Row data-testid="add-steps">
      {STEPS.map((label, index) => (
        <Fragment key={label}>
          {index > 0 && <Line aria-hidden />}
          <Step
            data-state={index < current ? 'done' : index === current ? 'current' : 'next'}
            aria-current={index === current ? 'step' : undefined}
          >
            <i>{index < current ? <Check aria-label="Fait" /> : index + 1}</i>
            <span>{label}</span>
          </Step>
        </Fragment>
      ))}
    </Row>
  );
}

const Row = styled('div')({ display: 'flex', alignItems: 'center' });

/**
 * Grows from 6px to fill the row and doesn't shrink below that; after this, the labels give way.
 */
const Line = styled('span')({
  flex: '1 0 6px',
  height: 2,
  margin: '0 6px',
  backgroundColor: PK.track,
});

/**
 * Without a minimum width of 0, a step couldn't become narrower than its label and the text would
 * never be cut. The circle keeps its 20px whatever the room.
 */
const Step = styled('span')({
  display: 'flex',
  alignItems: 'center',
  gap: 5,
  minWidth: 0,
  fontSize: 11.5,
  fontWeight: 600,
  color: PK.text3,
  '& > span': oneLine,
  '& > i': {
    display: 'grid',
    placeItems: 'center',
    flex: 'none',
    width: 20,
    height: 20,
    borderRadius: '50%',
    backgroundColor: PK.track,
    color: PK.text2,
    fontSize: 11,
    fontStyle: 'normal',
    lineHeight: 1,
  },
  '& svg': { fontSize: 12 },
  '&[data-state="done"]': { color: PK.okInk, '& > i': { backgroundColor: PK.ok, color: '#FFFFFF' } },
  '&[data-state="current"]': {
    color: PK.brand600,
    '& > i': { backgroundColor: PK.brandFill, color: '#FFFFFF' },
  },
});
