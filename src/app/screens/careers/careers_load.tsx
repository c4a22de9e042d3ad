import ErrorOutline from '@mui/icons-material/ErrorOutlineOutlined';
import type { PageReads } from '../../exchange/use_page_load';
import { RetryButton } from '../../kit/buttons';
import { EmptyState, Waiting } from '../../kit/notices';
import { careersFailure } from './careers_pieces';

/** What stands for a form of the careers until its answer is there. */
export function CareersLoad<T>({ title, reads }: { title: string; reads: PageReads<T> }) {
  const { loading, reload } = reads;
  if (loading.state !== 'failed') return <Waiting />;
  return (
    <EmptyState
      icon={ErrorOutline}
      title={`${title} : chargement impossible`}
      text={careersFailure(loading.failure)}
      action={<RetryButton onTap={() => void reload()} />}
    />
  );
}
