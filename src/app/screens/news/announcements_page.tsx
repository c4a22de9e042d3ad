/*
 * Loads the announcements, the agenda and the documents together, and lays them out in one column
 * or, on a wide screen, in two. The chosen filter and the month live in the page, above the loaded
 * content, so they stand when the news is read again. Opening an announcement starts telling the
 * server that it is read, shows the sheet, and once it closes passes the resulting marks to
 * reload. That reload is reached through a ref, because the opening function is made outside the
 * frame that does the loading.
 */
import Campaign from '@mui/icons-material/CampaignOutlined';
import { type RefObject, useRef, useState } from 'react';
import { isoDay } from '../../../core/rules/days';
import type { ServerVerbs } from '../../../core/server/api';
import {
  type Announcement,
  agenda,
  myAnnouncements,
  readAnnouncement,
} from '../../../core/server/endpoints/announcements';
import { myDocuments } from '../../../core/server/endpoints/documents';
import { schoolClock } from '../../../core/server/school_clock';
import { Online } from '../../exchange/load_frame';
import { optional } from '../../exchange/optional_read';
import type { Reload } from '../../exchange/use_page_load';
import { withChanged } from '../../exchange/with_changed';
import { ds } from '../../format/texts';
import { useShowDetail } from '../../kit/dialogs/detail_frame';
import { PageHead, PageIntro } from '../../kit/headings';
import { Scroll, TwoCols } from '../../kit/layout';
import { Callout } from '../../kit/notices';
import { PageFrame } from '../../kit/page_frame';
import { usePage } from '../../navigation/navigator';
import { isUnread } from '../../shared/notifications/notification_actions';
import { FamilyTabs } from '../../shared/parent_space/parent_tabs';
import type { AppState } from '../../state/app_state';
import { alpha, PRIMARY } from '../../theme/palette';
import { useIsWide } from '../../use_is_wide';
import { useStable } from '../../use_stable';
import { AnnouncementDetail } from './announcement_detail';
import { AnnouncementList } from './announcement_list';
import { type Choice, calendarEntries } from './announcements';
import { EventsCalendar } from './events_calendar';
import { RecentFiles } from './recent_files';

const readNews = async (api: ServerVerbs) => {
  // The three requests start at once. A failure of the announcements fails the whole page, while
  // the agenda and the documents go through optional, which gives a problem instead of rejecting.
  const [announcements, events, documents] = await Promise.all([
    myAnnouncements(api),
    optional(agenda(api)),
    optional(myDocuments(api)),
  ]);
  return { announcements, events, documents };
};

type News = Awaited<ReturnType<typeof readNews>>;

/** What the establishment tells its families and pupils, with its events and the last documents. */
export function AnnouncementsPage({ app }: { app: AppState }) {
  const tablet = useIsWide(600);
  // Empty texts keep everything, so the page starts unfiltered.
  const [choice, setChoice] = useState<Choice>({ category: '', query: '', level: '' });
  // The first seven characters of an ISO day are its month: 2025-03-07 gives 2025-03. Being a
  // function, the initial value is worked out at the first draw only.
  const [month, setMonth] = useState(() => isoDay(schoolClock.now()).slice(0, 7));
  // Filled by Online below; it is null while that is not mounted.
  const reload = useRef<Reload<News>>(null);
  const open = useOpenAnnouncement(app, reload);
  return (
    <PageFrame title="Annonces" foot={<FamilyTabs app={app} selected={4} />}>
      <Online app={app} title="Annonces" load={readNews} ref={reload}>
        {({ announcements, events, documents }) => {
          const list = (
            <AnnouncementList
              {...{ app, announcements, tablet, choice, onOpen: open }}
              onChoice={setChoice}
            />
          );
          // The calendar still gets the announced events when the agenda has no answer, and the
          // problem goes along so that it can say that some may be missing.
          const calendar = (
            <EventsCalendar
              entries={calendarEntries(events.answer ?? [], announcements)}
              problem={events.problem}
              month={month}
              onMonth={setMonth}
            />
          );
          // On a narrow screen the calendar comes after the whole list, and the recent files are
          // left out.
          if (!tablet) {
            return (
              <Scroll>
                <PageIntro
                  title="Annonces"
                  text="Les informations de l’établissement. Touchez une annonce pour la lire en entier."
                />
                {list}
                {calendar}
              </Scroll>
            );
          }
          return (
            <Scroll padding="16px 24px 28px">
              <TwoCols
                main={
                  <div>
                    <PageHead
                      icon={Campaign}
                      title="Annonces"
                      subtitle="Les informations importantes de l’établissement et les événements à venir."
                      trailing={<Campaign sx={{ fontSize: 56, color: alpha(PRIMARY, 0.35) }} />}
                    />
                    {list}
                  </div>
                }
                side={
                  <>
                    <Callout kind="aide" title="Restez informé">
                      Toutes les annonces importantes de l’établissement sont publiées ici.
                    </Callout>
                    {calendar}
                    <RecentFiles app={app} announcements={announcements} documents={documents} />
                  </>
                }
              />
            </Scroll>
          );
        }}
      </Online>
    </PageFrame>
  );
}

/** Shows an announcement whole while the server is told that it is read, then reads the list again. */
function useOpenAnnouncement(app: AppState, reload: RefObject<Reload<News> | null>) {
  const page = usePage();
  const showDetail = useShowDetail();
  // A long list is not drawn again for it.
  return useStable(async (announcement: Announcement) => {
    const { id } = announcement;
    // Sent without waiting, so the sheet opens at once. An announcement already read sends
    // nothing, and false stands for "no mark to add".
    const marking = isUnread(announcement) ? hasArrived(readAnnouncement(app.api!, ds(id))) : false;
    // The page gets the promise itself, before its outcome is known.
    if (marking) page.changes(marking);
    // Waits until the sheet is closed. A result that is missing or empty means that nothing was
    // confirmed.
    const confirmed = await showDetail<unknown[]>(
      <AnnouncementDetail app={app} announcement={announcement} />,
    );
    // The device's own time, used for both marks.
    const now = new Date().toISOString();
    // Spreading false, 0 or undefined adds nothing. If marking as read failed but the confirmation
    // went through, marks holds ackAt alone, and an existing readAt is not overwritten.
    const marks = { ...((await marking) && { readAt: now }), ...(confirmed?.length && { ackAt: now }) };
    // The marks are handed over as a change to the news at hand, so they show even if the new
    // reading fails. Without a mounted frame nothing happens.
    await reload.current?.((news) => ({
      ...news,
      announcements: withChanged(news.announcements, { id, ...marks }),
    }));
  });
}

/**
 * Turns the outcome of a sending into true or false. The promise never rejects, so a failed read
 * mark neither interrupts the opening nor goes unhandled.
 */
const hasArrived = (sending: Promise<unknown>) =>
  sending.then(
    () => true,
    () => false,
  );
