/*
 * Lets the student choose between a notice for each offer, a weekly summary and none, with a
 * stepper for the daily limit beside the first. It holds no state: mode and count come in as
 * props, and each touch goes out through onChange for the parent to merge.
 */
import Add from '@mui/icons-material/Add';
import Remove from '@mui/icons-material/Remove';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import { RadioRows } from '../../../kit/fields/radio_rows';
import { gameInk } from '../../../shared/game/game_colors';

interface NotifyModesProps {
  mode: string;
  dailyMax: number;
  /** When the summary of the week is sent. */
  weekly: string;
  /**
   * Carries only what changed: without dailyMax, the parent should leave its count as it is.
   */
  onChange: (changed: { notifyMode: string; dailyMax?: number }) => void;
}

/** How the student hears of new offers. */
export function NotifyModes({ mode, dailyMax, weekly, onChange }: NotifyModesProps) {
  // Makes the handler for one step. It names the mode as well, so touching the stepper while the
  // weekly summary is chosen also selects the notice for each offer. From 3, the plus button sends
  // that mode with 4.
  const atMost = (most: number) => () => onChange({ notifyMode: 'CHAQUE_OFFRE', dailyMax: most });
  // The buttons stop at 1 and 10, the same limits that choicesOf applies on reading; change both
  // together.
  const stepper = (
    <Stepper role="group" aria-label="Au plus par jour">
      <IconButton
        aria-label="Une de moins"
        disabled={dailyMax <= 1}
        onClick={atMost(dailyMax - 1)}
        data-testid="opp-moins"
      >
        <Remove />
      </IconButton>
      <b aria-live="polite" data-testid="opp-max">
        {dailyMax}
      </b>
      <IconButton
        aria-label="Une de plus"
        disabled={dailyMax >= 10}
        onClick={atMost(dailyMax + 1)}
        data-testid="opp-plus"
      >
        <Add />
      </IconButton>
    </Stepper>
  );
  return (
    <RadioRows
      name="Notifications"
      value={mode}
      onChange={(notifyMode) => onChange({ notifyMode })}
      rows={[
        {
          value: 'CHAQUE_OFFRE',
          title: 'À chaque nouvelle offre',
          text: `Au plus ${dailyMax} par jour`,
          beside: stepper,
          'data-testid': 'opp-notif-CHAQUE_OFFRE',
        },
        {
          value: 'HEBDO',
          title: 'Un résumé chaque semaine',
          text: weekly,
          'data-testid': 'opp-notif-HEBDO',
        },
        {
          value: 'AUCUNE',
          title: 'Aucune notification',
          text: 'Les offres restent visibles ici',
          'data-testid': 'opp-notif-AUCUNE',
        },
      ]}
    />
  );
}

/**
 * The number has a minimum width, so going from 9 to 10 does not shift the buttons.
 */
const Stepper = styled('div')({
  display: 'flex',
  alignItems: 'center',
  marginLeft: 'auto',
  color: gameInk,
  '& > b': { minWidth: 24, fontSize: 17, textAlign: 'center' },
});
