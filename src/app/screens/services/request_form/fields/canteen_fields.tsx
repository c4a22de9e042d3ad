/*
 * Draws the canteen's fields, in full for an enrolment and shortened for a change to one. Dates
 * and period are tied together: choosing a period passes through `inPeriod`, while a date picked
 * in `DateEntry` empties `periodId`. The days are kept as a sorted list of numbers.
 */
import Check from '@mui/icons-material/Check';
import Chip from '@mui/material/Chip';
import { styled } from '@mui/material/styles';
import { dateFr, weekdays } from '../../../../format/dates';
import { SectionTitle } from '../../../../kit/headings';
import { Nothing } from '../../../../kit/notices';
import { inPeriod } from '../values';
import { Choice, DateEntry, FeeChoice, type FieldsProps } from './form_fields';

export function CanteenFields({ demand, change }: FieldsProps) {
  const { operation, offer, values } = demand;
  // A change leaves out formula, period and end date. The `CANTINE` lists in `body.ts` make the
  // same distinction, so a field moved here has to be moved there too.
  const whole = operation !== 'MODIFICATION';
  return (
    <>
      {whole && <FeeChoice demand={demand} change={change} />}
      {whole && offer.fees.length === 0 && (
        <Nothing>Aucune formule tarifée publiée en ligne par l’établissement.</Nothing>
      )}
      {offer.regimes.length > 0 && (
        <Choice
          name="regime"
          label="Régime"
          options={offer.regimes.map((regime) => [regime, regime])}
          empty="Non précisé"
          value={values.regime}
          change={change}
        />
      )}
      {whole && offer.periods.length > 0 && (
        <Choice
          name="periodId"
          label="Période"
          options={offer.periods.map(({ id, name, startsOn, endsOn }) => [
            id,
            `${name} (${dateFr(startsOn)} – ${dateFr(endsOn)})`,
          ])}
          empty="Dates libres"
          value={values.periodId}
          change={({ periodId = '' }) => change(inPeriod(offer, periodId))}
        />
      )}
      <DateEntry
        demand={demand}
        change={change}
        name="startsOn"
        label={whole ? 'Date de début' : 'À compter du'}
      />
      {whole && <DateEntry demand={demand} change={change} name="endsOn" label="Date de fin" />}
      <Days days={values.days} onChange={(days) => change({ days })} />
    </>
  );
}

/** Nobody eats at school on a Sunday. */
const mealDays = weekdays.slice(0, 6);

function Days({ days, onChange }: { days: readonly number[]; onChange: (days: number[]) => void }) {
  return (
    <>
      <SectionTitle>Jours de cantine</SectionTitle>
      <Chips role="group" aria-label="Jours de cantine">
        {mealDays.map((name, index) => {
          // Days count from 1, so the indexes 0 to 5 become the days 1 to 6.
          const day = index + 1;
          const chosen = days.includes(day);
          // With [1, 2, 4], a tap on 2 gives [1, 4], and a tap on 3 gives [1, 2, 4, 3], sorted to
          // [1, 2, 3, 4]. `filter` makes a new list, so the one in the form is not altered. `sort`
          // compares as text, which is right only while days have one digit.
          const others = days.filter((one) => one !== day);
          return (
            <Chip
              key={name}
              label={name.slice(0, 3)}
              aria-label={name}
              color={chosen ? 'primary' : undefined}
              icon={chosen ? <Check /> : undefined}
              aria-pressed={chosen}
              onClick={() => onChange(chosen ? others : [...others, day].sort())}
            />
          );
        })}
      </Chips>
    </>
  );
}

/**
 * As many columns of at least 88px as fit: a width of 320px takes three, as 3 × 88 + 2 × 8 is 280
 * and a fourth would need 376.
 */
const Chips = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'repeat(auto-fill, minmax(88px, 1fr))',
  gap: 8,
  '& > *': { minHeight: 44 },
});
