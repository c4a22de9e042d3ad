/*
 * Shows the lecturer the month in progress as one card, drawn from the record passed in, with no
 * state or request of its own. The statement in progress decides the body: with one, three figures
 * appear and, below them, the line of equivalences; without one, a notice takes their place. The
 * figures come from the statement, but the equivalences come from the record's rate.
 */
import Schedule from '@mui/icons-material/ScheduleOutlined';
import { styled } from '@mui/material/styles';
import type { CurrentStatement, LecturerRecord } from '../../../../../core/server/endpoints/lecturer';
import { isObject, object } from '../../../../../core/server/readers';
import { hoursText } from '../../../../format/amounts';
import { ds } from '../../../../format/texts';
import { Card2 } from '../../../../kit/cards';
import { Tag } from '../../../../kit/marks';
import { Nothing } from '../../../../kit/notices';
import { violetTone } from '../../../../shared/academy_tone';
import { inkc, PK, PRIMARY } from '../../../../theme/palette';
import { equivalenceLine } from './statement_words';

/** The hours of the month in progress, and what they count. */
export function MonthCard({ me }: { me: LecturerRecord }) {
  // Anything but an object counts as no statement, so the title falls back to "Ce mois-ci" and the
  // notice is shown.
  const current = isObject<CurrentStatement>(me.current) ? me.current : null;
  // A rate with CM at 1.5 and TD at 1 gives "CM × 1,5 · TD × 1". With no readable factor the text
  // is empty, and the whole paragraph goes, its "exemple" tag included.
  const equivalences = equivalenceLine(me.rate);
  return (
    <Card2 icon={Schedule} title={ds(current?.periodLabel) || 'Ce mois-ci'} data-testid="vac-month">
      {current ? (
        <>
          <Figures>
            <Figure label="Heures" value={hoursText(object<{ hours?: unknown }>(current.totals).hours)} />
            <Figure label="Éq. TD" value={hoursText(current.eqTd)} />
            <Figure label="Brut" value={ds(current.amountLabel, '-')} />
          </Figures>
          {equivalences && (
            <Equivalences>
              {equivalences}
              {object<{ example?: unknown }>(me.rate).example === true && (
                <Tag label="exemple" tone={violetTone} />
              )}
            </Equivalences>
          )}
        </>
      ) : (
        <Nothing>
          Aucun état de service préparé : vos séances confirmées y seront comptées à la fin du mois.
        </Nothing>
      )}
    </Card2>
  );
}

function Figure({ label, value }: { label: string; value: string }) {
  return (
    <div>
      <dt>{label}</dt>
      <dd>{value}</dd>
    </div>
  );
}

/**
 * The borders are set on the direct div children, so each Figure must keep a div as its root.
 */
const Figures = styled('dl')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: 8,
  margin: 0,
  '& > div': {
    flex: '1 1 auto',
    padding: 10,
    border: `1px solid ${PK.line}`,
    borderRadius: 12,
  },
  '& dt': { color: PK.muted, fontSize: 12 },
  '& dd': { margin: 0, color: inkc(PRIMARY), fontSize: 20, fontWeight: 800 },
});

const Equivalences = styled('p')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 8,
  margin: '10px 0 0',
  color: PK.muted,
  fontSize: 12.5,
});
