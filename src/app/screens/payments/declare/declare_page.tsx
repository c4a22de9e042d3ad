/*
 * Collects what a family says it has paid and sends it through the caller's `post`. `useForm`
 * holds the values as written, and each field puts its change back there. At each render the
 * amount, the operator and whether the form is ready are worked out again from those values, and
 * `send` builds the declaration from the results. Once it is sent, a message is shown and the page
 * closes.
 */
import AccountBalance from '@mui/icons-material/AccountBalanceOutlined';
import Send from '@mui/icons-material/Send';
import Tag from '@mui/icons-material/Tag';
import Button from '@mui/material/Button';
import InputAdornment from '@mui/material/InputAdornment';
import { styled } from '@mui/material/styles';
import TextField from '@mui/material/TextField';
import { type Attachment, attachmentProblem } from '../../../../core/files/attachment';
import { type Child, childName } from '../../../../core/rules/children';
import { addDaysIso, isoDay } from '../../../../core/rules/days';
import type { SchoolPayments } from '../../../../core/server/endpoints/payments';
import { textOrNull } from '../../../../core/server/readers';
import { schoolClock } from '../../../../core/server/school_clock';
import type { Asking } from '../../../exchange/draft';
import { useForm } from '../../../exchange/use_form';
import { money, readAmount } from '../../../format/amounts';
import { DayButton } from '../../../kit/calendar/day_button';
import { FailureNotice } from '../../../kit/failure_notice';
import { AttachmentField } from '../../../kit/fields/attachment_field';
import { ChoiceField } from '../../../kit/fields/choice_field';
import { Fields } from '../../../kit/fields/fields';
import { PageIntro } from '../../../kit/headings';
import { CenteredList } from '../../../kit/layout';
import { PageFrame } from '../../../kit/page_frame';
import { RestoredDraft } from '../../../kit/restored_draft';
import { useSnack } from '../../../navigation/messenger_host';
import { usePage } from '../../../navigation/navigator';
import { FamilyTabs } from '../../../shared/parent_space/parent_tabs';
import type { AppState } from '../../../state/app_state';
import { StatusColors } from '../../../theme/status_colors';
import { AmountField } from '../amount_field';
import { DeclaredNotice } from '../declared_notice';
import { type DeclaredPayment, isReference, methodKind, operatorsOf } from './declaration';

/**
 * Serves both the counter and the input's `maxLength`. Both count UTF-16 units, so the counter
 * reaches 300/300 just when the browser stops taking more.
 */
const LONGEST_NOTE = 300;

/**
 * `post` and `look` come from the caller and go to `useForm` untouched, so this page doesn't know
 * which endpoint it writes to.
 */
export interface DeclareProps extends Pick<Asking<DeclaredPayment, unknown>, 'post' | 'look'> {
  /** In place of "Paiement pour" and the child's name. */
  title?: string;
  child: Child;
  /** Whose fees they are: what is typed for one is not found again for another. */
  feesOf: string;
  /** How the school takes payments at a distance. */
  remote: SchoolPayments;
  currency: unknown;
  /** What is left to pay; null where it is not known. */
  remaining: number | null;
  /** What was declared before and is not yet confirmed. */
  declared: unknown;
}

/**
 * The form's values before they are read. The amount stays text, so what is half typed or can't be
 * read remains in the field; an empty operator means that none has been chosen yet.
 */
interface Written {
  operator: string;
  amount: string;
  reference: string;
  paidOn: string;
  note: string;
  file: Attachment | null;
}

/**
 * Tells the school about a payment made by mobile money or transfer, which it checks before it records it. Closes with
 * that declaration.
 */
export function DeclarePage({ app, ...props }: DeclareProps & { app: AppState }) {
  const { child, feesOf, remote, currency, remaining, declared, post, look } = props;
  const { title = `Paiement pour ${childName(child)}` } = props;
  // The school's clock gives the day, not the device's own date. The same value is the default
  // day, the latest one and the base of the earliest: on 2026-03-10 the choice starts at
  // 2025-03-10.
  const today = isoDay(schoolClock.now());
  const page = usePage();
  const snack = useSnack();
  const form = useForm(app, `declaration ${feesOf}`, {
    blank: (): Written => ({ operator: '', amount: '', reference: '', paidOn: today, note: '', file: null }),
    choices: ['operator'],
    post,
    look,
    told: (_, declaration) => declaration,
    after: () => {
      snack.show('Déclaration envoyée : la caisse va la vérifier.');
      page.close();
    },
  });
  // `busy` goes to both the fields and the button. A loading MUI button is disabled, so a second
  // click can't send the declaration again meanwhile.
  const { busy, change } = form;
  const { reference, paidOn, note, file } = form.values;
  // Text that can't be read counts as 0, which keeps the button disabled. "25,000" gives 0 here,
  // while the field itself explains what is wrong once it is left.
  const amount = readAmount(form.values.amount) ?? 0;
  // The chosen operator stands if the school still offers it, else the first one offered, else an
  // empty code that blocks sending. The fallback isn't written back to the form, so the code below
  // must use `operator` and not `form.values.operator`.
  const operators = operatorsOf(remote);
  // One that was found again may be taken no longer.
  const [operator = ''] = operators.find(([code]) => code === form.values.operator) ?? operators[0] ?? [];
  // Sends the derived `amount` and `operator`, not the raw form values. The reference is trimmed
  // because `isReference` judges it trimmed: " MP26 " passes and goes out as "MP26". A note of
  // nothing but spaces becomes null, and so does a missing file.
  const send = () =>
    form.send({
      studentId: textOrNull(child.studentId),
      amount,
      methodKind: methodKind(operator),
      operator,
      reference: reference.trim(),
      paidOn,
      note: note.trim() || null,
      file: file?.toJson() ?? null,
    });
  // An amount above what is left doesn't count against it: with 10 000 left and 15 000 typed, the
  // warning appears and the declaration can still be sent. An operator is missing here when the
  // school offers none at all.
  const ready = operator !== '' && amount > 0 && isReference(reference) && attachmentProblem(file) === null;
  return (
    <PageFrame title="Déclarer un paiement" foot={<FamilyTabs app={app} selected={4} />}>
      <CenteredList maxWidth={560}>
        <PageIntro
          title={title}
          text="Après avoir payé par Mobile Money ou virement, indiquez le montant et la référence de l’opération. La caisse vérifie avant d’enregistrer ; aucun reçu n’est émis avant."
        />
        <FailureNotice error={form.error} data-testid="declare-error" />
        <DeclaredNotice declared={declared} currency={currency} />
        <Fields sending={busy}>
          <RestoredDraft data-testid="declare-draft" draft={form} />
          <ChoiceField
            data-testid="declare-mode"
            label="Moyen de paiement"
            icon={AccountBalance}
            options={operators}
            value={operator}
            onChange={(chosen) => change({ operator: chosen })}
          />
          <div>
            <AmountField
              data-testid="declare-amount"
              label="Montant payé"
              currency={currency}
              hint={remaining === null ? undefined : `Reste à payer : ${money(remaining, currency)}`}
              value={form.values.amount}
              onChange={(typed) => change({ amount: typed })}
            />
            {remaining !== null && amount > remaining && (
              <Warning role="status">
                Montant supérieur au reste à payer : l’établissement vérifiera avant de l’enregistrer.
              </Warning>
            )}
          </div>
          <ReferenceField value={reference} onChange={(typed) => change({ reference: typed })} />
          <DayButton
            label="Payé le"
            title="Date du paiement"
            min={addDaysIso(today, -365)}
            max={today}
            value={paidOn}
            onChange={(day) => change({ paidOn: day })}
          />
          <TextField
            fullWidth
            label="Remarque (facultatif)"
            value={note}
            helperText={`${note.length}/${LONGEST_NOTE}`}
            onChange={({ target }) => change({ note: target.value })}
            slotProps={{ htmlInput: { maxLength: LONGEST_NOTE } }}
          />
          <AttachmentField
            picker={app.platform.picker}
            label="Pièce jointe (facultative)"
            hint="Capture du SMS de confirmation ou avis de virement."
            attachment={file}
            onChange={(chosen) => change({ file: chosen })}
          />
        </Fields>
        <Button
          fullWidth
          data-testid="declare-send"
          variant="contained"
          startIcon={<Send />}
          disabled={!ready}
          loading={busy}
          onClick={send}
          sx={{ marginTop: 2 }}
        >
          Envoyer la déclaration
        </Button>
      </CenteredList>
    </PageFrame>
  );
}

/**
 * Judges the reference while it is being typed, unlike `AmountField`, which waits until it is
 * left.
 */
function ReferenceField({ value, onChange }: { value: string; onChange: (typed: string) => void }) {
  // An untouched field isn't wrong, though it still blocks sending. "MP2" is marked, and the mark
  // goes with the fourth character of "MP26". Spaces alone are marked too, since nothing is left
  // of them after trimming.
  const wrong = value !== '' && !isReference(value);
  return (
    <TextField
      fullWidth
      label="Référence de l’opération"
      error={wrong}
      helperText={
        wrong
          ? '4 à 60 lettres, chiffres, tirets, points ou barres obliques.'
          : 'Telle qu’elle figure sur le SMS de l’opérateur ou l’avis de virement'
      }
      value={value}
      onChange={({ target }) => onChange(target.value)}
      slotProps={{
        htmlInput: { autoComplete: 'off', 'data-testid': 'declare-ref' },
        input: {
          startAdornment: (
            <InputAdornment position="start">
              <Tag />
            </InputAdornment>
          ),
        },
      }}
    />
  );
}

const Warning = styled('p')({ margin: '6px 0 0', color: StatusColors.surveillerFg, fontSize: 13 });
