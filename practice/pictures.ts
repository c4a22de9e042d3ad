/*
 * Prepares a photo for a PDF without decoding its pixels: the size is read from the headers and
 * the compressed bytes are passed on with the matching PDF filter. A first byte of 0xff leads to
 * the JPEG reader, anything else to the PNG reader.
 */
import type { Picture } from './files';

type Bytes = Uint8Array<ArrayBuffer>;

/** A photo as a PDF takes it: a JPEG, or a PNG in plain colours. Null for any other. */
export function pictureIn(bytes: Bytes): Picture | null {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  try {
    return bytes[0] === 0xff ? jpegIn(bytes, view) : pngIn(bytes, view);
  } catch (failure) {
    // Reading past the end of a `DataView` throws this, which is how a file cut short in its
    // headers becomes null.
    if (failure instanceof RangeError) return null;
    throw failure;
  }
}

/** Its size stands in the first frame. */
function jpegIn(data: Bytes, view: DataView): Picture | null {
  let at = 2;
  // A segment's length counts its own two bytes but not the marker: length 16 at offset 2 leads to
  // 20.
  while (![0xc0, 0xc1, 0xc2].includes(view.getUint8(at + 1))) at += 2 + view.getUint16(at + 2);
  const [height, width, colours] = [view.getUint16(at + 5), view.getUint16(at + 7), view.getUint8(at + 9)];
  const space = { 1: 'DeviceGray', 3: 'DeviceRGB' }[colours];
  return space ? { width, height, data, coding: `/ColorSpace /${space} /Filter /DCTDecode` } : null;
}

const PLAIN_COLOURS = [8, 2, 0, 0, 0];

function pngIn(bytes: Bytes, view: DataView): Picture | null {
  const [width, height] = [view.getUint32(16), view.getUint32(20)];
  if (PLAIN_COLOURS.some((value, index) => view.getUint8(24 + index) !== value)) return null;
  const data: number[] = [];
  // Length, type and checksum take 12 bytes beside a chunk's data. Several IDAT chunks form one
  // compressed stream, so they are joined in order.
  for (let at = 8; at < bytes.length; at += 12 + view.getUint32(at)) {
    const isData = String.fromCharCode(...bytes.subarray(at + 4, at + 8)) === 'IDAT';
    if (isData) for (const byte of bytes.subarray(at + 8, at + 8 + view.getUint32(at))) data.push(byte);
  }
  const rows = `/DecodeParms << /Predictor 15 /Colors 3 /Columns ${width} >>`;
  const coding = `/ColorSpace /DeviceRGB /Filter /FlateDecode ${rows}`;
  return { width, height, data: Uint8Array.from(data), coding };
}
