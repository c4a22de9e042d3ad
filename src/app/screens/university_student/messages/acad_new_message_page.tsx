/*
 * Shows the form for a first message: a channel, a person where the channel has several, a topic,
 * a body and an optional file. What was typed lives in the draft held by useAcademyMessage, while
 * the addressee is worked out from that draft on each render and isn't stored. The draft may
 * therefore name no channel, or one that has closed, and the form still shows an addressee that
 * can be used. Sending takes the worked-out addressee, and the button waits until it can be
 * reached and the message is complete.
 */
import AccountBalanceWallet from '@mui/icons-material/AccountBalanceWalletOutlined';
import Bookmark from '@mui/icons-material/BookmarkBorder';
import ChatBubble from '@mui/icons-material/ChatBubbleOutlineOutlined';
import MenuBook from '@mui/icons-material/MenuBook';
import School from '@mui/icons-material/SchoolOutlined';
import Send from '@mui/icons-material/Send';
import Button from '@mui/material/Button';
import TextField from '@mui/material/TextField';
import { useState } from 'react';
import { LARGE_ATTACHMENT_LIMIT } from '../../../../core/files/attachment';
import type { AcademyMessaging, MessageChannel } from '../../../../core/server/endpoints/academy_messaging';
import { object, objects } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { FailureNotice } from '../../../kit/failure_notice';
import { AttachmentField } from '../../../kit/fields/attachment_field';
import { Fields } from '../../../kit/fields/fields';
import { RadioRows } from '../../../kit/fields/radio_rows';
import { PageIntro, SectionTitle } from '../../../kit/headings';
import type { Icon } from '../../../kit/icon';
import { CenteredList } from '../../../kit/layout';
import { Callout } from '../../../kit/notices';
import { PageFrame } from '../../../kit/page_frame';
import { RestoredDraft } from '../../../kit/restored_draft';
import type { AppState } from '../../../state/app_state';
import { addresseeAmong, type Channel, canReach, choosesRecipient, readChannel } from './addressee';
import { useAcademyMessage } from './use_academy_message';

interface AcadNewMessagePageProps {
  app: AppState;
  options: AcademyMessaging;
}

/**
 * Looked up by channel code; a code that isn't listed here gets the chat bubble instead.
 */
const icons = new Map<string, Icon>([
  ['SCOLARITE', School],
  ['COMPTABILITE', AccountBalanceWallet],
  ['ENSEIGNANT', MenuBook],
  ['ENCADRANT', Bookmark],
]);

/** Begins a conversation with an office of the university, a lecturer or a supervisor. */
export function AcadNewMessagePage({ app, options }: AcadNewMessagePageProps) {
  // The channels are read once, when the page first renders; options passed later don't alter the
  // rows under the student's hands.
  const [channels] = useState(() => objects<MessageChannel>(options.channels).map(readChannel));
  const message = useAcademyMessage(app);
  const { values, change, failure, busy } = message;
  // With nothing chosen and an open office SCOLARITE first in the list, values.channel is null but
  // the addressee is already SCOLARITE, so its row shows as selected. A restored draft that names
  // a closed channel falls back in the same way.
  const addressee = addresseeAmong(channels, values.channel, values.userId);
  // These, not values.channel and values.userId, are what is shown and sent. Where one person
  // alone is behind a channel, userId is filled in here although the draft still holds an empty
  // one. An office is sent with null in its place.
  const { channel, userId } = addressee;
  // Shown only for a channel that isn't an office, since it tells of the registrar's office being
  // in copy. Empty text hides it.
  const minor = ds(object<{ minor?: unknown }>(options.notes).minor);
  return (
    <PageFrame title="Nouveau message">
      <CenteredList maxWidth={560}>
        <PageIntro
          title="À qui écrivez-vous ?"
          text="Votre message est conservé et lu par les personnes habilitées. Il ne peut pas être supprimé."
        />
        <FailureNotice error={failure} data-testid="acad-msg-error" />
        <Fields sending={busy}>
          <RestoredDraft data-testid="acad-msg-draft" draft={message} />
          {channels.length === 0 ? (
            <Callout kind="aide">
              Aucun interlocuteur n’est proposé pour le moment. Adressez-vous au guichet de la scolarité.
            </Callout>
          ) : (
            <RadioRows
              name="À qui écrivez-vous ?"
              rows={channels.map(({ code, title, text, open }) => ({
                value: code,
                title,
                text,
                icon: icons.get(code) ?? ChatBubble,
                disabled: !open,
                'data-testid': `acad-ch-${code}`,
              }))}
              value={channel?.code ?? ''}
              onChange={(chosen) => change({ channel: chosen, userId: '' })}
            />
          )}
          {channel && choosesRecipient(channel) && (
            <Recipients
              channel={channel}
              chosen={userId}
              onChange={(chosen) => change({ channel: channel.code, userId: chosen })}
            />
          )}
          {minor && channel && !channel.service && (
            <Callout kind="aide" title="Scolarité en copie">
              {minor}
            </Callout>
          )}
          <TextField
            fullWidth
            label="Objet"
            value={values.topic}
            onChange={({ target }) => change({ topic: target.value })}
            slotProps={{ htmlInput: { maxLength: 200, 'data-testid': 'acad-msg-topic' } }}
          />
          <TextField
            fullWidth
            multiline
            minRows={4}
            maxRows={8}
            label="Message"
            value={values.body}
            onChange={({ target }) => change({ body: target.value })}
            slotProps={{ htmlInput: { maxLength: 8000, 'data-testid': 'acad-msg-body' } }}
          />
          <AttachmentField
            picker={app.platform.picker}
            label="Pièce jointe (facultative)"
            hint="PDF ou photo, 5 Mo au plus. Pas de donnée de santé."
            max={LARGE_ATTACHMENT_LIMIT}
            attachment={values.file}
            onChange={(file) => change({ file })}
          />
        </Fields>
        <Button
          data-testid="acad-msg-send"
          fullWidth
          variant="contained"
          startIcon={<Send />}
          disabled={!canReach(addressee) || !message.complete}
          loading={busy}
          onClick={() => channel && message.send(channel.code, channel.service ? null : userId)}
          sx={{ marginTop: 2 }}
        >
          Envoyer
        </Button>
      </CenteredList>
    </PageFrame>
  );
}

interface RecipientsProps {
  /**
   * Comes from the worked-out addressee, so it may be a channel that the student never clicked.
   */
  channel: Channel;
  /**
   * Empty until one is picked, which leaves no row selected.
   */
  chosen: string;
  /**
   * The caller stores the channel code along with the person. Were userId stored alone while the
   * draft's channel is still null, addresseeAmong would find no chosen channel and drop the person
   * again. Picking another channel does the reverse and clears the person, who belongs to the
   * former one.
   */
  onChange: (userId: string) => void;
}

/**
 * Shown only when choosesRecipient holds, so there are at least two rows. The title tells
 * ENSEIGNANT from the rest: a channel with any other code is headed as a supervisor's.
 */
function Recipients({ channel: { code, recipients }, chosen, onChange }: RecipientsProps) {
  const title = code === 'ENSEIGNANT' ? 'Enseignant' : 'Encadrant';
  return (
    <div>
      <SectionTitle sx={{ marginTop: 0 }}>{title}</SectionTitle>
      <RadioRows
        name={title}
        rows={recipients.map(({ userId, name, detail }) => ({
          value: userId,
          title: name,
          text: detail,
          'data-testid': `acad-to-${userId}`,
        }))}
        value={chosen}
        onChange={onChange}
      />
    </div>
  );
}
