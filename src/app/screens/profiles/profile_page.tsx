import type { ComponentProps } from 'react';
import { WelcomePage } from '../../shared/welcome/welcome_page';

/** A page about the profiles of the device. `margin-top: auto` on a child pushes it to the bottom. */
export function ProfilePage(page: ComponentProps<typeof WelcomePage>) {
  return <WelcomePage padding="4px 14px calc(12px + env(safe-area-inset-bottom))" {...page} />;
}
