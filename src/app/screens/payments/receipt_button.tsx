/*
 * Renders a button that opens the receipt of one payment through the shared opening of protected
 * files.
 */
import Button from '@mui/material/Button';
import { receipt } from '../../../core/server/endpoints/payments';
import { ds } from '../../format/texts';
import { named } from '../../kit/buttons';
import type { Icon } from '../../kit/icon';
import { useOpenProtected } from '../../shared/file_preview/use_open_protected';
import type { AppState } from '../../state/app_state';

interface ReceiptButtonProps {
  app: AppState;
  /** The payment that it confirms. */
  paymentId: unknown;
  label?: string;
  /** Tells this button from the others, for who hears them. */
  about: string;
  icon?: Icon;
}

export function ReceiptButton(props: ReceiptButtonProps) {
  // The icon gets a capitalised name because JSX takes a lower-case one for an HTML tag.
  const { app, paymentId, label = 'Reçu', about, icon: ReceiptIcon } = props;
  const openProtected = useOpenProtected(app);
  const id = ds(paymentId);
  // The receipt is asked for inside a function, so no request leaves before the tap. `app.api!` is
  // read at that moment and needs a signed-in session.
  return (
    <Button
      {...named(label, about)}
      startIcon={ReceiptIcon && <ReceiptIcon />}
      data-testid={`receipt-${id}`}
      onClick={() => void openProtected(() => receipt(app.api!, id))}
    />
  );
}
