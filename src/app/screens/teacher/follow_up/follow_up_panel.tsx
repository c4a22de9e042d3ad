/*
 * Draws what a teacher has left to do as rows with a button each, followed by a card for late
 * exits. The hook supplies what was read, followUpRows turns it into rows, and rowLooks adds the
 * look of each kind. The handler of a row gets the same read as the rows were made from, and the
 * opener holds reload so that the panel can be read again.
 */
import CheckCircle from '@mui/icons-material/CheckCircleOutlineOutlined';
import TaskAlt from '@mui/icons-material/TaskAlt';
import CircularProgress from '@mui/material/CircularProgress';
import { styled } from '@mui/material/styles';
import { isoDay } from '../../../../core/rules/days';
import { schoolClock } from '../../../../core/server/school_clock';
import { Panel } from '../../../kit/cards';
import { Section } from '../../../kit/headings';
import { Tag } from '../../../kit/marks';
import { Nothing } from '../../../kit/notices';
import { TodoRow } from '../../../shared/todo/todo_row';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import type { FollowUp } from './follow_up_load';
import { followUpRows } from './follow_up_rows';
import { LateExitsCard } from './late_exits_card';
import { rowLooks } from './row_looks';
import { useFollowUp } from './use_follow_up';
import { useOpenRow } from './use_open_row';

interface FollowUpPanelProps {
  app: AppState;
  /** When the page around it was last read again. */
  reloadedAt: number;
}

/** What a teacher still has to do, each thing with the button that leads to it. It takes no room until it is known. */
export function TeacherFollowUpPanel({ app, reloadedAt }: FollowUpPanelProps) {
  const { read, reload } = useFollowUp(app, reloadedAt);
  const open = useOpenRow(app, reload);
  if (!read) return null;
  // The day comes from the school clock and decides which evaluations are already due.
  const rows = followUpRows(read, isoDay(schoolClock.now()), app.teacherEdition === 'ACADEMY');
  // Most of what waits for a lecturer is told in a home of their own.
  if (app.academyTeacher && rows.length === 0) return null;
  // From here on the block is drawn even without rows, since waiting, failing and having nothing
  // to do each show something of their own.
  return (
    <>
      <Panel>
        <div data-testid="bloc-a-faire">
          <Section
            icon={TaskAlt}
            title="À faire"
            trailing={rows.length > 0 && <Tag kind="warning" label={String(rows.length)} />}
          />
          {rows.map((row, index) => {
            const { kind, total, evaluationId, ...texts } = row;
            const { testId, ...look } = rowLooks[kind];
            // Several evaluations can have a row at once, so their id is part of the key. Every
            // other kind has one row at most.
            const key = evaluationId === undefined ? testId : `${testId}-${evaluationId}`;
            return (
              <Line key={key}>
                <TodoRow
                  {...look}
                  {...texts}
                  data-testid={key}
                  first={index === 0}
                  trailing={total !== undefined && <Total data-testid="appreciations-total">{total}</Total>}
                  onAction={() => open(row, read)}
                />
              </Line>
            );
          })}
          {read.problem === 'waiting' ? (
            <CircularProgress size={24} aria-label="Chargement" />
          ) : (
            rows.length === 0 && <NothingToDo problem={read.problem} />
          )}
        </div>
      </Panel>
      {read.lateExits && <LateExitsCard answer={read.lateExits} />}
    </>
  );
}

/** Said only once the school has told all of it. */
function NothingToDo({ problem }: Pick<FollowUp, 'problem'>) {
  // The caller shows a spinner for 'waiting', so a problem that gets here is a read that failed.
  if (problem) {
    const offline = problem === 'offline' ? ' hors ligne' : '';
    return <Nothing>{`Indisponible${offline} : rien n’est affiché à la place.`}</Nothing>;
  }
  // Reached with no rows and no problem, so an unread part can't pass for an empty one.
  return (
    <AllDone data-testid="a-faire-vide">
      <CheckCircle />
      Tout est à jour. Rien ne vous attend pour le moment : bonne journée !
    </AllDone>
  );
}

/**
 * The rule is drawn above each row that follows another, so the first has none.
 */
const Line = styled('div')({
  '& + &': { marginTop: 9, paddingTop: 9, borderTop: `1px solid ${PK.line}` },
});

/**
 * Appreciations are the one kind of row that carries a total.
 */
const Total = styled('span')({ color: StatusColors.surveillerFg, fontSize: 20, fontWeight: 800 });

/**
 * The icon keeps its size when the sentence wraps on a narrow screen.
 */
const AllDone = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 10,
  color: PK.body,
  '& > svg': { flex: 'none', color: StatusColors.confirmeFg },
});
