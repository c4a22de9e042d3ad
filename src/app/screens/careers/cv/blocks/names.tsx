/*
 * Shows the names of one section of the CV, each with a button to remove it, above a small form
 * that adds another. Both the names and the text still being typed live in the draft, so each
 * keystroke goes to cv.type and a submit only asks cv.addTyped to take over what is already there.
 */
import Add from '@mui/icons-material/Add';
import Close from '@mui/icons-material/Close';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import type { CvEntry } from '../../../../../core/server/endpoints/careers';
import { objects } from '../../../../../core/server/readers';
import { ds } from '../../../../format/texts';
import { ChoiceChips } from '../../../../kit/choice_chip';
import { submits } from '../../../../kit/fields/submits';
import { gameInk } from '../../../../shared/game/game_colors';
import { PK } from '../../../../theme/palette';
import { CvField } from '../cv_field';
import type { NameSection } from '../draft/cv_draft';
import type { CvWriting } from '../draft/cv_writing';
import { useCvPart } from '../draft/use_cv_part';

/**
 * The section is the key for the names in content, for the text in typed and for the test ids, so
 * blocks for different sections do not mix.
 */
interface NamesProps {
  cv: CvWriting;
  section: NameSection;
  label: string;
  hint: string;
}

/** Short names, added one at a time. What is typed and not added yet counts as written: a save adds it. */
export function Names({ cv, section, label, hint }: NamesProps) {
  // Entries are removed by id, not by name: of two entries with the same name, only the one
  // pressed goes.
  const names = objects<CvEntry>(useCvPart(cv, ({ draft }) => draft.content[section]));
  // A section where nothing was typed may have no entry. The empty text keeps the field
  // controlled, where undefined would make React treat it as uncontrolled.
  const typed = useCvPart(cv, ({ draft }) => draft.typed[section] ?? '');
  return (
    <>
      <ChoiceChips>
        {names.map(({ id, name }) => (
          <Name key={ds(id)}>
            {ds(name)}
            <Tooltip title="Retirer">
              <IconButton
                size="small"
                onClick={() => cv.write({ [section]: names.filter((other) => ds(other.id) !== ds(id)) })}
              >
                <Close fontSize="small" />
              </IconButton>
            </Tooltip>
          </Name>
        ))}
      </ChoiceChips>
      <Adding onSubmit={submits(() => cv.addTyped(section))}>
        <CvField
          label={label}
          hint={hint}
          longest={60}
          value={typed}
          onChange={(text) => cv.type(section, text)}
          data-testid={`cv-ajout-${section}`}
        />
        <Tooltip title="Ajouter">
          <IconButton type="submit" color="primary" data-testid={`cv-ajout-${section}-ok`}>
            <Add />
          </IconButton>
        </Tooltip>
      </Adding>
    </>
  );
}

/**
 * A name may be 60 characters without a space. Breaking anywhere, with a minimum width of 0, keeps
 * it inside its pill on a narrow screen.
 */
const Name = styled('span')({
  display: 'inline-flex',
  alignItems: 'center',
  gap: 4,
  minWidth: 0,
  padding: '0 2px 0 12px',
  border: `1px solid ${PK.line}`,
  borderRadius: 14,
  backgroundColor: PK.surface3,
  color: gameInk,
  fontSize: 14,
  fontWeight: 600,
  overflowWrap: 'anywhere',
});

/**
 * Being a real form, it lets Enter in the field do the same as the add button, which is of type
 * submit.
 */
const Adding = styled('form')({ display: 'flex', alignItems: 'center', gap: 8 });
