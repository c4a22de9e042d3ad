import { styled } from '@mui/material/styles';
import { libelle } from '../../../../../core/rules/edition';
import type { LocalClass } from '../../../../../core/sync/reference_items';
import { longDay } from '../../../../format/dates';
import { joined } from '../../../../format/texts';
import type { AppState } from '../../../../state/app_state';

interface GreetingProps {
  app: AppState;
  today: string;
  classes: readonly LocalClass[];
  /** The school's period of the moment. */
  period?: string;
}

export function Greeting({ app, today, classes, period }: GreetingProps) {
  const name = app.userName?.trim();
  const edition = app.teacherEdition;
  const pupils = classes.reduce((sum, { students }) => sum + students.length, 0);
  const taught = joined(
    `${classes.length} ${libelle(edition, classes.length < 2 ? 'classe' : 'classes')}`,
    `${pupils} ${libelle(edition, 'eleves')}`,
  );
  return (
    <Band data-testid="entete-enseignant">
      <h2>{name ? `Bonjour, ${name}` : 'Bonjour'}</h2>
      <p>{`${longDay(today)} · voici ce qui vous attend.`}</p>
      <ul>
        <li>Enseignant</li>
        {classes.length > 0 && <li>{taught}</li>}
        {period && <li>{period}</li>}
      </ul>
    </Band>
  );
}

const Band = styled('section')({
  marginBottom: 14,
  padding: '14px 16px',
  borderRadius: 18,
  backgroundColor: '#171C45',
  color: '#FFFFFF',
  '& h2': { margin: 0, fontSize: 21, fontWeight: 800 },
  '& p': { margin: '4px 0 10px', fontSize: 14 },
  '& ul': { display: 'flex', flexWrap: 'wrap', gap: 8, margin: 0, padding: 0, listStyle: 'none' },
  '& li': {
    padding: '4px 10px',
    borderRadius: 20,
    backgroundColor: 'rgba(255, 255, 255, 0.16)',
    fontSize: 12.5,
    fontWeight: 600,
  },
});
