/*
 * Draws a tournament that is open for registration: its calendar, the student's own registration
 * with the button that changes it, the reward and the places taken. The button calls
 * `registration.toggle`, and `useRegistration` gets a `reload` narrowed to this one tournament, so
 * changes come back through the props and nothing is counted here. The props type is shared with
 * the bracket's view, which lets the tournament's page put either of them in the same place.
 */
import BarChart from '@mui/icons-material/BarChart';
import CalendarMonth from '@mui/icons-material/CalendarMonthOutlined';
import CardGiftcard from '@mui/icons-material/CardGiftcardOutlined';
import Check from '@mui/icons-material/Check';
import Logout from '@mui/icons-material/Logout';
import MilitaryTech from '@mui/icons-material/MilitaryTechOutlined';
import Person from '@mui/icons-material/PersonOutlined';
import Premium from '@mui/icons-material/WorkspacePremiumOutlined';
import { styled } from '@mui/material/styles';
import type { Tournament } from '../../../../core/server/endpoints/game_teams';
import { whole } from '../../../../core/server/readers';
import { type Reload, reloadPart } from '../../../exchange/use_page_load';
import { shortDateTimeFr } from '../../../format/dates';
import { ds } from '../../../format/texts';
import { PartBar } from '../../../kit/figures/part_bar';
import { IconTile } from '../../../kit/icon_tile';
import { Tag } from '../../../kit/marks';
import { gameViolet } from '../../../shared/game/game_colors';
import { GameCols, GameStack } from '../../../shared/game/game_cols';
import { BigButton, GameBox, GameOnly } from '../../../shared/game/game_pieces';
import type { AppState } from '../../../state/app_state';
import { linec, PK, tonec } from '../../../theme/palette';
import { Timeline } from './timeline';
import { greenTone, greyTone } from './tournament_chip';
import { useRegistration } from './use_registration';

/**
 * The page of a tournament picks a view by status and renders it with the same arguments either
 * way. A field added here has to be passed there even if one view alone reads it, as with
 * `current`, which the bracket leaves aside.
 */
export interface TournamentViewProps {
  app: AppState;
  tournament: Tournament;
  /**
   * Takes a function that changes the shown tournament, or nothing at all, as after a duel, just
   * to read it again.
   */
  reload: Reload<Tournament>;
  /**
   * False while a kept copy is shown; the button to register then has no action.
   */
  current: boolean;
}

const amber = tonec('#D97706');
const pink = tonec('#BE185D');

/** A tournament that students can still register for. */
export function RegistrationView({ app, tournament, reload, current }: TournamentViewProps) {
  // The hook works on a list, as the page of all tournaments uses it too, so the one tournament is
  // wrapped on the way in and taken out again on the way back. The `[0]!` holds as long as `done`
  // returns an entry for the one it got; a change that dropped it would pass undefined on as the
  // tournament.
  const registration = useRegistration(
    app,
    [tournament],
    reloadPart(reload, (one, done) => done([one])[0]!),
  );
  const registered = whole(tournament.registered);
  const most = whole(tournament.maxPlayers);
  // Strictly true: a missing value counts as not registered.
  const mine = tournament.me === true;
  // Whoever is registered is not held up by a full tournament, as withdrawing needs no place. With
  // 32 of 32 places taken, a student without one reads « Tournoi complet » and gets no action,
  // while one of the 32 still gets « Me désinscrire ». The `>=` also covers a count above the
  // limit.
  const full = !mine && registered >= most;
  // The label and the action of the button are decided apart: a kept copy keeps its label, but
  // `onTap` comes out as `false`. The first step of the calendar is marked done though
  // registration still runs, so done there means reached. The bar gets a share between the counts,
  // 24 of 32 giving 0.75, and 0 when there are no places, which would otherwise divide by zero.
  return (
    <>
      <Hero data-testid="tournoi-hero">
        <IconTile icon={MilitaryTech} color="#FFFFFF" size={52} background="#FFFFFF33" />
        <div>
          <h2>{ds(tournament.name)}</h2>
          <p>
            Les mêmes questions, dans le même ordre, pour tous les matchs d’un tour : personne ne part avec
            l’avantage.
          </p>
        </div>
      </Hero>
      <GameCols
        left={
          <>
            <GameBox icon={CalendarMonth} title="Calendrier">
              <Timeline
                spread
                steps={[
                  {
                    title: 'Inscriptions',
                    text: `jusqu’au ${shortDateTimeFr(tournament.registrationClosesAt)}`,
                    done: true,
                  },
                  { title: 'Début des matchs', text: shortDateTimeFr(tournament.startsAt), done: false },
                  { title: 'Tableau', text: 'tiré par le serveur au début du tournoi', done: false },
                ]}
              />
            </GameBox>
            <GameBox
              icon={Person}
              title="Mon inscription"
              text="Inscription individuelle"
              tone={pink}
              data-testid="tournoi-mon-inscription"
            >
              <Strip data-mine={mine || undefined}>
                <span>
                  {mine
                    ? 'Vous êtes inscrit. Vos matchs arriveront dans « Duels » au début du tournoi.'
                    : 'Vous n’êtes pas encore inscrit.'}
                </span>
                <Tag label={mine ? 'Inscrit' : 'Non inscrit'} tone={mine ? greenTone : greyTone} />
              </Strip>
              <BigButton
                outlined={mine}
                icon={mine ? Logout : Check}
                label={mine ? 'Me désinscrire' : full ? 'Tournoi complet' : 'M’inscrire'}
                busy={registration.busy}
                onTap={current && !full && (() => registration.toggle(tournament))}
                data-testid="tournoi-inscrire"
              />
            </GameBox>
          </>
        }
        right={
          <>
            <GameBox icon={CardGiftcard} title="Récompenses" tone={amber}>
              <GameStack>
                <Reward>
                  <IconTile round icon={Premium} color={amber} size={40} />
                  {ds(tournament.reward, 'Badges seulement')}
                </Reward>
                <GameOnly />
              </GameStack>
            </GameBox>
            <GameBox
              icon={BarChart}
              title="Inscrits"
              text={`${registered} sur ${most} places`}
              tone={gameViolet}
            >
              <PartBar part={most > 0 ? registered / most : 0} />
            </GameBox>
          </>
        }
      />
    </>
  );
}

/**
 * The text starts from a basis of 0 but stays at least as wide as its longest word, so when that
 * no longer fits beside the icon, the whole block wraps below it. The title uses `break-word`
 * because `anywhere` would count every letter as a place to break, shrink `min-content` to almost
 * nothing and so keep the block from wrapping.
 */
const Hero = styled('section')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 14,
  padding: 18,
  borderRadius: 20,
  background: 'linear-gradient(120deg, #6D4AE0, #3B6BEA)',
  color: '#FFFFFF',
  '& > div': { flex: '1 1 0', minWidth: 'min-content', maxWidth: '100%' },
  '& h2': { margin: 0, fontSize: 20, fontWeight: 800, overflowWrap: 'break-word' },
  '& p': { margin: '4px 0 0', fontSize: 14, lineHeight: 1.4 },
});

/**
 * `[data-mine]` matches whatever the value is, and React writes a false data attribute out as
 * "false". That is why the caller passes `mine || undefined`, which leaves the attribute off. The
 * last two rules expect the text and the tag to be spans directly inside: the first takes the free
 * width from 10em on, the second keeps its size and wraps below when both don't fit.
 */
const Strip = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 10,
  marginBottom: 12,
  padding: 12,
  border: `1px solid ${PK.line}`,
  borderRadius: 14,
  backgroundColor: PK.surface2,
  fontSize: 14,
  '&[data-mine]': { borderColor: linec('#FBCFE8'), backgroundColor: tonec('#FDF2F8') },
  '& > span:first-of-type': { flex: '1 1 10em', minWidth: 0 },
  '& > span:last-of-type': { flex: 'none' },
});

const Reward = styled('div')({ display: 'flex', alignItems: 'center', gap: 12, fontWeight: 700 });
