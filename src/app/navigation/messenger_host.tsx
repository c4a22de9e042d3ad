import Button from '@mui/material/Button';
import SnackbarContent from '@mui/material/SnackbarContent';
import { styled } from '@mui/material/styles';
import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { solidc } from '../theme/palette';
import { StatusColors } from '../theme/status_colors';
import { useObservable } from '../use_observable';
import { useShown } from '../use_shown';
import { inShort, Messenger, type SnackAction, type SnackOptions } from './messenger';
import { usePage } from './navigator';

const MessengerContext = createContext(new Messenger());

/** Shows the messages of its messenger over everything that it holds. */
export function MessengerHost({ messenger, children }: { messenger: Messenger; children: ReactNode }) {
  const snack = useObservable(messenger).current;
  const act = ({ onPressed }: SnackAction) => {
    messenger.clear();
    onPressed();
  };
  return (
    <MessengerContext value={messenger}>
      {children}
      <Place role="status">
        {snack && (
          <Bar
            key={snack.id}
            role="none"
            data-testid={snack.testId}
            data-alert={snack.alert || undefined}
            sx={snack.colors && coloured(snack.colors)}
            message={snack.text}
            action={
              snack.action && (
                <Button size="small" data-testid={snack.action.testId} onClick={() => act(snack.action!)}>
                  {snack.action.label}
                </Button>
              )
            }
          />
        )}
      </Place>
    </MessengerContext>
  );
}

interface Snack extends Pick<Messenger, 'show' | 'clear'> {
  /**
   * Says what failed; of a lack of network only what can be done about it. `plain` leaves out the colour of an alert.
   * Returns what takes this message away, if it is still there.
   */
  error: (failure: unknown, how?: { plain: boolean }) => () => void;
}

/** Shows short messages. A failure that arrives once this component has gone shows nothing. */
export function useSnack(): Snack {
  const messenger = useContext(MessengerContext);
  const page = usePage();
  const shown = useShown();
  return useMemo(
    () => ({
      show: (text, options) => messenger.show(text, options),
      error: (failure, { plain } = { plain: false }) => {
        if (!shown()) return () => {};
        const text = inShort(failure, page.typed);
        return plain ? messenger.show(text) : messenger.error(failure, text);
      },
      clear: () => messenger.clear(),
    }),
    [messenger, page, shown],
  );
}

const coloured = ({ background, action }: NonNullable<SnackOptions['colors']>) => ({
  backgroundColor: background,
  color: '#FFFFFF',
  '& .MuiSnackbarContent-action .MuiButton-root': { color: action },
});

const Place = styled('div')({
  position: 'fixed',
  inset: 'env(safe-area-inset-top) 0 0',
  zIndex: 1400,
  display: 'flex',
  justifyContent: 'center',
  padding: '16px 16px calc(16px + env(safe-area-inset-bottom))',
  pointerEvents: 'none',
  // Clear of the tabs of the page on top, and of a sheet's own buttons: they grow with the letters, as `ch` does.
  'html:has([data-bottom-bar]:not([inert] *)) &': { bottom: '8ch' },
  'html:has([data-bottom-bar="tall"]:not([inert] *)) &': { bottom: '15ch' },
  'html:has([data-in-page="true"]:not([inert] *)):has(nav[data-bottom-bar]:not([inert] *)) &': {
    bottom: '16ch',
  },
  // A bar in which somebody writes grows with the text.
  'html:has([data-kind="sheet"]:not([data-leaving]), [data-bottom-bar] textarea:focus) &': {
    inset: 'env(safe-area-inset-top) 0 auto !important',
  },
});

const Bar = styled(SnackbarContent)({
  // At the foot of its place; one that is higher than that begins at the top.
  marginTop: 'auto',
  maxWidth: 560,
  borderRadius: 12,
  fontSize: 14.5,
  pointerEvents: 'auto',
  '&[data-alert]': { backgroundColor: solidc(StatusColors.alerteFg), color: '#FFFFFF' },
  '@media (prefers-reduced-motion: no-preference)': { animation: 'snack-in 160ms ease-out' },
  '@keyframes snack-in': { from: { opacity: 0, transform: 'translateY(12px)' } },
});
