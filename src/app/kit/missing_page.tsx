import Construction from '@mui/icons-material/ConstructionOutlined';
import { EmptyState } from './notices';
import { PageFrame } from './page_frame';

/** Stands where a page is not built yet. */
export function MissingPage({ name }: { name: string }) {
  return (
    <PageFrame title={name}>
      <EmptyState icon={Construction} title={name} text="Cette page n’est pas encore disponible." />
    </PageFrame>
  );
}
