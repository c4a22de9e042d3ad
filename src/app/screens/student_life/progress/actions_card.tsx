/*
 * Lists the actions the student chose, each with a tick and, while its reminder is still to come,
 * a button that cancels it. Which rows there are and their order is settled when the card mounts,
 * but the content of each row is looked up in the current local records, so a ticked action
 * changes its text without leaving its place.
 */
import NotificationsOff from '@mui/icons-material/NotificationsOffOutlined';
import PanTool from '@mui/icons-material/PanToolOutlined';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import { useState } from 'react';
import type { VieAction } from '../../../../core/store/vie_records';
import { hdm } from '../../../format/dates';
import { CheckRow } from '../../../kit/check_row';
import { IconTile } from '../../../kit/icon_tile';
import { LifeCard, lifeGreen, lifeMuted } from '../../../shared/life/life_pieces';
import { useVieLocal } from '../../../shared/life/use_vie_local';
import type { AppState } from '../../../state/app_state';
import { fillc } from '../../../theme/palette';
import { listedActions, momentName, stillListed } from './listed_actions';

/** What the student chose to try, ticked here once it was. */
export function ActionsCard({ app }: { app: AppState }) {
  const { local, change } = useVieLocal(app);
  const { actions, currentAction } = local;
  // The initializer runs once per mount, so an action chosen later appears only when the card is
  // mounted again.
  const [first] = useState(() => listedActions(actions, currentAction));
  const cancelReminder = async (id: string) => {
    await app.notifications.reminders.cancelAction(id);
    // The record is cleared after the cancellation has succeeded; a rejected one leaves reminderAt
    // set, so the record still tells of the reminder.
    await change((kept) => kept.setReminder(id, null));
  };
  const tick = async ({ id, triedAt, reminderAt }: VieAction) => {
    const tried = !triedAt;
    const kept = await change((device) => device.setTried(id, tried ? new Date() : null));
    // The reminder goes only after a tick that change reports with a truthy result. Taking the
    // tick away writes null as the date and does not bring a cancelled reminder back.
    if (kept && tried && reminderAt) await cancelReminder(id);
  };
  return (
    <LifeCard data-testid="vie-actions">
      <Title>
        <IconTile icon={PanTool} color={lifeGreen} background={fillc('#E4F2EC')} size={38} />
        Mes actions à essayer
      </Title>
      {actions.length === 0 && <Muted>Aucune action choisie pour le moment.</Muted>}
      {stillListed(first, actions).map((action) => (
        <Line key={action.id}>
          <CheckRow
            id={action.id}
            data-testid={`vie-action-${action.id}`}
            title={action.text}
            text={action.triedAt ? `Essayée le ${hdm(action.triedAt)}` : momentName(action.when)}
            checked={!!action.triedAt}
            free
            onToggle={() => void tick(action)}
          />
          {!action.triedAt && isToCome(action.reminderAt) && (
            <Tooltip title="Annuler le rappel">
              <IconButton
                data-testid={`vie-rappel-annuler-${action.id}`}
                onClick={() => void cancelReminder(action.id)}
              >
                <NotificationsOff />
              </IconButton>
            </Tooltip>
          )}
        </Line>
      ))}
      {actions.length > 0 && <Muted>Une action non essayée n’est pas un échec.</Muted>}
    </LifeCard>
  );
}

/**
 * A time that cannot be read parses to NaN, and every comparison with NaN is false, so such an
 * action gets no button.
 */
const isToCome = (time: string | null | undefined) => Date.parse(time ?? '') > Date.now();

const Title = styled('h2')({ marginTop: '0 !important', fontSize: 16 });

const Line = styled('div')({ display: 'flex', alignItems: 'center', margin: '0 -14px' });

const Muted = styled('p')({ marginTop: '8px !important', color: lifeMuted, fontSize: 13 });
