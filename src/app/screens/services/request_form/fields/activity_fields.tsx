/*
 * Draws the fields for joining an activity: the choice itself, the starting date and the fee. Each
 * field reports through `change`, and the new values come back down in `demand`.
 */
import { memo } from 'react';
import { joined } from '../../../../format/texts';
import { RadioRows } from '../../../../kit/fields/radio_rows';
import { Callout } from '../../../../kit/notices';
import { type Offer, openActivities } from '../offer';
import type { Change } from '../values';
import { DateEntry, FeeChoice, type FieldsProps } from './form_fields';

export function ActivityFields(form: FieldsProps) {
  const { offer, values } = form.demand;
  // Without an open activity the date and the fee are left out too, as there is nothing to join.
  if (openActivities(offer).length === 0) {
    return <Callout kind="aide">Aucune activité ouverte aux inscriptions pour le moment.</Callout>;
  }
  return (
    <>
      <ActivityChoice offer={offer} chosen={values.activityId} change={form.change} />
      <DateEntry {...form} name="startsOn" label="Date de début" />
      <FeeChoice {...form} />
    </>
  );
}

interface ActivityChoiceProps {
  offer: Offer;
  chosen: string;
  change: Change;
}

/** A school may offer dozens: they are not drawn again for each letter typed below. */
const ActivityChoice = memo(function ActivityChoice({ offer, chosen, change }: ActivityChoiceProps) {
  // A full activity stays in the list but can't be chosen. `memo` helps only while `offer` and
  // `change` remain the same objects, so don't build them anew in a parent.
  return (
    <RadioRows
      name="Activité"
      rows={openActivities(offer).map(({ id, name, slot, location, places, full }) => ({
        value: id,
        title: name,
        text: joined(slot, location, places),
        disabled: full,
      }))}
      value={chosen}
      onChange={(activityId) => change({ activityId })}
    />
  );
});
