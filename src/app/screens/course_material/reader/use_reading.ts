import { useEffect, useEffectEvent, useState } from 'react';
import type { BrindeloApi } from '../../../../core/server/api';
import { ApiException, errorMessage, isOffline } from '../../../../core/server/api_exception';
import type { DownloadedFile } from '../../../../core/server/downloaded_file';
import { type CourseDocument, coursDocument, coursFile } from '../../../../core/server/endpoints/pupil';
import { text, textOrNull } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { keepPdfReader } from '../../../shared/file_preview/pdf_reader';
import { useObservable } from '../../../use_observable';
import type { CourseSpace } from '../course_copies';
import { wholeNumber } from '../courses';
import { replaceOnce } from '../renew_copies';
import type { ReadDocument } from './reader_view';

type Bytes = Uint8Array<ArrayBuffer>;

interface Reading {
  /** What the list says, then what the school adds. */
  document: ReadDocument;
  loading: boolean;
  /** The copy is on its way. */
  keeping: boolean;
  offline: boolean;
  error: string | null;
  /** As received while the page is open. */
  bytes: Bytes | null;
  /** Null until the school has said it. */
  readOnly: boolean | null;
}

interface Placed {
  document: CourseDocument;
  subject: string;
  chapter: string;
}

/** Reads the details of a document, and keeps its latest version on the device. */
export function useReading({ app, copies }: CourseSpace, { document, subject, chapter }: Placed) {
  const id = ds(document.id);
  const copy = useObservable(copies).all.get(id);
  const [reading, setReading] = useState<Reading>({
    document,
    loading: true,
    keeping: false,
    offline: false,
    error: null,
    bytes: null,
    readOnly: null,
  });
  const change = (part: Partial<Reading>) => setReading((now) => ({ ...now, ...part }));

  const load = async () => {
    change({ loading: true, error: null });
    const { api } = app;
    try {
      // Its record goes where the file is no longer there.
      await copies.bytes(id);
      const details = await coursDocument(api!, id).catch(orGone);
      const readOnly = details.allowDownload === false;
      change({ document: { ...document, ...details }, offline: false, readOnly });
      await copies.keep(api, (store) => store.markReadOnly(id, readOnly));
      await keepLatest(api!, { ...document, ...details }, readOnly);
    } catch (failure) {
      const offline = isOffline(failure);
      change(offline ? { offline } : { error: errorMessage(failure) });
    }
    change({ loading: false, keeping: false });
  };

  const keepLatest = async (api: BrindeloApi, latest: ReadDocument, readOnly: boolean): Promise<void> => {
    const version = wholeNumber(latest.version);
    const before = copies.all.get(id);
    if (before && before.version >= version) return;
    change({ keeping: true });
    const kept = await replaceOnce(before?.file ?? id, async () => {
      const [{ bytes }, canShow] = await Promise.all([coursFile(api, id, 'view'), keepPdfReader()]);
      change({ bytes });
      if (!canShow) return;
      const facts = { title: text(latest.title), updatedAt: textOrNull(latest.updatedAt), readOnly };
      await copies.keep(api, (store) =>
        store.save({ id, version: version || 1, bytes, group: subject, chapter, ...facts }),
      );
    });
    if (kept) return;
    // The list of courses was replacing it.
    change({ bytes: await copies.bytes(id) });
    await keepLatest(api, latest, readOnly);
  };

  /** The document, from the device if it is there. */
  const read = async (): Promise<Bytes> => {
    const here = reading.bytes ?? (await copies.bytes(id));
    if (here) return here;
    const { bytes } = await coursFile(app.api!, id, 'view');
    change({ bytes });
    return bytes;
  };

  /** Opens what the school hands over only where the teacher allows it. `open` tells whether it did. */
  const receive = async (mode: 'download' | 'print', open: (file: DownloadedFile) => Promise<boolean>) => {
    const { api } = app;
    try {
      const opened = await open(await coursFile(api!, id, mode));
      if (opened && mode === 'download') await copies.keep(api, (store) => store.markDownloaded(id));
    } catch (failure) {
      if (failure instanceof ApiException && failure.code === 'DOWNLOAD_DISABLED') {
        change({ readOnly: true });
        await copies.keep(api, (store) => store.markReadOnly(id, true));
      }
      throw failure;
    }
  };

  const loadFirst = useEffectEvent(load);
  useEffect(() => void loadFirst(), []);

  const reload = async () => {
    if (!reading.loading) await load();
  };
  // Who is told to find a network does so, and expects the document here.
  const networkFound = useEffectEvent(() => {
    if (reading.offline) void reload();
  });
  useEffect(() => {
    const found = () => networkFound();
    addEventListener('online', found);
    return () => removeEventListener('online', found);
  }, []);
  return { ...reading, readOnly: reading.readOnly ?? copy?.readOnly ?? null, copy, reload, read, receive };
}

function orGone(failure: unknown): never {
  const gone = failure instanceof ApiException && failure.status === 404;
  throw gone ? new Error('Ce document n’est plus disponible.') : failure;
}
