/*
 * Draws steps as dots with a title and a text, the dot filled where the step is done: in a column,
 * or side by side on wide windows if `spread` is set.
 */
import { styled } from '@mui/material/styles';
import { gameBlue, gameMuted } from '../../../shared/game/game_colors';
import { linec, PK } from '../../../theme/palette';

interface TimelineProps {
  /**
   * The title is the key of its list item, so two steps must not share one.
   */
  steps: readonly { title: string; text: string; done: boolean }[];
  /** Side by side from a window of 760 on. */
  spread?: boolean;
}

/** What comes one after the other, and how far it has come. */
export function Timeline({ steps, spread }: TimelineProps) {
  return (
    <Steps data-spread={spread || undefined}>
      {steps.map(({ title, text, done }) => (
        <li key={title} data-done={done || undefined}>
          <i aria-hidden />
          <span>
            <b>{title}</b>
            <small>{text}</small>
          </span>
        </li>
      ))}
    </Steps>
  );
}

/**
 * In a row, each step draws its own line from 6px past its 14px dot to 6px before the next step,
 * hence the gap of 0 and the relative position it is measured from. Its middle, 9 + 1, meets that
 * of the dot, 3 + 7.
 */
const Steps = styled('ol')({
  display: 'flex',
  flexDirection: 'column',
  gap: 10,
  margin: 0,
  padding: 0,
  listStyle: 'none',
  '& > li': { display: 'flex', flex: 1, gap: 12, minWidth: 0 },
  '& i': {
    flex: 'none',
    boxSizing: 'border-box',
    width: 14,
    height: 14,
    marginTop: 3,
    border: `2.5px solid ${linec('#A5B4FC')}`,
    borderRadius: '50%',
    backgroundColor: PK.surface,
  },
  '& > [data-done] > i': { borderColor: gameBlue, backgroundColor: gameBlue },
  '& b': { display: 'block', fontSize: 15, fontWeight: 800 },
  '& small': { color: gameMuted, fontSize: 13.5 },
  '@media (min-width: 760px)': {
    '&[data-spread]': { flexDirection: 'row', gap: 0 },
    '&[data-spread] > li': { position: 'relative', flexDirection: 'column', gap: 8 },
    '&[data-spread] > li::after': {
      content: '""',
      position: 'absolute',
      top: 9,
      left: 20,
      right: 6,
      height: 2,
      backgroundColor: linec('#E2E8F0'),
    },
  },
});
