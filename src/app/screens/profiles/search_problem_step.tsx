/*
 * Shows why the search for an establishment failed and offers two ways on: correct the code and
 * retry, or scan the QR code. The step keeps no state of its own: what is typed goes to the
 * addition through choose(), and retry() and scan() are called on that same object.
 */
import ApartmentOutlined from '@mui/icons-material/ApartmentOutlined';
import QrCode2 from '@mui/icons-material/QrCode2';
import { MBtn } from '../../kit/buttons';
import { MInfo } from '../../kit/notices';
import { WelcomeField } from '../../shared/welcome/welcome_field';
import type { SearchProblem } from './addition_texts';
import type { ProfileAddition } from './profile_addition';
import { StepForm } from './step_form';

/**
 * The title and the text of the problem go into the notice at the top, its hint under the field.
 */
interface SearchProblemStepProps {
  addition: ProfileAddition;
  problem: SearchProblem;
}

/** Stays until an establishment is found. */
export function SearchProblemStep({ addition, problem }: SearchProblemStepProps) {
  // The field shows the tenant held by the addition, so it opens with the code that was searched
  // for, ready to be corrected.
  const { tenant, busy } = addition;
  // The form stays on the first step, since no establishment has been found yet.
  return (
    <StepForm current={0}>
      <MInfo kind="bad" title={problem.title} data-testid="add-error">
        {problem.text}
      </MInfo>
      <WelcomeField
        data-testid="add-code"
        label="Code de l’établissement"
        icon={ApartmentOutlined}
        enterKeyHint="search"
        state="error"
        problem={problem.hint}
        problemTestId="add-field-error"
        value={tenant}
        onChange={(typed) => addition.choose({ tenant: typed })}
      />
      <p>
        Le plus sûr : scanner le QR code de l’établissement, l’adresse et le code se remplissent tout seuls.
      </p>
      <MBtn
        secondary
        data-testid="add-scan"
        label="Scanner le QR code"
        icon={QrCode2}
        onTap={!busy && (() => void addition.scan())}
      />
      <footer>
        <MInfo kind="warn" title="Profil déjà présent ?">
          Si vous avez déjà ce profil, l’application vous le signale et l’ouvre au lieu d’en créer un
          deuxième.
        </MInfo>
        <MBtn
          submit
          data-testid="add-retry"
          label="Réessayer"
          busy={busy}
          onTap={() => void addition.retry()}
        />
      </footer>
    </StepForm>
  );
}
