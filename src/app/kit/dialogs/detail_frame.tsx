import Button from '@mui/material/Button';
import type { ReactNode } from 'react';
import { useNavigator, usePage } from '../../navigation/navigator';
import { useIsWide } from '../../use_is_wide';
import { DialogFrame, type FrameProps, SheetFrame } from './dialog_frames';

/**
 * Shows one entry of a list whole: in a sheet on a phone, in a dialog on a tablet. Gives what it closes with:
 * `const showDetail = useShowDetail()`, then `await showDetail(<Detail …/>)`, which stands in a `DetailFrame`.
 */
export function useShowDetail() {
  const navigator = useNavigator();
  const tablet = useIsWide(600);
  return <T,>(detail: ReactNode): Promise<T | undefined> =>
    tablet ? navigator.dialog<T>(detail) : navigator.sheet<T>(detail);
}

export function DetailFrame(frame: FrameProps) {
  const page = usePage();
  if (page.kind === 'sheet') return <SheetFrame {...frame} />;
  return <DialogFrame {...frame} actions={<Button onClick={() => page.close()}>Fermer</Button>} />;
}
