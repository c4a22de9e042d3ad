/*
 * Shows a university student the roll-call results: overall totals first, then a card for each
 * teaching, or a notice when there is no teaching to show. Online loads the absences with
 * portalAbsences and hands them, with a reload function, to Absences. A card reports the day to be
 * justified, and Absences pushes the justification page for it and waits. What that page gives
 * back is folded into the absences through reload, so the cards change without the student leaving
 * the screen.
 */
import EventAvailable from '@mui/icons-material/EventAvailableOutlined';
import InfoOutlined from '@mui/icons-material/InfoOutlined';
import { styled } from '@mui/material/styles';
import {
  type ElementAbsences,
  type PortalAbsences,
  portalAbsences,
} from '../../../../core/server/endpoints/portal_absences';
import { count, object, objects } from '../../../../core/server/readers';
import { Online } from '../../../exchange/load_frame';
import type { Reload } from '../../../exchange/use_page_load';
import { hoursText, pctFr } from '../../../format/amounts';
import { ds } from '../../../format/texts';
import { PageIntro } from '../../../kit/headings';
import { Scroll } from '../../../kit/layout';
import { LongList } from '../../../kit/long_list';
import { Tag } from '../../../kit/marks';
import { AcadInfo, EmptyState } from '../../../kit/notices';
import { useNavigator } from '../../../navigation/navigator';
import { academyTone } from '../../../shared/academy_tone';
import type { WrittenJustification } from '../../../shared/justify/use_justification';
import type { AppState } from '../../../state/app_state';
import { StatusColors } from '../../../theme/status_colors';
import { AcadJustifyPage } from './acad_justify_page';
import { ElementCard } from './element_card';
import { withJustification } from './with_justification';

/** What the roll calls say of a student, teaching by teaching. */
export function AcadAbsencesView({ app }: { app: AppState }) {
  return (
    <Online app={app} title="Mes absences" load={portalAbsences}>
      {(absences, reload) => <Absences app={app} {...absences} reload={reload} />}
    </Online>
  );
}

/**
 * The fields of the loaded answer are spread straight into the props, so totals and elements
 * arrive here under the names the server read uses.
 */
interface AbsencesProps extends PortalAbsences {
  app: AppState;
  reload: Reload<PortalAbsences>;
}

function Absences({ app, totals, elements, reload }: AbsencesProps) {
  const navigator = useNavigator();
  // The promise of push settles when the justification page is done, so the code after it runs
  // with the student back on this screen. The day travels as the text the card passed on.
  const justify = async (day: string) => {
    const sent = await navigator.push<WrittenJustification[]>(<AcadJustifyPage app={app} day={day} />);
    // Without a result nothing is reloaded. Otherwise reduce applies withJustification once for
    // each justification sent, starting from the absences that reload hands over: for two of them
    // it is withJustification(withJustification(read, first), second).
    if (sent) await reload((read) => sent.reduce(withJustification, read));
  };
  // The reader turns the untyped elements into a list, so the length test and LongList below work
  // on the same array.
  const called = objects<ElementAbsences>(elements);
  return (
    <Scroll>
      <PageIntro
        title="Mes absences"
        text="Absences et retards relevés à l’appel de vos séances, par enseignement (ECUE)."
      />
      <Totals totals={object(totals)} />
      {called.length === 0 && (
        <EmptyState
          icon={EventAvailable}
          title="Aucun appel enregistré pour vos séances"
          text="Vos absences et retards apparaîtront ici dès que vos enseignants auront fait l’appel."
          data-testid="abs-empty"
        />
      )}
      <Cards>
        <LongList items={called} first={3}>
          {(element) => (
            <ElementCard
              key={ds(element.elementCode)}
              element={element}
              onJustify={(day) => void justify(day)}
            />
          )}
        </LongList>
      </Cards>
      <AcadInfo icon={InfoOutlined} bg={StatusColors.infoBg} fg={StatusColors.infoFg}>
        Un retard compte comme une présence. Le justificatif est examiné par la scolarité.
      </AcadInfo>
    </Scroll>
  );
}

interface TotalsProps {
  /**
   * The values stay unknown because they come from the server unchecked; count, hoursText and
   * pctFr turn them into something that can be shown.
   */
  totals: { rate?: unknown; absent?: unknown; absenceHours?: unknown; late?: unknown };
}

function Totals({ totals: { rate, absent, absenceHours, late } }: TotalsProps) {
  // Kept as a number because it serves twice, in the label and in the choice of tone: 0 gives the
  // tone of VALIDEE, 2 gives that of REFUSEE. Late arrivals have their own tag and do not weigh on
  // this tone.
  const missed = count(absent);
  return (
    <Chips data-testid="abs-totals">
      <Tag label={`${pctFr(rate)} présent`} tone={academyTone('VALIDEE')} />
      <Tag
        label={`${missed} absence(s) · ${hoursText(absenceHours)}`}
        tone={academyTone(missed === 0 ? 'VALIDEE' : 'REFUSEE')}
      />
      <Tag label={`${count(late)} retard(s)`} tone={academyTone('PROVISOIRE')} />
    </Chips>
  );
}

const Chips = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: 8, marginBottom: 12 });

/**
 * The zero minimum lets the column become narrower than its longest content; a plain 1fr would let
 * a long title push the cards beyond the screen.
 */
const Cards = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  gap: 10,
  marginBottom: 12,
});
