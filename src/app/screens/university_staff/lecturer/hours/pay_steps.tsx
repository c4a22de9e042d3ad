/*
 * Draws the steps of a statement as an ordered list, in the order they are given. Each step's
 * state is written to data-state, from which the styles below choose the colours of its marker and
 * line, while the same state picks the words read out for the marker. The component keeps nothing
 * between renders.
 */
import Check from '@mui/icons-material/Check';
import { styled } from '@mui/material/styles';
import type { StatementStep } from '../../../../../core/server/endpoints/lecturer';
import { ds } from '../../../../format/texts';
import { linec, PK, PRIMARY } from '../../../../theme/palette';
import { StatusColors } from '../../../../theme/status_colors';

const said = new Map<unknown, string>([
  ['done', 'Fait'],
  ['cur', 'En cours'],
]);

/** How far a statement is on its way to the accounts, one step below the other. */
export function PaySteps({ steps }: { steps: readonly StatementStep[] }) {
  return (
    <Steps>
      {steps.map(({ state, label, detail }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the steps have an order, and nothing that names them.
        <li key={place} data-state={ds(state)}>
          <span role="img" aria-label={said.get(state) ?? 'À venir'}>
            {state === 'done' && <Check />}
          </span>
          <div>
            <b>{ds(label)}</b>
            {ds(detail) && <small>{ds(detail)}</small>}
          </div>
        </li>
      ))}
    </Steps>
  );
}

/**
 * Shared by the line, the ring and the filling of a done step, which must match to look like one
 * stroke.
 */
const GREEN = StatusColors.confirmeFg;

/**
 * The line starts 24px down, just under the marker, and 11px in: being 2px wide, it is centred at
 * 12px, half the marker's width. A change of the marker's size must change both numbers.
 */
const Steps = styled('ol')({
  margin: '14px 0 0',
  padding: 0,
  listStyle: 'none',
  '& > li': { position: 'relative', display: 'flex', gap: 12, paddingBottom: 18 },
  '& > li:last-child': { paddingBottom: 0 },
  // The line to the next step.
  '& > li:not(:last-child)::before': {
    content: '""',
    position: 'absolute',
    inset: '24px auto 0 11px',
    width: 2,
    backgroundColor: PK.track,
  },
  '& > li[data-state=done]::before': { backgroundColor: GREEN },
  '& > li > span': {
    display: 'grid',
    placeItems: 'center',
    flex: 'none',
    boxSizing: 'border-box',
    width: 24,
    height: 24,
    border: `2px solid ${linec('#CBD5E1')}`,
    borderRadius: '50%',
    backgroundColor: PK.surface,
  },
  '& > li[data-state=cur] > span': { borderColor: PRIMARY },
  '& > li[data-state=done] > span': { borderColor: GREEN, backgroundColor: GREEN, color: PK.surface },
  '& svg': { fontSize: 15 },
  '& b': { display: 'block', color: PK.ink, lineHeight: '24px' },
  '& > li[data-state=todo] b': { color: PK.body, fontWeight: 500 },
  '& small': { color: PK.muted, fontSize: 12.5 },
});
