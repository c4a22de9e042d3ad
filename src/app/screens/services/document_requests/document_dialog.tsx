/*
 * Lets a parent choose a child, a kind of document and a few words, and closes with that wish;
 * sending it is left to whoever opened the dialog. Each change goes into a draft, so the fields
 * can be filled again after an interruption. What the fields show is worked out anew from the
 * draft and from what is offered now, and exactly that is handed over.
 */
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import TextField from '@mui/material/TextField';
import type { DocumentKind, ServicesOfChild } from '../../../../core/server/endpoints/child_services';
import { text } from '../../../../core/server/readers';
import { useDraft } from '../../../exchange/use_draft';
import { ds } from '../../../format/texts';
import { DialogFrame } from '../../../kit/dialogs/dialog_frames';
import { ChoiceField } from '../../../kit/fields/choice_field';
import { Nothing } from '../../../kit/notices';
import { RestoredDraft } from '../../../kit/restored_draft';
import { usePage } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import {
  type DocumentWish,
  documentKinds,
  mayAsk,
  NO_WISH,
  OTHER,
  WISH,
  WISH_MEMBERS,
} from './document_requests';

interface DocumentDialogProps {
  app: AppState;
  /** Those for whom documents may be asked for. */
  kids: readonly ServicesOfChild[];
  /** What the establishment delivers; without any, what every secretariat does. */
  kinds: readonly DocumentKind[];
}

/** Asks for a document. Closes with what is to be sent. */
export function DocumentDialog({ app, kids, kinds }: DocumentDialogProps) {
  // Cancelling closes without a value, which tells the caller that nothing is to be sent. Neither
  // button touches the draft.
  const page = usePage<DocumentWish>();
  const draft = useDraft(app, WISH, () => NO_WISH, WISH_MEMBERS);
  // Narrows the draft to the members of a wish: `before` is kept with it, but isn't for the fields
  // to change.
  const change = (changed: Partial<DocumentWish>) => draft.change(changed);
  const offered = kinds.map(({ code, label }) => [text(code), text(label)] as const);
  // Either list is used whole; they are never mixed.
  const options = offered.length > 0 ? offered : documentKinds;
  // What was chosen another day may be offered no longer.
  const child = kids.find(({ id }) => ds(id) === draft.values.studentId) ?? kids[0];
  // An empty or outdated kind falls back to the first option: '' gives CERT_SCOLARITE where the
  // standard list is used. That list is never empty, so there is always a first one.
  const [kind] = options.find(([code]) => code === draft.values.kind) ?? options[0]!;
  // Built from the child and kind found above, not from the raw draft, which may still hold a
  // choice that is gone. The draft isn't corrected; it changes when a field does.
  const wish: DocumentWish = { studentId: ds(child?.id), kind, message: draft.values.message };
  // With a single child there is no field to choose one. The send button follows the wish: for
  // OTHER, « ab » keeps it disabled and « abc » enables it, while other kinds need no words.
  return (
    <DialogFrame
      title="Demander un document"
      actions={
        <>
          <Button onClick={() => page.close()}>Annuler</Button>
          <Button
            variant="contained"
            data-testid="request-send"
            disabled={!mayAsk(wish)}
            onClick={() => page.close(wish)}
          >
            Envoyer
          </Button>
        </>
      }
    >
      <Wish>
        <RestoredDraft data-testid="request-draft" draft={draft} />
        {kids.length > 1 && (
          <ChoiceField
            label="Enfant"
            options={kids.map(({ id, name }) => [ds(id), text(name)] as const)}
            value={wish.studentId}
            onChange={(studentId) => change({ studentId })}
          />
        )}
        <ChoiceField
          label="Document demandé"
          options={options}
          value={wish.kind}
          onChange={(kind) => change({ kind })}
          data-testid="request-kind"
        />
        <TextField
          fullWidth
          multiline
          maxRows={3}
          label={wish.kind === OTHER ? 'Précisions (obligatoire)' : 'Précisions (facultatif)'}
          value={wish.message}
          onChange={({ target }) => change({ message: target.value })}
        />
        <Nothing>Le secrétariat traite la demande ; le document validé apparaît dans Documents.</Nothing>
      </Wish>
    </DialogFrame>
  );
}

/** Leaves the label of the first field its place. */
const Wish = styled('div')({ display: 'grid', gap: 16, paddingTop: 8 });
