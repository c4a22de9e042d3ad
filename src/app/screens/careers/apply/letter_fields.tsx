/*
 * Lets the student type the letter or attach a PDF, with two chips to switch between the modes.
 * Nothing is stored here: each change leaves through `onChange`, and the new letter comes back as
 * a prop. Choosing a file only calls `onAttach`; the parent uploads it and puts it in the letter.
 */
import AttachFile from '@mui/icons-material/AttachFile';
import Close from '@mui/icons-material/Close';
import FileUpload from '@mui/icons-material/FileUploadOutlined';
import PictureAsPdf from '@mui/icons-material/PictureAsPdfOutlined';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import TextField from '@mui/material/TextField';
import Tooltip from '@mui/material/Tooltip';
import { groupInt } from '../../../format/amounts';
import { ds, joined } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { ChoiceChip, ChoiceChips } from '../../../kit/choice_chip';
import { GameCard } from '../../../shared/game/game_pieces';
import { PK } from '../../../theme/palette';
import { careersBlue, careersRed } from '../careers_pieces';
import { documentSize, type Letter } from './application';
import { Owed } from './cv_choice';

interface LetterFieldsProps {
  letter: Letter;
  /**
   * Gets only the member that changed, so the receiver must merge it into the letter. Replacing
   * the whole would lose the text when the mode switches.
   */
  onChange: (changed: Partial<Letter>) => void;
  /** Without it a file is on its way. */
  onAttach: (() => void) | false;
}

/** The letter, written here or joined as a file; changing one's mind loses neither. */
export function LetterFields({ letter, onChange, onAttach }: LetterFieldsProps) {
  // `typed` alone decides which of the two shows here, which one `isComplete` looks at and which
  // one `applicationBody` sends. The other stays in the letter, unsent.
  const { typed, text, file } = letter;
  // Below the chips just one of three things shows: the text field with its counter, the button to
  // choose a file, or the attached file. The button is gone while a file is attached, so replacing
  // it means removing it first.
  return (
    <>
      <Owed>Lettre de motivation</Owed>
      <Modes>
        <ChoiceChip
          label="Écrire ici"
          color={careersBlue}
          chosen={typed}
          onTap={() => onChange({ typed: true })}
          data-testid="opp-lettre-ecrire"
        />
        <ChoiceChip
          label="Joindre un PDF"
          icon={AttachFile}
          color={careersBlue}
          chosen={!typed}
          onTap={() => onChange({ typed: false })}
          data-testid="opp-lettre-pdf"
        />
      </Modes>
      {typed && (
        <>
          <TextField
            fullWidth
            multiline
            minRows={5}
            maxRows={9}
            placeholder="Madame, Monsieur, …"
            value={text}
            onChange={(event) => onChange({ text: event.target.value })}
            slotProps={{
              htmlInput: {
                maxLength: 2000,
                'data-testid': 'opp-lettre-texte',
                'aria-label': 'Lettre de motivation',
              },
            }}
          />
          <Count data-testid="opp-lettre-compteur">{`${groupInt(text.length)} caractères sur 2 000`}</Count>
        </>
      )}
      {!typed && !file && (
        <MBtn
          secondary
          icon={FileUpload}
          color={careersBlue}
          label="Choisir la lettre (PDF) sur le téléphone"
          onTap={onAttach}
          data-testid="opp-lettre-choisir"
        />
      )}
      {!typed && file && (
        <GameCard>
          <File>
            <PictureAsPdf sx={{ color: careersRed }} />
            <span>{joined(ds(file.filename), documentSize(file))}</span>
            <Tooltip title="Retirer ce fichier">
              <IconButton onClick={() => onChange({ file: null })} data-testid="opp-lettre-retirer">
                <Close />
              </IconButton>
            </Tooltip>
          </File>
        </GameCard>
      )}
    </>
  );
}

const Modes = styled(ChoiceChips)({ marginBottom: 10 });

/**
 * The counter takes the raw text, outer blanks included, in the same units as the field's
 * `maxLength`. The check step counts the trimmed text and may show less.
 */
const Count = styled('p')({ margin: '4px 0 0', color: PK.sub, fontSize: 13, textAlign: 'right' });

/**
 * Within this module the name hides the browser's global `File`. The name's column may shrink and
 * break anywhere, which keeps the remove button in the row.
 */
const File = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 10,
  '& > span': { flex: 1, minWidth: 0, overflowWrap: 'anywhere' },
});
