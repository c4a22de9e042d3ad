/*
 * Draws the grades of one subject under a head that folds and unfolds them. The card doesn't know
 * its own state: the parent passes `open` and changes it when `onFold` is called. Folded, the rows
 * are not rendered at all and the head gives their number instead.
 */
import ExpandLess from '@mui/icons-material/ExpandLess';
import ExpandMore from '@mui/icons-material/ExpandMore';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { evaluationType } from '../../../../core/rules/grades';
import { numberOrNull, text } from '../../../../core/server/readers';
import { num } from '../../../format/amounts';
import { dateFr } from '../../../format/dates';
import { gradeText } from '../../../format/grades';
import { ds, plural } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { wholeWords } from '../../../kit/cut_text';
import { IconTile } from '../../../kit/icon_tile';
import type { SubjectGrades } from '../../../shared/grades/by_subject';
import { subjectLook } from '../../../shared/subject_look';
import { PK, PRIMARY } from '../../../theme/palette';

interface SubjectCardProps extends SubjectGrades {
  /**
   * Owned by the parent, so that it outlives the card when the child or the period changes.
   */
  open: boolean;
  onFold: () => void;
}

/** The grades of one subject; folded, how many there are. */
export function SubjectCard({ subject, grades, open, onFold }: SubjectCardProps) {
  const Fold = open ? ExpandLess : ExpandMore;
  // Used as visible text when folded, and as the button's name when there is no subject.
  const counted = `${grades.length} note${plural(grades.length)}`;
  // The text of the head normally names the button. Without a subject an open head would hold only
  // icons, so the count stands in as its label. A grade without an id takes its place in the list
  // as key.
  return (
    <Panel>
      <Head aria-expanded={open} aria-label={subject ? undefined : counted} onClick={onFold}>
        <IconTile {...subjectLook(subject)} size={38} />
        <b>{subject}</b>
        {!open && <small>{counted}</small>}
        <Fold />
      </Head>
      {open && (
        <Grades>
          {grades.map((grade, place) => (
            <li key={ds(grade.id) || place}>
              <span>
                {text(grade.title)}
                <small>
                  {`${evaluationType(grade.type)} · ${dateFr(text(grade.heldOn))} · coef. ${num(numberOrNull(grade.coefficient))}`}
                </small>
              </span>
              <b data-mark={grade.kind === 'NOTE' || undefined}>{gradeText(grade)}</b>
            </li>
          ))}
        </Grades>
      )}
    </Panel>
  );
}

/**
 * `minWidth: 0` lets the subject shrink below its longest word, which may then break; otherwise it
 * would push the count and the arrow out of the card.
 */
const Head = styled(ButtonBase)({
  justifyContent: 'flex-start',
  gap: 8,
  width: '100%',
  minHeight: 44,
  color: PK.faint,
  textAlign: 'left',
  '& > b': {
    flex: 1,
    minWidth: 0,
    color: PK.ink,
    fontSize: 15.5,
    fontWeight: 800,
    overflowWrap: 'break-word',
  },
  '& > small': { color: PK.sub, fontSize: 13 },
});

/**
 * Colour goes to `b` elements that carry `data-mark`, whatever its value. That is why the row
 * writes `|| undefined`: React would render `false` as "false", and the rule would match. The
 * indent is 8% of the width up to 50px: 32px in a 400px card.
 */
const Grades = styled('ul')({
  margin: 0,
  // Beside the icon, where there is room.
  padding: '0 0 0 min(50px, 8%)',
  listStyle: 'none',
  '& > li': { display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: '0 12px', padding: '8px 0' },
  '& > li + li': { borderTop: `1px solid ${PK.lineSoft}` },
  '& span': { ...wholeWords, color: PK.ink, fontSize: 14.5 },
  '& small': { display: 'block', color: PK.sub, fontSize: 12.5 },
  '& b': { marginLeft: 'auto', color: PK.muted, fontSize: 14.5, textAlign: 'right' },
  '& b[data-mark]': { color: PRIMARY },
});
