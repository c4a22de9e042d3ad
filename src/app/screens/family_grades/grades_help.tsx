/*
 * Shows a fixed sheet that explains, in French, the evaluation types, the coefficient, the
 * validation of grades and where the official averages are found. It takes no props and reads no
 * data, so its sentences must be changed by hand when the rules they describe change.
 */
import { styled } from '@mui/material/styles';
import { SheetFrame } from '../../kit/dialogs/dialog_frames';
import { PK } from '../../theme/palette';

/** What the words of the page mean. */
export function GradesHelp() {
  return (
    <SheetFrame title="Comprendre les notes">
      <Lines>
        <p>• Interrogation, devoir, composition : le type de l’évaluation, choisi par l’enseignant.</p>
        <p>• Coefficient : le poids de la note dans la moyenne de la matière (coef. 2 compte deux fois).</p>
        <p>
          • Seules les notes validées par l’établissement apparaissent ; une note peut encore être corrigée
          avant validation.
        </p>
        <p>
          • Les moyennes officielles, le rang et les appréciations figurent sur le bulletin de la période.
        </p>
      </Lines>
    </SheetFrame>
  );
}

const Lines = styled('div')({
  color: PK.body,
  lineHeight: 1.5,
  '& > p': { margin: '10px 0 0' },
});
