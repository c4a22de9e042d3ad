/*
 * Places the hours and the pay in one container whose own width, not that of the window, decides
 * whether the pay is seen.
 */
import { styled } from '@mui/material/styles';
import type { LecturerRecord } from '../../../../../core/server/endpoints/lecturer';
import type { AppState } from '../../../../state/app_state';
import { HoursView } from './hours_view';
import { PayView } from './pay_view';

/** The hours, and beside them the pay where there is room for it. */
export function HoursAndPay({ app, me }: { app: AppState; me: LecturerRecord }) {
  return (
    <Measured>
      <Columns>
        <HoursView me={me} />
        <PayView app={app} me={me} />
      </Columns>
    </Measured>
  );
}

/**
 * A container query cannot style the container itself, so the measured box has to be a separate
 * element around the grid.
 */
const Measured = styled('div')({ containerType: 'inline-size' });

/**
 * The pay is hidden by style alone: it is still rendered below 700px.
 */
const Columns = styled('div')({
  '& > :last-child': { display: 'none' },
  '@container (min-width: 700px)': {
    display: 'grid',
    gridTemplateColumns: 'minmax(0, 1fr) 340px',
    alignItems: 'start',
    '& > :last-child': { display: 'flex', paddingLeft: 0 },
  },
});
