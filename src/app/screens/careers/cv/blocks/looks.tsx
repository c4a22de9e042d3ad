/*
 * Lets the student choose the template and the colour of the CV. The choices come from the
 * document and the current ones from the draft, and a tap passes a single field to cv.change,
 * since both sit on the draft itself and not in its content. A current code that matches no choice
 * leaves nothing marked.
 */
import Check from '@mui/icons-material/Check';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import type { CvChoice } from '../../../../../core/server/endpoints/careers';
import { objects } from '../../../../../core/server/readers';
import { ds } from '../../../../format/texts';
import { ChoiceChip, ChoiceChips } from '../../../../kit/choice_chip';
import { careersBlue } from '../../careers_pieces';
import type { CvWriting } from '../draft/cv_writing';
import { useCvPart } from '../draft/use_cv_part';

export function Looks({ cv }: { cv: CvWriting }) {
  // The hex of a colour goes into an inline style, so inkOf passes on only the form with six
  // digits: '#1D4ED8' is kept, while '#FFF' or a missing value gives the grey '#6B7280'.
  const { templates, colors } = useCvPart(cv, ({ document }) => document);
  const template = useCvPart(cv, ({ draft }) => draft.template);
  const color = useCvPart(cv, ({ draft }) => draft.color);
  return (
    <>
      <ChoiceChips>
        {objects<CvChoice>(templates).map(({ code, label }) => (
          <ChoiceChip
            key={ds(code)}
            label={ds(label)}
            color={careersBlue}
            chosen={ds(code) === template}
            onTap={() => cv.change({ template: ds(code) })}
            data-testid={`cv-modele-${ds(code)}`}
          />
        ))}
      </ChoiceChips>
      <Swatches>
        {objects<CvChoice>(colors).map(({ code, label, hex }) => (
          <Tooltip key={ds(code)} title={ds(label)}>
            <Swatch
              aria-pressed={ds(code) === color}
              onClick={() => cv.change({ color: ds(code) })}
              style={{ backgroundColor: inkOf(hex) }}
              data-testid={`cv-couleur-${ds(code)}`}
            >
              {ds(code) === color && <Check />}
            </Swatch>
          </Tooltip>
        ))}
      </Swatches>
    </>
  );
}

/** As it will be printed, by night too. */
const inkOf = (hex: unknown): string => (/^#[0-9a-f]{6}$/i.test(ds(hex)) ? ds(hex) : '#6B7280');

const Swatches = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: '8px 10px' });

/**
 * The border is there in both states and only changes colour, so choosing a swatch does not shift
 * its neighbours. aria-pressed tells assistive tools which one is chosen and also draws the ring.
 */
const Swatch = styled(ButtonBase)({
  width: 44,
  height: 44,
  border: '3px solid transparent',
  borderRadius: '50%',
  color: '#FFFFFF',
  '&[aria-pressed=true]': { borderColor: careersBlue },
});
