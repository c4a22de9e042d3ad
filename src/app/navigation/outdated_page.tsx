import Autorenew from '@mui/icons-material/Autorenew';
import { useEffect, useEffectEvent, useState } from 'react';
import { replacePage } from '../../core/platform/offline_page';
import { allSent } from '../../core/platform/tls_client_io';
import { MBtn } from '../kit/buttons';
import { EmptyState, Waiting } from '../kit/notices';
import { hasReplaced, leaveFrom, takeLeftPlace, wayTo } from '../left_place';
import { useShown } from '../use_shown';
import { BrokenPage } from './broken_page';
import type { PageEntry } from './page_stack';

/**
 * Stands for a page that only the next version of the application has, and starts that version. Where something has been
 * begun on the pages underneath, the person says when.
 */
export function OutdatedPage({ entry }: { entry: PageEntry }) {
  const shown = useShown();
  const [way] = useState(() => wayTo(entry));
  const [state, setState] = useState<'asks' | 'starts' | 'fails'>(
    hasReplaced || hasBegun() ? 'asks' : 'starts',
  );
  const start = useEffectEvent(async () => {
    await allSent();
    if (!shown()) return;
    leaveFrom(way);
    await replacePage();
    takeLeftPlace();
    setState('fails');
  });
  useEffect(() => {
    if (state === 'starts') void start();
  }, [state]);

  if (state === 'fails') return <BrokenPage entry={entry} />;
  if (state === 'starts') return <Waiting />;
  return (
    <EmptyState
      icon={Autorenew}
      title="L’application a été mise à jour"
      text="Cette page s’ouvre dans la nouvelle version. Terminez d’abord ce que vous avez commencé à remplir : une pièce jointe, par exemple, serait à joindre de nouveau."
      action={
        <>
          <MBtn label="Ouvrir la nouvelle version" onTap={() => setState('starts')} />
          {entry.canGoBack && <MBtn secondary label="Retour" onTap={() => entry.close()} />}
        </>
      }
    />
  );
}

/** Whether a form is open, or a text typed elsewhere. */
function hasBegun(): boolean {
  const texts = document.querySelectorAll<HTMLInputElement>(
    'textarea, input:not([type=checkbox], [type=radio], [aria-hidden])',
  );
  return document.querySelector('fieldset') !== null || [...texts].some(({ value }) => value !== '');
}
