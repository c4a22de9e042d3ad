/*
 * Shows the catalog of missions one theme at a time, with chips to change theme and a card for
 * each mission. The chosen theme is held by the parent: this tab receives its code and reports
 * changes through `onTheme`. `shownTheme` settles what is really shown, and `Missions` draws it.
 * Opening a mission first records the theme, then waits for the mission to close, then loads the
 * catalog again.
 */
import Checklist from '@mui/icons-material/Checklist';
import ChevronRight from '@mui/icons-material/ChevronRight';
import Info from '@mui/icons-material/InfoOutlined';
import MapIcon from '@mui/icons-material/MapOutlined';
import { styled } from '@mui/material/styles';
import {
  type LifeCatalogTheme,
  type LifeMissionInShort,
  lifeCatalog,
} from '../../../../core/server/endpoints/life_game';
import { objects } from '../../../../core/server/readers';
import { ds, joined, unbroken } from '../../../format/texts';
import { EmptyState } from '../../../kit/notices';
import { useRootNavigator } from '../../../navigation/navigator';
import { LifeCard, LifeHeader, LifeNote, lifeAccent, lifeMuted } from '../../../shared/life/life_pieces';
import type { AppState } from '../../../state/app_state';
import { fillc } from '../../../theme/palette';
import { VieAutoevalPage } from '../autoeval/autoeval_pages';
import { LifeList } from '../life_frame';
import { LifeLoad } from '../life_load';
import { isKnownStatus, StatusChip } from '../status_chip';
import { SupportBanner } from '../support_banner';
import { missionsOf, shownTheme } from './shown_theme';
import { ThemeChips } from './theme_chips';

interface MissionsTabProps {
  app: AppState;
  /** The codes of missions that were played to their end. */
  ended: ReadonlySet<unknown>;
  /** The one to show; null until one is chosen. */
  theme: string | null;
  /**
   * Called with a theme's code when another is picked, and also just before a mission opens, even
   * if the theme was shown without being chosen.
   */
  onTheme: (theme: string) => void;
  /** Opens a mission, by its code. Ends once it has closed. */
  onMission: (code: string) => Promise<void>;
}

/** The missions of one theme at a time. */
export function MissionsTab({ app, ended, theme, onTheme, onMission }: MissionsTabProps) {
  return (
    <LifeLoad app={app} title="Missions" load={lifeCatalog} header={<LifeHeader title="Missions" />}>
      {(catalog, reload) => {
        const themes = objects<LifeCatalogTheme>(catalog.themes);
        // The code in `theme` is a wish: where the catalog no longer has it, the theme with a
        // mission under way is taken, or else the first. This goes by the statuses of the catalog,
        // not by `ended`.
        const choice = shownTheme(themes, theme);
        // Null comes from an empty catalog alone. A theme without missions is still shown, with a
        // line of its own further down.
        if (!choice) {
          return (
            <>
              <LifeHeader title="Missions" />
              <EmptyState icon={MapIcon} title="Aucune mission pour le moment" />
            </>
          );
        }
        // The spread hands `shown` and `next` to the chips. Both are objects out of `themes`,
        // which is passed along whole for the sheet and for the count.
        return (
          <>
            <LifeHeader title="Missions" subtitle={ds(choice.shown.title)} />
            <LifeList>
              <ThemeChips themes={themes} {...choice} onTheme={onTheme} />
              <Missions
                app={app}
                ended={ended}
                theme={choice.shown}
                onMission={async (code) => {
                  // Whatever becomes of the mission, its theme is the one to come back to.
                  onTheme(ds(choice.shown.code));
                  // Must be awaited: the promise ends once the mission has closed, and a reload
                  // before that would miss what was just played.
                  await onMission(code);
                  // Another device may have played it.
                  await reload();
                }}
              />
            </LifeList>
          </>
        );
      }}
    </LifeLoad>
  );
}

/**
 * Takes one theme that is already settled, so nothing below has to deal with a missing choice.
 */
interface MissionsProps extends Pick<MissionsTabProps, 'app' | 'ended'> {
  theme: LifeCatalogTheme;
  onMission: (code: string) => Promise<void>;
}

function Missions({ app, ended, theme, onMission }: MissionsProps) {
  const navigator = useRootNavigator();
  const missions = missionsOf(theme);
  // A mission in `ended` is shown as 'TERMINEE' even if the catalog still says 'EN_COURS', since
  // the device may know of the end first. The status is set on a copy, which leaves the loaded
  // catalog as it came. The codes are compared raw, before `ds`, so the set must hold them in the
  // same form as the catalog.
  return (
    <>
      {theme.sensitive === true && (
        <SupportBanner app={app} text="Ce parcours ne remplace pas un professionnel. Besoin d’en parler ?" />
      )}
      {missions.length === 0 && <None>Aucune mission publiée dans ce thème pour le moment.</None>}
      {missions.map((mission) => (
        <MissionCard
          key={ds(mission.code)}
          mission={ended.has(mission.code) ? { ...mission, status: 'TERMINEE' } : mission}
          onTap={() => void onMission(ds(mission.code))}
        />
      ))}
      {theme.autoeval === true && (
        <LifeCard
          data-testid="vie-autoeval"
          onTap={() => void navigator.push(<VieAutoevalPage app={app} theme={ds(theme.code)} />)}
        >
          <Line>
            <Checklist sx={{ color: lifeAccent }} />
            <b>{unbroken('Auto-évaluation facultative · 1 minute')}</b>
            <ChevronRight />
          </Line>
        </LifeCard>
      )}
      <LifeNote icon={Info} fg={lifeAccent} bg={fillc('#F3F1FC')}>
        Aucune mission n’est obligatoire ni notée.
      </LifeNote>
    </>
  );
}

function MissionCard({ mission, onTap }: { mission: LifeMissionInShort; onTap: () => void }) {
  const { code, title, minutes, fromUniversity, status } = mission;
  // The mention of the university needs exactly true; another value passes false to `joined` in
  // place of the text. A status that is not known leaves the chip out, so the card then has its
  // title and minutes alone.
  return (
    <LifeCard data-testid={`vie-mission-${ds(code)}`} onTap={onTap}>
      <Line>
        <span>
          <b>{ds(title)}</b>
          <small>{joined(`${ds(minutes)} min`, fromUniversity === true && 'De votre université')}</small>
        </span>
        {isKnownStatus(status) && <StatusChip status={status} />}
      </Line>
    </LifeCard>
  );
}

/**
 * For a theme that exists but has no missions; the note and the self-assessment can still follow
 * it.
 */
const None = styled('p')({ padding: '20px 0', color: lifeMuted, textAlign: 'center' });

/**
 * The two rules for a direct `b` weigh the same, so the later one wins: its base is 5em while the
 * span keeps 9em. Moving it above the shared rule would bring the 9em back, and the icons would
 * wrap sooner.
 */
const Line = styled('span')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '6px 12px',
  '& > span:first-of-type, & > b': { flex: '1 1 9em', minWidth: 0, overflowWrap: 'anywhere' },
  // Between two icons, which stay beside it.
  '& > b': { flexBasis: '5em' },
  '& b': { fontSize: 15.5, lineHeight: 1.25 },
  '& small': { display: 'block', marginTop: 3, color: lifeMuted, fontSize: 13 },
});
