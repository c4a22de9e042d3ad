/*
 * Draws the part of the addition that finds the establishment, by a scan or by a typed code. Taps
 * and keystrokes go to the addition through `choose`, and the button runs `goOn`, which scans,
 * searches or moves on to the sign-in according to what the addition holds. With a directory, a
 * typed code therefore takes two presses: the first finds the establishment and shows its name,
 * the second goes on. Without one, the server's address is asked for as well and a single press is
 * enough.
 */
import ApartmentOutlined from '@mui/icons-material/ApartmentOutlined';
import ArrowForward from '@mui/icons-material/ArrowForward';
import DnsOutlined from '@mui/icons-material/DnsOutlined';
import QrCode2 from '@mui/icons-material/QrCode2';
import { styled } from '@mui/material/styles';
import { schoolInitial } from '../../../core/rules/profiles';
import { MBtn } from '../../kit/buttons';
import { SchoolSquare } from '../../shared/brand';
import { WelcomeField } from '../../shared/welcome/welcome_field';
import { fillc, linec, PK } from '../../theme/palette';
import { OptionTile } from './option_tile';
import type { ProfileAddition } from './profile_addition';
import { StepForm } from './step_form';

/** Finds the establishment of the new profile, by its QR code or by the code that it hands out. */
export function EstablishmentStep({ addition }: { addition: ProfileAddition }) {
  // `found` compares the field, trimmed and in lower case, with the directory's last answer.
  // Changing 'univ-demo' to 'univ-dem' thus hides the confirmation at once, and typing the missing
  // letter again brings it back without a search. `ready` is true for the QR code even with empty
  // fields, since the scan supplies both the address and the code.
  const { find, found, tenant, server, busy, ready, withDirectory } = addition;
  return (
    <StepForm current={0}>
      <p>Comment voulez-vous trouver l’établissement ?</p>
      <OptionTile
        data-testid="add-opt-qr"
        icon={QrCode2}
        title="Scanner le QR code"
        subtitle="Affiché ou imprimé par l’établissement : « Connecter un téléphone »."
        selected={find === 'qr'}
        onTap={() => addition.choose({ find: 'qr' })}
      />
      <OptionTile
        data-testid="add-opt-code"
        icon={ApartmentOutlined}
        title="Saisir le code de l’établissement"
        subtitle="Communiqué par l’administration."
        selected={find === 'code'}
        onTap={() => addition.choose({ find: 'code' })}
      />
      {find === 'code' && (
        <>
          {!withDirectory && (
            <WelcomeField
              data-testid="add-server"
              label="Adresse du serveur"
              icon={DnsOutlined}
              inputMode="url"
              enterKeyHint="next"
              value={server}
              onChange={(typed) => addition.choose({ server: typed })}
            />
          )}
          <WelcomeField
            data-testid="add-code"
            label="Code de l’établissement"
            icon={ApartmentOutlined}
            enterKeyHint="search"
            state={found ? 'confirmed' : null}
            value={tenant}
            onChange={(typed) => addition.choose({ tenant: typed })}
          />
          {found && (
            <Found data-testid="add-found">
              <SchoolSquare letter={schoolInitial(found.name)} color={PK.navy} size={34} />
              <div>
                <strong>{found.name}</strong>
                Établissement trouvé · adresse remplie
              </div>
            </Found>
          )}
        </>
      )}
      <footer>
        <MBtn
          submit
          data-testid="add-continue"
          label="Continuer"
          trailing={ArrowForward}
          busy={busy}
          onTap={ready && (() => void addition.goOn())}
        />
      </footer>
    </StepForm>
  );
}

/**
 * The name is made a block so that it takes a line of its own above the plain text that follows it
 * in the same element.
 */
const Found = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  padding: 12,
  border: `1px solid ${linec('#CFEEDB')}`,
  borderRadius: 14,
  backgroundColor: fillc('#EFFAF3'),
  color: PK.text2,
  fontSize: 12,
  '& strong': { display: 'block', color: PK.ink, fontSize: 14, fontWeight: 700 },
});
