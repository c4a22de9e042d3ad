/*
 * Puts the summonses, the form for a new meeting and the list of meetings on one page, all fed by
 * a single read. `Online` loads the answers for the current child and passes them on with
 * `reload`, which the form and the list both receive. The form changes the child through
 * `onChild`, and the next load is made for that child.
 */
import { useState } from 'react';
import { Online } from '../../exchange/load_frame';
import { useDraft } from '../../exchange/use_draft';
import { Cols, Scroll } from '../../kit/layout';
import { PageFrame } from '../../kit/page_frame';
import { ParentTabs } from '../../shared/parent_space/parent_tabs';
import type { AppState } from '../../state/app_state';
import { MeetingList } from './meetings/meeting_list';
import { MeetingRequest } from './meetings/meeting_request';
import { readMeetings } from './meetings/meetings';
import { SummonsPanel } from './meetings/summons_panel';
import { NO_WISH, WISH, WISH_MEMBERS } from './meetings/wish';

/** The meetings of a family with the school: those it is summoned to, asks for, and has. */
export function MeetingsPage({ app }: { app: AppState }) {
  const { studentId } = useDraft(app, WISH, () => NO_WISH, WISH_MEMBERS).values;
  // The child of a kept draft is only the starting value: later changes come through `setChild`,
  // not from the draft. Null means that no child was chosen, and `readMeetings` gets it as it is.
  const [child, setChild] = useState(studentId);
  return (
    <PageFrame untitled title="Rendez-vous" foot={<ParentTabs selected={4} />}>
      <Online
        app={app}
        title="Rendez-vous"
        choice={child ?? undefined}
        load={(api) => readMeetings(api, child)}
      >
        {(answers, reload) => (
          <Scroll>
            <SummonsPanel app={app} summons={answers.summons} />
            <Cols
              left={<MeetingRequest app={app} answers={answers} reload={reload} onChild={setChild} />}
              right={<MeetingList app={app} answers={answers} reload={reload} />}
            />
          </Scroll>
        )}
      </Online>
    </PageFrame>
  );
}
