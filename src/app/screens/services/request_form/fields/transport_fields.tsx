/*
 * Draws the transport part of a service request: the address, both stops, the start date, the
 * emergency contact, who may collect the child and the fee. An offer without circuits gets a
 * notice in place of the fields, and a MODIFICATION gets only the stops and the date. Values come
 * down in `form.demand` and edits go back up through `form.change`, so this code holds no state of
 * its own.
 */
import { useMemo } from 'react';
import { RadioRows } from '../../../../kit/fields/radio_rows';
import { SectionTitle } from '../../../../kit/headings';
import { Callout } from '../../../../kit/notices';
import { stopChoices } from '../stops';
import { Choice, DateEntry, FeeChoice, type FieldsProps, TextEntry } from './form_fields';

export function TransportFields(form: FieldsProps) {
  const { operation, offer, values } = form.demand;
  // The choices depend on the offer alone, so typing in a text field doesn't rebuild either list
  // as long as the offer stays the same object.
  const outbound = useMemo(() => stopChoices(offer, 'outboundStopId'), [offer]);
  const inbound = useMemo(() => stopChoices(offer, 'returnStopId'), [offer]);
  // This early return has to stay below both useMemo calls, because React needs the same hooks in
  // the same order on each render.
  if (offer.circuits.length === 0) {
    return (
      <Callout kind="surveiller">
        Aucun circuit n’est encore configuré par l’établissement : la demande n’est pas possible pour le
        moment.
      </Callout>
    );
  }
  // RENOUVELLEMENT counts as whole just like INSCRIPTION. The transport recap makes the same test
  // before it shows the emergency contact and the authorised person, so change both together.
  const whole = operation !== 'MODIFICATION';
  return (
    <>
      {whole && (
        <>
          <TextEntry
            {...form}
            name="pickupAddress"
            label="Adresse de prise en charge"
            hint="Lot, rue, repère"
          />
          <TextEntry {...form} name="zone" label="Quartier ou zone" />
        </>
      )}
      <Choice
        name="outboundStopId"
        label="Point de montée (aller)"
        options={outbound}
        value={values.outboundStopId}
        change={form.change}
      />
      <Choice
        name="returnStopId"
        label="Point de descente (retour)"
        options={inbound}
        value={values.returnStopId}
        change={form.change}
      />
      <DateEntry {...form} name="startsOn" label={whole ? 'Date de début' : 'À compter du'} />
      {whole && (
        <>
          <SectionTitle>Contact d’urgence</SectionTitle>
          <TextEntry {...form} name="ecName" label="Nom" />
          <TextEntry {...form} name="ecPhone" label="Téléphone" phone />
          <PickupPerson {...form} />
          <FeeChoice {...form} />
        </>
      )}
    </>
  );
}

const TITLE = 'Personne autorisée à récupérer l’enfant';

/**
 * Turns the boolean `pickupSelf` into the radio values 'self' and 'other', and back. Going back to
 * 'self' changes that flag alone: a name and phone already typed are hidden, not cleared, and the
 * recap ignores them because it looks at the flag first.
 */
function PickupPerson(form: FieldsProps) {
  const { offer, values } = form.demand;
  return (
    <>
      <SectionTitle>{TITLE}</SectionTitle>
      <RadioRows
        name={TITLE}
        rows={[
          {
            value: 'self',
            title: 'Moi-même',
            text: `Responsable légal (${offer.guardian.name}). L’établissement vérifie l’autorisation.`,
          },
          {
            value: 'other',
            title: 'Une autre personne',
            text: 'Elle sera vérifiée par l’établissement avant toute remise de l’enfant.',
          },
        ]}
        value={values.pickupSelf ? 'self' : 'other'}
        onChange={(chosen) => form.change({ pickupSelf: chosen === 'self' })}
      />
      {!values.pickupSelf && (
        <>
          <TextEntry {...form} name="puName" label="Nom de la personne" />
          <TextEntry {...form} name="puPhone" label="Téléphone" phone />
          <TextEntry {...form} name="puRelation" label="Lien avec l’enfant (facultatif)" />
        </>
      )}
    </>
  );
}
