/*
 * Draws one document of a chapter as a row: a PDF mark, the title with its facts, and at the end
 * what sets it apart. It holds no state: whether a copy is kept and what a tap does both come from
 * ChapterDocuments.
 */
import Description from '@mui/icons-material/DescriptionOutlined';
import DownloadDone from '@mui/icons-material/DownloadDone';
import { styled } from '@mui/material/styles';
import type { CourseDocument } from '../../../core/server/endpoints/pupil';
import { text } from '../../../core/server/readers';
import { ds } from '../../format/texts';
import { drawnText } from '../../kit/cut_text';
import { Tag } from '../../kit/marks';
import { fgc, fillc, solidc } from '../../theme/palette';
import { CourseRow } from './course_parts';
import { documentFacts } from './courses';

interface DocumentRowProps {
  document: CourseDocument;
  /** The device holds it. */
  kept: boolean;
  /**
   * Called without arguments: the caller has already bound the document with its group and
   * chapter.
   */
  onTap: () => void;
}

/**
 * Within this function, document is that of the school and hides the global one of the browser.
 */
export function DocumentRow({ document, kept, onTap }: DocumentRowProps) {
  // The PDF mark is hidden from screen readers, while the icon of a kept copy has a title because
  // nothing else in the row says it. The tag needs isNew to be true itself, as in renewedChapters.
  return (
    <CourseRow
      data-testid={`cours-doc-${ds(document.id)}`}
      onClick={onTap}
      start={
        <PdfMark aria-hidden>
          <Description />
          PDF
        </PdfMark>
      }
      title={text(document.title)}
      text={documentFacts(document)}
      end={
        <>
          {kept && (
            <DownloadDone
              titleAccess="Enregistré sur ce téléphone"
              sx={{ color: fgc('#1E7A46'), fontSize: 20 }}
            />
          )}
          {document.isNew === true && <Tag label="Nouveau" tone={newTone} />}
        </>
      }
    />
  );
}

const newTone = { foreground: '#FFFFFF', background: solidc('#DC2626') };

const PdfMark = styled('span')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  justifyContent: 'center',
  flex: 'none',
  width: 44,
  height: 50,
  borderRadius: 10,
  backgroundColor: fillc('#FDECEC'),
  color: fgc('#C0392B'),
  fontSize: 10.5,
  fontWeight: 800,
  ...drawnText,
  '& svg': { fontSize: 22 },
});
