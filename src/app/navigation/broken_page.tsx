import ErrorOutline from '@mui/icons-material/ErrorOutlineOutlined';
import { MBtn } from '../kit/buttons';
import { EmptyState } from '../kit/notices';
import type { PageEntry } from './page_stack';

/** Stands for a page that could not be loaded, or that failed while it was drawn: the others go on. */
export function BrokenPage({ entry }: { entry: PageEntry }) {
  const leave = () => (entry.canGoBack ? entry.close() : location.reload());
  return (
    <EmptyState
      icon={ErrorOutline}
      title="Cette page n’a pas pu s’ouvrir"
      text="Vérifiez la connexion de l’appareil, puis réessayez."
      action={<MBtn secondary label={entry.canGoBack ? 'Retour' : 'Recharger'} onTap={leave} />}
    />
  );
}
