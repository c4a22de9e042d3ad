/*
 * Loads the PDF reader on demand, opens the bytes with it and stacks the pages in a zoomable area,
 * with a spinner until they are there. Whenever the area comes to rest, its rectangle goes down to
 * the pages, which work out from it what to draw.
 */
import { CircularProgress } from '@mui/material';
import { useEffect, useEffectEvent, useState } from 'react';
import type { PdfDocument } from './pdf_document';
import { PdfPage } from './pdf_page';
import { pdfReader } from './pdf_reader';
import { ZoomArea } from './zoom_area';

interface PdfViewProps {
  bytes: Uint8Array<ArrayBuffer>;
  onFailure: () => void;
}

/** The pages of a PDF, one under the other. */
export function PdfView({ bytes, onFailure }: PdfViewProps) {
  const pages = usePdf(bytes, onFailure)?.pages;
  const [area, setArea] = useState<DOMRect | null>(null);
  return (
    <ZoomArea max={20} onStill={setArea}>
      {pages?.map((page) => (
        <PdfPage key={page.pageNumber} page={page} count={pages.length} area={area} />
      )) ?? <CircularProgress aria-label="Ouverture du document…" sx={{ color: '#FFFFFF' }} />}
    </ZoomArea>
  );
}

function usePdf(bytes: Uint8Array<ArrayBuffer>, onFailure: () => void): PdfDocument | null {
  const [pdf, setPdf] = useState<PdfDocument | null>(null);
  // Calls the latest callback without making it a dependency: a parent that passes a new function
  // on each render would otherwise have the document opened again.
  const fail = useEffectEvent(onFailure);
  useEffect(() => {
    let shown = true;
    const opening = pdfReader().then(({ openPdf }) => openPdf(bytes));
    opening.then(
      (opened) => shown && setPdf(opened),
      () => shown && fail(),
    );
    // The document may still be opening when the view goes. Closing therefore hangs on the
    // promise, so that one arriving late is closed too, while the flag keeps it out of the state.
    return () => {
      shown = false;
      opening.then(
        (opened) => opened.close(),
        () => {},
      );
    };
  }, [bytes]);
  return pdf;
}
