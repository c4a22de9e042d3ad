/*
 * Offers two ways on to someone whose phone already has a code. Changing it only moves the shared
 * enrolment to its password step, so the code in force is untouched until a new one goes through.
 * Giving it up is left to the caller through onDisable.
 */
import Button from '@mui/material/Button';
import { PageIntro } from '../../kit/headings';
import { MInfo } from '../../kit/notices';
import type { CodeEnrolment } from './code_enrolment';

/** What can be done with the code that this phone already has. */
export function ActiveCode({ enrolment, onDisable }: { enrolment: CodeEnrolment; onDisable: () => void }) {
  // The enrolment is mutated in place, so this value is only as fresh as the last render that its
  // notification caused.
  const { busy } = enrolment;
  return (
    <>
      <PageIntro
        title="Code de déverrouillage"
        text="Le code est activé sur ce téléphone. Vous ouvrez l’application avec vos 6 chiffres, sans retaper votre mot de passe."
      />
      <MInfo kind="info" data-testid="quick-unlock-active">
        Après 5 codes faux, le code est désactivé et votre mot de passe est demandé. Ne donnez votre code à
        personne.
      </MInfo>
      <Button
        variant="contained"
        fullWidth
        data-testid="quick-unlock-change"
        disabled={busy}
        onClick={() => enrolment.set({ step: 'password', error: null })}
        sx={{ margin: '16px 0 10px' }}
      >
        Changer de code
      </Button>
      <Button
        variant="outlined"
        fullWidth
        data-testid="quick-unlock-disable"
        loading={busy}
        onClick={onDisable}
      >
        Désactiver le code
      </Button>
    </>
  );
}
