/*
 * Draws a bar for each step of the year's registrations, with what is done out of the total, and
 * below them a line of dates to watch. The steps come from `scolPipeline`, in the module of the
 * registrar's list of tasks. `nextDates` builds the line, which is left out when it is empty.
 */
import RouteOutlined from '@mui/icons-material/RouteOutlined';
import { styled } from '@mui/material/styles';
import type { YearMoment } from '../../../../../core/server/endpoints/direction_home';
import type { ScolariteHome } from '../../../../../core/server/endpoints/university_dashboard';
import { count, isObject } from '../../../../../core/server/readers';
import { groupInt } from '../../../../format/amounts';
import { hdm, readIso } from '../../../../format/dates';
import { ds, joined } from '../../../../format/texts';
import { PartBar } from '../../../../kit/figures/part_bar';
import { HomeCard } from '../../../../shared/staff_home/home_card';
import { PK } from '../../../../theme/palette';
import { reregistrationUntil } from '../academy_data';
import { scolPipeline } from '../todo/scolarite_todo';

interface ProceduresCardProps {
  scolarite: ScolariteHome;
  /**
   * Null where the moment of the year is unknown; the line of dates then holds at most the end of
   * the campaign.
   */
  moment: YearMoment | null;
  today: string;
}

/** How far the registrations of the year have come, and which days matter next. */
export function ProceduresCard({ scolarite, moment, today }: ProceduresCardProps) {
  const dates = nextDates(scolarite, moment, today);
  // A step of 30 out of 40 fills its bar to 0.75. With a total of zero the bar is given 0, because
  // the division would give no usable number.
  return (
    <HomeCard icon={RouteOutlined} title="Où en sont les démarches" data-testid="bloc-demarches">
      <Steps>
        {scolPipeline(scolarite).map(({ key, label, done, total }) => (
          <li key={ds(key)}>
            <span>{ds(label)}</span>
            <PartBar part={count(total) > 0 ? count(done) / count(total) : 0} />
            <b>{`${groupInt(count(done))} / ${groupInt(count(total))}`}</b>
          </li>
        ))}
      </Steps>
      {dates && <p>{dates}</p>}
    </HomeCard>
  );
}

/** 12/11 : fin de la campagne de réinscription · 02/12 : examens */
function nextDates(scolarite: ScolariteHome, moment: YearMoment | null, today: string): string {
  const until = reregistrationUntil(scolarite, today);
  // What comes next is unchecked data, hence the test that it is an object and, below, that its
  // date can be read. If either fails, that part drops out and the end of the campaign stands
  // alone.
  const next = isObject<{ from?: unknown; libelle?: unknown }>(moment?.next) ? moment.next : null;
  return joined(
    until && `${hdm(until)} : fin de la campagne de réinscription`,
    next && readIso(ds(next.from)) && `${hdm(ds(next.from))} : ${ds(next.libelle).toLowerCase()}`,
  );
}

/**
 * The label and the bar share the spare width about five to four and wrap on a narrow screen. The
 * numbers are aligned right within a minimum width, so that short ones such as `0 / 0` still line
 * up.
 */
const Steps = styled('ul')({
  margin: 0,
  padding: 0,
  color: PK.ink,
  fontSize: 13,
  listStyle: 'none',
  '& > li': { display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: '2px 10px', padding: '6px 0' },
  '& span': { flex: '5 1 14ch', minWidth: 0 },
  '& > li > div': { flex: '4 1 60px' },
  '& b': { minWidth: 62, textAlign: 'right' },
});
