/*
 * Shows the list of documents issued to a person, as one page that several spaces can fill in
 * their own way. The caller supplies how the list is loaded, how one file is fetched, and the
 * words and icon to show. `Online` runs the load and hands over the documents, which become one
 * row each, or an empty state when there are none.
 */
import FolderOpen from '@mui/icons-material/FolderOpen';
import type { ReactNode } from 'react';
import type { BrindeloApi, ServerVerbs } from '../../core/server/api';
import type { PublishedDocument } from '../../core/server/endpoints/documents';
import { text } from '../../core/server/readers';
import { Online } from '../exchange/load_frame';
import { dateFr } from '../format/dates';
import { ds } from '../format/texts';
import { Panel } from '../kit/cards';
import { PageIntro } from '../kit/headings';
import type { Icon } from '../kit/icon';
import { IconTile } from '../kit/icon_tile';
import { Scroll } from '../kit/layout';
import { ListRow } from '../kit/list_row';
import { EmptyState } from '../kit/notices';
import type { AppState } from '../state/app_state';
import { useOpenProtected } from './file_preview/use_open_protected';

interface OfficialDocumentsProps {
  app: AppState;
  load: (api: ServerVerbs) => Promise<PublishedDocument[]>;
  /**
   * Called only when a row is clicked, with the id of that document, so showing the list fetches
   * no file.
   */
  file: (api: BrindeloApi, id: string) => ReturnType<BrindeloApi['file']>;
  /** What they are, and what will come. */
  intro: string;
  /**
   * Stands under the title of the empty state, in place of the rows.
   */
  empty: string;
  /**
   * The same for every row; the empty state keeps its own folder icon.
   */
  icon: Icon;
  color: string;
  /** At the end of each. */
  end: ReactNode;
}

/** What the establishment has issued to the signed-in person: each opens. */
export function OfficialDocuments({
  app,
  load,
  file,
  intro,
  empty,
  icon,
  color,
  end,
}: OfficialDocumentsProps) {
  // Taken once for the whole page and shared by all rows; each click hands it the fetch as a
  // function, together with the document's id.
  const openProtected = useOpenProtected(app);
  return (
    <Online app={app} title="Mes documents" load={load}>
      {(documents) => (
        <Scroll>
          <PageIntro title="Mes documents" text={intro} />
          {documents.length === 0 && (
            <EmptyState icon={FolderOpen} title="Aucun document pour le moment" text={empty} />
          )}
          {documents.map(({ id, title, number, createdAt }) => (
            <Panel key={ds(id)} sx={{ marginBottom: '8px', padding: 0 }}>
              <ListRow
                start={<IconTile icon={icon} color={color} size={40} />}
                title={ds(title)}
                text={`${ds(number)} · ${dateFr(text(createdAt))}`}
                end={end}
                onClick={() => void openProtected(() => file(app.api!, ds(id)), ds(id))}
                sx={{ minHeight: 56, padding: '8px 14px' }}
              />
            </Panel>
          ))}
        </Scroll>
      )}
    </Online>
  );
}
