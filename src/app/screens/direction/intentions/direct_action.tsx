/*
 * Shows the action a typed phrase most likely stands for: its name, a line on what it concerns, a
 * few figures and one button. The action comes from the server with loosely typed parts, so the
 * text goes through readers before it is drawn. The button's words and icon come from
 * `directButton`, while what a tap does is left to the parent through `onOpen`.
 */
import { styled } from '@mui/material/styles';
import type { DirectionSpace } from '../../../../core/rules/direction';
import type { ProposedTask, TaskCounter } from '../../../../core/server/endpoints/direction_home';
import { object, objects } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { FitText } from '../../../kit/figures/fit_text';
import { MInfo } from '../../../kit/notices';
import { DCard } from '../../../shared/direction_page';
import { mixc, PK, PRIMARY } from '../../../theme/palette';
import { directButton } from './direct_button';
import { taskLine } from './task_line';

interface DirectActionProps {
  direction: DirectionSpace;
  action: ProposedTask;
  /**
   * Called by the button alone; the card itself doesn't react to a tap.
   */
  onOpen: () => void;
}

/**
 * All fields are unknown because they come straight from the server's counter; `ds` turns each
 * into text when it is drawn.
 */
interface Figure {
  prefix?: unknown;
  value?: unknown;
  label?: unknown;
}

/** What the phrase most likely means, with what it is about in figures. */
export function DirectAction({ direction, action, onOpen }: DirectActionProps) {
  // Reads through two levels that may both be absent. Without a counter the list is empty and the
  // row of figures isn't drawn, while the name, the line and the button remain. The label serves
  // as React key below, so labels within one action have to differ.
  const figures = objects<Figure>(object<TaskCounter>(action.counter).figures);
  return (
    <>
      <Card data-testid="direct-action">
        <b>{ds(action.label)}</b>
        <p data-testid="direct-counter">{taskLine(action)}</p>
        {figures.length > 0 && (
          <Figures>
            {figures.map(({ prefix, value, label }) => (
              <div key={ds(label)}>
                {ds(prefix)}
                <strong>
                  <FitText text={ds(value)} size={15} />
                </strong>
                {ds(label)}
              </div>
            ))}
          </Figures>
        )}
        <MBtn
          {...directButton(direction, action.id)}
          color={PRIMARY}
          onTap={onOpen}
          data-testid="direct-open"
        />
      </Card>
      {action.id === 'ecole.relancer' && (
        <MInfo kind="info">Message prérempli : rien n’est envoyé avant votre validation.</MInfo>
      )}
    </>
  );
}

/**
 * The paragraph's negative margin takes 6 of the 10 pixels of the grid gap back, leaving 4 between
 * the name and its line. Breaking anywhere keeps a long word in the name from widening the card.
 */
const Card = styled(DCard)({
  display: 'grid',
  gap: 10,
  border: `1.5px solid ${mixc(PRIMARY, 0.4)}`,
  backgroundColor: mixc(PRIMARY, 0.05),
  '& > b': { color: PK.ink, fontSize: 16.5, fontWeight: 800, overflowWrap: 'anywhere' },
  '& > p': { margin: '-6px 0 0', color: PK.text2, fontSize: 13.5 },
});

/**
 * The figures share the width equally. `minWidth: 0` lets a box become narrower than its content;
 * without it a long value would push the row past the card.
 */
const Figures = styled('div')({
  display: 'flex',
  gap: 6,
  '& > div': {
    flex: 1,
    minWidth: 0,
    padding: '8px 10px',
    border: `1px solid ${PK.border}`,
    borderRadius: 12,
    backgroundColor: PK.surface,
    color: PK.text3,
    fontSize: 11.5,
  },
  '& strong': { display: 'block', color: PK.ink, fontWeight: 800 },
});
