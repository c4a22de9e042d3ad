import {
  type CvVersion,
  type CvVersions,
  cvCreate,
  cvDuplicate,
  cvPdf,
  cvRemove,
} from '../../../../../core/server/endpoints/careers';
import { objects } from '../../../../../core/server/readers';
import type { Reload } from '../../../../exchange/use_page_load';
import { ds } from '../../../../format/texts';
import { ConfirmDialog } from '../../../../kit/dialogs/dialog_frames';
import { useAction } from '../../../../kit/use_action';
import { useSnack } from '../../../../navigation/messenger_host';
import { useNavigator } from '../../../../navigation/navigator';
import { useOpenDownloaded } from '../../../../shared/file_preview/open_downloaded';
import type { AppState } from '../../../../state/app_state';
import { CvEditor } from '../editor/cv_editor';

/** What a student does with whole CVs, one thing at a time. */
export function useCvVersions(app: AppState, reload: Reload<CvVersions>) {
  const action = useAction();
  const navigator = useNavigator();
  const snack = useSnack();
  const openFile = useOpenDownloaded(app);

  const open = async (id: string) => {
    await navigator.push(<CvEditor app={app} id={id} />);
    void reload();
  };

  /** The school may have done what it didn't answer: the list then tells. */
  const send = async <T,>(sending: Promise<T>): Promise<T> => {
    try {
      return await sending;
    } catch (failure) {
      void reload();
      throw failure;
    }
  };

  return {
    busy: action.busy,
    error: action.error,
    open,
    create: (title: string, created: () => void) =>
      action.run(async () => {
        const { id } = await send(cvCreate(app.api!, title));
        created();
        await reload();
        await open(ds(id));
      }),
    duplicate: (version: CvVersion) =>
      action.run(async () => {
        await send(cvDuplicate(app.api!, ds(version.id)));
        snack.show(`CV dupliqué : « ${ds(version.title)} (copie) »`);
        await reload();
      }),
    remove: async (version: CvVersion) => {
      const agreed = await navigator.dialog<boolean>(
        <ConfirmDialog
          title="Supprimer ce CV ?"
          text={`« ${ds(version.title)} » et sa photo seront effacés. Les PDF déjà envoyés avec une candidature restent chez leurs destinataires.`}
          confirm="Supprimer"
          danger
          testIds={{ confirm: 'cv-confirmer-suppression' }}
        />,
      );
      if (!agreed) return;
      await action.run(async () => {
        await send(cvRemove(app.api!, ds(version.id)));
        snack.show('CV supprimé');
        await reload((list) => ({
          ...list,
          versions: objects<CvVersion>(list.versions).filter(({ id }) => ds(id) !== ds(version.id)),
        }));
      });
    },
    openPdf: (version: CvVersion) => action.run(async () => openFile(await cvPdf(app.api!, ds(version.id)))),
  };
}

export type CvVersionActions = ReturnType<typeof useCvVersions>;
