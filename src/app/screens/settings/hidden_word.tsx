import { useState } from 'react';
import { SwitchRow } from '../../kit/fields/switch_row';
import { useVieLocal } from '../../shared/life/use_vie_local';
import type { AppState } from '../../state/app_state';
import { Sec, SetCard } from './set_card';

/** Brings the word of the day back to the home: while it is hidden there, nothing else leads to it. */
export function HiddenWord({ app }: { app: AppState }) {
  const { local: words, change } = useVieLocal(app);
  const { show } = words.mdjSettings;
  // Switched on again, it can still be switched off here.
  const [hidden] = useState(!show);
  if (!hidden) return null;
  return (
    <>
      <Sec sx={{ textTransform: 'uppercase' }}>Le mot du jour</Sec>
      <SetCard>
        <SwitchRow
          title="Afficher sur mon accueil"
          on={show}
          onChange={(on) => void change((store) => store.setMdj('show', on))}
          data-testid="mdj-afficher"
        />
      </SetCard>
    </>
  );
}
