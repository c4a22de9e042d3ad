/*
 * A band that tells how the device stands with its server and lets people start a synchronisation.
 * `useObservable` supplies the app's state; the link state picks the icon and the background, and
 * `syncBarText` makes the sentence from it, two times and the number of pending operations. While
 * a synchronisation runs, a spinner takes the place of the button. A failed start ends up in the
 * snack.
 */
import CloudDoneOutlined from '@mui/icons-material/CloudDoneOutlined';
import CloudOffOutlined from '@mui/icons-material/CloudOffOutlined';
import CloudOutlined from '@mui/icons-material/CloudOutlined';
import DoNotDisturb from '@mui/icons-material/DoNotDisturb';
import LockClock from '@mui/icons-material/LockClock';
import Sync from '@mui/icons-material/Sync';
import SyncProblem from '@mui/icons-material/SyncProblem';
import CircularProgress from '@mui/material/CircularProgress';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import { memo } from 'react';
import type { LinkState } from '../../../core/sync/sync_report';
import type { Icon } from '../../kit/icon';
import { useSnack } from '../../navigation/messenger_host';
import type { AppState } from '../../state/app_state';
import { PK } from '../../theme/palette';
import { StatusColors } from '../../theme/status_colors';
import { useObservable } from '../../use_observable';
import { syncBarText } from './sync_bar_text';

/**
 * Typed over all of `LinkState`, so a new state needs its icon and band here before it compiles.
 */
const looks: Readonly<Record<LinkState, readonly [icon: Icon, band: string]>> = {
  jamais: [CloudOutlined, StatusColors.neutreBg],
  enLigne: [CloudDoneOutlined, StatusColors.confirmeBg],
  horsLigne: [CloudOffOutlined, StatusColors.surveillerBg],
  sessionExpiree: [LockClock, StatusColors.surveillerBg],
  revoque: [DoNotDisturb, StatusColors.alerteBg],
  erreur: [SyncProblem, StatusColors.alerteBg],
};

/** How the device stands with its server, and a way to synchronise now. It reads the store: not with every key typed. */
export const SyncBar = memo(function SyncBar({ app }: { app: AppState }) {
  const { syncEngine, outbox, syncing, signedIn } = useObservable(app);
  const snack = useSnack();
  // Without an engine the bar looks the same as for a device in the state `jamais`.
  const linkState = syncEngine?.linkState ?? 'jamais';
  const [StateIcon, band] = looks[linkState];
  // The engine and the outbox may both be absent; the text then gets null for the times and 0
  // pending operations.
  const text = syncBarText({
    linkState,
    offlineSince: syncEngine?.offlineSince ?? null,
    lastSyncAt: syncEngine?.lastSyncAt ?? null,
    pending: outbox?.pendingCount ?? 0,
  });
  // The spinner replaces the button, so a second run can't be started from here. A disabled button
  // sends no pointer events, which is why the tooltip hangs on a `span` around it. `syncNow` isn't
  // awaited, and its `catch` hands a rejection to the snack instead of leaving it unhandled.
  return (
    <Band aria-label="Synchronisation" sx={{ backgroundColor: band }}>
      <StateIcon />
      <span data-testid="sync-bar-text">{text}</span>
      {syncing ? (
        <CircularProgress size={20} aria-label="Synchronisation" sx={{ margin: '10px' }} />
      ) : (
        <Tooltip title="Synchroniser maintenant">
          <span>
            <IconButton
              size="small"
              aria-label="Synchroniser maintenant"
              disabled={!signedIn}
              onClick={() => void app.sync.syncNow().catch(snack.error)}
            >
              <Sync />
            </IconButton>
          </span>
        </Tooltip>
      )}
    </Band>
  );
});

/**
 * The spinner with its margins takes 10 + 20 + 10 = 40px, which is the minimum height, so it
 * doesn't make the band taller. `first-of-type` gives the free width to the text alone, as the
 * tooltip's wrapper is a `span` too.
 */
const Band = styled('section')({
  display: 'flex',
  alignItems: 'center',
  flex: 'none',
  gap: 10,
  minHeight: 40,
  padding: '0 6px 0 14px',
  color: PK.ink,
  fontSize: 13,
  lineHeight: 1.35,
  '& > svg': { fontSize: 20 },
  '& > span:first-of-type': { flex: 1, padding: '6px 0' },
});
