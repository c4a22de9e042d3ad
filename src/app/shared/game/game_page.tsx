import ArrowBack from '@mui/icons-material/ArrowBack';
import Close from '@mui/icons-material/Close';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import type { ReactNode } from 'react';
import { oneLine } from '../../kit/cut_text';
import { PageBody, PageColumn } from '../../kit/page_frame';
import { useBarOf } from '../../kit/tablet_embed';
import { usePage } from '../../navigation/navigator';
import { PK } from '../../theme/palette';
import { gameBg, gameInk } from './game_colors';

interface GamePageProps {
  title: string;
  subtitle?: string;
  children: ReactNode;
  /** Stays in sight under the content: the main button. */
  foot?: ReactNode;
  /** What leaving means, where it isn't closing the page. */
  onClose?: () => void;
  /** A play is left, rather than a page: the button is a cross. */
  quitting?: boolean;
  maxWidth?: number;
  /** At the end of the bar at the top. */
  actions?: ReactNode;
  /** Names the button that leaves. */
  backTestId?: string;
}

/** The frame of the pages of the games. */
export function GamePage(props: GamePageProps) {
  const { title, subtitle, children, foot, onClose, quitting = false, maxWidth = 640 } = props;
  const { actions, backTestId = 'defis-fermer' } = props;
  const page = usePage();
  return (
    <PageColumn sx={{ backgroundColor: gameBg }}>
      <Bar {...useBarOf(title)}>
        <Tooltip title={quitting ? 'Quitter' : 'Retour'}>
          <IconButton
            data-testid={backTestId}
            color="inherit"
            onClick={onClose ?? (() => void (page.canGoBack && page.back()))}
          >
            {quitting ? <Close /> : <ArrowBack />}
          </IconButton>
        </Tooltip>
        <div>
          <h1>{title}</h1>
          {subtitle && <small>{subtitle}</small>}
        </div>
        {actions}
      </Bar>
      <PageBody>
        <Middle style={{ maxWidth }}>{children}</Middle>
      </PageBody>
      {foot && (
        <Foot data-bottom-bar>
          <div style={{ maxWidth }}>{foot}</div>
        </Foot>
      )}
    </PageColumn>
  );
}

const Bar = styled('header')({
  display: 'flex',
  flex: 'none',
  alignItems: 'center',
  gap: 8,
  padding: 'calc(6px + env(safe-area-inset-top)) 10px 6px',
  color: gameInk,
  '& > div': { flex: 1, minWidth: 0 },
  '& h1': { ...oneLine, margin: 0, fontSize: 18, fontWeight: 800 },
  '& small': { display: 'block', ...oneLine, color: PK.sub, fontSize: 13 },
});

const Middle = styled('div')({
  flex: '1 0 auto',
  boxSizing: 'border-box',
  width: '100%',
  margin: '0 auto',
  padding: '8px 16px 24px',
});

const Foot = styled('footer')({
  flex: 'none',
  padding: '10px 0 calc(12px + env(safe-area-inset-bottom))',
  // As wide as the content above it.
  '& > div': { boxSizing: 'border-box', margin: '0 auto', padding: '0 16px' },
});
