/*
 * Shows one report with its status and last reply, and the buttons for what is expected of the
 * person. statusOf decides both the colour of the status and which buttons appear. Whichever
 * button is used, the answer goes through one reply function, which hands it to useChange for
 * sending and for updating the report. Written answers are first asked for in a dialog; a
 * confirmation is sent directly.
 */
import Check from '@mui/icons-material/Check';
import Refresh from '@mui/icons-material/Refresh';
import Reply from '@mui/icons-material/Reply';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { type Report, type ReportReply, replyReport } from '../../../core/server/endpoints/support';
import { object, text } from '../../../core/server/readers';
import { useChange } from '../../exchange/use_change';
import type { Reload } from '../../exchange/use_page_load';
import { useWords } from '../../exchange/use_words';
import { ddmmhhmm, readIso } from '../../format/dates';
import { ds, joined } from '../../format/texts';
import { StatusPill } from '../../kit/marks';
import { useSnack } from '../../navigation/messenger_host';
import type { AppState } from '../../state/app_state';
import { alpha, inkc, PK, PRIMARY } from '../../theme/palette';
import { CommentDialog } from './comment_dialog';
import { type Expected, isAnswered, statusOf, type Verdict } from './reports';

/** `arrived`: as `useChange` takes it. */
type SendReply = (comment: string, action?: Verdict, arrived?: () => void) => void;

interface ReportCardProps {
  app: AppState;
  report: Report;
  reload: Reload<Report>;
}

export function ReportCard({ app, report, reload }: ReportCardProps) {
  const snack = useSnack();
  const { busy, make } = useChange(report, reload, snack.error);
  // The single way out for the three kinds of answer: no action for a plain reply, CONFIRM, or
  // REOPEN. The content given to useChange holds the same comment and action that are sent, so the
  // two must be kept in step when a field is added.
  const reply: SendReply = (comment, action, arrived) =>
    void make({
      content: { comment, action },
      send: () => replyReport(app.session.client(), ds(report.id), comment, action),
      // What the server doesn't mention stays.
      done: (now, answer) => ({ ...now, ...answer }),
      // Takes the action too, since whether a report counts as answered is judged for the answer
      // that was given.
      isDone: (now) => isAnswered(now, action),
      arrived,
    });
  const number = ds(report.number);
  const { tone, expected } = statusOf(report);
  // Without a date, the line below is joined from the category alone.
  const sentAt = readIso(text(report.createdAt));
  // The last reply is read through object before its comment is taken; an empty comment draws no
  // quotation.
  const answer = text(object<ReportReply>(report.lastReply).comment);
  return (
    <Card data-testid={`report-${number}`}>
      <header>
        <h2>{number}</h2>
        <StatusPill text={ds(report.statusLabel)} kind={tone} />
      </header>
      <p>{joined(ds(report.categoryLabel), sentAt && ddmmhhmm(sentAt))}</p>
      {answer && (
        <blockquote>
          <Reply />
          {answer}
        </blockquote>
      )}
      {expected && <Answers number={number} expected={expected} busy={busy} onReply={reply} app={app} />}
    </Card>
  );
}

interface AnswersProps {
  app: AppState;
  number: string;
  expected: Expected;
  /** An answer is on its way. */
  busy: boolean;
  onReply: SendReply;
}

/**
 * Draws one button when a reply is expected, and otherwise the pair that confirms or reopens. The
 * card leaves it out altogether when nothing is expected. While an answer is under way every
 * button is disabled, so a second one can't be started from here.
 */
function Answers({ app, number, expected, busy, onReply }: AnswersProps) {
  const words = useWords(app);
  const write = async (title: string, hint: string, action?: 'REOPEN') => {
    // Names the words by report, for instance "signalement 12" for number 12. The same name must
    // go to ask and to leave, as it is what ties the two together.
    const about = `signalement ${number}`;
    const comment = await words.ask(about, (asked) => <CommentDialog title={title} hint={hint} {...asked} />);
    // A cancelled dialog gives no comment, and nothing is sent. Otherwise what leave returns goes
    // along as the arrived callback, so the written words are dealt with on arrival and not when
    // the dialog closes.
    if (comment) onReply(comment, action, words.leave(about));
  };
  if (expected === 'reply') {
    return (
      <Answer
        startIcon={<Reply />}
        data-testid={`reply-${number}`}
        disabled={busy}
        onClick={() => void write('Répondre', 'Votre précision')}
        sx={{ backgroundColor: alpha(PRIMARY, 0.12), color: inkc(PRIMARY) }}
      >
        Répondre
      </Answer>
    );
  }
  // Confirming needs no words from the person: a fixed sentence goes out as the comment, without a
  // dialog and so without an arrived callback. Reopening asks what still fails, and an empty text
  // can't be sent.
  return (
    <>
      <Answer
        variant="contained"
        startIcon={<Check />}
        data-testid={`confirm-${number}`}
        disabled={busy}
        onClick={() => onReply('C’est réglé.', 'CONFIRM')}
      >
        C’est réglé
      </Answer>
      <Answer
        variant="outlined"
        startIcon={<Refresh />}
        data-testid={`reopen-${number}`}
        disabled={busy}
        onClick={() =>
          void write('Le problème persiste', 'Dites ce qui ne fonctionne toujours pas', 'REOPEN')
        }
      >
        Le problème persiste
      </Answer>
    </>
  );
}

/**
 * The title takes the free width and pushes the status to the end of the row. Its number never
 * breaks, and min-content keeps it from being squeezed, so a long status wraps below instead. In
 * the quotation, pre-line keeps the line breaks of the reply.
 */
const Card = styled('article')({
  display: 'grid',
  gap: 8,
  padding: 14,
  border: `1px solid ${PK.border}`,
  borderRadius: 14,
  backgroundColor: PK.surface,
  color: PK.muted,
  fontSize: 14,
  // Beside a number in large letters, a long status finds no room.
  '& > header': { display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  '& h2': {
    flex: 1,
    minWidth: 'min-content',
    margin: 0,
    whiteSpace: 'nowrap',
    color: PK.ink,
    fontSize: 18,
    fontWeight: 800,
  },
  '& > p': { margin: 0 },
  '& > blockquote': {
    display: 'flex',
    gap: 8,
    margin: 0,
    color: PK.body,
    lineHeight: 1.4,
    overflowWrap: 'anywhere',
    whiteSpace: 'pre-line',
    '& > svg': { flex: 'none', fontSize: 20 },
  },
});

const Answer = styled(Button)({ minHeight: 48, fontWeight: 700 });
