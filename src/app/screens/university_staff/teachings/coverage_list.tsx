/*
 * Shows the teaching coverage of a promotion: its figures, its filters, and its units with a card
 * per line. Lines come from `shownUnits`, while the figures are read from the coverage's summary
 * and don't follow the view. Where the user may manage, a card opens `AssignSheet`; the
 * assignments it closes with are folded into the coverage through `reload`, so that list and
 * figures change together.
 */
import { styled } from '@mui/material/styles';
import type {
  AvailableTeacher,
  TeachingCoverage,
  TeachingLine,
  TeachingUnit,
} from '../../../../core/server/endpoints/teaching_coverage';
import { count, isObject, list, object, objects } from '../../../../core/server/readers';
import type { Reload } from '../../../exchange/use_page_load';
import { ds, joined } from '../../../format/texts';
import { Kick } from '../../../kit/headings';
import { LongList } from '../../../kit/long_list';
import { MInfo } from '../../../kit/notices';
import { useNavigator } from '../../../navigation/navigator';
import { DCard, DScroll } from '../../../shared/direction_page';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { AssignSheet } from './assign_sheet';
import { type Assignment, elementOf, lineKey, shownUnits, type View, withAssignment } from './coverage';
import { type Cohort, CoverageFilters } from './coverage_filters';
import { LineCard } from './line_card';

interface CoverageListProps {
  app: AppState;
  schoolId: string;
  coverage: TeachingCoverage;
  /** The promotion that was chosen, if any. */
  cohortId?: string;
  reload: Reload<TeachingCoverage>;
  /**
   * The view asked for, which gives way to "tout" when the coverage lists no promotions.
   */
  view: View;
  onView: (view: View) => void;
  onCohort: (id: string) => void;
}

export function CoverageList(props: CoverageListProps) {
  const { app, schoolId, coverage, cohortId, reload, onView, onCohort } = props;
  const navigator = useNavigator();
  const units = objects<TeachingUnit>(coverage.units);
  const cohorts = objects<Cohort>(coverage.cohorts);
  // Without them nothing offers another view.
  const view = cohorts.length > 0 ? props.view : 'tout';
  // Anything but a plain `true` counts as no right: the list stays readable, but its cards get no
  // assign action.
  const manages = object<{ manage?: unknown }>(coverage.rights).manage === true;
  const summary = object<{ covered?: unknown; lines?: unknown; uncovered?: unknown }>(coverage.summary);
  // Keyed by `ds` because the ids are of unknown type: a lookup in this map has to convert its id
  // the same way.
  const teachers = new Map(objects<AvailableTeacher>(coverage.teachers).map((one) => [ds(one.staffId), one]));

  // The element is looked up in the unit the card belongs to, as a line carries only its element's
  // id.
  const assign = async (unit: TeachingUnit, line: TeachingLine) => {
    const assigned = await navigator.sheet<Assignment[]>(
      <AssignSheet
        app={app}
        schoolId={schoolId}
        coverage={coverage}
        cohortId={cohortId}
        line={line}
        element={elementOf(unit, line)}
      />,
    );
    // Nothing is reloaded when the sheet closes without a result. Otherwise each assignment is
    // applied in turn to the `now` that is handed in, not to the `coverage` this function closed
    // over, which may be older. With 1 covered and 2 uncovered, one assignment gives 2 and 1; an
    // extra line would leave both as they were.
    if (assigned) void reload((now) => assigned.reduce(withAssignment, now));
  };

  // A line's key adds `extra` to `lineKey`, since a curriculum line and an extra one can agree on
  // element, session type and group. A unit's key adds its place, so equal or missing codes don't
  // clash. Assigning also needs a cohort, because the sheet takes the class id from it.
  return (
    <DScroll>
      {isObject(coverage.cohort) && (
        <Promotion data-testid="ens-cohort">{promotionLine(coverage.cohort)}</Promotion>
      )}
      {cohorts.length > 0 && (
        <CoverageFilters units={units} cohorts={cohorts} view={view} onView={onView} onCohort={onCohort} />
      )}
      {ds(coverage.reason) && (
        <MInfo kind="info" data-testid="ens-reason">
          {ds(coverage.reason)}
        </MInfo>
      )}
      {units.length > 0 && (
        <Figures>
          <DCard>
            <b data-testid="ens-covered">{`${count(summary.covered)} / ${count(summary.lines)}`}</b>
            enseignements attribués
          </DCard>
          <DCard>
            <b data-testid="ens-uncovered" style={{ color: PK.danger }}>
              {count(summary.uncovered)}
            </b>
            sans enseignant
          </DCard>
        </Figures>
      )}
      {units.length === 0 && !ds(coverage.reason) && (
        <MInfo kind="info" data-testid="ens-none">
          Aucun enseignement à afficher pour cette promotion.
        </MInfo>
      )}
      {units.length > 0 && !manages && (
        <MInfo kind="warn" data-testid="ens-no-right">
          L’attribution demande le droit de gérer les vacations : la liste reste consultable.
        </MInfo>
      )}
      <LongList items={shownUnits(units, view)} of={view} first={1}>
        {({ unit, lines, toAssign }, place) => (
          <Unit key={`${place} ${ds(unit.code)}`}>
            <Kick>
              {`UE ${joined(ds(unit.code), ds(unit.name), toAssign > 0 ? `${toAssign} à attribuer` : 'complet')}`}
            </Kick>
            {lines.map((line) => (
              <LineCard
                key={`${lineKey(line)} ${ds(line.extra)}`}
                line={line}
                element={elementOf(unit, line)}
                teachers={teachers}
                onAssign={manages && isObject(coverage.cohort) && (() => void assign(unit, line))}
              />
            ))}
          </Unit>
        )}
      </LongList>
    </DScroll>
  );
}

/**
 * Label L1, track Info and semesters 1 and 2 read "L1 · Info · S1, S2".
 */
function promotionLine(cohort: { label?: unknown; trackName?: unknown; shownSemesters?: unknown }): string {
  const semesters = list(cohort.shownSemesters).map((one) => `S${ds(one)}`);
  return joined(ds(cohort.label), ds(cohort.trackName), semesters.join(', '));
}

const Promotion = styled('p')({ margin: 0, color: PK.text2, fontWeight: 700 });

/**
 * The cards share the width equally, and wrap once one would get narrower than its longest word.
 */
const Figures = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: 10,
  '& > *': { flex: '1 1 0', minWidth: 'min-content' },
  color: PK.text3,
  fontSize: 13,
  '& b': { display: 'block', color: PK.ink, fontSize: 22, fontWeight: 800 },
});

/**
 * The zero minimum lets the column shrink below the width of its content, so a long title can't
 * widen the page.
 */
const Unit = styled('section')({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  gap: 10,
  marginTop: 6,
});
