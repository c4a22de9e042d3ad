/*
 * Lays out the lecturer's sessions in cards by what becomes of them, with groups worked out from
 * `data` at each render. An answer given in the first card goes through useSessionAnswers, which
 * changes that same `data`. The page keeps no copy, so a confirmed session moves to the confirmed
 * card by itself, and one reported as not held leaves all the cards. The waiting and upcoming
 * cards vanish when empty, while the other two stay and say that there is nothing.
 */
import CheckCircle from '@mui/icons-material/CheckCircleOutlineOutlined';
import EditCalendar from '@mui/icons-material/EditCalendarOutlined';
import Event from '@mui/icons-material/EventOutlined';
import HourglassEmpty from '@mui/icons-material/HourglassEmpty';
import InfoOutlined from '@mui/icons-material/InfoOutlined';
import type { Reload } from '../../../../exchange/use_page_load';
import { hoursText } from '../../../../format/amounts';
import { ds, joined } from '../../../../format/texts';
import { Card2 } from '../../../../kit/cards';
import { PageHead } from '../../../../kit/headings';
import { AcadInfo, Nothing } from '../../../../kit/notices';
import type { AppState } from '../../../../state/app_state';
import { calloutTones, neutralTone, StatusColors } from '../../../../theme/status_colors';
import { useIsWide } from '../../../../use_is_wide';
import { CardColumn } from '../card_column';
import type { LecturerData } from '../lecturer_data';
import { confirmedFacts, waitingFacts } from './session_facts';
import { sessionGroups } from './session_groups';
import { SessionRow } from './session_row';
import { SessionsToConfirm } from './sessions_to_confirm';
import { useSessionAnswers } from './use_session_answers';

interface SessionsPageProps {
  app: AppState;
  /**
   * The data of the whole home, not just the sessions: settling one also lowers the count and
   * shortens the list kept in `me`.
   */
  data: LecturerData;
  reload: Reload<LecturerData>;
}

/** The sessions of last month and this one, to say which were held. */
export function SessionsPage({ app, data, reload }: SessionsPageProps) {
  const tablet = useIsWide(600);
  // `busy` is one flag for the whole page, so an answer on its way holds back the buttons of all
  // the sessions. Below, the promises are dropped with `void`, as failures are told by the hook
  // through its snack.
  const { busy, confirm, reportNotHeld } = useSessionAnswers(app, data, reload);
  // The order matters for the cuts below: `confirmed` is reversed, so its first 8 are the latest,
  // whereas `upcoming` keeps the order of the data and shows its first 5. With 11 confirmed, 3 are
  // not drawn, and nothing says so.
  const { toConfirm, waiting, confirmed, upcoming } = sessionGroups(data.sessions);
  return (
    <CardColumn>
      {tablet ? (
        <PageHead
          icon={EditCalendar}
          title="Mes séances"
          subtitle="Confirmez chaque séance faite juste après le cours : elle est comptée dans votre état du mois, une seule fois."
        />
      ) : (
        <AcadInfo icon={InfoOutlined} bg={StatusColors.infoBg} fg={StatusColors.infoFg}>
          Confirmez chaque séance faite : elle est comptée dans votre état du mois, une seule fois.
        </AcadInfo>
      )}
      <SessionsToConfirm
        sessions={toConfirm}
        busy={busy}
        onConfirm={(session) => void confirm(session)}
        onNotHeld={(session) => void reportNotHeld(session)}
      />
      {waiting.length > 0 && (
        <Card2 icon={HourglassEmpty} title="Confirmées par le département">
          {waiting.map((session) => (
            <SessionRow
              key={ds(session.id)}
              session={session}
              facts={waitingFacts(session)}
              status={ds(session.statusLabel, 'En attente')}
              tone={calloutTones.aide}
            />
          ))}
        </Card2>
      )}
      <Card2 icon={CheckCircle} title="Déjà confirmées" data-testid="vac-confirmed">
        {confirmed.length === 0 && <Nothing>Aucune séance confirmée sur ces deux mois.</Nothing>}
        {confirmed.slice(0, 8).map((session) => (
          <SessionRow
            key={ds(session.id)}
            session={session}
            facts={confirmedFacts(session)}
            status={ds(session.statusLabel, 'Confirmée')}
            tone={calloutTones.confirme}
          />
        ))}
      </Card2>
      {upcoming.length > 0 && (
        <Card2 icon={Event} title="À venir">
          {upcoming.slice(0, 5).map((session) => (
            <SessionRow
              key={ds(session.id)}
              session={session}
              facts={joined(hoursText(session.hours), ds(session.room))}
              status="À venir"
              tone={neutralTone}
            />
          ))}
        </Card2>
      )}
    </CardColumn>
  );
}
