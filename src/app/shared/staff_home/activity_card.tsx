/*
 * Shows up to three lines of the establishment's journal, or a sentence saying why there are none.
 * Entries are read from the server's answer, filtered, grouped, then cut; each group gives one
 * line with the time of its first entry. A journal that is not available and one that is empty get
 * different sentences.
 */
import History from '@mui/icons-material/History';
import { styled } from '@mui/material/styles';
import { hhmm, isoDay } from '../../../core/rules/days';
import type { Activity, JournalEntry } from '../../../core/server/endpoints/direction_home';
import { objects, text } from '../../../core/server/readers';
import { schoolClock } from '../../../core/server/school_clock';
import { hdm, readIso } from '../../format/dates';
import { PK } from '../../theme/palette';
import { activityReadable, activitySentence, activitySubject, groupActivity } from './activity_sentences';
import { HomeCard } from './home_card';

/** The last things that were done in the establishment. */
export function ActivityCard({ activity, academy }: { activity: Activity; academy: boolean }) {
  // Anything but a strict true counts as closed, and the items are then not read at all.
  const open = activity.available === true;
  const entries = open ? objects<JournalEntry>(activity.items) : [];
  // Filtering comes first, so entries that can't be told take none of the three places. Cutting
  // comes last, so the limit counts groups: five entries that form one group use a single line.
  const groups = groupActivity(
    entries.filter((entry) => activityReadable(entry, academy)),
    academy,
  ).slice(0, 3);
  return (
    <HomeCard icon={History} title="Activité récente" data-testid="bloc-activite">
      {!open && <p>{text(activity.reason) || 'Journal réservé aux profils autorisés.'}</p>}
      {open && groups.length === 0 && <p>Aucune activité enregistrée pour le moment.</p>}
      {groups.map(({ first, sentence }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: an entry has nothing that names it.
        <Entry key={place}>
          <time>{entryTime(first.at)}</time>
          <span data-testid={`activite-${place}`}>{sentence ?? single(first, academy)}</span>
        </Entry>
      ))}
    </HomeCard>
  );
}

/**
 * Words a group that has no sentence of its own. Without a subject, the " : " is left out too.
 */
function single(entry: JournalEntry, academy: boolean): string {
  const subject = activitySubject(entry);
  return activitySentence(entry, academy) + (subject && ` : ${subject}`);
}

/** The hour of what happened today, otherwise the day. */
function entryTime(at: unknown): string {
  // A missing or unreadable date gives an empty time, and the line still shows its sentence.
  const time = readIso(text(at));
  if (!time) return '';
  // Today is the school clock's day: an entry of that day shows its hour, and one from the evening
  // before shows its date.
  const day = isoDay(time);
  return day === isoDay(schoolClock.now()) ? hhmm(time) : hdm(day);
}

/**
 * The minimum width of the time keeps the sentences aligned, even beside an empty one.
 */
const Entry = styled('div')({
  display: 'flex',
  gap: 10,
  padding: '9px 0',
  color: PK.ink,
  fontSize: 13.5,
  lineHeight: 1.4,
  '& + &': { borderTop: `1px solid ${PK.border}` },
  '& > time': { flex: 'none', minWidth: 48, color: PK.text3, fontSize: 12.5 },
  '& > span': { minWidth: 0, overflowWrap: 'anywhere' },
});
