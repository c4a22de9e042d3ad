/*
 * Shows children as a row of cards that scrolls sideways, with the chosen one marked as pressed.
 * The choice comes in through `selected` and a touch goes out through `onSelect`; nothing is kept
 * here, so the mark moves only when the caller passes a new `selected`. A single child gets the
 * same face and names without a button around them.
 */
import ChevronRight from '@mui/icons-material/ChevronRight';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import type { Child } from '../../../core/rules/children';
import { text } from '../../../core/server/readers';
import { cap, classeEtSerie } from '../../format/texts';
import { fewLines, oneLine } from '../../kit/cut_text';
import { useChosenInSight } from '../../kit/scrolling_line';
import { PK, PRIMARY } from '../../theme/palette';
import { TodayMark } from '../attendance/today_mark';
import { ChildAvatar } from './child_avatar';

interface ChildSelectorProps {
  kids: readonly Child[];
  /** The `studentId` of the chosen child. */
  selected: unknown;
  onSelect: (studentId: string) => void;
  'data-testid'?: string;
}

/** The family's children side by side, one of them chosen. The page keeps the choice. An only child is just named. */
export function ChildSelector({ kids, selected, onSelect, ...keyed }: ChildSelectorProps) {
  // An unknown `selected` gives -1, and no card is then marked.
  const chosen = kids.findIndex(({ studentId }) => studentId === selected);
  // Called before the return for a single child, because React needs the same hooks in the same
  // order on every render.
  const row = useChosenInSight(chosen);
  if (kids.length === 1) {
    return (
      <Alone {...keyed}>
        <Identity child={kids[0]!} />
      </Alone>
    );
  }
  // `|| undefined` makes React leave the attribute out. A plain false would be written as the text
  // "false", and `[data-more]` would match it even with two children.
  return (
    <Row
      {...keyed}
      ref={row}
      role="group"
      aria-label="Enfants"
      data-more={kids.length > 2 || undefined}
      data-elsewhere={chosen > 0 || undefined}
    >
      {kids.map((child, place) => (
        <Card
          key={text(child.studentId) || place}
          aria-pressed={child.studentId === selected}
          onClick={() => onSelect(text(child.studentId))}
        >
          <Identity child={child} />
          <ChevronRight />
        </Card>
      ))}
    </Row>
  );
}

function Identity({ child }: { child: Child }) {
  return (
    <>
      <ChildAvatar child={child} />
      <Names>
        <b>{`${text(child.firstNames)} ${cap(text(child.lastName))}`}</b>
        <small>{classeEtSerie(child)}</small>
        <TodayMark today={child.today} />
      </Names>
    </>
  );
}

const Alone = styled('div')({ display: 'flex', alignItems: 'center', gap: 10 });

/**
 * In a narrow row of 400px, two cards of 195px and their gap of 10px fill it exactly. With
 * `data-more` they are 184px wide: two cards and two gaps take 388px, which leaves 12px of the
 * third in view. The doubled `&&` outweighs the card's own width of 220px.
 */
const Row = styled('div')({
  position: 'relative',
  display: 'flex',
  gap: 10,
  minHeight: 76,
  overflowX: 'auto',
  scrollbarWidth: 'none',
  containerType: 'inline-size',
  // On a phone the first look tells of two children, and hints at the next one.
  '@container (max-width: 449px)': {
    '&& > button': { gap: 8, width: 'calc(50cqw - 5px)', minWidth: 'min-content', paddingInline: 8 },
    '&&[data-more] > button': { width: 'calc(50cqw - 16px)' },
    '& > button > svg': { display: 'none' },
    '& > button b': { ...fewLines(2), whiteSpace: 'normal' },
  },
});

/**
 * The pressed card has a border 1px thicker and a padding 1px smaller, 2 + 5 against 1 + 6, so its
 * content does not move when it is chosen.
 */
const Card = styled(ButtonBase)({
  flex: 'none',
  gap: 10,
  boxSizing: 'border-box',
  width: 220,
  padding: '6px 12px',
  border: `1px solid ${PK.line}`,
  borderRadius: 16,
  backgroundColor: PK.surface,
  textAlign: 'left',
  '& > svg': { flex: 'none', color: PK.faint },
  '&[aria-pressed=true]': {
    padding: '5px 11px',
    border: `2px solid ${PRIMARY}`,
    '& > svg': { color: PRIMARY },
  },
});

/**
 * Without `minWidth: 0` a flex item does not shrink below its content, and a long name would widen
 * the card.
 */
const Names = styled('span')({
  flex: 1,
  minWidth: 0,
  '& > b, & > small': {
    display: 'block',
    ...oneLine,
  },
  '& > b': { fontSize: 14.5, fontWeight: 800, color: PK.ink },
  '& > small': { fontSize: 12.5, color: PK.sub },
});
