/*
 * Offers to add, change or remove the photo of the CV. Whether there is one is read from the
 * document and not from the draft, and that one flag decides both the wording of the first button
 * and whether the second is there. The work itself is done by the actions of useCvActions.
 */
import DeleteOutline from '@mui/icons-material/DeleteOutlineOutlined';
import Upload from '@mui/icons-material/UploadOutlined';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import type { AppState } from '../../../../state/app_state';
import { CvNote } from '../cv_pieces';
import type { CvWriting } from '../draft/cv_writing';
import { useCvPart } from '../draft/use_cv_part';
import { useCvActions } from '../editor/use_cv_actions';

export function Photo({ app, cv }: { app: AppState; cv: CvWriting }) {
  // Compared strictly, so a document that doesn't mention a photo counts as having none.
  const there = useCvPart(cv, ({ document }) => document.hasPhoto === true);
  // Read from the shared writing rather than held here, so both buttons go off together while it
  // is set.
  const busy = useCvPart(cv, (writing) => writing.busy);
  const { addPhoto, removePhoto } = useCvActions(app, cv);
  return (
    <>
      <CvNote>JPEG ou PNG, 1 Mo au plus. Un CV sans photo est tout à fait courant.</CvNote>
      <Buttons>
        <Button
          variant="outlined"
          startIcon={<Upload />}
          disabled={busy}
          onClick={addPhoto}
          data-testid="cv-photo"
        >
          {there ? 'Changer la photo' : 'Ajouter une photo'}
        </Button>
        {there && (
          <Button startIcon={<DeleteOutline />} disabled={busy} onClick={() => void removePhoto()}>
            Retirer
          </Button>
        )}
      </Buttons>
    </>
  );
}

const Buttons = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: 8 });
