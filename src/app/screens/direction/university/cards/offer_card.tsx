/*
 * Lists the programmes of a university in a card, with their place, their number of students and
 * the state of their curricula. The rows keep the order in which the programmes are given. Its
 * props are shared with the departments card, so a change to them touches both.
 */
import AccountTree from '@mui/icons-material/AccountTreeOutlined';
import { styled } from '@mui/material/styles';
import type {
  AcademyProgram,
  RegistrationFigures,
} from '../../../../../core/server/endpoints/university_dashboard';
import { counted } from '../../../../format/amounts';
import { ds } from '../../../../format/texts';
import { HomeCard } from '../../../../shared/staff_home/home_card';
import { PK } from '../../../../theme/palette';
import { type AcademyUnit, studentsOf } from '../academy_data';
import { CurriculumPills } from './curriculum_pills';
import { Blocks, Pills } from './parts';

export interface OfferProps {
  /**
   * Looked up by `componentId` in this card and by `orgUnitId` in the departments card.
   */
  units: readonly AcademyUnit[];
  programmes: readonly AcademyProgram[];
  /** Null where nobody counts the students. */
  breakdown: RegistrationFigures | null;
}

/** What a university teaches, and where each curriculum stands. */
export function OfferCard({ units, programmes, breakdown }: OfferProps) {
  // The name of the component comes first, then the unit name sent with the programme, then a
  // dash. `||` also passes over an empty name, which `??` would keep.
  const placeOf = ({ componentId, unitName }: AcademyProgram) =>
    ds(units.find(({ id }) => id === componentId)?.name) || ds(unitName, '-');
  return (
    <HomeCard icon={AccountTree} title="Offre de formation" data-testid="bloc-offre">
      {programmes.length === 0 && (
        <p>Aucune mention : commencez par « Mentions et parcours » sur ordinateur.</p>
      )}
      <Blocks>
        {programmes.map((programme) => (
          <li key={ds(programme.id)} data-testid={`mention-${ds(programme.id)}`}>
            <Line>
              <b>{`${ds(programme.name)} · ${ds(programme.gradeName)}`}</b>
              <span>{breakdown ? counted(studentsOf(breakdown, ds(programme.id)), 'étudiant') : '-'}</span>
            </Line>
            <small>{placeOf(programme)}</small>
            <Pills>
              <CurriculumPills programme={programme} />
            </Pills>
          </li>
        ))}
      </Blocks>
      <Note>Une maquette approuvée ne se modifie plus : toute évolution passe par une nouvelle version.</Note>
    </HomeCard>
  );
}

/**
 * The name takes the free width, and the number of students moves to the next line when fewer than
 * about 16 characters would be left. `minWidth: 0` lets a long name shrink and wrap instead of
 * widening the row.
 */
const Line = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: '0 10px',
  '& > b': { flex: '1 1 16ch', minWidth: 0 },
});

const Note = styled('small')({ display: 'block', marginTop: 8, color: PK.text3, fontSize: 12.5 });
