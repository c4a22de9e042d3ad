/*
 * Loads the published results and shows one semester at a time, with tabs when there are several.
 * The chosen semester is the only state; the tab, the result and the notices are worked out from
 * it at each render. A decided result is preferred to a provisional one, and separate notices
 * cover a semester without a result and an answer without semesters.
 */
import School from '@mui/icons-material/SchoolOutlined';
import WarningAmber from '@mui/icons-material/WarningAmberRounded';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import {
  type PortalResults,
  portalResults,
  type SemesterResult,
} from '../../../../core/server/endpoints/portal_studies';
import { count, isObject, object, objects } from '../../../../core/server/readers';
import { Online } from '../../../exchange/load_frame';
import { ds } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { Scroll } from '../../../kit/layout';
import { AcadInfo, EmptyState, Nothing } from '../../../kit/notices';
import { Tabs2 } from '../../../kit/pill_tabs';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { useIsWide } from '../../../use_is_wide';
import { SemesterHead, SemesterView } from './semester_view';

/** The published results of a student, a semester at a time. */
export function AcadResults({ app }: { app: AppState }) {
  return (
    <Online app={app} title="Notes et crédits" load={portalResults}>
      {(results) => <Results {...results} />}
    </Online>
  );
}

interface Semester {
  semester?: unknown;
  /** Decided by the jury. */
  definitive?: unknown;
  provisional?: unknown;
}

function Results({ semesters, credits, regularization, notes }: PortalResults) {
  const tablet = useIsWide(600);
  const all = objects<Semester>(semesters);
  // Holds the semester's own value, not its tab position, so the choice still fits if the list
  // changes order. Null until a tab is touched.
  const [chosen, setChosen] = useState<unknown>(null);
  // `findIndex` gives -1 when nothing is chosen or the chosen semester is gone, and the maximum
  // turns that into 0, the first tab. With semesters 1 and 2, choosing 2 gives place 1.
  const place = Math.max(
    0,
    all.findIndex(({ semester }) => semester === chosen),
  );
  // Undefined when there are no semesters, which is what brings up the empty state below.
  const shown = all[place];
  // The order matters: the jury's result comes first and hides the provisional one. A value that
  // is not an object is skipped, so `result` is undefined when neither is published.
  const result = [shown?.definitive, shown?.provisional].find(isObject<SemesterResult>);
  const reasons = objects<{ reason?: unknown }>(regularization).map(({ reason }) => ds(reason));
  // These credits belong to the whole answer, so the figure stays the same from one tab to the
  // next.
  const { acquired, total } = object<{ acquired?: unknown; total?: unknown }>(credits);
  return (
    <Scroll>
      {tablet && result && <SemesterHead result={result} />}
      {reasons.length > 0 && (
        <AcadInfo icon={WarningAmber} data-testid="acad-res-regulariser">
          <b>Inscription aux UE à régulariser</b>
          <br />
          {`${reasons.join(' ')} Adressez-vous à la scolarité : aucun résultat ni crédit n’est enregistré pour cela avant la régularisation.`}
        </AcadInfo>
      )}
      {all.length > 1 && (
        <div style={{ marginBottom: 12 }}>
          <Tabs2
            filled
            items={all.map(({ semester }) => [`S${ds(semester)}`, 0])}
            selected={place}
            onSelect={(at) => setChosen(all[at]!.semester)}
          />
        </div>
      )}
      {result && <SemesterView result={result} />}
      {shown && !result && <Nothing>Aucun résultat publié pour le moment</Nothing>}
      {shown && (
        <Credits>
          Crédits acquis
          <b>{`${count(acquired)} / ${ds(total, '-')}`}</b>
        </Credits>
      )}
      {!shown && (
        <EmptyState
          icon={School}
          title="Aucun résultat publié pour le moment"
          text={ds(object<{ none?: unknown }>(notes).none)}
          data-testid="acad-res-empty"
        />
      )}
    </Scroll>
  );
}

const Credits = styled(Panel)({
  display: 'flex',
  justifyContent: 'space-between',
  gap: 8,
  marginTop: 14,
  color: PK.ink,
});
