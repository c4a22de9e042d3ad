/*
 * Lists in a sheet the classes and subjects that still lack appreciations, then the note of the
 * school if there is one. The filter is the one behind the row of the panel, so both leave out the
 * same classes.
 */
import { styled } from '@mui/material/styles';
import type { AppreciationsToWrite } from '../../../../core/server/endpoints/teacher';
import { count, text } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { SheetFrame } from '../../../kit/dialogs/dialog_frames';
import { PK } from '../../../theme/palette';
import { appreciationsLeft } from './follow_up_rows';

/** Which appreciations are still to write, class by class. */
export function AppreciationsSheet({ answer }: { answer: AppreciationsToWrite | null }) {
  return (
    <SheetFrame title="Appréciations à rédiger">
      {appreciationsLeft(answer).map(({ classCode, subjectName, toWrite, withGrades, periodName }) => {
        const course = `${ds(classCode)} · ${text(subjectName)}`;
        // With 3 to write, 28 with grades and the second term, this reads "3 sur 28 (Trimestre
        // 2)".
        const left = `${count(toWrite)} sur ${count(withGrades)} (${text(periodName)})`;
        return <Line key={`${course} ${left}`}>{`• ${course} : ${left}`}</Line>;
      })}
      {text(answer?.note) && <Note>{text(answer?.note)}</Note>}
    </SheetFrame>
  );
}

const Line = styled('p')({ margin: '6px 0', color: PK.ink });
const Note = styled('p')({ margin: '10px 0 0', color: PK.muted, fontSize: 12.5 });
