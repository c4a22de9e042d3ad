/*
 * Lists the validated grades of one child, whatever their period, with the date, period, type and
 * coefficient beside a coloured pill. The grades are read from the child's raw data, sorted by day
 * and handed to a list that is told to start with twelve. It takes no summary, so a summary that
 * failed to load leaves this card as it is.
 */
import FactCheck from '@mui/icons-material/FactCheckOutlined';
import { memo } from 'react';
import { inTime } from '../../../../core/rules/days';
import { evaluationType } from '../../../../core/rules/grades';
import type { ChildGrades, Grade } from '../../../../core/server/endpoints/grades';
import { numberOrNull, objects, text } from '../../../../core/server/readers';
import { num } from '../../../format/amounts';
import { dateFr } from '../../../format/dates';
import { ds, joined } from '../../../format/texts';
import { Card2 } from '../../../kit/cards';
import { IconTile } from '../../../kit/icon_tile';
import { FactRow } from '../../../kit/list_row';
import { LongList } from '../../../kit/long_list';
import { Nothing } from '../../../kit/notices';
import { subjectLook } from '../../../shared/subject_look';
import { GradePill } from './grade_pill';

/** All grades of a child, the newest first. */
export const EvaluationsCard = memo(({ child }: { child: ChildGrades }) => {
  // The arguments of `inTime` are swapped on purpose: it compares the other day with this one,
  // which turns its order round and puts the newest first.
  const grades = objects<Grade>(child.grades).sort((one, other) =>
    inTime(text(other.heldOn), text(one.heldOn)),
  );
  // A grade without an id takes its place in the list as key. The title drops a missing subject or
  // name before joining, so no stray dash is left.
  return (
    <Card2 icon={FactCheck} title="Évaluations validées">
      {grades.length === 0 && <Nothing>Aucune évaluation validée.</Nothing>}
      <LongList of={text(child.studentId)} items={grades} first={12}>
        {(grade, place) => (
          <FactRow
            key={ds(grade.id) || place}
            start={<IconTile {...subjectLook(text(grade.subjectName))} size={38} />}
            title={[text(grade.subjectName), text(grade.title)].filter(Boolean).join(' - ')}
            text={joined(
              evaluationType(grade.type),
              dateFr(text(grade.heldOn)),
              text(grade.periodName),
              `coef. ${num(numberOrNull(grade.coefficient))}`,
            )}
            end={<GradePill grade={grade} />}
          />
        )}
      </LongList>
    </Card2>
  );
});
