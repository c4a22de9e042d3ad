/*
 * Gathers what can be done with whole CVs: open, create, duplicate, remove and read as a PDF.
 * Changes to the list go through make and useChange, while a PDF goes through a separate
 * useAction; busy and error join the two, so the screen sees a single state. Each change describes
 * how to send itself, how to alter the list at hand and how to recognise in a list that it has
 * taken place. The name of the last pressed button tells which one shows the progress.
 */
import { useState } from 'react';
import {
  type CvDocument,
  type CvVersion,
  type CvVersions,
  cvCreate,
  cvDuplicate,
  cvList,
  cvPdf,
  cvRemove,
} from '../../../../../core/server/endpoints/careers';
import { type Change, useChange } from '../../../../exchange/use_change';
import type { Reload } from '../../../../exchange/use_page_load';
import { ds } from '../../../../format/texts';
import { ConfirmDialog } from '../../../../kit/dialogs/dialog_frames';
import { useAction } from '../../../../kit/use_action';
import { useSnack } from '../../../../navigation/messenger_host';
import { useNavigator, usePage } from '../../../../navigation/navigator';
import { useOpenDownloaded } from '../../../../shared/file_preview/open_downloaded';
import type { AppState } from '../../../../state/app_state';
import { CvEditor } from '../editor/cv_editor';
import { versionOf, versionsIn, withoutVersion, withVersion } from './versions';

/** What a student does with whole CVs, one thing at a time. */
export function useCvVersions(app: AppState, list: CvVersions, reload: Reload<CvVersions>) {
  const change = useChange(list, reload);
  const reading = useAction();
  const page = usePage();
  const navigator = useNavigator();
  const snack = useSnack();
  const openFile = useOpenDownloaded(app);
  /** The button that was pressed last. */
  const [pressed, setPressed] = useState('');
  const busy = change.busy || reading.busy;
  /** The one of that name that wasn’t there before: another device may have made another one. */
  const newIn = (now: CvVersions, title: string) => {
    const known = versionsIn(list).map(({ id }) => id);
    // Titles may repeat, so the identifiers already in the list are passed over: if "Stage" was
    // there as a, and a later list has "Stage" as both a and b, the result is b. Without a new one
    // it is null.
    return versionsIn(now).find((one) => one.title === title && !known.includes(one.id)) ?? null;
  };

  const make = <Content extends object, Answer>(button: string, one: Change<CvVersions, Content, Answer>) => {
    setPressed(button);
    reading.clearError();
    return change.make(one);
  };
  const open = async (id: string) => {
    // Goes on when the editor is left. Of the documents it hands back, the last one is used; with
    // none, last is undefined and the reload gets no change to apply.
    const written = await navigator.push<CvDocument[]>(<CvEditor app={app} id={id} />);
    const last = written?.at(-1);
    // Also where nothing was sent: that page may have shown what was written on another device.
    void reload(last && ((now) => withVersion(now, versionOf(id, last))));
  };
  return {
    busy,
    /** Whether the answer to this button is awaited. */
    awaits: (button: string) => busy && button === pressed,
    error: change.error ?? reading.error,
    open,
    create: (title: string, created: () => void) =>
      make('cv-creer', {
        content: { title },
        send: () => cvCreate(app.api!, title),
        proof: async () => newIn(await cvList(app.api!), title),
        // Made up on the device, with its own clock for the date. The template's label is left
        // out, as it isn't known here.
        done: (now, { id }) => withVersion(now, { id, title, updatedAt: new Date().toISOString() }),
        isDone: (now) => newIn(now, title) !== null,
        after: ({ id }) => {
          created();
          // A student who has gone to another page during the request isn't pulled into the
          // editor.
          if (page.inFront) void open(ds(id));
        },
      }),
    duplicate: (version: CvVersion) => {
      const title = `${ds(version.title)} (copie)`;
      return make(`cv-dupliquer-${ds(version.id)}`, {
        content: { copied: ds(version.id) },
        send: () => cvDuplicate(app.api!, ds(version.id)),
        // The copy keeps the original's other fields, template label and date included, and its
        // new identifier makes withVersion put it first.
        done: (now, { id }) => withVersion(now, { ...version, id, title }),
        isDone: (now) => newIn(now, title) !== null,
        after: () => snack.show(`CV dupliqué : « ${title} »`),
      });
    },
    remove: async (version: CvVersion) => {
      const id = ds(version.id);
      const agreed = await navigator.dialog<boolean>(
        <ConfirmDialog
          title="Supprimer ce CV ?"
          text={`« ${ds(version.title)} » et sa photo seront effacés. Les PDF déjà envoyés avec une candidature restent chez leurs destinataires.`}
          confirm="Supprimer"
          danger
          testIds={{ confirm: 'cv-confirmer-suppression' }}
        />,
      );
      // Any falsy answer ends here, before make: no request leaves and no button counts as
      // pressed.
      if (!agreed) return;
      await make(`cv-supprimer-${id}`, {
        content: { removed: id },
        send: () => cvRemove(app.api!, id),
        done: (now) => withoutVersion(now, id),
        isDone: (now) => !versionsIn(now).some((one) => ds(one.id) === id),
        after: () => snack.show('CV supprimé'),
      });
    },
    openPdf: (version: CvVersion) => {
      setPressed(`cv-pdf-${ds(version.id)}`);
      // An earlier error of a change has to go, since it comes before the reading's in error and
      // would hide it.
      change.clearError();
      return reading.run(async () => openFile(await cvPdf(app.api!, ds(version.id))));
    },
  };
}

export type CvVersionActions = ReturnType<typeof useCvVersions>;
