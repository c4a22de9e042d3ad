/*
 * Asks a person to compare a certificate's fingerprint with the one the establishment shows, and
 * turns the answer into a boolean. The dialog is pushed on the navigator and closes itself with
 * true or false, which is what the waiting caller receives. Nothing is stored or approved here:
 * the caller acts on the answer.
 */
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import type { CertificateProposal } from '../../../core/server/server_trust';
import { DialogFrame } from '../../kit/dialogs/dialog_frames';
import { usePage } from '../../navigation/navigator';
import type { PageStack } from '../../navigation/page_stack';

/** Whether a person found the establishment's certificate to be the right one; leaving the dialog refuses it. */
export async function confirmCertificate(
  navigator: PageStack,
  proposal: CertificateProposal,
): Promise<boolean> {
  // A dialog left without a button gives no value; comparing with `true` makes that a refusal as
  // well.
  return (await navigator.dialog<boolean>(<CertificateDialog proposal={proposal} />)) === true;
}

function CertificateDialog({ proposal }: { proposal: CertificateProposal }) {
  // The type must agree with the one given to `navigator.dialog`, since `close` hands its value
  // over there.
  const page = usePage<boolean>();
  return (
    <DialogFrame
      title="Certificat de l’établissement"
      data-testid="cert-dialog"
      actions={
        <>
          <Button onClick={() => page.close(false)}>Annuler</Button>
          <Button variant="contained" data-testid="cert-approve" onClick={() => page.close(true)}>
            Identique : approuver
          </Button>
        </>
      }
    >
      <Paragraph>
        {`Le serveur demande une connexion sécurisée (${proposal.httpsUrl}). Pour l’autoriser, cet appareil doit approuver le certificat de votre établissement.`}
      </Paragraph>
      <Paragraph>
        Comparez cette empreinte avec celle affichée sur le serveur (raccourci « Exporter le certificat » ou
        page /certificat). Approuvez seulement si elles sont identiques :
      </Paragraph>
      <Fingerprint data-testid="cert-fingerprint">{proposal.fingerprint}</Fingerprint>
    </DialogFrame>
  );
}

const Paragraph = styled('p')({ margin: '0 0 12px', overflowWrap: 'anywhere' });

/**
 * Characters of equal width make the comparison by eye easier, and the text can be selected to be
 * copied.
 */
const Fingerprint = styled('p')({
  margin: 0,
  fontFamily: 'monospace',
  fontWeight: 600,
  userSelect: 'text',
});
