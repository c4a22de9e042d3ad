/*
 * Lists the lecturers as toggle buttons, each with a name and a line on status and workload. The
 * choice is held by the parent: a tap hands over the whole teacher, and the new selection comes
 * back as `chosen`. `isDoubtful` only changes the colour of the second line, so such a lecturer
 * can still be picked.
 */
import CheckCircle from '@mui/icons-material/CheckCircle';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import type { AvailableTeacher } from '../../../../core/server/endpoints/teaching_coverage';
import { ds } from '../../../format/texts';
import { PK, PRIMARY } from '../../../theme/palette';
import { choiceLine, isDoubtful } from './lecturers';

interface LecturerChoiceProps {
  teachers: readonly AvailableTeacher[];
  /**
   * Null until somebody is chosen, and then no button is pressed.
   */
  chosen: AvailableTeacher | null;
  onChoose: (teacher: AvailableTeacher) => void;
}

/** One of those who could teach. The list scrolls by itself, so that what follows it stays in sight. */
export function LecturerChoice({ teachers, chosen, onChoose }: LecturerChoiceProps) {
  return (
    <Choices role="group" aria-label="Enseignant">
      {teachers.map((one) => {
        // By id and not by object, so the mark survives a reload that builds new teacher objects.
        const selected = one.staffId === chosen?.staffId;
        return (
          <Choice
            key={ds(one.staffId)}
            data-testid={`ens-t-${ds(one.staffId)}`}
            aria-pressed={selected}
            onClick={() => onChoose(one)}
          >
            <span>
              <b>{ds(one.name)}</b>
              <small style={{ color: isDoubtful(one) ? PK.warn : PK.text3 }}>{choiceLine(one)}</small>
            </span>
            {selected && <CheckCircle />}
          </Choice>
        );
      })}
    </Choices>
  );
}

const Choices = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  gap: 8,
  // As high as their words, however many there are.
  gridAutoRows: 'max-content',
  maxHeight: '42vh',
  overflow: 'auto',
});

/**
 * The selected look hangs on `aria-pressed`, so what is seen and what is announced stay in step.
 * Long names break anywhere instead of pushing the check mark out.
 */
const Choice = styled(ButtonBase)({
  justifyContent: 'space-between',
  gap: 10,
  minHeight: 48,
  padding: '10px 12px',
  border: `1px solid ${PK.border}`,
  borderRadius: 12,
  backgroundColor: PK.surface2,
  textAlign: 'left',
  '&[aria-pressed=true]': { borderColor: PRIMARY, backgroundColor: PK.brand50 },
  '& > span:first-of-type': { minWidth: 0, overflowWrap: 'anywhere' },
  '& b': { display: 'block', color: PK.ink, fontSize: 14.5, fontWeight: 800 },
  '& small': { fontSize: 12.5 },
  '& > svg': { flex: 'none', color: PRIMARY },
});
