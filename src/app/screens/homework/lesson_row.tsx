/*
 * Draws one lesson as a card to tap, read in one of two ways: homework with its due date and
 * status, or, with `held`, the session with its own date. On a phone the status and date stand
 * under the words. On a tablet they move into `Aside`, beside the words or below them where the
 * room is short.
 */
import ChevronRight from '@mui/icons-material/ChevronRight';
import EventIcon from '@mui/icons-material/EventOutlined';
import { styled } from '@mui/material/styles';
import type { HomeworkLesson } from '../../../core/server/endpoints/homework';
import { text } from '../../../core/server/readers';
import { dateFr, dueWord, shortDateFr } from '../../format/dates';
import { ds } from '../../format/texts';
import { TapCard } from '../../kit/cards';
import { fewLines, wholeWords } from '../../kit/cut_text';
import { IconTile } from '../../kit/icon_tile';
import { Tag } from '../../kit/marks';
import { subjectLook } from '../../shared/subject_look';
import { fgc, PK } from '../../theme/palette';
import { StatusColors } from '../../theme/status_colors';
import { dueLead, dueStatus } from './homework_lists';

interface LessonRowProps {
  lesson: HomeworkLesson;
  /**
   * In the same form as the lesson's `dueOn`, since the two are compared as strings.
   */
  today: string;
  /** What was done in the lesson and when, rather than what is due. */
  held: boolean;
  tablet: boolean;
  onTap: () => void;
}

/** One lesson in short: the homework given in it, or the lesson itself. */
export function LessonRow({ lesson, today, held, tablet, onTap }: LessonRowProps) {
  const { id, subject, title, content, homework, lessonDate } = lesson;
  const dueOn = text(lesson.dueOn);
  // `undefined` and not `false`: React would write `data-urgent="false"`, and the selector in
  // `Row` asks only whether the attribute is there, so every date would take the alert colour.
  const urgent = dueOn === today || undefined;
  const status = <Tag {...(held ? { label: 'Séance' } : dueStatus(dueOn, today))} />;
  // With `held` the text is what was done in the session, and falls back to the homework when that
  // is empty; otherwise it is the homework alone.
  return (
    <Row data-testid={`hw-${ds(id)}`} onClick={onTap}>
      <IconTile {...subjectLook(text(subject))} size={46} />
      <Line>
        <Words>
          <small>{text(subject)}</small>
          <b>{text(title)}</b>
          <span>{(held && text(content)) || text(homework)}</span>
          {!tablet && (
            <Foot>
              {status}
              <strong data-urgent={urgent}>
                {held ? `Séance du ${dateFr(text(lessonDate))}` : `Pour le ${dateFr(dueOn)}`}
              </strong>
            </Foot>
          )}
        </Words>
        {tablet && (
          <Aside>
            <When>
              <EventIcon />
              <span>
                <small>{held ? 'Séance du' : dueLead(dueOn, today)}</small>
                <strong data-urgent={urgent}>
                  {held ? dateFr(text(lessonDate)) : dueWord(dueOn, today)}
                </strong>
                {!held && <small>{shortDateFr(dueOn)}</small>}
              </span>
            </When>
            <End>{status}</End>
          </Aside>
        )}
      </Line>
      <ChevronRight />
    </Row>
  );
}

/**
 * Rows out of sight are neither laid out nor painted. Until a row has been drawn it counts as
 * 120px high, after which `auto` takes its last real height, so the scrollbar stays about right.
 */
const Row = styled(TapCard)({
  // A list may hold hundreds of them.
  contentVisibility: 'auto',
  containIntrinsicSize: 'auto 120px',
  '& > svg': { alignSelf: 'center', color: PK.faint },
  '& small': { display: 'block', color: PK.muted, fontSize: 12 },
  '& strong[data-urgent]': { color: StatusColors.alerteFg },
});

/**
 * `minWidth: 0` lets the words shrink instead of pushing the arrow out of the card. The gap is 8px
 * between wrapped lines and 12px side by side.
 */
const Line = styled('span')({ flex: 1, minWidth: 0, display: 'flex', flexWrap: 'wrap', gap: '8px 12px' });

/**
 * The first `span` is the lesson's text, cut to two lines. `Foot` is a `span` too and must stay
 * after it, or the status and date would be cut in its place.
 */
const Words = styled('span')({
  ...wholeWords,
  '& > small': { fontSize: 12.5 },
  '& > b': { display: 'block', color: PK.title, fontSize: 15.5, fontWeight: 800 },
  '& > span:nth-of-type(1)': { ...fewLines(2), marginTop: 2, color: PK.body, fontSize: 13.5 },
});

const Foot = styled('span')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '4px 8px',
  marginTop: 6,
  '& > strong': { color: fgc('#374151'), fontSize: 12.5, fontWeight: 700 },
});

/** As narrow as its own words beside those of the lesson, and below them where even so both don't fit. */
const Aside = styled('span')({
  display: 'flex',
  gap: 12,
  flex: '1000 1 auto',
  width: 'min-content',
  minWidth: 'min-content',
  maxWidth: 302,
  whiteSpace: 'nowrap',
});

/**
 * Starts from 150px and may shrink, but not below its longest line, as `Aside` forbids wrapping
 * inside it.
 */
const When = styled('span')({
  display: 'flex',
  gap: 6,
  flex: '0 1 150px',
  minWidth: 'min-content',
  '& > svg': { color: PK.muted, fontSize: 18 },
  '& strong': { color: PK.title, fontWeight: 800 },
});

/**
 * These 140px, the 150 of `When` and the gap of 12 make up the 302 that `Aside` may reach: change
 * them together.
 */
const End = styled('span')({ flex: '0 1 140px', minWidth: 'min-content', textAlign: 'right' });
