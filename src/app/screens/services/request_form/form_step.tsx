/*
 * Draws the first step of a request: the restored draft, the fields of the service, a free text,
 * the attachments and the button that leads to the recap. All state lives in `request`; this step
 * reads it and hands its functions down. Field edits go through `change`, and attachment edits
 * through `changePieces`, which is given a function of the current list.
 */
import Add from '@mui/icons-material/Add';
import ArrowForward from '@mui/icons-material/ArrowForward';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { ComingAttachment } from '../../../../core/files/attachment';
import type { FilePicker } from '../../../../core/platform/platform';
import { Primary } from '../../../kit/buttons';
import { SectionTitle } from '../../../kit/headings';
import { Nothing } from '../../../kit/notices';
import { RestoredDraft } from '../../../kit/restored_draft';
import { MOST_PIECES, piece } from '../pieces';
import { TextEntry } from './fields/form_fields';
import { ServiceFields } from './fields/service_fields';
import { PieceCard } from './piece_card';
import type { RequestForm } from './use_request';

interface FormStepProps {
  /** `app.platform.picker` */
  picker: FilePicker;
  request: RequestForm;
}

/** What the service wants to know, and the documents that go with it. */
export function FormStep({ picker, request }: FormStepProps) {
  const { demand, change, pieces, changePieces, verify } = request;
  const { requiredDocuments, acceptsRequests } = demand.offer;
  // The two members that the field components need, gathered once and spread into each of them.
  const form = { demand, change };
  // True while at least one piece holds a ComingAttachment, and then the next button gets no
  // action. A piece with no file at all doesn't hold the family back; the recap just leaves it
  // out.
  const awaited = pieces.some(({ file }) => file instanceof ComingAttachment);
  return (
    <Stack>
      <RestoredDraft data-testid="srf-restored" draft={request.form} />
      <ServiceFields {...form} />
      <TextEntry
        {...form}
        name="info"
        label="Informations complémentaires (facultatif)"
        hint="Précision utile à l’établissement…"
        lines={2}
      />
      <SectionTitle>Justificatifs</SectionTitle>
      {requiredDocuments.length > 0 && (
        <Nothing
          sx={{ fontSize: 13 }}
        >{`Pièces demandées par l’établissement : ${requiredDocuments.join(', ')}.`}</Nothing>
      )}
      {pieces.map((one) => (
        <PieceCard key={one.id} picker={picker} piece={one} changePieces={changePieces} />
      ))}
      {pieces.length < MOST_PIECES && (
        <Button
          startIcon={<Add />}
          onClick={() => changePieces((all) => [...all, piece()])}
          sx={{ justifySelf: 'start' }}
        >
          Ajouter une pièce jointe
        </Button>
      )}
      <Primary
        icon={ArrowForward}
        label="Vérifier ma demande"
        data-testid="srf-next"
        onTap={acceptsRequests && !awaited && verify}
      />
    </Stack>
  );
}

/**
 * The zero minimum lets the column become narrower than its content. Grid margins add to the gap,
 * so a heading stands 14 + 8 = 22px below what precedes it and 14 - 6 = 8px above what it
 * introduces.
 */
const Stack = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  gap: 14,
  '& > h3': { margin: '8px 0 -6px' },
});
