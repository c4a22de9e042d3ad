/*
 * Loads the student's unit registrations and shows a start button for each semester that can be
 * begun, then a block for each registration. Ticks not yet saved live here, by registration id,
 * and go down to the blocks, which hand back a whole new selection at each touch. Starting, saving
 * and sending share one set of actions, so they also share one busy state and one error message.
 */
import Add from '@mui/icons-material/Add';
import Checklist from '@mui/icons-material/Checklist';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import {
  type PortalRegistrations,
  portalPed,
  type UnitRegistration,
} from '../../../../core/server/endpoints/portal_registration';
import { list, objects } from '../../../../core/server/readers';
import { Online } from '../../../exchange/load_frame';
import type { Reload } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { PageIntro } from '../../../kit/headings';
import { InView } from '../../../kit/in_view';
import { Scroll } from '../../../kit/layout';
import { EmptyState, MInfo, Nothing } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';
import { PRIMARY } from '../../../theme/palette';
import { useIsWide } from '../../../use_is_wide';
import type { Ticks } from './ped_choices';
import { RegistrationBlock } from './registration_block';
import { usePedActions } from './use_ped_actions';
import type { ShownRegistrations } from './with_done';

interface AcadPedProps {
  app: AppState;
  /** Something was sent: the home counts again. */
  onChanged: () => void;
}

/** The teaching units of a student's semesters: the options are chosen, saved, then sent to be validated. */
export function AcadPed({ app, onChanged }: AcadPedProps) {
  return (
    <Online app={app} title="Inscription aux UE" load={portalPed}>
      {(read, reload) => (
        <Registrations
          app={app}
          read={read}
          reload={(done) => {
            // The home is told first, then the reload's own result is handed back, because the
            // caller of `reload` may need it.
            onChanged();
            return reload(done);
          }}
        />
      )}
    </Online>
  );
}

interface RegistrationsProps {
  app: AppState;
  /**
   * Wider than the loaded answer by `begun`. Once the only startable semester has been started,
   * both lists can be empty until the next read, and `begun` then keeps the "Aucune inscription"
   * notice away.
   */
  read: ShownRegistrations;
  reload: Reload<PortalRegistrations>;
}

function Registrations({ app, read, reload }: RegistrationsProps) {
  const tablet = useIsWide(600);
  // An entry is not removed after a save. It carries the `rowVersion` it was made on, and
  // `selectedUnits` ignores it once the registration has another one.
  const [ticks, setTicks] = useState<ReadonlyMap<string, Ticks>>(new Map());
  const actions = usePedActions(app, read, reload);
  const note = ds(read.onlineNote);
  // The server's values are untyped, and `actions.start` takes a number, so anything else gets no
  // button.
  const startable = list(read.startable).filter((semester) => typeof semester === 'number');
  const registrations = objects<UnitRegistration>(read.registrations);
  return (
    <Scroll maxWidth={760}>
      {tablet ? <PageIntro title="Inscription aux UE" text={note} /> : <Nothing>{note}</Nothing>}
      {actions.error && (
        <InView key={actions.error}>
          <MInfo kind="bad">{actions.error}</MInfo>
        </InView>
      )}
      <Starts>
        {startable.map((semester) => (
          <MBtn
            key={semester}
            icon={Add}
            color={PRIMARY}
            label={`Commencer le semestre ${semester}`}
            busy={actions.busy}
            onTap={() => void actions.start(semester)}
            data-testid={`acad-start-${semester}`}
          />
        ))}
      </Starts>
      {registrations.length + startable.length === 0 && !read.begun && (
        <EmptyState
          icon={Checklist}
          title="Aucune inscription aux UE cette année"
          text="Elle sera préparée par la scolarité."
        />
      )}
      {registrations.map((registration) => {
        // The same text is the React key and the key in `ticks`, so reading and writing must both
        // use it. A touch copies the map, since changing it in place would not make React render
        // again.
        const id = ds(registration.id);
        return (
          <RegistrationBlock
            key={id}
            registration={registration}
            ticks={ticks.get(id)}
            onTicks={(made) => setTicks((now) => new Map(now).set(id, made))}
            actions={actions}
          />
        );
      })}
    </Scroll>
  );
}

const Starts = styled('div')({ display: 'grid', gap: 8, marginTop: 12 });
