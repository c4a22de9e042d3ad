/** How a received file can be shown inside the application. */
export type PreviewKind = 'pdf' | 'image' | 'text' | 'none';

const KINDS: { kind: PreviewKind; types: string[]; extensions: string[] }[] = [
  { kind: 'pdf', types: ['application/pdf'], extensions: ['pdf'] },
  {
    kind: 'image',
    types: ['image/jpeg', 'image/png', 'image/webp', 'image/gif'],
    extensions: ['jpg', 'jpeg', 'png', 'webp', 'gif'],
  },
  { kind: 'text', types: ['text/plain'], extensions: ['txt'] },
];

/** A media type that says something decides alone; the name only counts when it says nothing. */
export function previewKindOf(mimeType: string, fileName: string): PreviewKind {
  const type = mimeType.toLowerCase().split(';')[0]!.trim();
  const extension = /\.([a-z0-9]+)$/.exec(fileName.toLowerCase())?.[1] ?? '';
  const silent = type === '' || type === 'application/octet-stream';
  const found = KINDS.find(({ types, extensions }) =>
    silent ? extensions.includes(extension) : types.includes(type),
  );
  return found?.kind ?? 'none';
}

/** The name of the copy handed to another application: plain letters that no file system refuses. */
export function copyName(fileName: string): string {
  const name = fileName.replace(/[^A-Za-z0-9._-]+/g, '_');
  return ['', '.', '..'].includes(name) ? 'document.pdf' : name;
}
