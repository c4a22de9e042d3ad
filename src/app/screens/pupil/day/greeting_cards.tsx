/*
 * Greets the pupil at the top of the day page and tells when the day's classes are over or when
 * there are none. The parts take everything from the PupilDay they are given and keep no state.
 * DayOverBanner hands that day on to DayOver, which sorts out a timetable still awaited, one that
 * failed, a finished day and a day without classes. DoneCard asks hadClasses and reason as DayOver
 * does, so both tell the same case. The styled elements at the end hold the looks and answer to
 * data-big, not to props.
 */
import CheckIcon from '@mui/icons-material/Check';
import FormatQuote from '@mui/icons-material/FormatQuote';
import WbSunny from '@mui/icons-material/WbSunnyOutlined';
import { styled } from '@mui/material/styles';
import { isoDay } from '../../../../core/rules/days';
import { text } from '../../../../core/server/readers';
import { Unavailable } from '../../../exchange/unavailable';
import { longDay } from '../../../format/dates';
import { classeEtSerie, initials, joined } from '../../../format/texts';
import { InitialsDisc } from '../../../kit/initials_disc';
import { alpha, PK, solidc } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import { Illustration } from '../illustration';
import { firstName, hadClasses, reason } from './derived';
import type { PupilDay } from './pupil_day';
import { encouragements, ofDay } from './texts_of_day';
import { GREEN, GREEN_WASH } from './tones';

/**
 * What both greetings take; big changes sizes here, never the words.
 */
interface GreetingProps {
  day: PupilDay;
  big?: boolean;
}

/** The top of a day with classes. */
export function Hello({ day: { me, now }, big = false }: GreetingProps) {
  return (
    <Row data-big={big || undefined}>
      <InitialsDisc initials={initials(`${text(me.firstNames)} ${text(me.lastName)}`)} size={big ? 64 : 52} />
      <div>
        <h1>{`Bonjour, ${firstName(me)}\u00A0! 👋`}</h1>
        <p data-today>
          <span>{joined(longDay(isoDay(now)), classeEtSerie(me))}</span>
        </p>
      </div>
      <Backdrop>
        <Illustration {...picture(me)} height={big ? 120 : 92} />
      </Backdrop>
    </Row>
  );
}

/** The top of the page once the day is over, or without classes. */
export function DayOverBanner({ day, big = false }: GreetingProps) {
  // The encouragement is picked by the page's shared now, not by a clock read here.
  const { me, now } = day;
  return (
    <Banner data-testid="student-banner" data-big={big || undefined}>
      <div>
        <h1>{`Bonjour, ${firstName(me)} ! 👋`}</h1>
        <p data-today>
          <DayOver day={day} />
        </p>
        <Quote>
          <FormatQuote />
          {ofDay(encouragements, now)}
        </Quote>
      </div>
      <Illustration {...picture(me)} height={big ? 250 : 120} />
    </Banner>
  );
}

function DayOver({ day }: { day: PupilDay }) {
  // Problems are settled before hadClasses is asked, so a timetable that could not be read is not
  // told as a day without classes.
  const { problem } = day.lessons;
  if (problem === 'waiting') return <Unavailable problem={problem} />;
  if (problem) return <span>Emploi du temps indisponible pour le moment.</span>;
  // Both lines are chosen as one pair, so the praise can't end up under a day without classes.
  const [fact, word] = hadClasses(day)
    ? ['Ta journée est terminée.', 'Bravo pour tes efforts aujourd’hui !']
    : ['Pas de cours aujourd’hui.', reason(day)];
  return (
    <span>
      {fact}
      <br />
      {word}
    </span>
  );
}

/** The same in a column beside it; nothing while the timetable is not known. */
export function DoneCard({ day }: { day: PupilDay }) {
  if (day.lessons.problem) return null;
  const done = hadClasses(day);
  return (
    <Done data-testid="student-day-over" data-today>
      <div>
        <h2>
          <WbSunny />
          {done ? 'Journée terminée !' : 'Pas de cours aujourd’hui'}
        </h2>
        <p>{done ? 'Tu n’as plus de cours aujourd’hui. Bonne soirée et à demain !' : reason(day)}</p>
      </div>
      <Disc>
        <CheckIcon />
      </Disc>
    </Done>
  );
}

/**
 * Spread into Illustration by both greetings, which add their own height; the sex also ends the
 * test id.
 */
const picture = ({ sex }: PupilDay['me']) => ({ sex, 'data-testid': `student-illustration-${sex}` });

/**
 * Without minWidth: 0 a flex item won't get narrower than its longest word, and a long name would
 * push the picture out. The rule reaches direct div children, which leaves Backdrop, a span, at
 * its own width.
 */
const Row = styled('header')({
  display: 'flex',
  alignItems: 'center',
  gap: 14,
  '& > div': { flex: 1, minWidth: 0 },
  '& h1': { margin: 0, color: PK.ink, fontSize: 24, fontWeight: 800, lineHeight: 1.2, textWrap: 'balance' },
  '& p': { margin: '4px 0 0', color: PK.body },
  '&[data-big] h1': { fontSize: 30 },
});

/**
 * Should Illustration render nothing, :empty hides the plate, whose padding would otherwise show
 * as a blank tinted patch.
 */
const Backdrop = styled('span')({
  flex: 'none',
  padding: '6px 14px 0',
  borderRadius: 18,
  backgroundColor: StatusColors.infoBg,
  '&:empty': { display: 'none' },
  '& > img': { display: 'block' },
});

/**
 * The vertical padding is on the text and not on the banner, so that the picture can stand on the
 * lower edge. Text and picture share the width 3 to 2.
 */
const Banner = styled('header')({
  display: 'flex',
  gap: 12,
  padding: '0 16px',
  borderRadius: 18,
  backgroundColor: alpha(GREEN_WASH, 0.55),
  '& > div': { flex: 3, minWidth: 0, padding: '16px 0' },
  '& > img': { flex: 2, alignSelf: 'flex-end', minWidth: 0, objectFit: 'contain', objectPosition: 'bottom' },
  // A long first name takes the end of the greeting along to the next line.
  '& h1': {
    margin: 0,
    color: PK.ink,
    fontSize: 21,
    fontWeight: 800,
    lineHeight: 1.2,
    textWrap: 'balance',
  },
  '& p': { margin: '6px 0 12px', color: PK.body, lineHeight: 1.45 },
  '&[data-big]': { padding: '0 24px', '& h1': { fontSize: 32 }, '& p': { fontSize: 16 } },
});

const Quote = styled('blockquote')({
  display: 'flex',
  gap: 8,
  margin: 0,
  padding: '10px 12px',
  borderRadius: 14,
  backgroundColor: alpha(PK.surface, 0.7),
  color: PK.ink,
  fontSize: 13.5,
  lineHeight: 1.4,
  '& > svg': { flex: 'none', color: GREEN },
});

const Done = styled('section')({
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  padding: 16,
  borderRadius: 16,
  backgroundColor: alpha(GREEN_WASH, 0.6),
  '& > div': { flex: 1, minWidth: 0 },
  '& h2': { display: 'flex', gap: 8, margin: 0, color: GREEN, fontSize: 17, fontWeight: 800 },
  '& p': { margin: '6px 0 0', color: PK.body, lineHeight: 1.4 },
});

/**
 * With flex: 'none' a long text beside it can't squeeze the circle into an oval.
 */
const Disc = styled('span')({
  display: 'grid',
  placeItems: 'center',
  flex: 'none',
  width: 44,
  height: 44,
  borderRadius: '50%',
  backgroundColor: solidc(GREEN),
  color: '#FFFFFF',
});
