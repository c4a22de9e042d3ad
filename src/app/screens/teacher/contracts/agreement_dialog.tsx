/*
 * Asks a teacher to confirm their agreement to a contract, repeating its reference, hours and rate
 * just above the button. It sends nothing itself: the answer goes to whoever opened the dialog.
 */
import type { VacationContract } from '../../../../core/server/endpoints/vacation_contracts';
import { text } from '../../../../core/server/readers';
import { hoursOfWork } from '../../../format/amounts';
import { unbroken } from '../../../format/texts';
import { ConfirmDialog } from '../../../kit/dialogs/dialog_frames';

/** Asks for the agreement itself: closes with true once it is given. */
export function AgreementDialog({ contract, notice }: { contract: VacationContract; notice: string }) {
  const { ref, totalHours, hourlyRateLabel } = contract;
  // An empty label would leave a hole in the sentence, so a dash stands in its place: '- de
  // l’heure'.
  const rate = text(hourlyRateLabel) || '-';
  return (
    <ConfirmDialog
      title="Donner mon accord"
      text={
        <>
          <p>{notice}</p>
          <strong>
            {unbroken(`Contrat ${text(ref)} · ${hoursOfWork(totalHours)} · ${rate} de l’heure.`)}
          </strong>
        </>
      }
      confirm="J’ai lu le contrat, je donne mon accord"
      testIds={{ confirm: 'vac-confirmer-accord' }}
    />
  );
}
