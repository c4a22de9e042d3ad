/*
 * Loads the defences of a student and lays them out as one block a defence, or as an empty state
 * when there are none. The loader reads the student's defences and theses first, derives from both
 * the ids to read, then fetches those records and merges everything into views. The page itself
 * only draws what the loader returns, the student's name serving as subtitle on wide screens.
 */
import CalendarMonth from '@mui/icons-material/CalendarMonthOutlined';
import CoPresent from '@mui/icons-material/CoPresentOutlined';
import type { ServerVerbs } from '../../../../core/server/api';
import { defense, myDefense, myThesis } from '../../../../core/server/endpoints/defense';
import { object, text } from '../../../../core/server/readers';
import { Online } from '../../../exchange/load_frame';
import { optional } from '../../../exchange/optional_read';
import { together } from '../../../exchange/together';
import { PageHead } from '../../../kit/headings';
import { Scroll } from '../../../kit/layout';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';
import { useIsWide } from '../../../use_is_wide';
import { DefenseBlock } from './defense_block';
import { defenseIds, myDefenseViews } from './defense_views';

/** The defences of a student's theses. */
export function MaSoutenancePage({ app }: { app: AppState }) {
  // One flag drives both the wider padding and the page head, so narrow screens get neither.
  const tablet = useIsWide(600);
  return (
    <Online app={app} title="Ma soutenance" load={readDefenses}>
      {({ student, views }) => (
        <Scroll padding={tablet ? '16px 24px 24px' : undefined}>
          {tablet && (
            <PageHead
              icon={CoPresent}
              title="Ma soutenance"
              subtitle={student || 'Date, salle, jury et note publiés par l’université'}
            />
          )}
          {views.length === 0 && (
            <EmptyState
              icon={CalendarMonth}
              title="Aucune soutenance publiée pour l’instant"
              text="Vous serez prévenu(e) dès sa publication : date, heure, salle, jury et, en binôme, votre partenaire."
              data-testid="defense-empty"
            />
          )}
          {views.map((view) => (
            <DefenseBlock key={view.id} view={view} />
          ))}
        </Scroll>
      )}
    </Online>
  );
}

/** Which defences to read follows from the first two answers; one that can't be read only leaves its jury unknown. */
async function readDefenses(api: ServerVerbs) {
  // The theses are wrapped as optional and can fail without failing the page; the student's own
  // defences are not, because the views are built on them.
  const [mine, thesis] = await together(myDefense(api), optional(myThesis(api)));
  const ids = defenseIds(mine, thesis.answer);
  // Promise.all keeps the order of the ids, whatever order the answers arrive in; the map below
  // relies on it to pair an id with its record by place.
  const records = await Promise.all(ids.map((id) => optional(defense(api, id))));
  return {
    student: text(object<{ name?: unknown }>(mine.student).name),
    views: myDefenseViews(mine, thesis, new Map(ids.map((id, place) => [id, records[place]!]))),
  };
}
