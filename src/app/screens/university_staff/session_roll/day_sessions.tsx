/*
 * Lays out a teaching day: its date, a notice when it comes from the device, a card for the
 * session to call now and a row for each session. Each session is paired with its last queued roll
 * and given to `sessionState`, whose results choose the card and fill the rows. The card and the
 * rows open the same roll page.
 */
import EventBusy from '@mui/icons-material/EventBusy';
import WifiOff from '@mui/icons-material/WifiOff';
import { styled } from '@mui/material/styles';
import { isoDay } from '../../../../core/rules/days';
import type { TeachingSession } from '../../../../core/server/endpoints/teaching_day';
import { objects, text } from '../../../../core/server/readers';
import { longDay } from '../../../format/dates';
import { ds } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { Scroll } from '../../../kit/layout';
import { ListRow } from '../../../kit/list_row';
import { Tag } from '../../../kit/marks';
import { AcadInfo, EmptyState } from '../../../kit/notices';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import type { AskedDay } from '../../../state/teaching_day';
import { PK } from '../../../theme/palette';
import { useNow } from '../../../use_now';
import { useObservable } from '../../../use_observable';
import { AcadRollPage } from './acad_roll_page';
import { SessionNow } from './session_now';
import { sessionState } from './session_state';
import { rowFacts, sessionTitle } from './session_words';

interface DaySessionsProps {
  app: AppState;
  day: AskedDay;
  /** It comes from the device. */
  kept: boolean;
}

/** The session to call now, then all those of the day. */
export function DaySessions({ app, day, kept }: DaySessionsProps) {
  // Observed rather than read from `app` directly: a roll that is queued or sent has to change the
  // tag of its row without a new load of the day.
  const { sync, syncEngine } = useObservable(app);
  const now = useNow();
  const navigator = useNavigator();
  // When the day was read goes with each session and on to the roll page, so both judge by the
  // same moment. A day read a week ago no longer lets a roll be taken.
  const { asked } = day;
  const sessions = objects<TeachingSession>(day.sessions).map((session) => {
    // The queue can know more than the day that was read: a roll just saved without network shows
    // as 'À envoyer' though the session itself has none.
    const queued = sync.lastSessionRoll(ds(session.id));
    return {
      session,
      ...sessionState({ session, asked, queued }, new Date(), syncEngine?.serverTime ?? now),
    };
  });
  // If two sessions are to be called, the first in the order of the day gets the card. It stays in
  // the list below as well, and without a match there is no card.
  const next = sessions.find(({ toCall }) => toCall);
  const open = (session: TeachingSession) =>
    void navigator.push(<AcadRollPage app={app} session={session} asked={asked} />);
  // An empty day kept from an earlier date can't tell what today holds, so its title says that the
  // sessions are unavailable, not that there are none. In a row, the reason shows only as long as
  // the session has no roll.
  return (
    <Scroll>
      <Day>{longDay(text(day.date))}</Day>
      {kept && (
        <AcadInfo icon={WifiOff} data-testid="acad-appel-offline">
          Sans connexion : séances gardées sur le téléphone. L’appel est enregistré ici et envoyé au retour du
          réseau.
        </AcadInfo>
      )}
      {next && <SessionNow session={next.session} onCall={() => open(next.session)} />}
      {sessions.length === 0 ? (
        <EmptyState
          icon={EventBusy}
          title={
            kept && day.date !== isoDay(now)
              ? 'Séances d’aujourd’hui indisponibles hors connexion'
              : 'Aucune séance aujourd’hui'
          }
          text="Vos séances viennent de l’emploi du temps publié par la scolarité."
        />
      ) : (
        <Sessions>
          {sessions.map(({ session, reason, tag }) => (
            <ListRow
              key={ds(session.id)}
              data-testid={`acad-seance-${ds(session.id)}`}
              start={<Start>{text(session.start)}</Start>}
              title={sessionTitle(session)}
              text={rowFacts(session, session.roll == null ? reason : '')}
              end={<Tag {...tag} />}
              onClick={() => open(session)}
            />
          ))}
        </Sessions>
      )}
    </Scroll>
  );
}

const Day = styled('h2')({ margin: '0 0 10px', color: PK.muted, fontSize: 13.5, fontWeight: 700 });

/**
 * The rows are sibling buttons, so the line is drawn between two rows and not above the first.
 */
const Sessions = styled(Panel)({
  padding: '4px 14px',
  '& > button + button': { borderTop: `1px solid ${PK.lineSoft}` },
});

/**
 * The minimum width keeps the titles aligned, also for a session without a start time.
 */
const Start = styled('strong')({
  flex: 'none',
  minWidth: 44,
  color: PK.ink,
  fontSize: 14.5,
  fontWeight: 800,
});
