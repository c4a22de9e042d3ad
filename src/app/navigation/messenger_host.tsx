import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { PK, solidc } from '../theme/palette';
import { useObservable } from '../use_observable';
import { useShown } from '../use_shown';
import { Messenger } from './messenger';

const MessengerContext = createContext(new Messenger());

/** Shows the messages of its messenger over everything that it holds. */
export function MessengerHost({ messenger, children }: { messenger: Messenger; children: ReactNode }) {
  const snack = useObservable(messenger).current;
  return (
    <MessengerContext value={messenger}>
      {children}
      <Place role="status">
        {snack && (
          <Bar key={snack.id} data-testid={snack.testId} data-alert={snack.alert || undefined}>
            <span>{snack.text}</span>
            {snack.action && (
              <Button
                color="inherit"
                size="small"
                onClick={() => {
                  messenger.clear();
                  snack.action?.onPressed();
                }}
              >
                {snack.action.label}
              </Button>
            )}
          </Bar>
        )}
      </Place>
    </MessengerContext>
  );
}

/** Shows short messages. A failure that arrives once this component has gone shows nothing. */
export function useSnack(): Pick<Messenger, 'show' | 'error' | 'clear'> {
  const messenger = useContext(MessengerContext);
  const shown = useShown();
  return useMemo(
    () => ({
      show: (text, options) => messenger.show(text, options),
      error: (failure) => shown() && messenger.error(failure),
      clear: () => messenger.clear(),
    }),
    [messenger, shown],
  );
}

const Place = styled('div')({
  position: 'fixed',
  inset: 'auto 0 0',
  zIndex: 1400,
  display: 'flex',
  justifyContent: 'center',
  padding: 16,
  pointerEvents: 'none',
});

const Bar = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  maxWidth: 560,
  padding: '12px 16px',
  borderRadius: 12,
  background: PK.navyFill,
  color: '#FFFFFF',
  fontSize: 14.5,
  lineHeight: 1.4,
  boxShadow: '0 6px 24px rgba(15, 23, 42, 0.28)',
  pointerEvents: 'auto',
  '&[data-alert]': { background: solidc('#B42318') },
  '@media (prefers-reduced-motion: no-preference)': { animation: 'snack-in 160ms ease-out' },
  '@keyframes snack-in': { from: { opacity: 0, transform: 'translateY(12px)' } },
});
