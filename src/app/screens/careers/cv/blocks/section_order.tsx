/*
 * Lists the sections of the CV, with a button to move one up and another to hide or show it. Order
 * and hidden are two separate lists of codes in the draft: hiding a section leaves its place in
 * the order, so it comes back where it was.
 */
import ArrowUpward from '@mui/icons-material/ArrowUpward';
import VisibilityOff from '@mui/icons-material/VisibilityOffOutlined';
import Visibility from '@mui/icons-material/VisibilityOutlined';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import { list } from '../../../../../core/server/readers';
import { ds } from '../../../../format/texts';
import { toggled } from '../../../../kit/fields/toggled';
import { gameInk, gameMuted } from '../../../../shared/game/game_colors';
import { choicesIn, movedUp } from '../draft/cv_draft';
import type { CvWriting } from '../draft/cv_writing';
import { useCvPart } from '../draft/use_cv_part';

/** In which order the PDF prints the sections, and which ones it leaves out. */
export function SectionOrder({ cv }: { cv: CvWriting }) {
  // Codes are turned into text here once, so that those of order, hidden and the labels can be
  // compared and used as keys.
  const order = list(useCvPart(cv, ({ draft }) => draft.content.order)).map((code) => ds(code));
  const hidden = list(useCvPart(cv, ({ draft }) => draft.content.hidden)).map((code) => ds(code));
  // The labels come from the document; a code that has none is shown as it is.
  const labels = new Map(choicesIn(useCvPart(cv, ({ document }) => document.sections)));
  // There is no button for moving down: the section below is moved up instead. The first one has
  // nothing above it, so its button is off, and the span around it is there because a disabled
  // button fires no events for the tooltip.
  return (
    <div>
      {order.map((code, place) => (
        <Section key={code} data-hidden={hidden.includes(code) || undefined} data-testid={`cv-ordre-${code}`}>
          <b>{labels.get(code) ?? code}</b>
          <Tooltip title="Monter">
            <span>
              <IconButton
                aria-label="Monter"
                disabled={place === 0}
                onClick={() => cv.write({ order: movedUp(order, place) })}
              >
                <ArrowUpward />
              </IconButton>
            </span>
          </Tooltip>
          <Tooltip title={hidden.includes(code) ? 'Afficher' : 'Masquer'}>
            <IconButton onClick={() => cv.write({ hidden: toggled(hidden, code) })}>
              {hidden.includes(code) ? <VisibilityOff /> : <Visibility />}
            </IconButton>
          </Tooltip>
        </Section>
      ))}
    </div>
  );
}

/**
 * The selector matches the attribute whatever its value, even "false". That is why a visible
 * section gets undefined, which makes React leave the attribute out.
 */
const Section = styled('div')({
  display: 'flex',
  alignItems: 'center',
  minHeight: 48,
  color: gameInk,
  '& > b': { flex: 1, minWidth: 0, fontWeight: 700 },
  '&[data-hidden] > b': { color: gameMuted, textDecoration: 'line-through' },
});
