/*
 * Holds the form that connects a device: server, tenant and mode, with the message that guides the
 * person. A search by code and a scanned QR code write into the same fields, and saving passes
 * these to the connection step, then puts back the address it returned. All three go through one
 * action, so a single busy flag and a single error serve them.
 */
import { useState } from 'react';
import type { AppMode } from '../../../core/rules/app_mode';
import { parseConfigQr } from '../../../core/rules/connection';
import type { CertificateProposal } from '../../../core/server/server_trust';
import { useAction } from '../../kit/use_action';
import { useSnack } from '../../navigation/messenger_host';
import { useNavigator } from '../../navigation/navigator';
import { confirmCertificate } from '../../shared/connection/certificate_dialog';
import { connectDevice } from '../../shared/connection/connect_device';
import { scanConfigQr } from '../../shared/connection/scan_page';
import type { AppState } from '../../state/app_state';
import { useShown } from '../../use_shown';
import { useStable } from '../../use_stable';

interface SetupFields {
  server: string;
  tenant: string;
  mode: AppMode;
}

/** The configuration as it is entered by hand. A scan and a search only fill it: `save` alone stores it. */
export function useSetup(app: AppState) {
  const navigator = useNavigator();
  const snack = useSnack();
  const shown = useShown();
  const [fields, setFields] = useState<SetupFields>(() => ({
    server: app.serverUrl ?? '',
    tenant: app.tenant ?? '',
    mode: app.mode ?? 'enseignant',
  }));
  /** What the last scan or search has filled, and what remains to be done. */
  const [info, setInfo] = useState<string | null>(null);
  const { busy, error, run } = useAction();
  const chosenMode = useStable(() => fields.mode);
  // Merges into the latest state, so two changes made in a row both survive.
  const change = (changed: Partial<SetupFields>) => setFields((now) => ({ ...now, ...changed }));

  const save = () =>
    run(async () => {
      const { server, tenant } = fields;
      const connection = {
        server,
        tenant,
        // Read at each access, whereas server and tenant are those of the moment the save began.
        get mode() {
          return chosenMode();
        },
      };
      // Once the screen is gone the answer is false without a dialog: no certificate is approved
      // unasked.
      const approve = async (proposal: CertificateProposal) =>
        shown() && confirmCertificate(navigator, proposal);
      const address = await connectDevice(app, connection, approve);
      // Without an address nothing is announced, and the fields stay as typed.
      if (address === null) return;
      change({ server: address });
      setInfo(null);
      if (shown()) snack.show('Configuration enregistrée.');
    });

  const lookup = () => {
    setInfo(null);
    return run(
      () => app.configuration.findByCode(fields.tenant),
      ({ name, url, code }) => {
        change({ server: url, tenant: code });
        setInfo(
          `Établissement trouvé : ${name}. L’adresse du serveur est remplie : choisissez l’usage de cet appareil, puis « Enregistrer ».`,
        );
      },
    );
  };

  const scan = async () => {
    const scanned = await scanConfigQr(navigator);
    if (scanned === undefined || !shown()) return;
    setInfo(null);
    // Parsing happens inside the action, so a foreign code takes the same path as a failed search
    // or save.
    await run(async () => {
      const link = parseConfigQr(scanned);
      if (!link) throw new Error(FOREIGN_QR_CODE);
      // A link without a mode adds no key here, which leaves the mode already chosen.
      change({ server: link.server, tenant: link.tenant, ...(link.mode && { mode: link.mode }) });
      setInfo(
        'Serveur et établissement remplis depuis le QR code. Choisissez l’usage de cet appareil, puis « Enregistrer ».',
      );
    });
  };

  return { fields, change, info, busy, error, run, save, lookup, scan };
}

const FOREIGN_QR_CODE =
  'Ce QR code n’est pas celui de connexion de l’établissement : demandez la page « Connecter un téléphone » à l’administration.';
