/*
 * Shows the kit's buttons, dialogs, messages, tiles and attachment fields side by side, fed with
 * made-up data. Most presses do nothing; those of the second row open a real dialog, file or
 * message through the hooks at the top of the component. The only state kept here is the
 * attachment chosen in the first field.
 */
import Add from '@mui/icons-material/Add';
import ArrowForward from '@mui/icons-material/ArrowForward';
import Send from '@mui/icons-material/Send';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { Attachment } from '../../core/files/attachment';
import { ApiException } from '../../core/server/api_exception';
import { useWords } from '../exchange/use_words';
import { ActionTile } from '../kit/action_tile';
import { MBtn, Primary, SeeAll } from '../kit/buttons';
import { DetailFrame, useShowDetail } from '../kit/dialogs/detail_frame';
import { ConfirmDialog } from '../kit/dialogs/dialog_frames';
import { showOnComputer } from '../kit/dialogs/on_computer';
import { ReasonDialog } from '../kit/dialogs/reason_dialog';
import { AttachmentField } from '../kit/fields/attachment_field';
import { AdaptiveGrid, Grid } from '../kit/layout';
import { useSnack } from '../navigation/messenger_host';
import { useNavigator } from '../navigation/navigator';
import { useOpenDownloaded } from '../shared/file_preview/open_downloaded';
import { HeaderAvatar } from '../shared/profiles/header_avatar';
import { sampleApp } from './sample_app';

/**
 * Passed where a sample needs a handler to be given but has nothing to do.
 */
const nothing = () => {};
/**
 * The bytes are all zero: the samples need a name and a size, not a file that can be read.
 */
const file = (name: string, size: number) => new Attachment(name, new Uint8Array(size));
/**
 * Stands in for the device's file chooser and camera, and answers at once. The document of 240,000
 * bytes keeps within the 1.5 MB that the field's hint announces; the photo of 1,900,000 goes
 * beyond it, so both cases can be tried from one field.
 */
const picker = {
  pickFile: async () => file('Certificat médical.pdf', 240_000),
  takePhoto: async () => file('photo.jpg', 1_900_000),
};

/**
 * Made in memory, so that the button "Fichier" has something to open without a download. The
 * encoder writes UTF-8, where the "é" takes two bytes.
 */
const LETTER = {
  bytes: new TextEncoder().encode('Chers parents, la réunion a lieu mardi.'),
  fileName: 'lettre.txt',
  mimeType: 'text/plain',
};

export function ActionSamples() {
  const navigator = useNavigator();
  const snack = useSnack();
  const showDetail = useShowDetail();
  const openFile = useOpenDownloaded(sampleApp());
  const words = useWords(sampleApp());
  // Null means that nothing is chosen. The first attachment field reads this value and writes it
  // back; the second has a fixed file and ignores changes.
  const [attachment, setAttachment] = useState<Attachment | null>(null);

  // Asks before it acts: the message comes only after the dialog has closed with a yes.
  const remove = async () => {
    // The promise waits until the dialog is closed, and the type argument says which answer is
    // expected from it.
    const agreed = await navigator.dialog<boolean>(
      <ConfirmDialog
        danger
        title="Retirer ce brouillon ?"
        text="Le texte et la pièce jointe seront perdus."
        confirm="Retirer"
      />,
    );
    // Any answer that is not truthy ends here without a message. The message's own button shows
    // how an undo looks, but brings nothing back.
    if (agreed) snack.show('Brouillon retiré.', { action: { label: 'Annuler', onPressed: nothing } });
  };
  // From top to bottom: the looks of a button, what a button can open, the tiles, the main button,
  // then the fields. `void` marks promises that nobody waits for. The error under "Échec" is built
  // by hand, so it shows without any request. The reason dialog receives `asked` from `words.ask`,
  // and must spread it to be tied to that question.
  return (
    <>
      <Row>
        <MBtn label="Continuer" trailing={ArrowForward} onTap={nothing} />
        <MBtn label="Ajouter" icon={Add} secondary onTap={nothing} />
        <MBtn label="Plus tard" ghost onTap={nothing} />
        <MBtn label="Envoyer" icon={Send} />
        <MBtn label="Envoyer" icon={Send} busy />
        <MBtn label="Court" compact onTap={nothing} />
        <MBtn label="Court" compact secondary color="#0B7285" onTap={nothing} />
        <SeeAll onTap={nothing} />
      </Row>
      <Row>
        <MBtn label="Question" secondary onTap={remove} />
        <MBtn
          label="Motif"
          secondary
          onTap={() =>
            void words.ask('exemple', (asked) => (
              <ReasonDialog title="Annuler ce rendez-vous ?" confirm="Annuler" {...asked} />
            ))
          }
        />
        <MBtn
          label="Détail"
          secondary
          onTap={() =>
            void showDetail(<DetailFrame title="Sortie au musée">Mardi, de 9 h à 12 h.</DetailFrame>)
          }
        />
        <MBtn label="Fichier" secondary onTap={() => void openFile(LETTER)} />
        <MBtn label="Feuille" secondary onTap={() => void showOnComputer(navigator, 'Créer une classe')} />
        <MBtn label="Message" secondary onTap={() => snack.show('Message envoyé à la famille.')} />
        <MBtn
          label="Échec"
          secondary
          onTap={() => snack.error(new ApiException(500, 'HTTP_500', 'Le serveur a rencontré une erreur.'))}
        />
        <HeaderAvatar app={sampleApp()} initials="AK" color="#5E46B0" />
        <HeaderAvatar app={sampleApp({ profiles: false })} initials="" color="#0B7285" onTap={nothing} />
      </Row>
      <Grid minTile={110} gap={10} most={4}>
        <ActionTile icon={Add} label="Justifier une absence" onTap={nothing} />
        <ActionTile icon={Send} label="Écrire" onTap={nothing} />
        <ActionTile icon={ArrowForward} label="Payer en ligne" text="Carte, mobile money…" onTap={nothing} />
        <ActionTile icon={ArrowForward} label="Déclarer un paiement" text="Vous avez déjà payé ?" />
      </Grid>
      <Primary label="Envoyer la demande" icon={Send} onTap={nothing} />
      <AdaptiveGrid>
        <AttachmentField
          picker={picker}
          label="Pièce jointe (facultative)"
          hint="PDF ou photo, 1,5 Mo au maximum."
          attachment={attachment}
          onChange={setAttachment}
        />
        <AttachmentField
          picker={picker}
          label="Photo de la convocation"
          hint="Trop lourde, elle reste choisie."
          attachment={file('convocation.jpg', 1_900_000)}
          onChange={nothing}
        />
      </AdaptiveGrid>
    </>
  );
}

/**
 * Lets the buttons pass to a new line on a narrow screen instead of overflowing.
 */
const Row = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 10,
});
