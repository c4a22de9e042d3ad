/*
 * Shows the teacher what the server knows of the day's late pupils and early exits. When the
 * answer says there is no school, one sentence takes the place of everything else; otherwise two
 * tiles give the figures and rows below name some of the pupils. The tiles read the server's
 * counters while the rows read its lists, so a tile may well count more than the rows under it
 * show.
 */
import DirectionsWalk from '@mui/icons-material/DirectionsWalk';
import Logout from '@mui/icons-material/Logout';
import Schedule from '@mui/icons-material/Schedule';
import WarningAmber from '@mui/icons-material/WarningAmber';
import { styled } from '@mui/material/styles';
import type {
  EarlyExit,
  LateAndExits,
  LateAndExitsCounters,
  LatePupil,
} from '../../../../core/server/endpoints/teacher';
import { count, numberOrNull, object, objects, text } from '../../../../core/server/readers';
import { joined, listedName } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { StatTile } from '../../../kit/figures/stat_tiles';
import { Section } from '../../../kit/headings';
import { FactRow } from '../../../kit/list_row';
import { Nothing } from '../../../kit/notices';
import { linec, tonec } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';

/**
 * The exits are filtered before they are cut, so authorised ones never use up a place: of five
 * exits with two unauthorised, both of those are listed.
 */
const MOST_EXITS = 3;
const MOST_LATE = 4;

const AMBER = { iconColor: tonec('#B45309'), borderColor: linec('#FBE3BD') };
const BLUE = { iconColor: tonec('#2563EB'), borderColor: linec('#DBE6FE') };
const RED = { iconColor: tonec('#B42318'), borderColor: linec('#FBD5D5') };

/** Who came late today, and who left early. */
export function LateExitsCard({ answer }: { answer: LateAndExits }) {
  return (
    <Panel data-testid="card-late-exits">
      <Section icon={DirectionsWalk} title="Retards et sorties du jour" />
      {answer.schoolDay === false ? (
        <Nothing>{text(answer.note) || 'Pas de cours aujourd’hui.'}</Nothing>
      ) : (
        <Today answer={answer} />
      )}
    </Panel>
  );
}

function Today({ answer }: { answer: LateAndExits }) {
  const counters = object<LateAndExitsCounters>(answer.counters);
  // Decides both the colour and the words of the exits tile: 0 gives blue and "toutes autorisées",
  // 2 gives red and "2 sans autorisation".
  const unauthorized = count(counters.exitsUnauthorized);
  // Kept whole, authorised exits included, because the notice at the bottom tests this list and
  // not the rows. A day with authorised exits alone shows neither a row nor the words that nothing
  // happened.
  const exits = objects<EarlyExit>(answer.exits);
  const late = objects<LatePupil>(answer.late);
  return (
    <>
      <Tiles>
        <StatTile
          {...AMBER}
          icon={Schedule}
          label="Retards"
          value={String(count(counters.late))}
          sub={`${count(counters.lateStudents)} élève(s)`}
        />
        <StatTile
          {...(unauthorized < 1 ? BLUE : RED)}
          icon={Logout}
          label="Sorties anticipées"
          value={String(count(counters.exits))}
          sub={unauthorized < 1 ? 'toutes autorisées' : `${unauthorized} sans autorisation`}
        />
      </Tiles>
      {exits
        .filter(({ kind }) => kind === 'SANS_AUTORISATION')
        .slice(0, MOST_EXITS)
        .map((exit) => (
          <FactRow
            key={`${nameOf(exit)} ${exit.time}`}
            start={<WarningAmber sx={{ color: StatusColors.alerteFg }} />}
            title={nameOf(exit)}
            text={`Sortie sans autorisation à ${text(exit.gateTime) || text(exit.time)}`}
          />
        ))}
      {late.slice(0, MOST_LATE).map((pupil) => (
        <FactRow
          key={`${nameOf(pupil)} ${pupil.time}`}
          start={<Schedule sx={{ color: StatusColors.surveillerFg }} />}
          title={nameOf(pupil)}
          text={lateLine(pupil)}
        />
      ))}
      {exits.length === 0 && late.length === 0 && (
        <Nothing>Aucun retard ni sortie anticipée pour le moment.</Nothing>
      )}
    </>
  );
}

/**
 * Serves as the title of a row and as the first half of its key; the time completes the key, which
 * tells apart two entries of the same pupil.
 */
const nameOf = (pupil: EarlyExit | LatePupil) => joined(listedName(pupil), text(pupil.classCode));

/**
 * For 08:10, 10 minutes and PORTAIL the parts are "08:10", "10 min" and "portail". An unknown
 * length is handed over as null instead of being written as 0 min, and every source other than
 * PORTAIL reads "appel".
 */
function lateLine({ time, lateMinutes, source }: LatePupil): string {
  const minutes = numberOrNull(lateMinutes);
  return joined(
    text(time),
    minutes === null ? null : `${minutes} min`,
    source === 'PORTAIL' ? 'portail' : 'appel',
  );
}

const Tiles = styled('div')({
  display: 'grid',
  // Side by side where the words have room.
  gridTemplateColumns: 'repeat(auto-fit, minmax(min(100%, 185px), 1fr))',
  gap: 10,
  marginBottom: 10,
});
