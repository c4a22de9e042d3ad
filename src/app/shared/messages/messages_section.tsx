/*
 * Loads the conversations of a home through `Online` and gives them to the `Conversations`
 * component found among the destinations. Each change there is told to the home and then passed to
 * `reload`.
 */
import { conversations } from '../../../core/server/endpoints/conversations';
import { useDestinations } from '../../destinations';
import { Online } from '../../exchange/load_frame';
import type { AppState } from '../../state/app_state';

/** The messages of a home. `onChanged`: a conversation was read or written. */
export function MessagesSection({ app, onChanged }: { app: AppState; onChanged: () => void }) {
  const { Conversations } = useDestinations();
  return (
    <Online app={app} title="Messages" load={conversations}>
      {(list, reload) => (
        <Conversations
          app={app}
          conversations={list}
          introduction="Vos échanges avec l’établissement et les enseignants."
          canWrite
          onChanged={(done) => {
            // The home is told first and doesn't wait for the reload, so its counts are asked for
            // even if the list can't be read again.
            onChanged();
            void reload(done);
          }}
        />
      )}
    </Online>
  );
}
