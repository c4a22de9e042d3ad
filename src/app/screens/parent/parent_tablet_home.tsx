/*
 * Loads the family's data once through `Online` and lays it out as cards for all the children,
 * with one chosen child for the to-do card. The chosen child and the period of the presences live
 * in `ParentTabletHome`, above the loaded content, and go down to `Family` with their setters.
 * Cards that lead elsewhere do so through `goParent`, with a `studentId` where the target concerns
 * one child. The layout follows the width of the page itself and not that of the window.
 */
import People from '@mui/icons-material/PeopleOutlined';
import Chip from '@mui/material/Chip';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { type Child, chosenAmong } from '../../../core/rules/children';
import { isoDay } from '../../../core/rules/days';
import { text } from '../../../core/server/readers';
import { schoolClock } from '../../../core/server/school_clock';
import { Online } from '../../exchange/load_frame';
import { dateFr } from '../../format/dates';
import { Grid, Scroll } from '../../kit/layout';
import { EmptyState } from '../../kit/notices';
import { useGoParent } from '../../shared/parent_space/parent_sections';
import type { AppState } from '../../state/app_state';
import { PRIMARY } from '../../theme/palette';
import { comingEvents } from './tablet_home/events';
import { EventsCard } from './tablet_home/events_card';
import { type FamilyHome, loadFamilyHome } from './tablet_home/family_home';
import { GradesCard } from './tablet_home/grades_card';
import { KidCard } from './tablet_home/kid_card';
import { NewsCard } from './tablet_home/news_card';
import { PaymentsCard } from './tablet_home/payments_card';
import { PresenceCard, type PresenceWindow } from './tablet_home/presence_card';
import { QuickActions } from './tablet_home/quick_actions';
import { TabletGreeting } from './tablet_home/tablet_greeting';
import { TodoCard } from './todo_card';

/** The first page of a family on a tablet: all its children side by side. */
export function ParentTabletHome({ app }: { app: AppState }) {
  // Only the id is kept. The child is looked up in each answer by `chosenAmong`, so a new load
  // brings its new data along.
  const [selected, setSelected] = useState<string>();
  const [presences, setPresences] = useState<PresenceWindow>('month');
  // The `!` after `chosenAmong` rests on the length check before it: with no child there is nobody
  // to choose, and the empty state is shown. Replacing `today` makes a shallow copy, so `selected`
  // is still one of the objects in `home.children`, which `ChildChips` needs.
  return (
    <Online app={app} title="Accueil" load={loadFamilyHome}>
      {(home, _, current) => (
        <Scroll>
          <TabletGreeting name={app.userName} />
          {home.children.length > 0 ? (
            <Family
              app={app}
              // What is due is counted from today, also in answers of another day.
              home={current ? home : { ...home, today: isoDay(schoolClock.now()) }}
              answeredOn={home.today}
              selected={chosenAmong(home.children, selected)!}
              onSelect={setSelected}
              presences={presences}
              onPresences={setPresences}
            />
          ) : (
            <EmptyState
              icon={People}
              title="Aucun enfant rattaché à votre compte"
              text="Adressez-vous au secrétariat de l’établissement : il rattache vos enfants à votre compte et règle ce que vous pouvez voir."
            />
          )}
        </Scroll>
      )}
    </Online>
  );
}

interface FamilyProps {
  app: AppState;
  home: FamilyHome;
  /**
   * The day of the answer itself, for the footer. `home.today` may have been moved on: data of 3
   * November shown on the 4th has `today` on the 4th, while the footer still names the 3rd.
   */
  answeredOn: string;
  /** The child whose things to do are shown. */
  selected: Child;
  onSelect: (studentId: string) => void;
  presences: PresenceWindow;
  onPresences: (window: PresenceWindow) => void;
}

function Family(props: FamilyProps) {
  const { app, home, answeredOn, selected, onSelect, presences, onPresences } = props;
  const goParent = useGoParent(app);
  // `agenda` may come with a `problem` in place of an answer. The school's `events` are then still
  // listed, since an empty agenda is merged with them and the problem is passed beside it.
  const { children, today, agenda, events, announcements } = home;
  const openAnnouncements = () => goParent('annonces');
  return (
    <Measured>
      <Columns>
        <section>
          <ChildChips kids={children} selected={selected} onSelect={onSelect} />
          <TodoCard app={app} child={selected} />
        </section>
        <Main>
          <Grid minTile={400} gap={16} most={2}>
            {children.map((child) => (
              <KidCard
                key={text(child.studentId)}
                app={app}
                child={child}
                home={home}
                onDetail={(studentId) => goParent('presences', studentId)}
              />
            ))}
          </Grid>
          <Grid minTile={320} gap={16} most={2}>
            <GradesCard home={home} />
            <PresenceCard kids={children} window={presences} onWindow={onPresences} />
          </Grid>
        </Main>
        <Grid minTile={340} gap={16} most={2}>
          <PaymentsCard app={app} home={home} onPayments={(studentId) => goParent('paiements', studentId)} />
          <QuickActions onOpen={goParent} />
          <NewsCard announcements={announcements} onAll={openAnnouncements} />
          <EventsCard
            events={comingEvents(agenda.answer ?? [], events, today)}
            problem={agenda.problem}
            onAll={openAnnouncements}
          />
        </Grid>
      </Columns>
      <Source>{`Accueil de l’espace parent · données de l’établissement au ${dateFr(answeredOn)}`}</Source>
    </Measured>
  );
}

interface ChildChipsProps {
  kids: readonly Child[];
  selected: Child;
  onSelect: (studentId: string) => void;
}

/**
 * A single child leaves nothing to choose, so no chips are drawn. The chosen chip is found by
 * identity, not by id: `selected` must be an object out of `kids`, as an equal copy would leave
 * every chip unpressed.
 */
function ChildChips({ kids, selected, onSelect }: ChildChipsProps) {
  if (kids.length < 2) return null;
  // `|| undefined` drops `data-elsewhere` while the first child is chosen; React would write a
  // plain `false` out as the text "false".
  return (
    <Chips role="group" aria-label="Enfants" data-elsewhere={selected !== kids[0] || undefined}>
      {kids.map((child) => (
        <Chip
          key={text(child.studentId)}
          label={text(child.firstNames)}
          color={child === selected ? 'primary' : undefined}
          aria-pressed={child === selected}
          onClick={() => onSelect(text(child.studentId))}
        />
      ))}
    </Chips>
  );
}

const Measured = styled('div')({ containerType: 'inline-size' });

/**
 * What is to be done comes into the first look, beside the children or, where there is one column, above them. The
 * rest goes under it in the side column.
 */
const Columns = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  gap: 16,
  '& > section > :last-child': { marginBottom: 0 },
  '@container (min-width: 760px)': {
    // Two children's presences stand side by side from 418 on.
    gridTemplateColumns: 'minmax(0, 1fr) min(380px, 100cqw - 436px)',
    gridTemplateRows: 'auto 1fr',
    columnGap: 18,
    '& > section, & > :last-child': { gridColumn: 2 },
  },
});

/**
 * Spans both rows, so the to-do section and the other cards can stack beside it. At 760 px the
 * side column gets min(380, 760 − 436) = 324 and this one 760 − 324 − 18 = 418; from 816 px on the
 * side stays at 380 and this one grows. `minWidth: 0` lets it become narrower than its content.
 */
const Main = styled('div')({
  display: 'grid',
  alignContent: 'start',
  gap: 16,
  minWidth: 0,
  '@container (min-width: 760px)': { gridColumn: 1, gridRow: '1 / 3' },
});

const Chips = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: 8, marginBottom: 10 });

const Source = styled('footer')({ marginTop: 16, color: PRIMARY, fontSize: 12 });
