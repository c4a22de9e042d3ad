/*
 * Draws the panel for the lesson under way or the next one, with the caller's `below` content
 * under it. shownClass picks the lesson from the shared board and the given time, and the heading
 * and the box both follow from that one result. Where there is none, the box holds a progress bar
 * during loading, and afterwards a sentence that says why.
 */
import Schedule from '@mui/icons-material/Schedule';
import LinearProgress from '@mui/material/LinearProgress';
import type { ReactNode } from 'react';
import { SeeAll } from '../../../../kit/buttons';
import { Panel } from '../../../../kit/cards';
import { Section } from '../../../../kit/headings';
import { Nothing } from '../../../../kit/notices';
import { shownClass } from '../board/shown_class';
import type { SharedBoard } from '../board/use_teacher_board';
import { ClassBox, ClassNow, type ClassNowProps } from './class_now';

interface NowCardProps extends Pick<ClassNowProps, 'app' | 'now' | 'classes' | 'onRoll' | 'onLessons'> {
  shared: SharedBoard;
  onWeek: () => void;
  /** Today's roll calls. */
  below: ReactNode;
}

/** The class under way or the next one, and the roll calls of the day. */
export function NowCard({ shared: { board, loading }, onWeek, below, ...given }: NowCardProps) {
  // A board that is already there is set aside while `loading`, so the bar takes the place of its
  // lesson and the heading falls back to the next-lesson wording.
  const shown = board && !loading ? shownClass(board, given.now) : null;
  return (
    <Panel data-testid="bloc-maintenant">
      <Section
        icon={Schedule}
        title={shown?.underWay ? 'En cours' : 'Mon prochain cours'}
        trailing={<SeeAll label="Ma semaine" onTap={onWeek} />}
      />
      {board && shown ? (
        <ClassNow {...given} board={board} shown={shown} />
      ) : (
        <ClassBox>
          {loading ? (
            <LinearProgress aria-label="Chargement" sx={{ flex: 1, height: 2 }} />
          ) : (
            <NoClass told={board?.weeksRead.size === 2} />
          )}
        </ClassBox>
      )}
      <div style={{ marginTop: 10 }}>{below}</div>
    </Panel>
  );
}

/** Weeks that the school has not `told` may have classes. */
function NoClass({ told }: { told: boolean }) {
  // `told` needs both weeks read. With one of the two, the size is 1 and the timetable is called
  // unavailable, since a lesson could stand in the other week; without a board the comparison is
  // false as well.
  if (!told) return <Nothing>Emploi du temps indisponible pour le moment.</Nothing>;
  return (
    <Nothing data-testid="aucun-cours">
      Aucun cours à venir dans votre emploi du temps publié (cette semaine et la suivante).
    </Nothing>
  );
}
