/*
 * Fills the loaded part of the home: the programmes, a greeting, the first steps, the number of
 * waiting sheets and the ways to other pages. The number is the school's own count and isn't
 * worked out from the sheets in the answer. The pages opened here go through `onOpen`, so that the
 * home can read a new count when they close.
 */
import FactCheck from '@mui/icons-material/FactCheckOutlined';
import NotificationsNone from '@mui/icons-material/NotificationsNone';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import type { GradesToValidate } from '../../../../core/server/endpoints/teaching_grades';
import { object, whole } from '../../../../core/server/readers';
import { useDestinations } from '../../../destinations';
import { Primary } from '../../../kit/buttons';
import { Panel } from '../../../kit/cards';
import { FirstStepsCard } from '../../../shared/first_steps/first_steps_card';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import { HomeRow } from './home_row';
import { programNames } from './program_names';

interface WaitingSheetsProps {
  app: AppState;
  answer: GradesToValidate;
  /** The home reads again once that page is closed. */
  onOpen: (page: ReactNode) => void;
}

/** How many grade sheets wait for the head of these programmes. */
export function WaitingSheets({ app, answer, onOpen }: WaitingSheetsProps) {
  const { AcadValidationPage, NotificationsPage } = useDestinations();
  const programs = programNames(answer.programs);
  // `counts` is of unknown shape, hence the two readers. As the number is separate from `items`,
  // changing a sheet's status in the list wouldn't change it: only a new answer does.
  const waiting = whole(object<{ toValidate?: unknown }>(answer.counts).toValidate);
  // "Awa KONÉ" gives "Awa". Splitting an empty name gives one empty string, so the greeting falls
  // back to a plain "Bonjour"; a name that begins with a space ends there too.
  const [firstName] = (app.userName ?? '').split(' ');
  // Shared by the first steps' shortcut, the large button and the last row, so that all three open
  // the same page in the same way.
  const openSheets = () => onOpen(<AcadValidationPage app={app} />);
  // Only the programmes are put in capitals, not the words that replace them when there are none.
  // With no sheet waiting, the row says "Rien à examiner" but still opens the page, as does the
  // button; with three it says "3 à examiner".
  return (
    <>
      <Programs>{programs ? `Mention ${programs}`.toUpperCase() : 'Aucune mention'}</Programs>
      <Hello data-testid="resp-hello">{firstName ? `Bonjour, ${firstName}` : 'Bonjour'}</Hello>
      <FirstStepsCard app={app} schoolId={app.academyStaff?.schoolId} shortcuts={{ notes: openSheets }} />
      <Panel sx={{ marginTop: 1.5 }}>
        <Waiting>
          <span data-testid="resp-count">{waiting}</span>
          <div>
            <b>Notes à valider</b>
            <small>évaluations transmises par les enseignants de vos ECUE</small>
          </div>
        </Waiting>
        <Primary
          icon={FactCheck}
          label="Ouvrir les notes à valider"
          onTap={openSheets}
          data-testid="resp-open"
        />
      </Panel>
      <Panel>
        <HomeRow
          data-testid="resp-notifications"
          icon={NotificationsNone}
          title="Notifications"
          text="Ce que vos collègues attendent de vous"
          onTap={() => onOpen(<NotificationsPage app={app} />)}
        />
        <HomeRow
          data-testid="resp-validation"
          icon={FactCheck}
          title="Notes à valider (ma mention)"
          text={waiting === 0 ? 'Rien à examiner' : `${waiting} à examiner`}
          onTap={openSheets}
        />
      </Panel>
    </>
  );
}

const Programs = styled('p')({
  margin: 0,
  color: PK.muted,
  fontSize: 12,
  fontWeight: 800,
  letterSpacing: 0.6,
});

const Hello = styled('h2')({ margin: '2px 0 10px', color: PK.ink, fontSize: 24, fontWeight: 800 });

/**
 * The count sits in a square of 52 that grows only in width when the number is long; `flex:
 * 'none'` keeps the text beside it from squeezing it.
 */
const Waiting = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  marginBottom: 12,
  '& > span': {
    display: 'grid',
    placeItems: 'center',
    flex: 'none',
    minWidth: 52,
    height: 52,
    borderRadius: 14,
    backgroundColor: StatusColors.surveillerBg,
    color: StatusColors.surveillerFg,
    fontSize: 22,
    fontWeight: 800,
  },
  '& b': { display: 'block', color: PK.ink, fontSize: 16 },
  '& small': { color: PK.muted, fontSize: 12.5 },
});
