/*
 * Lets the user tick families with overdue fees and send them one reminder together. The families
 * are split into those that may be reminded and those reminded recently; only the first group can
 * be selected and counts in the total. Sending goes through a confirmation, then through
 * useChange, which is told how to update the list and how to recognise a reminder that already
 * went through. The results open in a sheet afterwards.
 */
import Send from '@mui/icons-material/SendOutlined';
import { styled } from '@mui/material/styles';
import { type OverdueFamily, remind } from '../../../../core/server/endpoints/reminders';
import { count, numberOrNull, objects } from '../../../../core/server/readers';
import { useChange } from '../../../exchange/use_change';
import type { Reload } from '../../../exchange/use_page_load';
import { groupInt } from '../../../format/amounts';
import { ds, plural } from '../../../format/texts';
import { ConfirmDialog } from '../../../kit/dialogs/dialog_frames';
import { Fields } from '../../../kit/fields/fields';
import { LongList } from '../../../kit/long_list';
import { MInfo } from '../../../kit/notices';
import { SelectionAction, SelectionRow, useSelection } from '../../../kit/selection';
import { useSnack } from '../../../navigation/messenger_host';
import { useNavigator, usePage } from '../../../navigation/navigator';
import { DList, DScroll } from '../../../shared/direction_page';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { remindable, withReminded } from './reminder_results';
import { ReminderResultsSheet } from './reminder_results_sheet';

interface ArrearsListProps {
  app: AppState;
  schoolId: string;
  families: OverdueFamily[];
  reload: Reload<OverdueFamily[]>;
}

export function ArrearsList({ app, schoolId, families, reload }: ArrearsListProps) {
  const navigator = useNavigator();
  const snack = useSnack();
  const page = usePage();
  // The pending change belongs to the loaded list: it gets the families as they stand and the
  // reload that fetches them again.
  const sending = useChange(families, reload, snack.error);
  // Split anew on each render with the current time, so a family changes group without any stored
  // flag.
  const [toRemind, recent] = remindable(families, new Date());
  // Selection works on student identifiers, in the same ds form as the rows and the request; a
  // family that leaves toRemind is no longer offered to it.
  const selection = useSelection(
    'relances',
    toRemind.map(({ studentId }) => ds(studentId)),
  );
  // Without this right the rows stay readable but can't be ticked, and the send button is absent.
  // The warning also waits for rights.loaded, so that it doesn't show while the rights are still
  // unknown.
  const mayRemind = app.rights.can('finance.validate');

  const send = async (asked: string[]) => {
    const many = asked.length;
    const sure = await navigator.dialog<boolean>(
      <ConfirmDialog
        title="Envoyer la relance ?"
        text={`Un message prérempli part par e-mail aux responsables payeurs, et dans l’application de ceux qui ont un compte, pour ${many} élève${plural(many)}.`}
        confirm="Envoyer"
        testIds={{ confirm: 'relance-confirm' }}
      />,
    );
    // Closing the dialog without confirming sends nothing.
    if (!sure) return;
    await sending.make({
      content: { asked },
      send: () => remind(app.api!, schoolId, asked),
      // Marks the asked families from the answer's results, so they move to the recent group
      // without waiting for a new list.
      done: (now, { results }) => withReminded(now, asked, objects(results), new Date()),
      // Holds once none of the asked students is left among those to remind. If a and b were asked
      // and b can still be reminded, the change isn't done; a student gone from the list
      // altogether counts as done.
      isDone: (now) => !remindable(now, new Date())[0].some(({ studentId }) => asked.includes(ds(studentId))),
      after: ({ results }) => {
        // The sheet opens only while this page is in front, so it doesn't cover a page the user
        // has since moved to.
        if (page.inFront) void navigator.sheet(<ReminderResultsSheet results={objects(results)} />);
      },
    });
  };

  // Must stay below the hooks, which React needs in the same order on each render. It covers an
  // empty list only: when all families were reminded recently, the page still shows a total for 0
  // and the recent notice.
  if (families.length === 0) {
    return (
      <DScroll>
        <MInfo kind="info" data-testid="relance-none">
          Aucun impayé échu : aucune famille à relancer.
        </MInfo>
      </DScroll>
    );
  }
  const total = toRemind.reduce((sum, { uncovered }) => sum + count(uncovered), 0);
  // One amount that can't be read makes the total a lower bound, and the summary then says "au
  // moins".
  const partial = toRemind.some(({ uncovered }) => numberOrNull(uncovered) === null);
  return (
    <>
      <DScroll>
        {app.rights.loaded && !mayRemind && (
          <MInfo kind="warn" data-testid="relance-no-right">
            La relance demande le droit de valider les finances : la liste reste consultable.
          </MInfo>
        )}
        <Summary data-testid="relance-summary">
          {`${toRemind.length} élève${plural(toRemind.length)} · ${partial ? 'au moins ' : ''}${groupInt(total)} FCFA en retard`}
        </Summary>
        {toRemind.length > 0 && (
          <Fields sending={sending.busy}>
            <DList>
              <LongList items={toRemind}>
                {({ studentId, name, classCode, uncovered }) => (
                  <SelectionRow
                    key={ds(studentId)}
                    id={ds(studentId)}
                    data-testid={`relance-${ds(studentId)}`}
                    title={ds(name)}
                    text={`${ds(classCode, '-')} · ${groupInt(uncovered)} FCFA en retard`}
                    selection={selection}
                    free={mayRemind}
                  />
                )}
              </LongList>
            </DList>
          </Fields>
        )}
        {recent.length > 0 && (
          <MInfo kind="warn" data-testid="relance-recent">
            {`${recent.length} élève${plural(recent.length)} dont la famille a été relancée il y a moins de 7 jours ${recent.length > 1 ? 'ne sont' : 'n’est'} pas repris.`}
          </MInfo>
        )}
        <MInfo kind="info">
          Message prérempli, par e-mail aux responsables payeurs. Le résultat est donné élève par élève :
          envoyé, sans adresse, ou envoi non configuré.
        </MInfo>
      </DScroll>
      {mayRemind && toRemind.length > 0 && (
        <SelectionAction
          of={selection}
          icon={Send}
          label={(many) => `Relancer pour ${many} élève${plural(many)}`}
          sending="Envoi…"
          busy={sending.busy}
          onTap={(ids) => void send(ids)}
          data-testid="relance-send"
        />
      )}
    </>
  );
}

const Summary = styled('p')({ margin: 0, color: PK.ink, fontWeight: 700 });
