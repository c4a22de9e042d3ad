import Send from '@mui/icons-material/Send';
import Button from '@mui/material/Button';
import LinearProgress from '@mui/material/LinearProgress';
import TextField from '@mui/material/TextField';
import { useState } from 'react';
import { type Child, withRight } from '../../../core/rules/children';
import { errorMessage } from '../../../core/server/api_exception';
import { createConversation } from '../../../core/server/endpoints/conversations';
import { familyChildren } from '../../../core/server/endpoints/family';
import { text } from '../../../core/server/readers';
import { KidPicker } from '../../kit/children/kid_picker';
import { Fields } from '../../kit/fields/fields';
import { PageIntro } from '../../kit/headings';
import { InView } from '../../kit/in_view';
import { CenteredList } from '../../kit/layout';
import { Callout } from '../../kit/notices';
import { PageFrame } from '../../kit/page_frame';
import { FamilyTabs } from '../../kit/parent_space/parent_tabs';
import { useAction } from '../../kit/use_action';
import { useAnswer } from '../../kit/use_answer';
import { useSendOnce } from '../../kit/use_send_once';
import { useSnack } from '../../navigation/messenger_host';
import { usePage } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { Recipients, useContacts } from './recipients';

const LONGEST_TOPIC = 200;

/** Begins a conversation with people of the establishment who know one of the family's children. */
export function NewMessagePage({ app }: { app: AppState }) {
  const children = useAnswer(app, 'enfants', async (api) =>
    withRight<Child>(await familyChildren(api), 'messages'),
  );
  const kids = children.data;
  const [chosen, setChosen] = useState<string | null>(null);
  const child = chosen ?? (text(kids?.[0]?.studentId) || null);
  const contacts = useContacts(app, child);
  const [recipients, setRecipients] = useState<readonly string[]>([]);
  const [topic, setTopic] = useState('');
  const [body, setBody] = useState('');

  const page = usePage<boolean>();
  const snack = useSnack();
  const sending = useAction();
  const sendOnce = useSendOnce();
  const send = () =>
    sending.run(
      () =>
        page.tries(
          sendOnce(
            {
              kind: 'FAMILLE',
              studentId: child,
              topic: topic.trim(),
              participantUserIds: recipients,
              body: body.trim(),
            },
            (conversation) => createConversation(app.api!, conversation),
          ),
          true,
        ),
      () => {
        snack.show('Message envoyé.');
        page.close(true);
      },
    );

  const failure = sending.error ?? children.failure ?? contacts.failure;
  const ready = child !== null && recipients.length > 0 && topic.trim().length >= 3 && body.trim() !== '';
  return (
    <PageFrame title="Nouveau message" foot={<FamilyTabs app={app} selected={3} />}>
      <CenteredList maxWidth={560}>
        <PageIntro
          title="Écrire à l’établissement"
          text="Seules les personnes liées à votre enfant sont proposées : enseignants de la classe, professeur principal, vie scolaire, direction. Les messages sont conservés."
        />
        {failure !== null && (
          <InView>
            <Callout kind="alerte" title="Envoi impossible" data-testid="msg-error">
              {errorMessage(failure)}
            </Callout>
          </InView>
        )}
        {!kids && children.failure === null && <LinearProgress />}
        {kids?.length === 0 && (
          <Callout kind="aide">
            La messagerie n’est pas ouverte pour vos enfants (décision de l’établissement).
          </Callout>
        )}
        {kids && kids.length > 0 && (
          <>
            <Fields sending={sending.busy}>
              <KidPicker
                kids={kids}
                selected={child}
                onChanged={(studentId) => {
                  if (!studentId) return;
                  setChosen(studentId);
                  setRecipients([]);
                }}
              />
              <Recipients contacts={contacts} chosen={recipients} onChange={setRecipients} />
              <TextField
                fullWidth
                label="Objet"
                value={topic}
                helperText={`${topic.length}/${LONGEST_TOPIC}`}
                onChange={({ target }) => setTopic(target.value)}
                slotProps={{ htmlInput: { maxLength: LONGEST_TOPIC, 'data-testid': 'msg-topic' } }}
              />
              <TextField
                fullWidth
                multiline
                minRows={3}
                maxRows={6}
                label="Message"
                value={body}
                onChange={({ target }) => setBody(target.value)}
                slotProps={{ htmlInput: { 'data-testid': 'msg-body' } }}
              />
            </Fields>
            <Button
              data-testid="msg-send"
              variant="contained"
              startIcon={<Send />}
              disabled={!ready}
              loading={sending.busy}
              onClick={() => void send()}
              sx={{ marginTop: 2 }}
            >
              Envoyer
            </Button>
          </>
        )}
      </CenteredList>
    </PageFrame>
  );
}
