/*
 * Lists the infirmary's messages and opens one in a dialog. The list holds what is needed for a
 * title and a date, while the words are fetched on opening. That one promise serves two sides: the
 * panel uses it to mark the message as read in the loaded data, and the dialog uses it to show the
 * words or to close itself.
 */
import LocalHospital from '@mui/icons-material/LocalHospital';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { useEffect, useState } from 'react';
import { type InfirmaryMessage, infirmaryMessage } from '../../../../core/server/endpoints/child_services';
import { text, textOrNull } from '../../../../core/server/readers';
import type { Reload } from '../../../exchange/use_page_load';
import { withChanged } from '../../../exchange/with_changed';
import { whenFr } from '../../../format/dates';
import { ds } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { DialogFrame } from '../../../kit/dialogs/dialog_frames';
import { Section } from '../../../kit/headings';
import { FactRow, ListRow } from '../../../kit/list_row';
import { Tag } from '../../../kit/marks';
import { Waiting } from '../../../kit/notices';
import { useSnack } from '../../../navigation/messenger_host';
import { useNavigator, usePage } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import type { Everyday } from './read_services';

/**
 * A template that isn't listed here, or a missing one, gets the general title "Message" from
 * titleOf.
 */
const templates = new Map([
  ['PASSAGE', 'Passage à l’infirmerie'],
  ['VENIR_CHERCHER', 'Venir chercher votre enfant'],
]);

const titleOf = ({ child, template }: InfirmaryMessage) =>
  `${text(child)} : ${templates.get(text(template)) ?? 'Message'}`;

interface InfirmaryPanelProps {
  app: AppState;
  everyday: Everyday;
  reload: Reload<Everyday>;
}

/** What the infirmary wrote to the family. Opening a message marks it as read. */
export function InfirmaryPanel({ app, everyday, reload }: InfirmaryPanelProps) {
  // A failed read counts as an empty list here, so the whole panel stays away in both cases.
  const messages = everyday.messages.answer ?? [];
  const navigator = useNavigator();
  const page = usePage();
  const snack = useSnack();
  if (messages.length === 0) return null;
  const open = (message: InfirmaryMessage) => {
    // The request starts before the dialog opens and is shared with it, so opening a message asks
    // the server once.
    const whole = page.changes(infirmaryMessage(app.api!, ds(message.id)));
    // The message is marked only once its words have come. On a failure it stays unread in the
    // list and the error is told here, not in the dialog.
    whole.then(
      () => reload((now) => withRead(now, message.id)),
      (failure) => snack.error(failure, { plain: true }),
    );
    void navigator.dialog(<MessageDialog message={message} whole={whole} />);
  };
  return (
    <Panel>
      <Section icon={LocalHospital} title="Messages de l’infirmerie" />
      {messages.map((message) => (
        <Row
          key={ds(message.id)}
          data-read={Boolean(message.readAt) || undefined}
          title={titleOf(message)}
          text={whenFr(textOrNull(message.createdAt))}
          end={message.readAt ? <Tag label="Lu" kind="success" /> : <Tag label="Non lu" kind="warning" />}
          onClick={() => open(message)}
        />
      ))}
    </Panel>
  );
}

/**
 * Marks one message in the loaded data, with the device's clock as the reading time. The list only
 * asks whether readAt is there. A null answer stays null, and the problem is carried over.
 */
function withRead(everyday: Everyday, id: unknown): Everyday {
  const readAt = new Date().toISOString();
  const { answer, problem } = everyday.messages;
  return { ...everyday, messages: { answer: answer && withChanged(answer, { id, readAt }), problem } };
}

interface MessageDialogProps {
  /** As the list tells it. */
  message: InfirmaryMessage;
  /** The same with its words, once they have come. */
  whole: Promise<InfirmaryMessage>;
}

function MessageDialog({ message, whole }: MessageDialogProps) {
  const page = usePage();
  const [come, setCome] = useState<InfirmaryMessage | null>(null);
  // usePage is called inside the dialog, so close is meant for the dialog's page and not for the
  // panel's. The void keeps the promise from being returned, since an effect may return only a
  // cleanup function or nothing.
  useEffect(() => void whole.then(setCome, () => page.close()), [whole, page]);
  return (
    <DialogFrame
      title="Message de l’infirmerie"
      actions={<Button onClick={() => page.close()}>Fermer</Button>}
    >
      <FactRow title={titleOf(message)} text={whenFr(textOrNull(message.createdAt))} />
      {come ? <Words>{`${text(come.body)}\n\n${text(come.from)}`.trim()}</Words> : <Waiting />}
    </DialogFrame>
  );
}

/**
 * An unread message passes undefined for data-read, which leaves the attribute out, so its title
 * keeps the heavier weight of 800.
 */
const Row = styled(ListRow)({ '& b': { fontWeight: 800 }, '&[data-read] b': { fontWeight: 600 } });

/**
 * Keeps the line breaks of the message and the empty line that sets its sender apart; ordinary
 * paragraphs would fold them into spaces.
 */
const Words = styled('p')({ margin: 0, whiteSpace: 'pre-line' });
