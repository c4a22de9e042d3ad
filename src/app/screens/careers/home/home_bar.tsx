/*
 * Draws the title bar of the opportunities page, with a way back and up to two shortcuts. The
 * caller decides on each shortcut by giving a function or false, and the navigator decides on the
 * way back.
 */
import ArrowBack from '@mui/icons-material/ArrowBack';
import Article from '@mui/icons-material/ArticleOutlined';
import Tune from '@mui/icons-material/Tune';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import { MBtn } from '../../../kit/buttons';
import { usePage } from '../../../navigation/navigator';
import { gameInk } from '../../../shared/game/game_colors';
import { careersBlue } from '../careers_pieces';

interface HomeBarProps {
  /** False where only the offers show them. */
  onCv: (() => void) | false;
  /**
   * With false the button is absent, not merely disabled.
   */
  onPreferences: (() => void) | false;
}

export function HomeBar({ onCv, onPreferences }: HomeBarProps) {
  // Tells whether there is a page to return to; where there is none, the title starts the bar.
  const page = usePage();
  return (
    <Bar>
      {page.canGoBack && (
        <Tooltip title="Retour">
          <IconButton color="inherit" data-testid="opp-retour" onClick={() => void page.back()}>
            <ArrowBack />
          </IconButton>
        </Tooltip>
      )}
      <h1>Opportunités</h1>
      {onCv && (
        <MBtn
          secondary
          compact
          icon={Article}
          label="Mon CV"
          color={careersBlue}
          onTap={onCv}
          data-testid="opp-mon-cv"
        />
      )}
      {onPreferences && (
        <Tooltip title="Préférences et notifications">
          <IconButton color="inherit" data-testid="opp-prefs" onClick={onPreferences}>
            <Tune />
          </IconButton>
        </Tooltip>
      )}
    </Bar>
  );
}

/**
 * The title takes the free width and so pushes the shortcuts to the right edge. The minimum height
 * holds when the title stands alone.
 */
const Bar = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 6,
  minHeight: 48,
  marginBottom: 6,
  color: gameInk,
  '& > h1': {
    flex: 1,
    margin: 0,
    fontSize: 22,
    fontWeight: 800,
    lineHeight: 1.2,
  },
});
