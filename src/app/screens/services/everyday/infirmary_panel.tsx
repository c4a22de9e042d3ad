import LocalHospital from '@mui/icons-material/LocalHospital';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { type InfirmaryMessage, infirmaryMessage } from '../../../../core/server/endpoints/child_services';
import { text, textOrNull } from '../../../../core/server/readers';
import { useChange } from '../../../exchange/use_change';
import type { Reload } from '../../../exchange/use_page_load';
import { withChanged } from '../../../exchange/with_changed';
import { whenFr } from '../../../format/dates';
import { ds } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { DialogFrame } from '../../../kit/dialogs/dialog_frames';
import { Section } from '../../../kit/headings';
import { ListRow } from '../../../kit/list_row';
import { Tag } from '../../../kit/marks';
import { useSnack } from '../../../navigation/messenger_host';
import { useNavigator, usePage } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import type { Everyday } from './read_services';

const templates = new Map([
  ['PASSAGE', 'Passage à l’infirmerie'],
  ['VENIR_CHERCHER', 'Venir chercher votre enfant'],
]);

interface InfirmaryPanelProps {
  app: AppState;
  everyday: Everyday;
  reload: Reload<Everyday>;
}

/** What the infirmary wrote to the family. Opening a message marks it as read. */
export function InfirmaryPanel({ app, everyday, reload }: InfirmaryPanelProps) {
  const messages = everyday.messages.answer ?? [];
  const navigator = useNavigator();
  const page = usePage();
  const snack = useSnack();
  const reading = useChange(everyday, reload, (failure) => snack.error(failure, { plain: true }));
  if (messages.length === 0) return null;
  const open = ({ id }: InfirmaryMessage) =>
    reading.make({
      content: { id },
      send: () => infirmaryMessage(app.api!, ds(id)),
      done: (now) => withRead(now, id),
      // Whatever the list says, nobody has read a message that didn't come.
      isDone: () => false,
      after: (message) => page.inFront && void navigator.dialog(<MessageDialog message={message} />),
    });
  return (
    <Panel>
      <Section icon={LocalHospital} title="Messages de l’infirmerie" />
      {messages.map((message) => (
        <Row
          key={ds(message.id)}
          data-read={Boolean(message.readAt) || undefined}
          title={`${text(message.child)} : ${templates.get(text(message.template)) ?? 'Message'}`}
          text={whenFr(textOrNull(message.createdAt))}
          end={message.readAt ? <Tag label="Lu" kind="success" /> : <Tag label="Non lu" kind="warning" />}
          onClick={() => void open(message)}
        />
      ))}
    </Panel>
  );
}

function withRead(everyday: Everyday, id: unknown): Everyday {
  const readAt = new Date().toISOString();
  const { answer, problem } = everyday.messages;
  return { ...everyday, messages: { answer: answer && withChanged(answer, { id, readAt }), problem } };
}

function MessageDialog({ message: { body, from } }: { message: InfirmaryMessage }) {
  const page = usePage();
  return (
    <DialogFrame
      title="Message de l’infirmerie"
      actions={<Button onClick={() => page.close()}>Fermer</Button>}
    >
      <Words>{`${text(body)}\n\n${text(from)}`.trim()}</Words>
    </DialogFrame>
  );
}

const Row = styled(ListRow)({ '& b': { fontWeight: 800 }, '&[data-read] b': { fontWeight: 600 } });

const Words = styled('p')({ margin: 0, whiteSpace: 'pre-line' });
