import { getDocument, type PDFPageProxy, PDFWorker } from 'pdfjs-dist/legacy/build/pdf.mjs';
import thread from 'pdfjs-dist/legacy/build/pdf.worker.min.mjs?worker&url';
import dingbats from 'pdfjs-dist/standard_fonts/FoxitDingbats.pfb?url';
import symbols from 'pdfjs-dist/standard_fonts/FoxitSymbol.pfb?url';
import jbig2 from 'pdfjs-dist/wasm/jbig2.wasm?url';
import openjpeg from 'pdfjs-dist/wasm/openjpeg.wasm?url';

export interface PdfDocument {
  pages: PDFPageProxy[];
  close(): void;
}

/** What a document may ask for: fonts that it takes for granted, and the decoders of scanned pages. */
const RESOURCES: Record<string, string> = {
  'FoxitDingbats.pfb': dingbats,
  'FoxitSymbol.pfb': symbols,
  'jbig2.wasm': jbig2,
  'openjpeg.wasm': openjpeg,
};

class Resources {
  async fetch({ filename }: { filename: string }): Promise<Uint8Array> {
    const address = RESOURCES[filename];
    if (!address) throw new Error(`Not carried: ${filename}`);
    return new Uint8Array(await (await fetch(address)).arrayBuffer());
  }
}

/** Loads what is otherwise loaded with the first document that needs it. */
export async function loadAll(): Promise<void> {
  await Promise.all(
    [thread, ...Object.values(RESOURCES)].map(async (address) => (await fetch(address)).blob()),
  );
}

/** Fails on a damaged document, and on one that asks for a password. */
export async function openPdf(bytes: Uint8Array<ArrayBuffer>): Promise<PdfDocument> {
  const worker = new Worker(thread, { type: 'module' });
  const broken = new Promise<never>((_, reject) => worker.addEventListener('error', reject));
  const reading = getDocument({
    // The thread takes away what it is given, and the page still needs its bytes.
    data: bytes.slice(),
    worker: PDFWorker.create({ port: worker }),
    BinaryDataFactory: Resources,
    isEvalSupported: false,
  });
  const close = () => void reading.destroy().finally(() => worker.terminate());
  try {
    const pdf = await Promise.race([reading.promise, broken]);
    const numbers = Array.from({ length: pdf.numPages }, (_, place) => place + 1);
    return { pages: await Promise.all(numbers.map((number) => pdf.getPage(number))), close };
  } catch (failure) {
    close();
    throw failure;
  }
}
