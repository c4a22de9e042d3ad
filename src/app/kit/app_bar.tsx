import Settings from '@mui/icons-material/SettingsOutlined';
import MuiAppBar from '@mui/material/AppBar';
import IconButton from '@mui/material/IconButton';
import Toolbar from '@mui/material/Toolbar';
import Tooltip from '@mui/material/Tooltip';
import type { ReactNode } from 'react';
import { useDestinations } from '../destinations';
import { useNavigator } from '../navigation/navigator';
import type { AppState } from '../state/app_state';

/** The bar of a first page, in the establishment's colour. */
export function AppBar({ title, actions }: { title: string; actions?: ReactNode }) {
  return (
    <MuiAppBar position="static" sx={{ flex: 'none' }}>
      <Toolbar sx={{ gap: 1 }}>
        <h1 style={{ flex: 1, minWidth: 0, margin: 0, fontSize: 20, fontWeight: 600 }}>{title}</h1>
        {actions}
      </Toolbar>
    </MuiAppBar>
  );
}

/** Opens the settings over the page. */
export function SettingsButton({ app, color = 'inherit' }: { app: AppState; color?: string }) {
  const navigator = useNavigator();
  const { SettingsScreen } = useDestinations();
  return (
    <Tooltip title="Paramètres">
      <IconButton onClick={() => void navigator.push(<SettingsScreen app={app} />)} sx={{ color }}>
        <Settings />
      </IconButton>
    </Tooltip>
  );
}
