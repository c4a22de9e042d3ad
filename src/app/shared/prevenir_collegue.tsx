import CheckCircle from '@mui/icons-material/CheckCircle';
import NotificationsActive from '@mui/icons-material/NotificationsActiveOutlined';
import { styled } from '@mui/material/styles';
import { memo, useEffect, useEffectEvent, useRef, useState } from 'react';
import { nudge, nudgeTargets, type Recipient, type Recipients } from '../../core/server/endpoints/reminders';
import { objects, text } from '../../core/server/readers';
import { useReloadTime } from '../exchange/load_frame';
import { type Loading, PageLoad } from '../exchange/page_load';
import { ds } from '../format/texts';
import { MBtn } from '../kit/buttons';
import { MInfo } from '../kit/notices';
import { useAction } from '../kit/use_action';
import type { AppState } from '../state/app_state';
import { fgc, PK, PRIMARY } from '../theme/palette';
import { useObservable } from '../use_observable';
import { sendingFailure } from './sending_failure';

interface PrevenirCollegueProps {
  app: AppState;
  /** The kind of thing that waits for a colleague. */
  objet: 'NOTES_A_VALIDER' | 'INSCRIPTION_UE';
  id: string;
}

/**
 * Offers to warn whoever can act on something, and takes no room where there is nobody. A list may have hundreds of
 * them: each asks the school once it comes into sight.
 */
export const PrevenirCollegue = memo(function PrevenirCollegue({ app, objet, id }: PrevenirCollegueProps) {
  const [targets] = useState(() => new PageLoad<Recipients>());
  const { loading } = useObservable(targets);
  const read = () => targets.read(app.api, (api) => nudgeTargets(api, objet, id));
  const place = useInSight(() => void read(), useReloadTime());
  const [warned, setWarned] = useState('');
  const [refusal, setRefusal] = useState('');
  const sending = useAction();

  const send = async (userId: string) => {
    try {
      const { sent, reason } = await nudge(app.api!, objet, id, userId);
      if (sent !== true) return text(reason);
      await read();
      return '';
    } catch (failure) {
      // It may have left all the same.
      await read();
      if (recipientsOf(targets.loading).some((one) => one.userId === userId && isWarned(one))) return '';
      return sendingFailure(failure);
    }
  };
  const warn = (userId: string) => {
    setWarned(userId);
    setRefusal('');
    void sending.run(() => send(userId), setRefusal);
  };
  const recipients = recipientsOf(loading);
  const nobody = loading.state === 'shown' && recipients.length === 0 ? text(loading.data.noneReason) : '';
  return (
    <Column ref={place} data-testid="prevenir">
      {nobody && !NOTHING_TO_DO.test(nobody) && (
        <MInfo kind="warn" data-testid="prevenir-personne">
          {nobody}
        </MInfo>
      )}
      {recipients.map((one) => {
        const userId = ds(one.userId);
        return isWarned(one) ? (
          <Told key={userId} data-testid="prevenir-envoyee">
            <CheckCircle />
            {`Notification envoyée à ${ds(one.name)}. Nouvelle relance possible plus tard.`}
          </Told>
        ) : (
          <MBtn
            key={userId}
            secondary
            icon={NotificationsActive}
            color={PRIMARY}
            label={`Prévenir ${ds(one.name)} (${ds(one.role)})`}
            busy={sending.busy && warned === userId}
            onTap={!sending.busy && (() => warn(userId))}
            data-testid="prevenir-bouton"
          />
        );
      })}
      {refusal && (
        <MInfo kind="warn" data-testid="prevenir-erreur">
          {refusal}
        </MInfo>
      )}
    </Column>
  );
});

/** The reader decides, or nobody has to. */
const NOTHING_TO_DO = /vous-même|n’attend/;

const recipientsOf = (loading: Loading<Recipients>) =>
  loading.state === 'shown' ? objects<Recipient>(loading.data.recipients) : [];

/** A short time ago, so not again for now. */
const isWarned = ({ nextAllowedAt }: Recipient) => nextAllowedAt != null;

/** Looks when the place that it gives comes into sight, and again after `reloadedAt` has changed. */
function useInSight(look: () => void, reloadedAt: number) {
  const place = useRef<HTMLDivElement>(null);
  const seen = useEffectEvent(look);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the page around has been read again.
  useEffect(() => {
    const observer = new IntersectionObserver((entries) => {
      if (!entries.some(({ isIntersecting }) => isIntersecting)) return;
      observer.disconnect();
      seen();
    });
    observer.observe(place.current!);
    return () => observer.disconnect();
  }, [reloadedAt]);
  return place;
}

const Column = styled('div')({ display: 'grid', gap: 8, '&:not(:empty)': { paddingTop: 8 } });

const Told = styled('p')({
  display: 'flex',
  gap: 8,
  margin: 0,
  color: PK.text2,
  fontSize: 13,
  '& > svg': { flex: 'none', color: fgc('#16A34A'), fontSize: 18 },
});
