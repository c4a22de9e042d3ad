/*
 * Lays out the page on which a CV is written. It holds no state of its own: fields report to the
 * CvWriting, which the page observes and is drawn again from. Saving and previewing go through
 * useCvActions, and the same quiet save serves the guard that asks before the page is left with
 * unsaved changes.
 */
import PictureAsPdf from '@mui/icons-material/PictureAsPdfOutlined';
import Save from '@mui/icons-material/SaveOutlined';
import { styled } from '@mui/material/styles';
import { objects } from '../../../../../core/server/readers';
import { ds } from '../../../../format/texts';
import { useUnsavedGuard } from '../../../../kit/dialogs/unsaved_dialog';
import { Fields } from '../../../../kit/fields/fields';
import { GameStack } from '../../../../shared/game/game_cols';
import { GamePage } from '../../../../shared/game/game_page';
import { BigButton } from '../../../../shared/game/game_pieces';
import type { AppState } from '../../../../state/app_state';
import { useObservable } from '../../../../use_observable';
import { CareersError, careersBlue, careersFailure } from '../../careers_pieces';
import { CvField } from '../cv_field';
import { CvAdvice } from '../cv_pieces';
import { cvModified } from '../cv_words';
import type { CvWriting } from '../draft/cv_writing';
import { CvBlocks } from './cv_blocks';
import { CvNotices } from './cv_notices';
import { FoundWriting } from './found_writing';
import { useCvActions } from './use_cv_actions';

/**
 * The title, the subtitle and the buttons follow the draft, while the date and the notices about
 * the PDF come from the document the school last gave.
 */
export function CvForm({ app, cv }: { app: AppState; cv: CvWriting }) {
  const { document, draft, changed, busy, sending, failure } = useObservable(cv);
  // The guard below reads cv.changed afresh, before and after the save, because the `changed` of
  // this render would be out of date once the save has ended. If "Notaire" is sent and "Greffière"
  // typed meanwhile, the save succeeds but the guard gets false, and the page stays open.
  const { save, saveQuietly, preview } = useCvActions(app, cv);
  // What was typed during the save, or found no room in its list, is still to be saved.
  useUnsavedGuard(
    () => cv.changed,
    async () => (await saveQuietly()) && !cv.changed,
    () => cv.giveUp(),
  );
  // A title made only of spaces counts as empty and can't be saved. Other work under way blocks
  // the button, but sending doesn't: with busy and sending both true this can still hold, and the
  // button then shows itself as busy.
  const canSave = changed && draft.title.trim() !== '' && (sending || !busy);
  return (
    <GamePage
      title={draft.title || 'Mon CV'}
      subtitle={
        changed ? 'Modifications non enregistrées' : `Enregistré · modifié ${cvModified(document.updatedAt)}`
      }
      backTestId="opp-retour"
      foot={
        <Foot>
          <BigButton
            outlined
            label="Aperçu PDF"
            icon={PictureAsPdf}
            color={careersBlue}
            busy={busy && !sending}
            onTap={!sending && (() => void preview())}
            data-testid="cv-apercu"
          />
          <BigButton
            label="Enregistrer"
            icon={Save}
            color={careersBlue}
            busy={sending}
            onTap={canSave && (() => void save())}
            data-testid="cv-enregistrer"
          />
        </Foot>
      }
    >
      <GameStack data-testid="cv-editeur">
        {failure !== null && <CareersError>{careersFailure(failure)}</CareersError>}
        <FoundWriting cv={cv} />
        <CvNotices document={document} template={draft.template} />
        <Fields sending={false} gap={12}>
          <CvField
            label="Nom du CV (n’apparaît pas sur le CV)"
            longest={80}
            value={draft.title}
            onChange={(title) => cv.change({ title })}
            data-testid="cv-nom"
          />
          <CvBlocks app={app} cv={cv} />
        </Fields>
        <CvAdvice
          tips={objects<{ text?: unknown }>(document.tips).map((tip) => ds(tip.text))}
          data-testid="cv-conseils"
        />
      </GameStack>
    </GamePage>
  );
}

/**
 * Both buttons get an equal share of the width, but never less than their label needs; where that
 * doesn't fit, the second goes to a line of its own.
 */
const Foot = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: 10,
  '& > button': { flex: '1 1 0', minWidth: 'max-content' },
});
