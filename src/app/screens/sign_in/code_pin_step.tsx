/*
 * Shows the keypad for both entries of a new code, with wording chosen by the enrolment's step.
 * Each sixth digit hands the code to enrolment.complete, which either stores it, compares it or
 * enrols it, and the outcome goes to onDone. When the account has reached its limit of codes, a
 * button that frees the other devices takes the place of the keypad.
 */
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { PageIntro } from '../../kit/headings';
import { MInfo, Waiting } from '../../kit/notices';
import type { CodeEnrolment } from './code_enrolment';
import { PinPad } from './pin_pad';

/**
 * Expect onDone(false) in the normal course too: the first entry of a good code resolves to false,
 * as it only leads to the confirmation.
 */
interface CodePinStepProps {
  enrolment: CodeEnrolment;
  /** Called after each attempt, with whether the code is now active. */
  onDone: (active: boolean) => void;
}

/** The new code, typed twice. */
export function CodePinStep({ enrolment, onDone }: CodePinStepProps) {
  // After a successful enrolment busy stays true, so the waiting sign remains until the parent
  // reacts to onDone(true).
  const { step, pin, busy, error, limitReached } = enrolment;
  return (
    <Step data-testid={`quick-step-${step}`}>
      {step === 'choose' ? (
        <PageIntro
          title="Choisissez votre code"
          text="6 chiffres que vous retiendrez facilement, mais pas 000000 ni 123456."
        />
      ) : (
        <PageIntro title="Tapez le code une deuxième fois" text="Pour être sûr de ne pas vous tromper." />
      )}
      {error !== null && (
        <MInfo kind="bad" data-testid="quick-unlock-error">
          {error}
        </MInfo>
      )}
      {limitReached && (
        <Button
          variant="outlined"
          data-testid="quick-unlock-clear-others"
          disabled={busy}
          onClick={() => void enrolment.replaceOthers().then(onDone)}
        >
          Retirer le code de mes autres appareils, puis l’activer ici
        </Button>
      )}
      {busy ? (
        <Waiting />
      ) : (
        !limitReached && (
          <PinPad
            value={pin}
            onChanged={(typed) => enrolment.typePin(typed)}
            onComplete={(typed) => void enrolment.complete(typed).then(onDone)}
          />
        )
      )}
    </Step>
  );
}

const Step = styled('div')({ display: 'grid', gap: 12 });
