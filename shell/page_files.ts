import { createHash } from 'node:crypto';
import { readdir, readFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, relative, sep } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';
import { Refusal } from './refusal';

const MEDIA_TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.mjs': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.webmanifest': 'application/manifest+json; charset=utf-8',
  '.svg': 'image/svg+xml; charset=utf-8',
  '.wasm': 'application/wasm',
  '.png': 'image/png',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
  '.woff': 'font/woff',
};
const PACKED_ALREADY = /\.(png|webp|woff2?|ico)$/;

/**
 * Styles are written by the page as it draws, so any may stand inline; of scripts, only those that came with it.
 * Files shown to people are made in the page (blob:), and the database and the scanner are WebAssembly.
 */
const security = (scripts: string[]) => ({
  'content-security-policy': [
    "default-src 'self'",
    ["script-src 'self' 'wasm-unsafe-eval'", ...scripts].join(' '),
    "worker-src 'self' blob:",
    "style-src 'self' 'unsafe-inline'",
    "img-src 'self' data: blob:",
    "media-src 'self' blob:",
    "font-src 'self' data:",
    "object-src 'none'",
    "base-uri 'none'",
    "form-action 'none'",
    "frame-ancestors 'none'",
  ].join('; '),
  'x-content-type-options': 'nosniff',
  'referrer-policy': 'no-referrer',
  'cross-origin-opener-policy': 'same-origin',
  'cross-origin-resource-policy': 'same-origin',
});

/** The scripts that stand in the page itself, as the policy names them. */
function scriptsIn(page: string): string[] {
  const texts = [...page.matchAll(/<script type="module">(.*?)<\/script>/gs)].map(([, text]) => text!);
  return texts.map((text) => `'sha256-${createHash('sha256').update(text).digest('base64')}'`);
}

interface PageFile {
  bytes: Buffer;
  tag: string;
  /** Made when a browser first asks for it. */
  packed?: Promise<Buffer>;
}

const INDEX = '/index.html';

/** Serves what the folder held at the start, also once a newer page is built there: no path can lead out of it. */
export async function pageFiles(folder: string) {
  const entries = await readdir(folder, { recursive: true, withFileTypes: true }).catch(() => []);
  const paths = entries
    .filter((entry) => entry.isFile())
    .map(({ parentPath, name }) => `/${relative(folder, join(parentPath, name)).split(sep).join('/')}`);
  if (!paths.includes(INDEX)) {
    throw new Error(`Aucune page construite dans ${folder} : lancez « npm run build ».`);
  }
  const loading = paths.map(async (path) => [path, await load(join(folder, path))] as const);
  const files = new Map(await Promise.all(loading));
  const page = String(files.get(INDEX)!.bytes);
  const secured = security(scriptsIn(page));
  // Those that the page names are wanted first: nobody waits until they are packed.
  for (const [path] of page.matchAll(/\/assets\/[\w.-]+\.(js|wasm)/g)) {
    const file = files.get(path);
    if (file) file.packed ??= pack(file.bytes);
  }

  return async (asked: string, request: IncomingMessage, response: ServerResponse): Promise<void> => {
    const path = asked === '/' ? INDEX : asked;
    const file = files.get(path);
    if (!file) throw new Refusal(404, 'Page introuvable.');
    if (request.method !== 'GET' && request.method !== 'HEAD') throw new Refusal(405, 'Lecture seule.');

    const headers = {
      ...secured,
      etag: file.tag,
      vary: 'accept-encoding',
      // The build names these files after what they hold.
      'cache-control': path.startsWith('/assets/') ? 'public, max-age=31536000, immutable' : 'no-cache',
    };
    if (request.headers['if-none-match'] === file.tag) {
      response.writeHead(304, headers).end();
      return;
    }
    const packs = !PACKED_ALREADY.test(path) && /\bbr\b/.test(String(request.headers['accept-encoding']));
    if (packs) file.packed ??= pack(file.bytes);
    const body = packs ? await file.packed! : file.bytes;
    response.writeHead(200, {
      ...headers,
      'content-type': MEDIA_TYPES[extname(path)] ?? 'application/octet-stream',
      'content-length': body.length,
      ...(packs && { 'content-encoding': 'br' }),
    });
    response.end(request.method === 'HEAD' ? undefined : body);
  };
}

async function load(file: string): Promise<PageFile> {
  const bytes = await readFile(file);
  return { bytes, tag: `"${createHash('sha256').update(bytes).digest('base64url')}"` };
}

function pack(bytes: Buffer): Promise<Buffer> {
  return promisify(brotliCompress)(bytes, { params: { [constants.BROTLI_PARAM_QUALITY]: 10 } });
}
