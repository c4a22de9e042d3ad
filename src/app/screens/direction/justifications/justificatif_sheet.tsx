/*
 * Shows one justification in a sheet and, when `canDecide` is exactly true, the form that decides
 * on it. Pressing a button records the choice, checks the reason and sends both through `useForm`.
 * Success shows a message and closes the sheet; a failure is told below the field. The list page
 * gets the decision back and applies it to its rows.
 */
import Check from '@mui/icons-material/Check';
import Close from '@mui/icons-material/Close';
import HelpOutline from '@mui/icons-material/HelpOutlineOutlined';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { errorMessage } from '../../../../core/server/api_exception';
import {
  attendanceJustifications,
  decideJustification,
  type JustificationDecided,
  type JustificationToDecide,
} from '../../../../core/server/endpoints/absences';
import { objects, text } from '../../../../core/server/readers';
import { useForm } from '../../../exchange/use_form';
import { groupInt } from '../../../format/amounts';
import { ds, joined, listedName } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { SheetFrame } from '../../../kit/dialogs/dialog_frames';
import { Fields } from '../../../kit/fields/fields';
import { LongText } from '../../../kit/fields/long_text';
import { InView } from '../../../kit/in_view';
import { MInfo } from '../../../kit/notices';
import { RestoredDraft } from '../../../kit/restored_draft';
import { useSnack } from '../../../navigation/messenger_host';
import { usePage } from '../../../navigation/navigator';
import { DFact } from '../../../shared/direction_page';
import type { AppState } from '../../../state/app_state';
import { PK, PRIMARY } from '../../../theme/palette';
import {
  type Decided,
  type Decision,
  decidedLine,
  isReasoned,
  isShown,
  periodOf,
} from './justification_texts';

interface JustificatifSheetProps {
  app: AppState;
  item: JustificationToDecide;
}

/** One justification whole, with the decision on it. Closes with what was decided. */
export function JustificatifSheet({ app, item }: JustificatifSheetProps) {
  return (
    <SheetFrame title={listedName(item)}>
      <Who>{joined(ds(item.matricule), ds(item.ref))}</Who>
      <DFact label="Motif" value={ds(item.categoryLabel)} />
      <DFact label="Période" value={periodOf(item)} />
      <DFact label="Absences couvertes" value={groupInt(item.absences)} />
      <DFact
        label="Pièce jointe"
        value={item.hasFile === true ? 'Oui (consultation sur ordinateur)' : 'Aucune'}
      />
      {item.contentRestricted === true ? (
        <MInfo kind="info" data-testid="jus-restricted">
          Raison de santé : le commentaire est réservé au référent santé.
        </MInfo>
      ) : (
        text(item.comment) && (
          <DFact
            label={app.direction?.edition === 'ACADEMY' ? 'Commentaire de l’étudiant' : 'Précisions'}
            value={text(item.comment)}
          />
        )
      )}
      {item.decisionReason != null && <DFact label="Demande précédente" value={ds(item.decisionReason)} />}
      {item.canDecide === true ? (
        <DecisionForm app={app} id={ds(item.id)} />
      ) : (
        <MInfo kind="warn" data-testid="jus-no-decide">
          Vous avez déposé ce justificatif, ou il est déjà traité : une autre personne habilitée décide.
        </MInfo>
      )}
    </SheetFrame>
  );
}

/**
 * Both the visible label and the name given to the field, which is why the label is hidden from
 * assistive technology.
 */
const REASON = 'Motif (obligatoire pour refuser ou demander un complément)';
/**
 * The number said here must follow `SHORTEST`, which `isReasoned` compares with.
 */
const TOO_SHORT = 'Motif obligatoire (au moins 5 caractères) pour refuser ou demander un complément.';

function DecisionForm({ app, id }: { app: AppState; id: string }) {
  const page = usePage();
  const snack = useSnack();
  // The key carries the identifier, so that each justification has a form of its own.
  const form = useForm(app, `justificatif-${id}`, {
    blank: () => ({ reason: '' }),
    // `decide` lets an empty reason through only with VALIDER; it is then sent as undefined rather
    // than as an empty text.
    post: (api, { decision, reason }: Decided) => decideJustification(api, id, decision, reason || undefined),
    // Reads the waiting list again to learn whether the decision went through when its answer was
    // lost. `{}` stands for an answer without a warning, and null says that the list proves
    // nothing. Only a complement can be proved this way: `isShown` is false for the two others,
    // which leave the list whoever decided them.
    proof: async (api, decided) => {
      const { items } = await attendanceJustifications(api, app.direction!.schoolId);
      return isShown(objects(items), decided) ? {} : null;
    },
    // Tells the decision as it was sent, not the school's answer: the list page needs the
    // identifier, the choice and the reason to change its rows.
    told: (_, decided) => decided,
    after: ({ warning }: JustificationDecided, { decision }) => {
      snack.show(decidedLine(decision, warning));
      page.close();
    },
  });
  const { busy } = form;
  const { reason } = form.values;
  // The last button pressed, null before a press and again after typing. It tells which button
  // shows as busy and whether a missing reason is an error yet.
  const [decision, setDecision] = useState<Decision | null>(null);
  // Derived at each render, so it can't disagree with the text: « non » with COMPLEMENT gives
  // true, as 3 is less than 5, and VALIDER gives false whatever is written.
  const unreasoned = decision !== null && !isReasoned(decision, reason);
  // A missing reason comes before a failure of an earlier sending, since it concerns the latest
  // press.
  const error = unreasoned ? TOO_SHORT : form.error ? errorMessage(form.error) : '';

  // Records the choice even when nothing can be sent, because the message about the reason is
  // derived from it.
  const decide = (chosen: Decision) => {
    setDecision(chosen);
    // Trimmed before it is sent, as `isShown` later compares it by strict equality with the reason
    // that the school shows.
    if (isReasoned(chosen, reason)) form.send({ id, decision: chosen, reason: reason.trim() });
  };
  // While one decision is being sent `onTap` is false on all three buttons, so a second can't
  // start; only the chosen one shows as busy.
  const deciding = (one: Decision) => ({
    color: PRIMARY,
    busy: busy && decision === one,
    onTap: !busy && (() => decide(one)),
  });
  return (
    <>
      <Fields sending={busy} gap={6}>
        <RestoredDraft data-testid="jus-draft" draft={form} />
        {/* Too long for the frame of the field on a phone. */}
        <Label aria-hidden>{REASON}</Label>
        <LongText
          data-testid="jus-reason"
          name={REASON}
          rows={[1, 3]}
          longest={500}
          value={reason}
          onChange={(typed) => {
            // Withdraws the choice at the first keystroke. Without this the message would stay
            // until the fifth character.
            setDecision(null);
            form.change({ reason: typed });
          }}
        />
      </Fields>
      {error && (
        <InView>
          <MInfo kind="bad" data-testid="jus-error">
            {error}
          </MInfo>
        </InView>
      )}
      <Buttons>
        <MBtn {...deciding('VALIDER')} icon={Check} label="Valider" data-testid="jus-valider" />
        <MBtn
          {...deciding('COMPLEMENT')}
          secondary
          icon={HelpOutline}
          label="Demander un complément"
          data-testid="jus-complement"
        />
        <MBtn {...deciding('REFUSER')} secondary icon={Close} label="Refuser" data-testid="jus-refuser" />
      </Buttons>
    </>
  );
}

const Who = styled('p')({ margin: '2px 0 8px', color: PK.text3 });

const Label = styled('p')({ margin: '10px 0 0', color: PK.text2, fontSize: 13 });

const Buttons = styled('div')({ display: 'grid', gap: 8, marginTop: 8 });
