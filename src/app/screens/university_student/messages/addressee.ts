import type { MessageChannel } from '../../../../core/server/endpoints/academy_messaging';
import { objects } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';

interface Recipient {
  userId: string;
  name: string;
  detail: string;
}

/** Whom a student may write to: an office, or one of several people. */
export interface Channel {
  code: string;
  title: string;
  /** Who reads the messages, or why there can't be any. */
  text: string;
  open: boolean;
  service: boolean;
  recipients: Recipient[];
}

export interface Addressee {
  channel?: Channel;
  /** Empty while nobody is chosen. */
  userId: string;
}

const titles = new Map([
  ['ENSEIGNANT', 'Un de mes enseignants'],
  ['ENCADRANT', 'Mon encadrant'],
]);

export function readChannel({
  channel,
  label,
  available,
  service,
  reason,
  ...more
}: MessageChannel): Channel {
  const code = ds(channel);
  const open = available === true;
  const recipients = objects<{ userId?: unknown; name?: unknown; detail?: unknown }>(more.recipients).map(
    ({ userId, name, detail }) => ({ userId: ds(userId), name: ds(name), detail: ds(detail) }),
  );
  const readers =
    service === true
      ? 'Lu par les personnes habilitées du service'
      : recipients.map(({ name }) => name).join(', ');
  return {
    code,
    title: titles.get(code) ?? (ds(label) || code),
    text: open ? readers : ds(reason) || 'Indisponible',
    open,
    service: service === true,
    recipients,
  };
}

/** Where someone alone is behind a channel, nobody is left to choose. */
export function addresseeIn(channel: Channel | undefined): Addressee {
  const [first, ...others] = channel?.recipients ?? [];
  return { channel, userId: first && others.length === 0 ? first.userId : '' };
}

/** Whom was chosen, where they can still be written to; else the first office that is open. */
export function addresseeAmong(channels: readonly Channel[], code: string | null, userId: string): Addressee {
  const chosen = channels.find((one) => one.code === code && one.open);
  const only = addresseeIn(chosen ?? channels.find(({ open }) => open));
  return chosen?.recipients.some((one) => one.userId === userId) ? { channel: chosen, userId } : only;
}

export const choosesRecipient = ({ open, service, recipients }: Channel): boolean =>
  open && !service && recipients.length > 1;

/** Whether a message can leave for there. */
export const canReach = ({ channel, userId }: Addressee): boolean =>
  channel?.open === true && (channel.service || userId !== '');
