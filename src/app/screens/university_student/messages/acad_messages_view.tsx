/*
 * Loads the conversations together with the university's messaging options and hands both to the
 * shared Conversations screen, along with the introduction, the callout and the page for a new
 * message that suit a student. The list is required, the options are not: without them the
 * conversations still show, but nothing new can be written. A change reported by that screen goes
 * to the caller first, then into the loaded list.
 */
import type { ServerVerbs } from '../../../../core/server/api';
import { acadMessagingOptions } from '../../../../core/server/endpoints/academy_messaging';
import { conversations } from '../../../../core/server/endpoints/conversations';
import { useDestinations } from '../../../destinations';
import { Online } from '../../../exchange/load_frame';
import { optionalOnline } from '../../../exchange/optional_read';
import { together } from '../../../exchange/together';
import { Callout } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';
import { AcadNewMessagePage } from './acad_new_message_page';

interface AcadMessagesViewProps {
  app: AppState;
  /** Something was sent or read: the home counts again. */
  onChanged: () => void;
}

/**
 * Both reads run under one load; options.answer is null when the university doesn't say who may be
 * written to.
 */
const readMessages = async (api: ServerVerbs) => {
  const [list, options] = await together(conversations(api), optionalOnline(acadMessagingOptions(api)));
  return { list, options: options.answer };
};

/** Whom a student writes with at the university, which may have closed its messages. */
export function AcadMessagesView({ app, onChanged }: AcadMessagesViewProps) {
  const { Conversations } = useDestinations();
  return (
    <Online app={app} title="Messages" load={readMessages}>
      {({ list, options }, reload) => {
        // Null options give false here, not closed: no callout is shown then, and canWrite has to
        // test for null itself.
        const closed = options?.mode === 'DESACTIVE';
        return (
          <Conversations
            app={app}
            conversations={list}
            introduction="Vos échanges avec les services de l’université, vos enseignants et votre encadrant. Les conversations sont conservées."
            callout={
              closed && (
                <Callout
                  kind="aide"
                  title="Messagerie fermée par votre université"
                  data-testid="acad-msg-closed"
                >
                  Adressez-vous au guichet de la scolarité.
                </Callout>
              )
            }
            canWrite={options !== null && !closed}
            newMessage={() => <AcadNewMessagePage app={app} options={options!} />}
            onChanged={(done) => {
              // The same change, done, is applied to the list that reload works on, while the
              // options are kept as they were read.
              onChanged();
              void reload((read) => ({ ...read, list: done(read.list) }));
            }}
          />
        );
      }}
    </Online>
  );
}
