/*
 * Builds the progress page from two sources: the loaded progress gives the figures, the themes and
 * the history, while the device gives the actions and the student's marks. The loaded object is
 * handed down whole, and the sections read its loosely typed fields through readers such as
 * objects and ds before showing them. The marks and the history both find their themes by code in
 * the same response, but treat an unknown code differently.
 */
import ChevronRight from '@mui/icons-material/ChevronRight';
import History from '@mui/icons-material/History';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import {
  type LifePlayed,
  type LifeProgress,
  type LifeTheme,
  lifeProgress,
} from '../../../../core/server/endpoints/life_game';
import { object, objects } from '../../../../core/server/readers';
import { dateFr, readIso } from '../../../format/dates';
import { ds } from '../../../format/texts';
import { LongList } from '../../../kit/long_list';
import { useRootNavigator } from '../../../navigation/navigator';
import { LifeCard, LifeHeader, lifeAccent, lifeInk, lifeMuted } from '../../../shared/life/life_pieces';
import { vieLocalOf } from '../../../shared/life/vie_local_of';
import type { AppState } from '../../../state/app_state';
import { fillc, linec } from '../../../theme/palette';
import { VieReperePage } from '../autoeval/autoeval_pages';
import { PrivacyButton } from '../home/home_tab';
import { LifeList } from '../life_frame';
import { LifeLoad } from '../life_load';
import { ThemeTile } from '../life_theme';
import { ActionsCard } from './actions_card';

interface ProgressTabProps {
  app: AppState;
}

/** What the university knows of the student's missions, and what only the device knows. */
export function ProgressTab({ app }: ProgressTabProps) {
  // The header given here is the plain one; the loaded content draws its own, with the privacy
  // button in it.
  return (
    <LifeLoad app={app} title="Mon parcours" load={lifeProgress} header={<Header />}>
      {(progress) => (
        <>
          <Header trailing={<PrivacyButton app={app} />} />
          <LifeList data-testid="vie-parcours">
            <Figures progress={progress} />
            <ActionsCard app={app} />
            <Marks app={app} progress={progress} />
            <Played progress={progress} />
          </LifeList>
        </>
      )}
    </LifeLoad>
  );
}

const Header = ({ trailing }: { trailing?: ReactNode }) => (
  <LifeHeader title="Mon parcours" subtitle="Visible par vous uniquement" trailing={trailing} />
);

function Figures({ progress }: { progress: LifeProgress }) {
  const stats = object<{ finished?: unknown; themesDiscovered?: unknown; themesTotal?: unknown }>(
    progress.stats,
  );
  return (
    <Boxes>
      <div>
        <b>{ds(stats.finished, '0')}</b>
        missions terminées
      </div>
      <div>
        <b>{`${ds(stats.themesDiscovered, '0')} / ${ds(stats.themesTotal, '0')}`}</b>
        thèmes découverts
      </div>
    </Boxes>
  );
}

/**
 * The keys are codes passed through ds, so a lookup needs the same text form. Where two themes
 * share a code, the later one replaces the earlier.
 */
const themesOf = (progress: LifeProgress) =>
  new Map(objects<LifeTheme>(progress.themes).map((theme) => [ds(theme.code), theme]));

/** How the student once saw each theme. */
function Marks({ app, progress }: { app: AppState; progress: LifeProgress }) {
  const navigator = useRootNavigator();
  const themes = themesOf(progress);
  // The device decides which marks exist and in what order, and the response only supplies their
  // themes. Without local records or without marks the list is empty and nothing is drawn.
  return Object.keys(vieLocalOf(app)?.allAutoevals ?? {}).map((code) => {
    const theme = themes.get(code);
    // A mark whose theme is not in the response has neither title nor tile to show, so it is left
    // out here; the record on the device is not touched.
    if (!theme) return null;
    const title = ds(theme.title);
    return (
      <LifeCard
        key={code}
        data-testid={`vie-repere-${code}`}
        onTap={() => void navigator.push(<VieReperePage app={app} theme={code} title={title} />)}
      >
        <Line>
          <ThemeTile theme={theme} size={38} />
          <b>{`Mon repère · ${title}`}</b>
          <ChevronRight />
        </Line>
      </LifeCard>
    );
  });
}

/**
 * Unlike a mark, a mission whose theme is unknown still gets its row, with an empty object in
 * place of the theme. Only the exact status TERMINEE reads as finished; another value or none
 * reads as interrupted. The rows are keyed by their place in the history, so a row has no identity
 * beyond its position.
 */
function Played({ progress }: { progress: LifeProgress }) {
  const themes = themesOf(progress);
  const history = objects<LifePlayed>(progress.history);
  return (
    <>
      <h2>
        <History sx={{ color: lifeAccent }} />
        Historique
      </h2>
      {history.length === 0 && <Muted>Aucune mission pour le moment.</Muted>}
      <LongList items={history}>
        {({ themeCode, title, date, status }, place) => (
          <PlayedCard key={place}>
            <LifeCard>
              <Line>
                <ThemeTile theme={themes.get(ds(themeCode)) ?? {}} size={46} />
                <span>
                  <b>{ds(title)}</b>
                  <small>
                    {`${playedOn(ds(date))} · ${status === 'TERMINEE' ? 'terminée' : 'interrompue'}`}
                  </small>
                </span>
              </Line>
            </LifeCard>
          </PlayedCard>
        )}
      </LongList>
    </>
  );
}

/**
 * A date that readIso cannot read never reaches dateFr; the place before the dot then stays empty.
 */
const playedOn = (date: string) => (readIso(date) ? dateFr(date) : '');

/**
 * The zero basis gives the boxes equal widths, and the min-content minimum makes them wrap under
 * each other before a word is cut.
 */
const Boxes = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: 12,
  '& > div': {
    flex: '1 1 0',
    minWidth: 'min-content',
    padding: 14,
    border: `1px solid ${linec('#EDE6DA')}`,
    borderRadius: 18,
    backgroundColor: fillc('#FBF8F3'),
    color: lifeMuted,
    fontSize: 13,
  },
  '& b': { display: 'block', color: lifeInk, fontSize: 24, fontWeight: 800 },
});

const Muted = styled('p')({ color: lifeMuted });

/** What is out of sight costs nothing. */
const PlayedCard = styled('div')({ contentVisibility: 'auto', containIntrinsicSize: 'auto 80px' });

/**
 * The growing part is either a direct b, as in a mark, or the last span, as in the history. The
 * zero minimum width lets it shrink below its longest word, which overflowWrap then breaks.
 */
const Line = styled('span')({
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  '& > b, & > span:last-child': { flex: 1, minWidth: 0, overflowWrap: 'anywhere' },
  '& b': { fontSize: 15, lineHeight: 1.25 },
  '& small': { display: 'block', marginTop: 2, color: lifeMuted, fontSize: 13 },
});
