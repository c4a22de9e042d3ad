/*
 * Sums up one child in a card: photo, class and today's attendance at the top, then up to four
 * tiles. The rights on the child decide which tiles appear, and each tile picks its own figures
 * from the child's overview or from the family's shared reads. A dash stands for a figure that is
 * not known, so that it can't be mistaken for a zero.
 */
import AccountBalanceWallet from '@mui/icons-material/AccountBalanceWalletOutlined';
import ArrowForward from '@mui/icons-material/ArrowForward';
import Assignment from '@mui/icons-material/AssignmentOutlined';
import EventAvailable from '@mui/icons-material/EventAvailableOutlined';
import School from '@mui/icons-material/SchoolOutlined';
import TrendingDown from '@mui/icons-material/TrendingDown';
import TrendingUp from '@mui/icons-material/TrendingUp';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { kidLabel } from '../../../../core/rules/children';
import { addDaysIso } from '../../../../core/rules/days';
import type { ChildOverview, Presences, Results } from '../../../../core/server/endpoints/family';
import type { HomeworkLesson } from '../../../../core/server/endpoints/homework';
import { count, numberOrNull, object, objects, text } from '../../../../core/server/readers';
import { num } from '../../../format/amounts';
import { ds, joined } from '../../../format/texts';
import { Card2 } from '../../../kit/cards';
import { wholeWords } from '../../../kit/cut_text';
import { Grid } from '../../../kit/layout';
import { TodayMark } from '../../../shared/attendance/today_mark';
import { KidPhoto } from '../../../shared/children/kid_photo';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import { type FamilyHome, followsPresences, opens } from './family_home';
import { FigureTile } from './figure_tile';
import { payStatusOf } from './pay_status';
import { PayTag } from './pay_tag';
import { presenceCount } from './presence_figures';

interface KidCardProps {
  app: AppState;
  child: ChildOverview;
  home: FamilyHome;
  /** Opens the presences of the child. */
  onDetail: (studentId: string) => void;
}

/** A child at a glance: at school or not today, then the figures that the school opens to this family. */
export function KidCard({ app, child, home, onDetail }: KidCardProps) {
  // The same text form of the id keys the maps in `home`, so look children up with this and not
  // with the raw field.
  const studentId = text(child.studentId);
  const label = kidLabel(child);
  // The detail button and the presence tile follow different rules: the button goes by the
  // attendance answer when that has entries, the tile by the right in the overview. One may
  // therefore appear without the other.
  return (
    <Card2 data-testid={`kid-card-${studentId}`}>
      <Head>
        <KidPhoto app={app} studentId={studentId} name={label} hasPhoto={child.hasPhoto === true} size={64} />
        <div>
          <h3>{label}</h3>
          <small>{classLine(child)}</small>
          <TodayMark dated today={home.days.get(studentId)} />
        </div>
        {followsPresences(home, child) && (
          <Button variant="outlined" endIcon={<ArrowForward />} onClick={() => onDetail(studentId)}>
            Voir le détail
          </Button>
        )}
      </Head>
      <Grid minTile={180} gap={8} most={4}>
        {opens(child, 'notes') && <AverageTile child={child} />}
        {opens(child, 'presences') && <PresenceTile child={child} />}
        {opens(child, 'notes') && <HomeworkTile home={home} studentId={studentId} />}
        {opens(child, 'finances') && <PaymentTile home={home} studentId={studentId} />}
      </Grid>
    </Card2>
  );
}

/**
 * Server codes and the names shown for them; a code that is not listed is displayed as it came.
 */
const cycles = new Map([
  ['PRIMAIRE', 'Primaire'],
  ['COLLEGE', 'Collège'],
  ['LYCEE', 'Lycée'],
  ['MATERNELLE', 'Maternelle'],
]);

/**
 * With a class code and the cycle COLLEGE, the line holds the code and 'Cycle Collège'. Either
 * part may be missing, and the fallback shows when nothing is left.
 */
function classLine({ classCode, cycle }: ChildOverview): string {
  const named = text(cycle) && `Cycle ${cycles.get(text(cycle)) ?? text(cycle)}`;
  return joined(text(classCode), named) || 'Classe non renseignée';
}

function AverageTile({ child }: { child: ChildOverview }) {
  // Reading through `object` at both levels lets a child without results end up with a null mark
  // instead of an error.
  const { average, trend, rank, of, periodName } = object<Results>(object(child.results).latest);
  const mark = numberOrNull(average);
  const tile = { icon: School, color: '#7C3AED', label: 'Moyenne générale' };
  // The test is for null, not for a falsy value, because 0 is a real average.
  if (mark === null) return <FigureTile {...tile} value="-" sub="Bulletin à venir" />;
  // A rank of 3 in a class of 28 reads '3 sur 28'; without a rank the name of the period takes its
  // place.
  const sub = rank ? `${ds(rank)} sur ${ds(of)}` : text(periodName);
  // Only a rise or a fall gets an arrow; any other trend leaves the number alone.
  const value = (
    <>
      {`${num(mark)} / 20`}
      {trend === 'HAUSSE' && <TrendingUp titleAccess="en hausse" sx={{ color: StatusColors.confirmeFg }} />}
      {trend === 'BAISSE' && <TrendingDown titleAccess="en baisse" sx={{ color: StatusColors.alerteFg }} />}
    </>
  );
  return <FigureTile {...tile} value={value} sub={sub} />;
}

/**
 * Rate and day count are judged apart: the rate may be a dash by itself, and the line below says
 * that no roll call exists when the year counts no days.
 */
function PresenceTile({ child }: { child: ChildOverview }) {
  const year = object<Presences>(object(child.attendance).year);
  const rate = numberOrNull(year.rate);
  return (
    <FigureTile
      icon={EventAvailable}
      color="#2563EB"
      label="Présences"
      value={rate === null ? '-' : `${rate} %`}
      sub={count(year.days) > 0 ? presenceCount(year) : 'Aucun appel enregistré'}
    />
  );
}

interface TileOfChildProps {
  home: FamilyHome;
  studentId: string;
}

/**
 * Counts the lessons due from today to seven days ahead, both ends included: on 2025-10-10 that
 * runs to 2025-10-17. ISO days compare correctly as plain strings.
 */
function HomeworkTile({ home: { homework, today }, studentId }: TileOfChildProps) {
  // Undefined when homework was not asked for this child, null when the read failed. Both give a
  // dash, while an answer with nothing due gives 0.
  const answer = homework.get(studentId);
  const last = addDaysIso(today, 7);
  const due = objects<HomeworkLesson>(answer?.lessons).map(({ dueOn }) => text(dueOn));
  const soon = due.filter((day) => today <= day && day <= last).length;
  return (
    <FigureTile
      icon={Assignment}
      color="#4F46E5"
      label="Devoirs"
      value={answer ? soon : '-'}
      sub="à faire cette semaine"
    />
  );
}

/**
 * Amount and due date are joined by a newline, and the missing ones are dropped first. With no
 * status the text is empty, so the tile leaves out that line.
 */
function PaymentTile({ home, studentId }: TileOfChildProps) {
  const status = payStatusOf(home, studentId);
  return (
    <FigureTile
      icon={AccountBalanceWallet}
      color="#16A34A"
      label="Paiements"
      value={status ? <PayTag status={status} /> : '-'}
      sub={[status?.amount, status?.due].filter(Boolean).join('\n')}
    />
  );
}

/**
 * The automatic left margin pushes the button to the far edge, and wrapping lets it drop below the
 * name on a narrow card.
 */
const Head = styled('header')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 12,
  marginBottom: 14,
  '& > div': wholeWords,
  '& h3': { margin: 0, color: PK.ink, fontSize: 17, fontWeight: 800, lineHeight: 1.25 },
  '& small': { display: 'block', color: PK.muted, fontSize: 13 },
  '& > button': { flex: 'none', marginLeft: 'auto' },
});
