import { BrowserSecretStorage } from '../../../core/platform/secret_storage';
import { showLastView } from './show_last_view';

/** The application's first script, in place of which the page holds this one. */
declare const __APPLICATION__: string;

// On a slow phone nothing could be drawn while the application starts. What can't be shown is no reason not to start.
showLastView(new BrowserSecretStorage())
  .catch(() => {})
  .then(() => import(/* @vite-ignore */ __APPLICATION__));
