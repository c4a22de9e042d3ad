import { useEffect, useRef, useState } from 'react';
import { carrApply } from '../../../../core/server/endpoints/careers';
import { useSendOnce } from '../../../exchange/use_send_once';
import { useAction } from '../../../kit/use_action';
import { usePage } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';

/**
 * Sends an application as it stands; null while something is missing. The page closes once it has left, unless something
 * was changed meanwhile: that stays to be read, and `sent` tells that it came too late.
 */
export function useSending(app: AppState, application: object | null) {
  const page = usePage();
  const sendOnce = useSendOnce();
  const { busy, error, run, clearError } = useAction();
  const [sent, setSent] = useState(false);
  const latest = useRef(application);
  useEffect(() => {
    latest.current = application;
  });
  const send = () => {
    const { api } = app;
    if (!api || !application) return;
    void run(
      () => page.tries(sendOnce(application, (body) => carrApply(api, body))),
      () => {
        if (JSON.stringify(latest.current) === JSON.stringify(application)) page.close();
        else setSent(true);
      },
    );
  };
  return { busy, error, clearError, sent, send };
}
