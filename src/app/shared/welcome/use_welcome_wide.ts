import { useIsWide } from '../../use_is_wide';

/** Whether the welcome, connection and administration pages stand in two columns. */
export const useWelcomeWide = () => useIsWide(900);
