/*
 * Draws one teaching line as a card whose lower half depends on the line's state. A line without a
 * lecturer offers the assign button if the caller gave a callback, and one whose group is still to
 * be specified only points to the computer. In the remaining states the allocations are listed,
 * each matched by its staff identifier with the `teachers` map. That match supplies the planned
 * hours which `lecturerLine` adds for an adjunct.
 */
import { styled } from '@mui/material/styles';
import type {
  AvailableTeacher,
  Teacher,
  TeachingLine,
} from '../../../../core/server/endpoints/teaching_coverage';
import { object, objects } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { InitialsDisc } from '../../../kit/initials_disc';
import { PK, PRIMARY, solidc } from '../../../theme/palette';
import { type Allocation, isToAssign, lineFacts, lineKey, type TaughtElement } from './coverage';
import { isAdjunct, lecturerInitials, lecturerLine } from './lecturers';

interface LineCardProps {
  line: TeachingLine;
  element: TaughtElement;
  /** Those who can be chosen, by their identifier. */
  teachers: ReadonlyMap<string, AvailableTeacher>;
  /** False for who may not. */
  onAssign: false | (() => void);
}

/** One thing that is taught, and by whom. */
export function LineCard({ line, element, teachers, onAssign }: LineCardProps) {
  // `|| undefined` matters: React writes `false` into a data attribute as text, and the style
  // below matches the mere presence of `data-to-assign`, so every card would get the red edge. The
  // last of the three state blocks is the catch-all: a new state that needs its own display must
  // also be excluded there.
  return (
    <Card data-testid={`ens-card-${lineKey(line)}`} data-to-assign={isToAssign(line) || undefined}>
      <header>
        <b>{ds(element.name)}</b>
        <span>{ds(line.sessionType)}</span>
      </header>
      <small>{lineFacts(line, element)}</small>
      {line.state === 'SANS_ENSEIGNANT' && (
        <>
          <State style={{ color: PK.danger }}>Sans enseignant</State>
          {onAssign && (
            <MBtn
              label="Attribuer un enseignant"
              color={PRIMARY}
              onTap={onAssign}
              data-testid={`ens-assign-${lineKey(line)}`}
            />
          )}
        </>
      )}
      {line.state === 'GROUPE_A_PRECISER' && (
        <>
          <State style={{ color: PK.warn }}>Groupe à préciser</State>
          <small>Le groupe se précise sur ordinateur.</small>
        </>
      )}
      {line.state !== 'SANS_ENSEIGNANT' && line.state !== 'GROUPE_A_PRECISER' && (
        <>
          {objects<Allocation>(line.allocations).map(({ staffId, teacher }) => (
            <Lecturer
              key={ds(staffId)}
              teacher={object<Teacher>(teacher)}
              available={teachers.get(ds(staffId))}
            />
          ))}
          <State style={{ color: PK.okInk }}>✓ Attribué</State>
        </>
      )}
    </Card>
  );
}

/**
 * `teacher` comes from the allocation itself, `available` from those who can be chosen. Somebody
 * allocated who is no longer in that map is still shown, but without hours.
 */
function Lecturer({ teacher, available }: { teacher: Teacher; available?: AvailableTeacher }) {
  const name = ds(teacher.name);
  return (
    <Person>
      <InitialsDisc
        initials={lecturerInitials(name)}
        size={34}
        color="#FFFFFF"
        background={solidc(isAdjunct(teacher) ? PK.ok : PK.brandFill)}
      />
      <span>
        <b>{name}</b>
        <small>{lecturerLine(teacher, available)}</small>
      </span>
    </Person>
  );
}

/**
 * The 150px stand for a card that was never drawn; `auto` then keeps its last real height, so the
 * scroll bar stays about right.
 */
const Card = styled('article')({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  gap: 8,
  padding: 14,
  border: `1px solid ${PK.border}`,
  borderRadius: 18,
  backgroundColor: PK.surface,
  color: PK.text3,
  // A promotion may have hundreds: what is out of sight costs nothing.
  contentVisibility: 'auto',
  containIntrinsicSize: 'auto 150px',
  '&[data-to-assign]': { borderLeft: `5px solid ${PK.danger}` },
  '& > header': { display: 'flex', alignItems: 'flex-start', gap: 10 },
  '& > header > b': {
    flex: 1,
    minWidth: 0,
    color: PK.ink,
    fontSize: 15.5,
    fontWeight: 800,
    overflowWrap: 'anywhere',
  },
  '& > header > span': {
    padding: '3px 9px',
    borderRadius: 10,
    backgroundColor: PK.brand50,
    color: PK.brand600,
    fontSize: 12,
    fontWeight: 800,
  },
  '& small': { fontSize: 13 },
});

const State = styled('div')({ fontSize: 13.5, fontWeight: 800 });

/**
 * `minWidth: 0` lets the text column become narrower than its longest word, which `overflowWrap`
 * then breaks.
 */
const Person = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 10,
  padding: 10,
  borderRadius: 12,
  backgroundColor: PK.surface2,
  '& > span:last-of-type': { minWidth: 0, overflowWrap: 'anywhere' },
  '& b': { display: 'block', color: PK.ink, fontSize: 14, fontWeight: 800 },
});
