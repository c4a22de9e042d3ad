/** The text of the first QR code in what a video shows, or null. */
type QrReader = (video: HTMLVideoElement) => Promise<string | null>;

/** The browser's own reader where it has one: it is faster, and nothing has to be loaded. */
export async function qrReader(): Promise<QrReader> {
  return (await browserReader().catch(() => null)) ?? (await engineReader());
}

/** Not yet among the interfaces that TypeScript knows. */
interface BarcodeDetector {
  detect(image: HTMLVideoElement | ImageData): Promise<{ rawValue: string }[]>;
}
interface BarcodeDetectorClass {
  new (options: { formats: string[] }): BarcodeDetector;
  getSupportedFormats(): Promise<string[]>;
}

async function browserReader(): Promise<QrReader | null> {
  const { BarcodeDetector } = globalThis as { BarcodeDetector?: BarcodeDetectorClass };
  if (!(await BarcodeDetector?.getSupportedFormats())?.includes('qr_code')) return null;
  const detector = new BarcodeDetector!({ formats: ['qr_code'] });
  // Some phones announce a reader that then refuses every picture.
  await detector.detect(new ImageData(8, 8));
  return async (video) => firstText((await detector.detect(video)).map(({ rawValue }) => rawValue));
}

/** Enough for a badge that fills a fifth of the picture, and four times less to read than what the lens gives. */
const LONGEST_SIDE = 640;

async function engineReader(): Promise<QrReader> {
  const [{ prepareZXingModule, readBarcodes }, { default: engine }] = await Promise.all([
    import('zxing-wasm/reader'),
    import('zxing-wasm/reader/zxing_reader.wasm?url'),
  ]);
  await prepareZXingModule({ overrides: { locateFile: () => engine }, fireImmediately: true });
  const canvas = new OffscreenCanvas(1, 1);
  const context = canvas.getContext('2d', { willReadFrequently: true })!;
  return async (video) => {
    const { videoWidth, videoHeight } = video;
    const scale = Math.min(1, LONGEST_SIDE / Math.max(videoWidth, videoHeight));
    canvas.width = Math.round(videoWidth * scale);
    canvas.height = Math.round(videoHeight * scale);
    context.drawImage(video, 0, 0, canvas.width, canvas.height);
    const picture = context.getImageData(0, 0, canvas.width, canvas.height);
    const codes = await readBarcodes(picture, { formats: ['QRCode'], tryDownscale: false });
    return firstText(codes.map(({ text }) => text));
  };
}

const firstText = (texts: string[]) => texts.find((text) => text !== '') ?? null;
