/*
 * Opens a sheet that reminds one person about one subject, in two variants: the late sessions of a
 * department, and whatever a programme head is waited on for. Both give the shared sheet their
 * subjects and a pair of calls, one to read who can be reminded and one to send. Choosing a
 * subject loads its recipients, and RelanceForm takes over once they have arrived. The sheet holds
 * the state of the sending, so it can lock the choice of subject meanwhile.
 */
import CircularProgress from '@mui/material/CircularProgress';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import type { ServerVerbs } from '../../../../core/server/api';
import { ApiException } from '../../../../core/server/api_exception';
import {
  type Recipients,
  type Reminded,
  relanceResponsable,
  relanceResponsableTargets,
  relanceSeances,
  relanceSeancesTargets,
} from '../../../../core/server/endpoints/reminders';
import { useChange } from '../../../exchange/use_change';
import { usePageLoad } from '../../../exchange/use_page_load';
import { plural } from '../../../format/texts';
import { SheetFrame } from '../../../kit/dialogs/dialog_frames';
import { ChoiceField } from '../../../kit/fields/choice_field';
import { Fields } from '../../../kit/fields/fields';
import { MInfo } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { RelanceForm } from './relance_form';

interface RelanceSheetProps {
  app: AppState;
  title: string;
  /** What one may remind of, at least one thing. */
  objects: readonly (readonly [id: string, label: string])[];
  /** Who can be reminded of it. */
  targets: (api: ServerVerbs, id: string) => Promise<Recipients>;
  send: (api: ServerVerbs, id: string, userId: string, message: string) => Promise<Reminded>;
}

/** Reminds one person of one thing that waits. */
function RelanceSheet({ app, title, objects, targets, send }: RelanceSheetProps) {
  // Starts on the first subject; an empty list would throw here, so callers must give at least
  // one.
  const [id, setId] = useState(objects[0]![0]);
  // The subject is also passed as the key of the load, since each one has its own recipients.
  const { loading, reload } = usePageLoad(app, (api) => targets(api, id), id);
  const allowed = loading.state === 'shown' ? loading.data : null;
  // As a hook it must run even before the recipients are there, so an empty object stands in for
  // them until then.
  const sending = useChange<Recipients>(allowed ?? {}, reload);
  // The sending outlives the form of one subject, so an error left by the previous subject has to
  // be cleared here.
  const choose = (chosen: string) => {
    sending.clearError();
    setId(chosen);
  };
  // The form is keyed by subject: another choice mounts a new one, and the chosen person and last
  // answer start afresh. A single subject shows as plain text instead of a field.
  return (
    <SheetFrame title={title} data-testid="relance">
      <Content>
        {objects.length === 1 ? (
          <About>{objects[0]![1]}</About>
        ) : (
          <Fields sending={sending.busy}>
            <ChoiceField
              label="Objet"
              options={objects}
              value={id}
              onChange={choose}
              data-testid="relance-objet"
            />
          </Fields>
        )}
        {loading.state === 'failed' && (
          <MInfo kind="warn">
            {loading.failure instanceof ApiException
              ? loading.failure.message
              : 'Relance indisponible pour le moment.'}
          </MInfo>
        )}
        {allowed && (
          <RelanceForm
            key={id}
            app={app}
            about={id}
            allowed={allowed}
            sending={sending}
            send={(userId, message) => send(app.api!, id, userId, message)}
          />
        )}
        {loading.state === 'waiting' && <Progress aria-label="Chargement" />}
      </Content>
    </SheetFrame>
  );
}

/** A department, and how many of its past sessions nobody has confirmed. */
export type LateDepartment = readonly [id: string, name: string, sessions: number];

interface RelanceSeancesProps {
  app: AppState;
  departments: readonly LateDepartment[];
}

export function RelanceSeances({ app, departments }: RelanceSeancesProps) {
  // The count goes into the label: 3 gives "3 séances passées à confirmer" and 1 gives "1 séance
  // passée à confirmer". The departments must not be empty, as the sheet starts on the first.
  return (
    <RelanceSheet
      app={app}
      title="Relancer le département"
      objects={departments.map(([id, name, sessions]) => [
        id,
        `${name} · ${sessions} séance${plural(sessions)} passée${plural(sessions)} à confirmer`,
      ])}
      targets={relanceSeancesTargets}
      send={relanceSeances}
    />
  );
}

/** `label`: what the head of the programme is reminded of. */
export function RelanceResponsable(props: { app: AppState; programId: string; label: string }) {
  const { app, programId, label } = props;
  // One pair only, so the label shows as a line of text and the programme can't be changed.
  return (
    <RelanceSheet
      app={app}
      title="Relancer le responsable"
      objects={[[programId, label]]}
      targets={relanceResponsableTargets}
      send={relanceResponsable}
    />
  );
}

const Content = styled('div')({ display: 'grid', gap: 14, marginTop: 10 });

const About = styled('p')({ margin: 0, color: PK.text3, fontSize: 13.5 });

const Progress = styled(CircularProgress)({ justifySelf: 'center' });
