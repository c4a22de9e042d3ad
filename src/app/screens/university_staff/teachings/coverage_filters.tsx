/*
 * Draws one chip per view, each with its count of lines, and a menu for changing promotion. It
 * keeps no state: the current view comes in as a prop, and both kinds of choice go out through
 * callbacks. The counts come from `viewCount` over all the units given, so they stay the same
 * whichever view is selected.
 */
import Chip from '@mui/material/Chip';
import { styled } from '@mui/material/styles';
import type { TeachingUnit } from '../../../../core/server/endpoints/teaching_coverage';
import { count } from '../../../../core/server/readers';
import { ds, plural } from '../../../format/texts';
import { ScrollingLine } from '../../../kit/scrolling_line';
import { PRIMARY } from '../../../theme/palette';
import { type View, viewCount } from './coverage';

export interface Cohort {
  id?: unknown;
  label?: unknown;
  headcount?: unknown;
}

/**
 * In the order of the chips. `as const` keeps the first items as literals, which lets them pass as
 * a `View`.
 */
const views = [
  ['tout', 'Tout'],
  ['sans', 'Sans enseignant'],
  ['vacataires', 'Vacataires'],
] as const;

interface CoverageFiltersProps {
  units: readonly TeachingUnit[];
  cohorts: readonly Cohort[];
  view: View;
  onView: (view: View) => void;
  onCohort: (id: string) => void;
}

/** Which lines are shown, and of which promotion. */
export function CoverageFilters({ units, cohorts, view, onView, onCohort }: CoverageFiltersProps) {
  // The menu's value stays empty, so it falls back to the hidden option after a choice and picking
  // the same promotion again still fires a change. The chip under it is hidden from screen readers
  // because the select carries the name.
  return (
    <ScrollingLine>
      {views.map(([value, label]) => (
        <Chip
          key={value}
          data-testid={`ens-view-${value}`}
          label={`${label} (${viewCount(units, value)})`}
          color={value === view ? 'primary' : undefined}
          aria-pressed={value === view}
          onClick={() => onView(value)}
        />
      ))}
      <Promotion>
        <Chip label="Promotion ▾" aria-hidden />
        <select
          data-testid="ens-cohort-menu"
          aria-label="Promotion"
          value=""
          onChange={({ target }) => onCohort(target.value)}
        >
          <option value="" disabled hidden />
          {cohorts.map(({ id, label, headcount }) => (
            <option key={ds(id)} value={ds(id)}>
              {`${ds(label)} · ${count(headcount)} étudiant${plural(count(headcount))}`}
            </option>
          ))}
        </select>
      </Promotion>
    </ScrollingLine>
  );
}

/** The device's own list, laid unseen over what looks like the others. */
const Promotion = styled('div')({
  position: 'relative',
  borderRadius: 16,
  '&:focus-within': { outline: `2px solid ${PRIMARY}` },
  '& > select': {
    position: 'absolute',
    inset: '-6px 0',
    width: '100%',
    opacity: 0,
    fontSize: 16,
    cursor: 'pointer',
  },
});
