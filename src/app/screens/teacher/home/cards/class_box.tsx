/*
 * Draws one class as a box that can be touched anywhere to call its roll, with smaller links to
 * its pupils, grades, roll and lessons. The box itself does nothing but report touches through the
 * callbacks it is given. The edition of the teacher chooses the words and whether the link to the
 * pupils is there at all.
 */
import GroupsOutlined from '@mui/icons-material/GroupsOutlined';
import Button from '@mui/material/Button';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { libelle } from '../../../../../core/rules/edition';
import { classLabel, type LocalClass } from '../../../../../core/sync/reference_items';
import { joined } from '../../../../format/texts';
import type { AppState } from '../../../../state/app_state';
import { PK } from '../../../../theme/palette';
import { logName } from '../tabs';

export interface ClassBoxProps {
  app: AppState;
  schoolClass: LocalClass;
  /**
   * Already joined into one text; left out of the line under the name when the board has none for
   * this class.
   */
  subjects?: string;
  onRoll: (schoolClass: LocalClass) => void;
  onPupils: (schoolClass: LocalClass) => void;
  /**
   * Unlike the roll and the pupils, lessons and grades are opened without saying which class was
   * touched.
   */
  onLessons: () => void;
  onGrades: () => void;
}

/** One class: a touch calls its roll, the links lead to the rest. */
export function ClassBox(props: ClassBoxProps) {
  const { app, schoolClass, subjects, onRoll, onPupils, onLessons, onGrades } = props;
  const { code, students } = schoolClass;
  const name = classLabel(schoolClass);
  const edition = app.teacherEdition;
  // Shared by the face and the "Appel" link, so both do exactly the same.
  const roll = () => onRoll(schoolClass);
  return (
    <Box>
      <Face data-testid={`class-${code}`} aria-label={`Appel, ${name}`} onClick={roll} />
      <header>
        <b>{name}</b>
        {edition !== 'ACADEMY' && (
          <Link
            startIcon={<GroupsOutlined />}
            data-testid={`class-eleves-${code}`}
            aria-label={`Élèves : ${name}`}
            onClick={() => onPupils(schoolClass)}
          >
            Élèves
          </Link>
        )}
      </header>
      <p>{joined(`${students.length} ${libelle(edition, 'eleves')}`, subjects)}</p>
      <footer>
        <Link data-testid={`class-notes-${code}`} aria-label={`Notes : ${name}`} onClick={onGrades}>
          Notes
        </Link>
        <Link data-testid={`class-roll-${code}`} aria-label={`Appel : ${name}`} onClick={roll}>
          Appel
        </Link>
        <Link
          data-testid={`class-lessons-${code}`}
          aria-label={`${logName(edition)} : ${name}`}
          onClick={onLessons}
        >
          {logName(edition)}
        </Link>
      </footer>
    </Box>
  );
}

/** The words let touches through to the face; the links stand above it. */
const Box = styled('div')({
  position: 'relative',
  boxSizing: 'border-box',
  padding: '6px 8px 4px 12px',
  border: `1px solid ${PK.line}`,
  borderRadius: 12,
  backgroundColor: PK.surface,
  '& > header, & > p, & > footer': { position: 'relative', pointerEvents: 'none' },
  '& > header': { display: 'flex', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  '& > header > b': { color: PK.ink, fontSize: 16 },
  '& > p': { margin: 0, color: PK.muted, fontSize: 13, overflowWrap: 'anywhere' },
  '& > footer': { display: 'flex', flexWrap: 'wrap', marginLeft: -8 },
});

/**
 * An empty button stretched under the words, and a sibling of the links because buttons can't be
 * nested in one another. It holds no text, so its label is all that a screen reader has to say.
 * The radius is the 12 of the box less its border of 1.
 */
const Face = styled(ButtonBase)({ position: 'absolute', inset: 0, borderRadius: 11 });

/**
 * The footer and header turn touches off and children inherit that; without `auto` here a touch on
 * a link would fall through to the face and call the roll. 44 pixels keep it large enough for a
 * finger.
 */
const Link = styled(Button)({ minWidth: 44, minHeight: 44, padding: '0 8px', pointerEvents: 'auto' });
