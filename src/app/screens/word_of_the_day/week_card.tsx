/*
 * Shows dated messages as rows under a heading and opens the touched one in a sheet. A row has
 * room for the type, the day and the text; the sheet gives the same message its tag, its full text
 * with the source, and the favourite button. The message travels as a prop from row to sheet, so
 * opening one needs no request here. `WordSection` and `Rows` are exported, so a change to them
 * reaches beyond this card.
 */
import ChevronRight from '@mui/icons-material/ChevronRight';
import { styled } from '@mui/material/styles';
import { ds } from '../../format/texts';
import { cutRow, ListRow } from '../../kit/list_row';
import { useNavigator, usePage } from '../../navigation/navigator';
import { LifeCard, lifeMuted } from '../../shared/life/life_pieces';
import type { AppState } from '../../state/app_state';
import { linec, PK } from '../../theme/palette';
import { type DatedMessage, dayWord } from './word/message';
import { FavouriteButton, MdjTag, MdjText } from './word/message_parts';

interface WeekCardProps {
  app: AppState;
  /**
   * Shown in the order given: the place in this array is both the React key and the end of the
   * row's test id, so the first row is `mdj-jour-0`.
   */
  days: readonly DatedMessage[];
  /**
   * The ISO day from which `dayWord` counts back: with 2026-03-02, a message of 2026-03-01 reads
   * Hier.
   */
  today: string;
}

/** The words of the week; each opens in a sheet. */
export function WeekCard({ app, days, today }: WeekCardProps) {
  const navigator = useNavigator();
  return (
    <>
      <WordSection>CETTE SEMAINE</WordSection>
      <LifeCard padding={0}>
        <Rows>
          {days.map((day, place) => (
            <ListRow
              // biome-ignore lint/suspicious/noArrayIndexKey: the list comes whole, and a word may come back
              key={place}
              data-testid={`mdj-jour-${place}`}
              title={ds(day.typeLabel)}
              text={`${dayWord(ds(day.date), today)} · ${ds(day.text)}`}
              end={<ChevronRight sx={{ color: PK.faint }} />}
              onClick={() => void navigator.sheet(<DaySheet app={app} day={day} />)}
            />
          ))}
        </Rows>
      </LifeCard>
    </>
  );
}

function DaySheet({ app, day }: { app: AppState; day: DatedMessage }) {
  const { id } = usePage();
  return (
    <Sheet>
      <div id={id}>
        <MdjTag message={day} />
      </div>
      <MdjText message={day} />
      <FavouriteButton app={app} message={day} />
    </Sheet>
  );
}

/** Above a group of rows. */
export const WordSection = styled('h2')({
  margin: '8px 4px 0',
  color: lifeMuted,
  fontSize: 12.5,
  fontWeight: 800,
  letterSpacing: 0.8,
});

/** Lines of a card, with a rule between them. */
export const Rows = styled('div')({
  '& > :not(:last-child)': { borderBottom: `1px solid ${linec('#EDE6DA')}` },
  '& > button': { padding: '10px 14px', ...cutRow },
});

/**
 * `justifyItems` keeps the tag and the button at their own width; a grid would otherwise stretch
 * them across the sheet.
 */
const Sheet = styled('div')({
  display: 'grid',
  justifyItems: 'start',
  gap: 14,
  padding: '0 18px 20px',
});
