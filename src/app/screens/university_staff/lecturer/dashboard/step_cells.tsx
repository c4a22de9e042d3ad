/*
 * Draws the steps of a statement as an ordered row of cells, each with a name, a mark and a word.
 * The position of a step chooses its name and part of its wording, its state chooses the mark and
 * the colours, so the steps must arrive in the order of the names.
 */
import { styled } from '@mui/material/styles';
import type { StatementStep } from '../../../../../core/server/endpoints/lecturer';
import { ds } from '../../../../format/texts';
import { PK } from '../../../../theme/palette';
import { StatusColors } from '../../../../theme/status_colors';

/**
 * By position in the list; a fifth step and those after it show their own label.
 */
const names = ['Séances', 'Département', 'Direction', 'Comptabilité'];

/** How far a statement is, side by side. */
export function StepCells({ steps }: { steps: readonly StatementStep[] }) {
  return (
    <Cells>
      {steps.map((step, place) => {
        // With the states done, cur and two others, the words read "confirmées", "en cours",
        // "ensuite" and "paiement".
        const { mark, word } = stepWords(step.state, place);
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: the steps have an order, and nothing that names them.
          <li key={place} data-state={ds(step.state)}>
            <span>{names[place] ?? ds(step.label)}</span>
            <b aria-hidden>{mark}</b>
            <span>{word}</span>
          </li>
        );
      })}
    </Cells>
  );
}

/**
 * The first word agrees with "Séances", hence its plural. A state that is neither done nor cur,
 * missing ones included, counts as still to come.
 */
function stepWords(state: unknown, place: number) {
  if (state === 'done') return { mark: '✓', word: place === 0 ? 'confirmées' : 'validé' };
  if (state === 'cur') return { mark: '…', word: 'en cours' };
  return { mark: '-', word: place === 3 ? 'paiement' : 'ensuite' };
}

/**
 * Every cell has a transparent border, so that colouring it for the current step does not shift
 * the layout. The selectors rely on the data-state set on each item.
 */
const Cells = styled('ol')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: 5,
  margin: '8px 0 0',
  padding: 0,
  listStyle: 'none',
  textAlign: 'center',
  '& > li': {
    flex: '1 1 auto',
    padding: '6px 2px',
    border: '1.5px solid transparent',
    borderRadius: 10,
    backgroundColor: PK.surface2,
    color: PK.text2,
    fontSize: 11.5,
  },
  '& span': { display: 'block' },
  '& > li[data-state=done]': {
    backgroundColor: StatusColors.confirmeBg,
    color: StatusColors.confirmeFg,
  },
  '& > li[data-state=cur]': { borderColor: '#7C5CF6' },
});
