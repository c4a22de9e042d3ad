/*
 * Fills the place of the classes when the device has none, and offers to synchronise. The date of
 * the last update of the reference store chooses between two messages: no class to call, or no
 * list received yet.
 */
import GroupsOutlined from '@mui/icons-material/GroupsOutlined';
import Sync from '@mui/icons-material/Sync';
import Button from '@mui/material/Button';
import { libelle } from '../../../../core/rules/edition';
import { EmptyState } from '../../../kit/notices';
import { useSnack } from '../../../navigation/messenger_host';
import type { AppState } from '../../../state/app_state';

/** No class is kept on this device: because the school never told any, or because there is none to call. */
export function NoLists({ app, onRefresh }: { app: AppState; onRefresh: () => void }) {
  const snack = useSnack();
  const edition = app.teacherEdition;
  const classe = libelle(edition, 'classe');
  // A store that is absent and one without a date both count as unchecked.
  const checked = app.referenceStore?.updatedAt != null;
  // The refresh starts at once, without waiting for the synchronisation, whose failure is told in
  // a snack message and does not hold the refresh back.
  const synchronise = () => {
    void app.sync.syncNow().catch(snack.error);
    onRefresh();
  };
  return (
    <EmptyState
      icon={GroupsOutlined}
      title={
        checked ? `Aucune ${classe} d’appel pour le moment` : `Aucune liste de ${classe} sur cet appareil`
      }
      text={
        checked
          ? `Aucune ${classe} d’appel dans les 7 prochains jours selon vos affectations validées.`
          : 'Connectez-vous une première fois au réseau pour recevoir vos listes : elles resteront ensuite disponibles hors ligne.'
      }
      action={
        <Button variant="outlined" startIcon={<Sync />} disabled={app.syncing} onClick={synchronise}>
          Synchroniser maintenant
        </Button>
      }
    />
  );
}
