/*
 * Lists the departments of a dean in a card, each with its programmes, the state of their
 * curricula and, where known, its number of students. Programmes are matched to departments by
 * `orgUnitId`, so one whose unit is not among `units` does not appear here.
 */
import Apartment from '@mui/icons-material/Apartment';
import { counted } from '../../../../format/amounts';
import { ds, joined } from '../../../../format/texts';
import { HomeCard } from '../../../../shared/staff_home/home_card';
import { studentsAmong } from '../academy_data';
import { CurriculumPills } from './curriculum_pills';
import type { OfferProps } from './offer_card';
import { Blocks, Pills } from './parts';

/** The departments of a dean, with what each teaches. */
export function DepartmentsCard({ units, programmes, breakdown }: OfferProps) {
  return (
    <HomeCard icon={Apartment} title="Départements et mentions" data-testid="bloc-departements">
      {units.length === 0 && <p>Aucun département rattaché à votre composante.</p>}
      <Blocks>
        {units.map(({ id, name }) => {
          // The ids are compared as they came, before `ds` makes text of them, so both sides must
          // have the same type: 7 would not match '7'.
          const taught = programmes.filter(({ orgUnitId }) => orgUnitId === id);
          // Without a breakdown no number is written, as a zero would claim that the department
          // has no students.
          const students = breakdown && counted(studentsAmong(breakdown, taught), 'étudiant');
          return (
            <li key={ds(id)} data-testid={`departement-${ds(id)}`}>
              <b>{ds(name)}</b>
              <small>{joined(counted(taught.length, 'mention'), students)}</small>
              {taught.length === 0 && 'Aucune mention rattachée'}
              {taught.map((programme) => (
                <Pills key={ds(programme.id)}>
                  {`${ds(programme.name)} · ${ds(programme.gradeName)}`}
                  <CurriculumPills programme={programme} />
                </Pills>
              ))}
            </li>
          );
        })}
      </Blocks>
    </HomeCard>
  );
}
