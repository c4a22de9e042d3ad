/*
 * Warns about characters the PDF will lack and tells its number of pages. Both come from the
 * document the school last gave, so they don't follow the typing; only the template comes from the
 * draft.
 */
import Warning from '@mui/icons-material/WarningAmber';
import { styled } from '@mui/material/styles';
import type { CvDocument } from '../../../../../core/server/endpoints/careers';
import { list, numberOrNull } from '../../../../../core/server/readers';
import { ds, plural } from '../../../../format/texts';
import { AcadInfo } from '../../../../kit/notices';
import { gameMuted } from '../../../../shared/game/game_colors';
import { fgc } from '../../../../theme/palette';

/** How the PDF came out when the CV was last saved. */
export function CvNotices({ document, template }: { document: CvDocument; template: string }) {
  const missing = list(document.unsupportedCharacters).map((character) => ds(character));
  // A missing count is taken as one page, so the line always has a number to show.
  const pages = Math.trunc(numberOrNull(document.pages) ?? 1);
  // Combines the saved page count with the template now chosen: a CV saved with 2 pages warns as
  // soon as COMPACT is picked, before any save.
  const overflows = template === 'COMPACT' && pages > 1;
  return (
    <>
      {missing.length > 0 && (
        <AcadInfo icon={Warning} data-testid="cv-caracteres">
          {`Ces caractères n’apparaîtront pas dans le PDF : ${missing.join(' ')}. Remplacez-les (lettres latines, sans émoji).`}
        </AcadInfo>
      )}
      <Pages data-testid="cv-pages" style={overflows ? { color: fgc('#8A4B00') } : undefined}>
        {`PDF : ${pages} page${plural(pages)}${overflows ? ' : le modèle « Compact une page » déborde' : ''}`}
      </Pages>
    </>
  );
}

const Pages = styled('p')({ color: gameMuted, fontSize: 14, fontWeight: 700 });
