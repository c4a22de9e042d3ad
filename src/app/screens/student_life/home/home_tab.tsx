/*
 * Shows the first tab of the game: the way into a mission, the one under way, the action of the
 * week and the themes. `LifeLoad` asks the university for the home and hands it to `HomeContent`,
 * which adds the current action from the device's own store. The tab opens no mission itself: taps
 * go back to the caller through the callbacks, with the code of a mission or a theme where there
 * is one. The lock in the header is the exception and pushes its page directly.
 */
import Event from '@mui/icons-material/EventOutlined';
import Lock from '@mui/icons-material/LockOutlined';
import MapIcon from '@mui/icons-material/MapOutlined';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import { useEffect } from 'react';
import {
  type LifeHome,
  type LifeResume,
  type LifeTheme,
  lifeHome,
} from '../../../../core/server/endpoints/life_game';
import { isObject, objects } from '../../../../core/server/readers';
import { ds, plural } from '../../../format/texts';
import { fewLines } from '../../../kit/cut_text';
import { IconTile } from '../../../kit/icon_tile';
import { useRootNavigator } from '../../../navigation/navigator';
import { LifeCard, LifeHeader, lifeAccent } from '../../../shared/life/life_pieces';
import { vieLocalOf } from '../../../shared/life/vie_local_of';
import type { AppState } from '../../../state/app_state';
import { fgc, fillc } from '../../../theme/palette';
import { LifeList } from '../life_frame';
import { LifeLoad } from '../life_load';
import { ThemeTile } from '../life_theme';
import { VieConfidentialitePage } from '../privacy/vie_confidentialite_page';
import { LifeHero } from './life_hero';
import { ResumeCard } from './resume_card';

interface HomeTabProps {
  app: AppState;
  /** The codes of missions that were played to their end. */
  ended: ReadonlySet<unknown>;
  /** The university can be reached. */
  onAnswer: () => void;
  /** Opens a mission, by its code. */
  onMission: (code: string) => void;
  /** Leads to the missions, of one theme where it is given. */
  onMissions: (theme?: string) => void;
  /**
   * Called from the card of the week's action, which shows only while there is a current one.
   */
  onProgress: () => void;
}

export function HomeTab({ app, ...leads }: HomeTabProps) {
  return (
    <LifeLoad app={app} title="Le jeu de la vie" load={lifeHome} header={<Header />}>
      {(home) => (
        <>
          <Header trailing={<PrivacyButton app={app} />} />
          <HomeContent app={app} home={home} {...leads} />
        </>
      )}
    </LifeLoad>
  );
}

/**
 * Used twice: bare above the notices of `LifeLoad`, and with the privacy button above the content.
 */
const Header = ({ trailing }: { trailing?: React.ReactNode }) => (
  <LifeHeader title="Le jeu de la vie" subtitle="Espace étudiant" trailing={trailing} />
);

/**
 * A component of its own, so that its effect runs only once there is a home to show. A failed
 * request or a closed game does not get here, and `onAnswer` stays untold.
 */
function HomeContent(props: HomeTabProps & { home: LifeHome }) {
  const { app, home, ended, onAnswer, onMission, onMissions, onProgress } = props;
  // biome-ignore lint/correctness/useExhaustiveDependencies: told once for each answer.
  useEffect(onAnswer, [home]);
  // The answer may still name a mission that is in `ended`. It then counts as nothing to resume:
  // the card is left out and the hero leads to the choice of missions.
  const resume = isObject<LifeResume>(home.resume) && !ended.has(home.resume.code) ? home.resume : null;
  // The mission under way finds its theme here by code; without a match its card still shows, with
  // an empty theme.
  const themes = objects<LifeTheme>(home.themes);
  const action = vieLocalOf(app)?.currentAction;
  // Handed on only where `resume` is set, so the optional chain is there for the type and not for
  // a case that occurs.
  const goOn = () => onMission(ds(resume?.code));
  return (
    <LifeList>
      <LifeHero resumes={resume !== null} onGo={resume ? goOn : () => onMissions()} />
      {resume && (
        <ResumeCard
          resume={resume}
          theme={themes.find(({ code }) => code === resume.themeCode) ?? {}}
          onGo={goOn}
        />
      )}
      {action && (
        <LifeCard data-testid="vie-semaine" onTap={onProgress}>
          <Line>
            <IconTile icon={Event} color={fgc('#C0622B')} background={fillc('#FDEEE2')} size={44} />
            <span>
              <b>Cette semaine</b>
              {action.text}
            </span>
          </Line>
        </LifeCard>
      )}
      <h2>
        <MapIcon sx={{ color: lifeAccent }} />
        {`${inWords[themes.length] ?? themes.length} thème${plural(themes.length)}`}
      </h2>
      <Themes>
        {themes.map((theme) => (
          <LifeCard
            key={ds(theme.code)}
            data-testid={`vie-theme-${ds(theme.code)}`}
            padding={10}
            onTap={() => onMissions(ds(theme.code))}
          >
            <Theme>
              <ThemeTile theme={theme} size={40} />
              <b>{ds(theme.short)}</b>
            </Theme>
          </LifeCard>
        ))}
      </Themes>
    </LifeList>
  );
}

/**
 * Counts outside one to ten fall back to digits in the heading: 3 is written "Trois", 12 stays 12.
 */
const inWords: Record<number, string> = {
  ...{ 1: 'Un', 2: 'Deux', 3: 'Trois', 4: 'Quatre', 5: 'Cinq' },
  ...{ 6: 'Six', 7: 'Sept', 8: 'Huit', 9: 'Neuf', 10: 'Dix' },
};

/** Leads to what the game keeps, and where. */
export function PrivacyButton({ app }: { app: AppState }) {
  const navigator = useRootNavigator();
  return (
    <Tooltip title="Confidentialité">
      <IconButton
        data-testid="vie-confidentialite"
        color="inherit"
        onClick={() => void navigator.push(<VieConfidentialitePage app={app} />)}
      >
        <Lock />
      </IconButton>
    </Tooltip>
  );
}

/**
 * `minWidth: 0` lets the text become narrower than its longest word, which `overflowWrap` then
 * breaks beside the tile.
 */
const Line = styled('span')({
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  fontSize: 14.5,
  '& > span:last-child': { flex: 1, minWidth: 0, overflowWrap: 'anywhere' },
  '& b': { display: 'block', fontSize: 15.5 },
});

/** Four in a row, five in a wide window, fewer where enlarged words need more room. */
const Themes = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: 10,
  '&& > *': { width: 'calc(25% - 7.5px)', minWidth: 'min-content' },
  '@media (min-width: 600px)': { '&& > *': { width: 'calc(20% - 8px)' } },
});

/**
 * The negative margins take back 6 of the card's 10 pixels of padding on either side, which leaves
 * the short name more width before it is cut at two lines.
 */
const Theme = styled('span')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  gap: 6,
  margin: '0 -6px',
  fontSize: 13,
  textAlign: 'center',
  '& b': { ...fewLines(2), lineHeight: 1.15 },
});
