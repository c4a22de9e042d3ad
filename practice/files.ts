/** Small files of every kind that a school sends, made on the spot. */
type Bytes = Uint8Array<ArrayBuffer>;

const encoder = new TextEncoder();

/** A picture in the words of a PDF. */
export interface Picture {
  width: number;
  height: number;
  data: Bytes;
  /**
   * Entries for the image's dictionary that say how `data` is coded, put in as they stand.
   */
  coding: string;
}

interface Look {
  /** Of the title, as "#1D4ED8". */
  colour?: string;
  /** In the corner of the first page. */
  picture?: Picture | null;
}

/** A PDF of A4 pages, one list of lines each. */
export function pdf(title: string, pages: string[][], { colour = '#000000', picture }: Look = {}): Bytes {
  // Objects 1 to 3 are the catalogue, the page list and the font. Each page then takes two
  // numbers, itself and its content: a document of two has pages 4 and 6 with contents 5 and 7,
  // which leaves 8 for the picture.
  const first = 4;
  const photo = picture && `/XObject << /Photo ${first + pages.length * 2} 0 R >>`;
  const kids = pages.map((_, index) => `${first + index * 2} 0 R`).join(' ');
  // The order must match those numbers, because an object is numbered by its place in this list.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Kids [${kids}] /Count ${pages.length} >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
    ...pages.flatMap((lines, index) => {
      const head = index === 0 ? title : `${title} (${index + 1})`;
      const shown = index === 0 && photo ? photo : '';
      const text = `${shown && PHOTO} ${pageText(head, ['', ...lines], colour)}`;
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Resources << /Font << /F1 3 0 R >> ${shown} >> /Contents ${first + index * 2 + 1} 0 R >>`,
        `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
      ];
    }),
    ...(picture ? [imageOf(picture)] : []),
  ];
  let document = '%PDF-1.4\n';
  const offsets = objects.map((object, index) => {
    // The string holds one character for each byte, so its length is the object's offset in the
    // file. A character above 0xFF would break the offsets and the stream lengths.
    const offset = document.length;
    document += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return String(offset).padStart(10, '0');
  });
  // Each entry must be exactly 20 bytes with its line end, hence the padding and the final space.
  const table = ['0000000000 65535 f ', ...offsets.map((offset) => `${offset} 00000 n `)].join('\n');
  const trailer = `trailer\n<< /Size ${offsets.length + 1} /Root 1 0 R >>`;
  // The length is read before this text is added, so it is where the table starts.
  document += `xref\n0 ${offsets.length + 1}\n${table}\n${trailer}\nstartxref\n${document.length}\n%%EOF\n`;
  return Uint8Array.from(document, (sign) => sign.charCodeAt(0));
}

/** Draws it beside the title. */
const PHOTO = 'q 64 0 0 64 470 758 cm /Photo Do Q';

function imageOf({ width, height, data, coding }: Picture): string {
  const bytes = Array.from(data, (byte) => String.fromCharCode(byte)).join('');
  const size = `/Width ${width} /Height ${height} /BitsPerComponent 8 /Length ${data.length}`;
  return `<< /Type /XObject /Subtype /Image ${size} ${coding} >>\nstream\n${bytes}\nendstream`;
}

/** The signs of French that PDF's ordinary encoding places elsewhere than Unicode does. */
const PLACED_ELSEWHERE: Record<string, string> = {
  '’': '\x92',
  œ: '\x9c',
  '–': '\x96',
  '…': '\x85',
  '€': '\x80',
  Œ: '\x8c',
  '‘': '\x91',
  '“': '\x93',
  '”': '\x94',
  '•': '\x95',
  '—': '\x97',
  // The narrow space of amounts: there is only the wide one.
  '\u202f': '\xa0',
};

/** The signs of a text that these PDFs can't show. */
export const unprintable = (text: string): string[] =>
  (text.match(/[^\0-\xff]/gu) ?? []).filter((sign) => !(sign in PLACED_ELSEWHERE));

function pageText(title: string, lines: string[], colour: string): string {
  // "#1D4ED8" gives 29, 78 and 216 out of 255, about 0.11 0.31 0.85.
  const ink = [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16) / 255).join(' ');
  // Escapes the signs that have a meaning inside a PDF string, then brings the rest down to one
  // byte; what has no place becomes a question mark.
  const [first, ...others] = [title, ...lines].map((line) =>
    line.replace(/[\\()]/g, '\\$&').replace(/[^\0-\xff]/g, (sign) => PLACED_ELSEWHERE[sign] ?? '?'),
  );
  const below = others.map((line) => `(${line}) Tj T*`).join(' ');
  // The title stands at 770 and T* goes down 22. After the empty line that `pdf` puts in, the text
  // starts at 726, so 33 lines fit above the bottom edge.
  return `BT /F1 14 Tf 22 TL 60 770 Td ${ink} rg (${first}) Tj T* 0 g ${below} ET`;
}

/** Begins as a PDF and breaks off: no viewer can show it. */
export function damagedPdf(): Bytes {
  // Stops before the first page object and the table of offsets.
  return pdf('Document abîmé', [['Illisible']]).slice(0, 120);
}

export type Colour = [red: number, green: number, blue: number];

export async function png(
  width: number,
  height: number,
  colourAt: (x: number, y: number) => Colour,
): Promise<Bytes> {
  // Each row is led by a filter byte, left at 0 for none. At width 2 a row takes 7 bytes, and the
  // pixel (1, 1) starts at 7 + 1 + 3 = 11.
  const rows = new Uint8Array(height * (1 + width * 3));
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) rows.set(colourAt(x, y), y * (1 + width * 3) + 1 + x * 3);
  }
  // `deflate` here means the zlib format, which PNG requires.
  const packed = new Blob([rows]).stream().pipeThrough(new CompressionStream('deflate'));
  const header = new Uint8Array(13);
  const sizes = new DataView(header.buffer);
  sizes.setUint32(0, width);
  sizes.setUint32(4, height);
  // 8 bits a channel and colour type 2, plain RGB; the last three bytes stay 0, which also means
  // not interlaced.
  header.set([8, 2], 8);
  return joined([
    Uint8Array.of(0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a),
    chunk('IHDR', header),
    chunk('IDAT', new Uint8Array(await new Response(packed).arrayBuffer())),
    chunk('IEND', new Uint8Array()),
  ]);
}

function chunk(name: string, data: Uint8Array): Bytes {
  const named = joined([encoder.encode(name), data]);
  const framed = new Uint8Array(named.length + 8);
  const view = new DataView(framed.buffer);
  // The length counts the data alone, while the checksum covers the name as well; an empty chunk
  // thus takes 12 bytes.
  view.setUint32(0, data.length);
  framed.set(named, 4);
  view.setUint32(named.length + 4, crc32(named));
  return framed;
}

function crc32(bytes: Uint8Array): number {
  let crc = 0xffffffff;
  for (const byte of bytes) {
    crc ^= byte;
    for (let bit = 0; bit < 8; bit++) crc = (crc >>> 1) ^ (crc & 1 ? 0xedb88320 : 0);
  }
  // Bitwise results are signed in JavaScript; the shift by 0 makes the number unsigned.
  return ~crc >>> 0;
}

function joined(parts: Uint8Array[]): Bytes {
  const all = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let offset = 0;
  for (const part of parts) {
    all.set(part, offset);
    offset += part.length;
  }
  return all;
}

export function textFile(text: string): Bytes {
  return encoder.encode(text);
}

/** A spreadsheet in one XML file, which office programs open. */
export function spreadsheet(rows: string[][]): Bytes {
  const cell = (text: string) =>
    `<table:table-cell office:value-type="string"><text:p>${text}</text:p></table:table-cell>`;
  const lines = rows.map((row) => `<table:table-row>${row.map(cell).join('')}</table:table-row>`).join('');
  const space = 'urn:oasis:names:tc:opendocument:xmlns';
  return encoder.encode(
    `<?xml version="1.0" encoding="UTF-8"?><office:document xmlns:office="${space}:office:1.0" ` +
      `xmlns:table="${space}:table:1.0" xmlns:text="${space}:text:1.0" office:version="1.3" ` +
      'office:mimetype="application/vnd.oasis.opendocument.spreadsheet"><office:body><office:spreadsheet>' +
      `<table:table table:name="Feuille 1">${lines}</table:table></office:spreadsheet></office:body></office:document>`,
  );
}
