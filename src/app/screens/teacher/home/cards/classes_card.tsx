/*
 * Lists the teacher's classes as boxes, with the date of the lists they come from. The classes
 * come from the device and the subjects from the board, matched by the code of the class, so the
 * boxes can be used before the board has arrived or without it.
 */
import Groups from '@mui/icons-material/Groups';
import { styled } from '@mui/material/styles';
import { libelle } from '../../../../../core/rules/edition';
import type { LocalClass } from '../../../../../core/sync/reference_items';
import { ddmmhhmm } from '../../../../format/dates';
import { Panel } from '../../../../kit/cards';
import { Section } from '../../../../kit/headings';
import { Nothing } from '../../../../kit/notices';
import { PK } from '../../../../theme/palette';
import type { TeacherBoard } from '../board/teacher_board';
import { ClassBox, type ClassBoxProps } from './class_box';

/**
 * The two props left out differ from box to box and are filled in here; all the others go to each
 * box unchanged.
 */
interface ClassesCardProps extends Omit<ClassBoxProps, 'schoolClass' | 'subjects'> {
  classes: readonly LocalClass[];
  board: TeacherBoard | null;
}

/** The classes whose lists are kept on this device. */
export function ClassesCard({ classes, board, ...given }: ClassesCardProps) {
  const { teacherEdition, referenceStore } = given.app;
  // Missing while there is no store or no date in it; the heading then carries no date.
  const updatedAt = referenceStore?.updatedAt;
  return (
    <Panel data-testid="bloc-classes">
      <Section
        icon={Groups}
        title={`Mes ${libelle(teacherEdition, 'classes')}`}
        trailing={updatedAt && <Updated>{`Listes au ${ddmmhhmm(updatedAt)}`}</Updated>}
      />
      <Boxes>
        {classes.map((schoolClass) => (
          <ClassBox
            key={schoolClass.id}
            {...given}
            schoolClass={schoolClass}
            subjects={board?.subjectsByTarget.get(schoolClass.code)}
          />
        ))}
      </Boxes>
      <Nothing sx={{ fontSize: 13 }}>
        Les listes sont gardées sur l’appareil : l’appel fonctionne sans réseau et part dès que le serveur
        répond.
      </Nothing>
    </Panel>
  );
}

const Updated = styled('small')({ color: PK.muted, fontSize: 12 });

/**
 * One box to a row on narrow screens. From 700 pixels on, boxes start at 260 and may shrink but
 * not grow, so a last one alone doesn't stretch across the row.
 */
const Boxes = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: 10,
  marginBottom: 12,
  '& > *': { flex: '0 0 100%' },
  '@media (min-width: 700px)': { '& > *': { flex: '0 1 260px' } },
});
