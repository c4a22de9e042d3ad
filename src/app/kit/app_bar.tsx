import ArrowBackIosNew from '@mui/icons-material/ArrowBackIosNew';
import Settings from '@mui/icons-material/SettingsOutlined';
import MuiAppBar from '@mui/material/AppBar';
import IconButton from '@mui/material/IconButton';
import Toolbar from '@mui/material/Toolbar';
import Tooltip from '@mui/material/Tooltip';
import type { ReactNode } from 'react';
import { useDestinations } from '../destinations';
import { useNavigator, usePage } from '../navigation/navigator';
import type { AppState } from '../state/app_state';
import { wholeWords } from './cut_text';

interface AppBarProps {
  title: string;
  actions?: ReactNode;
  /** What going back means, where it isn't closing the page. */
  onBack?: () => void;
  backTestId?: string;
}

/** The bar of a page, in the establishment's colour. It has a way back when there is something to go back to. */
export function AppBar({ title, actions, onBack, backTestId }: AppBarProps) {
  const page = usePage();
  const goBack = onBack ?? (page.canGoBack && (() => void page.back()));
  return (
    <MuiAppBar position="static" sx={{ flex: 'none' }}>
      {/* Beside an enlarged title the actions may find no room. */}
      <Toolbar sx={{ flexWrap: 'wrap', justifyContent: 'flex-end', columnGap: 1 }}>
        {goBack && (
          <Tooltip title="Retour">
            <IconButton edge="start" color="inherit" onClick={goBack} data-testid={backTestId}>
              <ArrowBackIosNew sx={{ fontSize: 20 }} />
            </IconButton>
          </Tooltip>
        )}
        <h1 style={{ ...wholeWords, margin: 0, fontSize: 20, fontWeight: 600 }}>{title}</h1>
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
