/*
 * Shows the registrations to teaching units that wait for validation, and lets whoever has the
 * right validate several at once. Ids go from the ticked rows to `validate`, which asks for
 * consent, sends them as one change and takes the validated ones off the list. Blocked
 * registrations stay in sight but can't be ticked. `awaited` is shared with useNextBatch and
 * follows the last batch: its ids once sent, null after a refusal, empty when done.
 */
import Check from '@mui/icons-material/Check';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { isRefusal } from '../../../../core/server/api_exception';
import {
  decidePedRegistrations,
  type PedRegistration,
  type PedRegistrations,
} from '../../../../core/server/endpoints/ped_registrations';
import { objects } from '../../../../core/server/readers';
import { useChange } from '../../../exchange/use_change';
import type { Reload } from '../../../exchange/use_page_load';
import { ds, joined, plural } from '../../../format/texts';
import { ConfirmDialog } from '../../../kit/dialogs/dialog_frames';
import { Fields } from '../../../kit/fields/fields';
import { LongList } from '../../../kit/long_list';
import { MInfo } from '../../../kit/notices';
import { SelectionAction, SelectionRow, useSelection } from '../../../kit/selection';
import { useSnack } from '../../../navigation/messenger_host';
import { useNavigator } from '../../../navigation/navigator';
import { DList, DScroll } from '../../../shared/direction_page';
import { PrevenirCollegue } from '../../../shared/prevenir_collegue';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import {
  blockedNotice,
  isBlocked,
  isValidated,
  registrationLine,
  validationLine,
  withoutValidated,
} from './registrations';
import { useNextBatch } from './use_next_batch';

interface RegistrationListProps {
  app: AppState;
  registrations: PedRegistrations;
  reload: Reload<PedRegistrations | null>;
  /** Above the list. */
  children: ReactNode;
}

export function RegistrationList({ app, registrations, reload, children }: RegistrationListProps) {
  const navigator = useNavigator();
  const snack = useSnack();
  const rows = objects<PedRegistration>(registrations.rows);
  const free = rows.filter((one) => !isBlocked(one));
  // Counted by difference: 12 rows with 9 free give a notice for 3. With none blocked it is still
  // worked out, for 0, but not drawn.
  const blocked = blockedNotice(rows.length - free.length);
  // Gets the free ids only, so a choice of several at once has no blocked one to take. The `free`
  // of each row below follows the same test and must stay in step with it.
  const selection = useSelection(
    'inscriptions',
    free.map(({ id }) => ds(id)),
  );
  const awaited = useNextBatch(registrations, selection);
  const sending = useChange<PedRegistrations | null>(registrations, reload, (failure) => {
    // Only a refusal clears the batch. After another failure, such as a lost answer, the school
    // may have validated it all the same, so its ids stay awaited.
    if (isRefusal(failure)) awaited.current = null;
    return snack.error(failure);
  });
  // Anything but true, a missing value included, counts as no right: the list can be read, without
  // ticks or button.
  const canDecide = registrations.canDecide === true;

  const validate = async (ids: string[]) => {
    // Sets the number in the question: 1 gives `1 inscription` and `sera validée`, 3 gives `3
    // inscriptions` and `seront validées`.
    const many = ids.length;
    const sure = await navigator.dialog<boolean>(
      <ConfirmDialog
        title="Valider les inscriptions aux UE ?"
        text={`${many} inscription${plural(many)} aux UE ${many > 1 ? 'seront validées' : 'sera validée'}. L’étudiant est prévenu dans son espace.`}
        confirm="Valider"
        testIds={{ confirm: 'ue-confirm' }}
      />,
    );
    // Nothing has been touched up to here, so giving up leaves the selection and the awaited batch
    // as they were.
    if (!sure) return;
    // Must come before the send: set afterwards, it would overwrite the null or the empty list
    // left by the outcome.
    awaited.current = ids;
    await sending.make({
      content: { ids },
      // These ids are those of the change's own content, not the argument of `validate`, so what
      // is sent stays paired with its operation id.
      send: ({ ids, operationId }) => decidePedRegistrations(app.api!, ids, operationId),
      done: (now, answer) => now && withoutValidated(now, answer),
      isDone: isValidated(ids),
      after: (answer) => {
        // Worded from the answer rather than from the ids asked for, so it tells what the school
        // did.
        snack.show(validationLine(answer));
        // Empty rather than null, which is what a refusal leaves.
        awaited.current = [];
      },
    });
  };

  // The button stands outside the scrolling part, so it doesn't move away with a long list. The
  // rows are wrapped in Fields, which is told when a batch is being sent.
  return (
    <>
      <DScroll>
        {children}
        {rows.length > 0 && !canDecide && (
          <MInfo kind="warn" data-testid="ue-no-right">
            La validation demande le droit de valider les inscriptions : la liste reste consultable.
          </MInfo>
        )}
        <Summary data-testid="ue-summary">
          {joined(`${rows.length} à valider`, ds(registrations.scopeLabel))}
        </Summary>
        {rows.length === 0 ? (
          <MInfo kind="info" data-testid="ue-none">
            Aucune inscription aux UE à valider.
          </MInfo>
        ) : (
          <Fields sending={sending.busy}>
            <DList>
              <LongList items={rows}>
                {(one) => (
                  <SelectionRow
                    key={ds(one.id)}
                    id={ds(one.id)}
                    data-testid={`ue-${ds(one.id)}`}
                    title={ds(one.name)}
                    text={registrationLine(one)}
                    selection={selection}
                    free={canDecide && !isBlocked(one)}
                  />
                )}
              </LongList>
            </DList>
          </Fields>
        )}
        {/* After the whole list: what stands below it would come into sight for a moment. */}
        <LongList first={0} items={rows.filter(({ selfPrepared }) => selfPrepared === true)}>
          {({ id, name }) => (
            <Prepared key={ds(id)} data-testid={`prevenir-${ds(id)}`}>
              {`${ds(name)} : vous avez préparé cette inscription, une autre personne la valide.`}
              <PrevenirCollegue app={app} objet="INSCRIPTION_UE" id={ds(id)} />
            </Prepared>
          )}
        </LongList>
        {free.length < rows.length && (
          <MInfo kind="warn" title={blocked.title} data-testid="ue-blocking">
            {blocked.text}
          </MInfo>
        )}
        {rows.length > 0 && <MInfo kind="info">L’étudiant est prévenu de la décision dans son espace.</MInfo>}
      </DScroll>
      {canDecide && rows.length > 0 && (
        <SelectionAction
          of={selection}
          icon={Check}
          label={(many) => `Valider ${many} inscription${plural(many)}`}
          sending="Validation…"
          busy={sending.busy}
          onTap={(ids) => void validate(ids)}
          data-testid="ue-validate"
        />
      )}
    </>
  );
}

const Summary = styled('p')({ margin: 0, color: PK.text2, fontWeight: 700 });

const Prepared = styled('div')({ color: PK.muted, fontSize: 13 });
