import LocalHospital from '@mui/icons-material/LocalHospital';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { errorMessage } from '../../../../core/server/api_exception';
import { type InfirmaryMessage, infirmaryMessage } from '../../../../core/server/endpoints/child_services';
import { text, textOrNull } from '../../../../core/server/readers';
import type { Reload } from '../../../exchange/use_page_load';
import { whenFr } from '../../../format/dates';
import { ds } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { DialogFrame } from '../../../kit/dialogs/dialog_frames';
import { Section } from '../../../kit/headings';
import { ListRow } from '../../../kit/list_row';
import { Tag } from '../../../kit/marks';
import { useAction } from '../../../kit/use_action';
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
  messages: readonly InfirmaryMessage[];
  reload: Reload<Everyday>;
}

/** What the infirmary wrote to the family. Opening a message marks it as read. */
export function InfirmaryPanel({ app, messages, reload }: InfirmaryPanelProps) {
  const navigator = useNavigator();
  const snack = useSnack();
  const reading = useAction((failure) => snack.show(errorMessage(failure)));
  if (messages.length === 0) return null;
  const show = async (message: InfirmaryMessage) => {
    await navigator.dialog(<MessageDialog message={message} />);
    await reload();
  };
  return (
    <Panel>
      <Section icon={LocalHospital} title="Messages de l’infirmerie" />
      {messages.map(({ id, child, template, readAt, createdAt }) => (
        <Row
          key={ds(id)}
          data-read={Boolean(readAt) || undefined}
          title={`${text(child)} : ${templates.get(text(template)) ?? 'Message'}`}
          text={whenFr(textOrNull(createdAt))}
          end={readAt ? <Tag label="Lu" kind="success" /> : <Tag label="Non lu" kind="warning" />}
          onClick={() =>
            void reading.run(
              () => infirmaryMessage(app.api!, ds(id)),
              (message) => void show(message),
            )
          }
        />
      ))}
    </Panel>
  );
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
