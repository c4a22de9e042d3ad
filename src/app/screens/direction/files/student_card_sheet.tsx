/*
 * Takes a student's card through three views of one sheet: produce the file, confirm the print,
 * then close. `confirmed` and `print` decide which view is drawn, and neither is ever set back, so
 * the sheet only moves forward while it is open. Production and confirmation share one action,
 * hence one busy state and one failure handler, and both write to `problem`. Confirmation needs
 * the batch number that production returned, so it can't come first.
 */
import Check from '@mui/icons-material/Check';
import Print from '@mui/icons-material/PrintOutlined';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { ApiException, errorMessage } from '../../../../core/server/api_exception';
import { confirmBadgePrint, printStudentCard } from '../../../../core/server/endpoints/student_files';
import { joined } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { SheetFrame } from '../../../kit/dialogs/dialog_frames';
import { MInfo } from '../../../kit/notices';
import { useAction } from '../../../kit/use_action';
import { usePage } from '../../../navigation/navigator';
import { useOpenDownloaded } from '../../../shared/file_preview/open_downloaded';
import type { AppState } from '../../../state/app_state';
import { PK, PRIMARY } from '../../../theme/palette';

interface StudentCardSheetProps {
  app: AppState;
  badgeId: string;
  name: string;
  /**
   * May be empty: the line under the title then holds the name without "n°".
   */
  number: string;
}

/** Prints a student's card: the school makes it, the device opens it, and the person says that it came out well. */
export function StudentCardSheet({ app, badgeId, name, number }: StudentCardSheetProps) {
  const page = usePage();
  const open = useOpenDownloaded(app);
  /** What the school made, with the number that it goes by there. */
  const [print, setPrint] = useState<{ batchId: string | null } | null>(null);
  // Looked at before `print`, which stays set, so the last view replaces the one with the confirm
  // button.
  const [confirmed, setConfirmed] = useState(false);
  const [problem, setProblem] = useState('');
  const sending = useAction((failure) => {
    // Whether a print exists tells which of the two requests failed: none yet means production,
    // otherwise confirmation. This wording serves only for failures that aren't an ApiException,
    // as those bring their own message.
    const otherwise = print
      ? 'Confirmation impossible pour le moment : la carte reste « à imprimer ».'
      : 'La carte n’a pas pu être produite pour le moment.';
    setProblem(failure instanceof ApiException ? failure.message : otherwise);
  });

  const produce = () => {
    // Clears the message of an earlier attempt, so that it doesn't stay on screen during the new
    // one.
    setProblem('');
    return sending.run(
      () => printStudentCard(app.api!, badgeId),
      ({ file, batchId }) => {
        // Kept before the file is opened: a device that can't open it still leaves the sheet at
        // the confirmation, and nobody has to produce the card again.
        setPrint({ batchId });
        // Opening isn't part of the action: the card already exists, so a failure here gets its
        // own sentence instead of the one for a failed production. It shows in the second view.
        open(file).catch((failure: unknown) =>
          setProblem(`La carte est produite mais ne s’ouvre pas sur cet appareil : ${errorMessage(failure)}`),
        );
      },
    );
  };
  // Takes the number as an argument because `print.batchId` may be null; the button that calls
  // this is drawn only when it isn't.
  const confirm = (batchId: string) => {
    setProblem('');
    return sending.run(
      () => page.tries(confirmBadgePrint(app.api!, batchId)),
      () => setConfirmed(true),
    );
  };

  // Shared by the first two views. With no problem this is an empty string, for which React draws
  // nothing.
  const failed = problem && (
    <MInfo kind="bad" data-testid="carte-erreur">
      {problem}
    </MInfo>
  );
  // In the second view "Plus tard" gets false instead of a handler while a confirmation runs, so
  // that button doesn't close the sheet in the middle of a request.
  return (
    <SheetFrame title="Imprimer la carte d’étudiant">
      <Whose>{joined(name, number && `n° ${number}`)}</Whose>
      {confirmed ? (
        <Steps>
          <MInfo kind="info" title="Impression confirmée" data-testid="carte-confirmee">
            La carte passe à l’état « imprimée » et pourra être remise à l’étudiant.
          </MInfo>
          <MBtn label="Fermer" color={PRIMARY} onTap={() => page.close()} data-testid="carte-fermer" />
        </Steps>
      ) : print ? (
        <Steps>
          <MInfo kind="info" data-testid="carte-produite">
            {print.batchId === null
              ? 'Le fichier est produit, mais le serveur n’a pas indiqué le numéro du tirage : confirmez l’impression depuis l’ordinateur.'
              : 'Une fois la carte sortie de l’imprimante et vérifiée, confirmez l’impression. Sans confirmation, la carte reste « à imprimer ».'}
          </MInfo>
          {failed}
          {print.batchId !== null && (
            <MBtn
              icon={Check}
              color={PRIMARY}
              label={sending.busy ? 'Confirmation…' : 'Confirmer l’impression'}
              busy={sending.busy}
              onTap={() => void confirm(print.batchId!)}
              data-testid="carte-confirmer"
            />
          )}
          <MBtn
            secondary
            color={PRIMARY}
            label="Plus tard"
            onTap={!sending.busy && (() => page.close())}
            data-testid="carte-plus-tard"
          />
        </Steps>
      ) : (
        <Steps>
          <MInfo kind="info">
            Carte seule, recto et verso, au format PDF : elle s’ouvre avec le lecteur du téléphone (impression
            ou partage). Toute réimpression invalide l’ancien tirage : seul le dernier QR code est accepté aux
            points de contrôle.
          </MInfo>
          {failed}
          <MBtn
            icon={Print}
            color={PRIMARY}
            label={sending.busy ? 'Production…' : 'Produire la carte (PDF)'}
            busy={sending.busy}
            onTap={() => void produce()}
            data-testid="carte-produire"
          />
        </Steps>
      )}
    </SheetFrame>
  );
}

/**
 * Lets a long name without spaces break instead of overflowing the sheet.
 */
const Whose = styled('p')({ margin: '4px 0 12px', color: PK.text3, overflowWrap: 'anywhere' });

const Steps = styled('div')({ display: 'grid', gap: 10 });
