/*
 * Draws what the school proposes before a phrase is asked: chips for frequent requests, rows for
 * the tasks of the present moment, and plain facts for those of the next one. Chips and rows open
 * through `places.intent`, whereas the coming tasks are given no tap. Each block is left out when
 * its list is empty, and the notice about the account shows only if `hasActions` is exactly false,
 * not when it is missing.
 */
import Chip from '@mui/material/Chip';
import { styled } from '@mui/material/styles';
import type { DirectionSpace } from '../../../../core/rules/direction';
import type {
  IntentionsHome,
  ProposedTask,
  YearMoment,
} from '../../../../core/server/endpoints/direction_home';
import { isObject, object, objects, text } from '../../../../core/server/readers';
import { hdm } from '../../../format/dates';
import { ds, joined } from '../../../format/texts';
import { Kick } from '../../../kit/headings';
import { IconTile } from '../../../kit/icon_tile';
import { FactRow } from '../../../kit/list_row';
import { MInfo } from '../../../kit/notices';
import { DList } from '../../../shared/direction_page';
import { namedIcon } from '../../../shared/named_icon';
import type { AppState } from '../../../state/app_state';
import { fgc, PK, PRIMARY } from '../../../theme/palette';
import { usePlaces } from '../frame/use_places';
import { TaskRow } from './task_row';

interface StartContentProps {
  app: AppState;
  direction: DirectionSpace;
  home: IntentionsHome;
}

/** What the school proposes before anything is written. */
export function StartContent({ app, direction, home }: StartContentProps) {
  const places = usePlaces(app, direction);
  const { libelle, next } = object<YearMoment>(home.moment);
  // The names on the left must keep the order of the lists on the right, or tasks would show as
  // chips. The map gives three results for three lists, which is why the `!` on each of them below
  // holds.
  const [chips, tasks, later] = [home.chips, home.tasks, home.nextTasks].map((all) =>
    objects<ProposedTask>(all),
  );
  return (
    <>
      {chips!.length > 0 && (
        <>
          <Kick>Demandes fréquentes</Kick>
          <Chips>
            {chips!.map(({ id, icon, label }) => {
              // Kept under a capitalised name because JSX takes a lowercase tag for an HTML
              // element.
              const Icon = namedIcon(icon);
              return (
                <Request
                  key={ds(id)}
                  data-testid={`chip-${ds(id)}`}
                  variant="outlined"
                  icon={<Icon />}
                  label={ds(label)}
                  onClick={() => places.intent(id, ds(label))}
                />
              );
            })}
          </Chips>
        </>
      )}
      {tasks!.length > 0 && (
        <DList title={joined('En ce moment', text(libelle).toLowerCase())}>
          {tasks!.map((task) => (
            <TaskRow
              key={ds(task.id)}
              task={task}
              onTap={() => places.intent(task.id, ds(task.label), ds(task.sub))}
            />
          ))}
        </DList>
      )}
      {later!.length > 0 && isObject<Next>(next) && <Later tasks={later!} next={next} />}
      {home.hasActions === false && (
        <MInfo kind="info">Aucune action n’est ouverte à votre compte sur cet établissement.</MInfo>
      )}
    </>
  );
}

/**
 * Both fields come unchecked from the school's answer, and `isObject` tells only that there is an
 * object: each goes through `text` before it is used.
 */
interface Next {
  from?: unknown;
  libelle?: unknown;
}

/** What the next moment of the year brings: to know, not to do yet. */
function Later({ tasks, next }: { tasks: ProposedTask[]; next: Next }) {
  // A day written like 2025-03-12 has ten characters. Anything shorter isn't handed to `hdm`, and
  // the line reads « à partir du - ».
  const from = text(next.from);
  return (
    <DList title={`Bientôt · ${text(next.libelle).toLowerCase()}`}>
      <Facts>
        {tasks.map(({ id, icon, label }) => (
          <FactRow
            key={ds(id) + ds(label)}
            start={<IconTile icon={namedIcon(icon)} color={fgc(PRIMARY)} size={34} />}
            title={ds(label)}
            text={`à partir du ${from.length < 10 ? '-' : hdm(from)}`}
          />
        ))}
      </Facts>
    </DList>
  );
}

const Chips = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: 6 });

/**
 * Lets a long request wrap: the height follows the text, with 32 pixels as the least. A MUI chip
 * otherwise has a fixed height and keeps its label on one line, cutting off the rest.
 */
const Request = styled(Chip)({
  height: 'auto',
  minHeight: 32,
  borderColor: PK.border,
  backgroundColor: PK.surface,
  color: PK.ink,
  '& .MuiChip-icon': { color: fgc(PRIMARY), fontSize: 16 },
  '& .MuiChip-label': { whiteSpace: 'normal' },
});

const Facts = styled('div')({ padding: '0 14px' });
