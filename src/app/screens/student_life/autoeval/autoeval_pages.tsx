/*
 * Holds the two pages of a theme's self-assessment, one that asks the questions and one that
 * compares the answers. Both load the same data for a theme, and each can replace the other: the
 * questions lead to the comparison after the second round, and the comparison leads back to them
 * for it.
 */
import Checklist from '@mui/icons-material/Checklist';
import { lifeAutoeval } from '../../../../core/server/endpoints/life_game';
import { object } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { EmptyState } from '../../../kit/notices';
import { usePage } from '../../../navigation/navigator';
import { LifeHeader } from '../../../shared/life/life_pieces';
import type { AppState } from '../../../state/app_state';
import { LifeFrame } from '../life_frame';
import { LifeLoad } from '../life_load';
import { Benchmark } from './benchmark';
import { statementsOf } from './moment';
import { Questions } from './questions';

interface VieAutoevalPageProps {
  app: AppState;
  /** Its code. */
  theme: string;
}

/**
 * Needs nothing from the server, so a single element serves both `LifeLoad` and the empty page.
 */
const plainHeader = <LifeHeader title="Auto-évaluation" />;

/** How students see themselves on a theme, before it and at its end. */
export function VieAutoevalPage({ app, theme }: VieAutoevalPageProps) {
  const page = usePage();
  return (
    <LifeFrame>
      <LifeLoad
        app={app}
        title="Auto-évaluation"
        load={(api) => lifeAutoeval(api, theme)}
        header={plainHeader}
      >
        {(autoeval) => {
          // Anything but a true `enabled` counts as off. A theme without statements is treated
          // alike, since there would be nothing to answer.
          if (autoeval.enabled !== true || statementsOf(autoeval).length === 0) {
            return (
              <>
                {plainHeader}
                <EmptyState icon={Checklist} title="Pas d’auto-évaluation pour ce thème" />
              </>
            );
          }
          // The theme arrives loosely typed, so its title goes through the readers before it is
          // passed on.
          const title = ds(object<{ title?: unknown }>(autoeval.theme).title);
          // Replaces this page rather than pushing on it, so the finished questions aren't left
          // underneath.
          const compare = () => page.replace(<VieReperePage app={app} theme={theme} title={title} />);
          // The first round closes the page once kept; the one at the end of the theme goes on to
          // the comparison.
          return (
            <Questions
              app={app}
              theme={theme}
              autoeval={autoeval}
              onKept={(after) => (after ? compare() : page.close())}
            />
          );
        }}
      </LifeLoad>
    </LifeFrame>
  );
}

/** The two self-assessments of a theme. */
export function VieReperePage({ app, theme, title }: VieAutoevalPageProps & { title: string }) {
  const page = usePage();
  // Built before anything is loaded, which is why the title comes as a prop and isn't read from
  // the answer of the server.
  const header = <LifeHeader title="Mon repère" subtitle={`${title} · visible par vous uniquement`} />;
  return (
    <LifeFrame>
      <LifeLoad app={app} title="Mon repère" load={(api) => lifeAutoeval(api, theme)} header={header}>
        {(autoeval) => (
          <>
            {header}
            <Benchmark
              app={app}
              theme={theme}
              autoeval={autoeval}
              onAgain={() => page.replace(<VieAutoevalPage app={app} theme={theme} />)}
            />
          </>
        )}
      </LifeLoad>
    </LifeFrame>
  );
}
