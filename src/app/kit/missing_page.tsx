import Construction from '@mui/icons-material/ConstructionOutlined';
import { EmptyState } from './notices';
import { PageFrame } from './page_frame';

/** Stands where a page is not built yet. */
export function MissingPage({ name }: { name: string }) {
  return (
    <PageFrame title={name}>
      <MissingPart name={name} />
    </PageFrame>
  );
}

/** Stands where a part of a page is not built yet. */
export function MissingPart({ name }: { name: string }) {
  return <EmptyState icon={Construction} title={name} text="Cette page n’est pas encore disponible." />;
}
