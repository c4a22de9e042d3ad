import { styled } from '@mui/material/styles';
import type { PDFPageProxy } from 'pdfjs-dist';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { onlySpoken } from '../../kit/cut_text';
import { type PagePart, partsToDraw } from './page_parts';

interface PdfPageProps {
  page: PDFPageProxy;
  count: number;
  /** Where the area that shows the pages stands; a new one each time it has come to rest. */
  area: DOMRect | null;
}

/** A sheet of a PDF: drawn whole when it comes near, and once more, sharply, where someone looks closer. */
export function PdfPage({ page, count, area }: PdfPageProps) {
  const sheet = useRef<HTMLDivElement>(null);
  const [parts, setParts] = useState<PagePart[]>([]);
  const { width, height } = page.getViewport({ scale: 1 });

  useLayoutEffect(() => {
    if (!area) return;
    const place = sheet.current!.getBoundingClientRect();
    setParts(partsToDraw({ width, height }, place, area, window.devicePixelRatio));
  }, [area, width, height]);

  return (
    <Sheet
      ref={sheet}
      role="group"
      aria-label={`Page ${page.pageNumber} sur ${count}`}
      style={{ aspectRatio: `${width} / ${height}` }}
    >
      {parts.map((part) => (
        <Drawing key={part.layer} page={page} part={part} />
      ))}
      {parts.length > 0 && <SpokenText page={page} />}
    </Sheet>
  );
}

/** Keeps the last drawing until the next one is complete. */
function Drawing({ page, part }: { page: PDFPageProxy; part: PagePart }) {
  const holder = useRef<HTMLDivElement>(null);
  const { left, top, width, height, density } = part;
  useEffect(() => {
    const canvas = document.createElement('canvas');
    canvas.width = Math.ceil(width * density);
    canvas.height = Math.ceil(height * density);
    const whole = page.getViewport({ scale: 1 });
    Object.assign(canvas.style, {
      position: 'absolute',
      left: `${(left / whole.width) * 100}%`,
      top: `${(top / whole.height) * 100}%`,
      width: `${(width / whole.width) * 100}%`,
      height: `${(height / whole.height) * 100}%`,
    });
    const viewport = page.getViewport({
      scale: density,
      offsetX: -left * density,
      offsetY: -top * density,
    });
    const drawing = page.render({ canvas, viewport });
    drawing.promise.then(
      () => holder.current?.replaceChildren(canvas),
      () => {},
    );
    return () => drawing.cancel();
  }, [page, left, top, width, height, density]);
  return <div ref={holder} />;
}

/** What the page says, for those who have it read aloud. */
function SpokenText({ page }: { page: PDFPageProxy }) {
  const [text, setText] = useState('');
  useEffect(() => {
    page.getTextContent().then(
      ({ items }) => setText(items.map((item) => ('str' in item ? item.str : '')).join(' ')),
      () => {},
    );
  }, [page]);
  return <Spoken>{text}</Spoken>;
}

const Sheet = styled('div')({
  position: 'relative',
  flex: 'none',
  overflow: 'hidden',
  width: 'calc(min(100cqw, 1000px) * var(--zoom))',
  background: '#FFFFFF',
});

const Spoken = styled('p')(onlySpoken);
