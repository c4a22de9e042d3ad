/*
 * Draws the absences of the day in groups and sends the confirmation of those that are ticked. The
 * absences given in go through absenceGroups; the group to confirm feeds the selection, and the
 * ids still ticked reach confirm when the button is tapped. The same absences and their reload go
 * to useChange, so the component holds no list of its own. The right to manage attendance decides
 * both whether rows can be ticked and whether the button is there.
 */
import Check from '@mui/icons-material/Check';
import MeetingRoom from '@mui/icons-material/MeetingRoomOutlined';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { type AbsenceToTreat, confirmAbsences } from '../../../../core/server/endpoints/absences';
import { useChange } from '../../../exchange/use_change';
import type { Reload } from '../../../exchange/use_page_load';
import { ds, joined, listedName, plural } from '../../../format/texts';
import { Fields } from '../../../kit/fields/fields';
import { IconTile } from '../../../kit/icon_tile';
import { FactRow } from '../../../kit/list_row';
import { LongList } from '../../../kit/long_list';
import { MInfo } from '../../../kit/notices';
import { SelectionAction, SelectionRow, useSelection } from '../../../kit/selection';
import { useSnack } from '../../../navigation/messenger_host';
import { DList, DScroll } from '../../../shared/direction_page';
import type { AppState } from '../../../state/app_state';
import { fgc, PK, PRIMARY } from '../../../theme/palette';
import { absenceGroups, confirmationLine, isConfirmed, withConfirmed } from './absence_groups';

interface AbsenceListProps {
  app: AppState;
  schoolId: string;
  /**
   * Those already confirmed belong in here too, since the summary takes its last count from this
   * same list.
   */
  absences: AbsenceToTreat[];
  reload: Reload<AbsenceToTreat[]>;
  /** Above the list. */
  children: ReactNode;
}

export function AbsenceList({ app, schoolId, absences, reload, children }: AbsenceListProps) {
  const snack = useSnack();
  // One change object serves the whole list: its busy flag reaches both the rows, through Fields,
  // and the button, and its errors end up in the snack.
  const sending = useChange(absences, reload, snack.error);
  const { toConfirm, toVerify, confirmed } = absenceGroups(absences);
  // The strict test leaves out an absence whose confirmable is missing or anything but true. Of
  // four to confirm with one not confirmable, three ids go in. The rows repeat this test in their
  // free prop, so the two must change together.
  const selection = useSelection(
    'absences',
    toConfirm.filter(({ confirmable }) => confirmable === true).map(({ id }) => ds(id)),
  );
  // False also while the rights are still loading, which is why the notice about the missing right
  // waits for rights.loaded as well: without that it could show to somebody who has the right.
  const mayConfirm = app.rights.can('attendance.manage');

  // Takes the ids from the button rather than from the selection, so what is sent is what was
  // tapped. The same ids go to isConfirmed, which tells whether this very change is done.
  const confirm = (markIds: string[]) =>
    sending.make({
      content: { markIds },
      // The operationId comes from useChange along with the content. The assertion means that
      // confirm must run only while the app has its api.
      send: ({ markIds, operationId }) => confirmAbsences(app.api!, schoolId, markIds, operationId),
      done: withConfirmed,
      isDone: isConfirmed(markIds),
      after: (answer) => snack.show(confirmationLine(answer)),
    });

  // The notice about the right comes before the summary, so that it is read first. With nothing to
  // confirm or verify but three already confirmed, the summary and the "Aucune absence" notice
  // both show, as confirmed ones don't count as work.
  return (
    <>
      <DScroll>
        {children}
        {toConfirm.length > 0 && app.rights.loaded && !mayConfirm && (
          <MInfo kind="warn" data-testid="absences-no-right">
            La confirmation demande le droit de gérer les présences : la liste reste consultable.
          </MInfo>
        )}
        <Summary data-testid="absences-summary">
          {`${toConfirm.length} à confirmer · ${toVerify.length} à vérifier · ${confirmed} déjà confirmée${plural(confirmed)}`}
        </Summary>
        {toConfirm.length + toVerify.length === 0 && (
          <MInfo kind="info" data-testid="absences-none">
            Aucune absence à traiter pour le moment.
          </MInfo>
        )}
        {toConfirm.length > 0 && (
          <Fields sending={sending.busy}>
            <DList title="À confirmer">
              <LongList items={toConfirm}>
                {(absence) => (
                  <SelectionRow
                    key={ds(absence.id)}
                    id={ds(absence.id)}
                    data-testid={`absence-${ds(absence.id)}`}
                    title={listedName(absence)}
                    text={joined(
                      ds(absence.classCode),
                      ds(absence.slotLabel),
                      absence.confirmable !== true && ds(absence.notConfirmableReason),
                    )}
                    selection={selection}
                    free={mayConfirm && absence.confirmable === true}
                  />
                )}
              </LongList>
            </DList>
          </Fields>
        )}
        {toVerify.length > 0 && (
          <DList title="À vérifier">
            <Facts>
              {toVerify.map((absence) => (
                <FactRow
                  key={ds(absence.id)}
                  start={<IconTile icon={MeetingRoom} color={fgc(PRIMARY)} size={34} />}
                  title={listedName(absence)}
                  text={`${ds(absence.classCode)} · absent à l’appel, vu au portail : à vérifier sur ordinateur`}
                />
              ))}
            </Facts>
          </DList>
        )}
        {toConfirm.length > 0 && (
          <MInfo kind="info">Les familles sont prévenues après votre confirmation.</MInfo>
        )}
      </DScroll>
      {mayConfirm && toConfirm.length > 0 && (
        <SelectionAction
          of={selection}
          icon={Check}
          label={(many) => `Confirmer ${many} absence${plural(many)}`}
          sending="Confirmation…"
          busy={sending.busy}
          onTap={(ids) => void confirm(ids)}
          data-testid="absences-confirm"
        />
      )}
    </>
  );
}

const Summary = styled('p')({ margin: 0, color: PK.ink, fontWeight: 700 });

const Facts = styled('div')({ padding: '0 14px' });
