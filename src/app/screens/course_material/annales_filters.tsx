/*
 * Draws the drop-down filters above the list of papers. Nothing is stored here: values and offered
 * choices are read from the search object, and a choice goes back through its `choose`, which asks
 * the school again. Each filter is a drawn pill with a transparent native list over it.
 */
import ArrowDropDown from '@mui/icons-material/ArrowDropDown';
import { styled } from '@mui/material/styles';
import { ScrollingLine } from '../../kit/scrolling_line';
import { alpha, inkc, PK, PRIMARY } from '../../theme/palette';
import { offered, type PaperSearch } from './annales_search';

const sessions = [
  ['NORMALE', 'Normale'],
  ['RATTRAPAGE', 'Rattrapage'],
] as const;

/** Level, year and session of the papers to list. */
export function PaperFilterLine({ search }: { search: PaperSearch }) {
  // The search is one object that changes in place. This line follows it only because the page
  // around it is drawn again; under `memo` it would stand still.
  const { found, filters } = search;
  // With no level offered the filter disappears, unless one is set: it must then stay in reach to
  // be taken off.
  const levels = offered(found, 'levels');
  return (
    <ScrollingLine sx={{ marginY: '6px' }}>
      {(levels.length > 0 || filters.level !== '') && (
        <Filter
          key="niveau"
          id="niveau"
          name="Niveau"
          all="Tous niveaux"
          options={levels.map(same)}
          value={filters.level}
          onChange={(level) => search.choose({ level })}
        />
      )}
      <Filter
        id="annee"
        name="Année"
        all="Toutes les années"
        options={offered(found, 'years').map(same)}
        value={filters.year}
        onChange={(year) => search.choose({ year })}
      />
      <Filter
        id="session"
        name="Session"
        all="Toutes les sessions"
        none="Session"
        options={sessions}
        value={filters.session}
        onChange={(session) => search.choose({ session })}
      />
    </ScrollingLine>
  );
}

/**
 * The value serves as its own label: '6e' gives ['6e', '6e'].
 */
const same = (value: string) => [value, value] as const;

interface FilterProps {
  id: string;
  name: string;
  /** The entry that chooses nothing. */
  all: string;
  /** Shown while nothing is chosen, in place of that entry. */
  none?: string;
  options: readonly (readonly [value: string, label: string])[];
  value: string;
  onChange: (value: string) => void;
}

/** A button that opens the device's own list, laid over it unseen. */
function Filter({ id, name, all, none = all, options, value, onChange }: FilterProps) {
  // A value that is no longer offered is shown as it is, so '2021' reads '2021'. An empty one
  // falls through to `none`, which gives 'Session' rather than 'Toutes les sessions'.
  const chosen = options.find(([one]) => one === value)?.[1] ?? value;
  const label = chosen || none;
  return (
    <Pill data-active={value !== '' || undefined} title={label}>
      <b aria-hidden>{label}</b>
      <ArrowDropDown />
      <select
        data-testid={`annales-filtre-${id}`}
        aria-label={name}
        value={value}
        onChange={({ target }) => onChange(target.value)}
      >
        <option value="">{all}</option>
        {options.map(([one, words]) => (
          <option key={one} value={one}>
            {words}
          </option>
        ))}
      </select>
    </Pill>
  );
}

/**
 * The list fills the pill, hence the relative position. At zero opacity it still takes taps and
 * focus, which hiding it would prevent; as its own outline is unseen, the pill draws one.
 */
const Pill = styled('div')({
  position: 'relative',
  display: 'flex',
  flex: 'none',
  alignItems: 'center',
  minHeight: 44,
  padding: '0 8px 0 14px',
  border: `1px solid ${PK.border}`,
  borderRadius: 22,
  backgroundColor: PK.surface,
  color: PK.ink,
  fontSize: 14,
  '&[data-active]': {
    borderColor: alpha(PRIMARY, 0.4),
    backgroundColor: alpha(PRIMARY, 0.1),
    color: inkc(PRIMARY),
  },
  '&:focus-within': { outline: `2px solid ${PRIMARY}` },
  '& > select': { position: 'absolute', inset: 0, width: '100%', opacity: 0, cursor: 'pointer' },
});
