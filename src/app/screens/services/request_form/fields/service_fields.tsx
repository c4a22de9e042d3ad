/*
 * Chooses which fields a request shows. Leaving has one set for all services, and any other
 * operation takes the set of its service from `fieldsOf`. Each set gets the same `demand` and
 * `change`, so no values are kept here.
 */
import type { ComponentType } from 'react';
import { Callout } from '../../../../kit/notices';
import { ActivityFields } from './activity_fields';
import { Agreement } from './agreement';
import { CanteenFields } from './canteen_fields';
import { Choice, DateEntry, type FieldsProps, TextEntry } from './form_fields';
import { TransportFields } from './transport_fields';

/**
 * `LibraryFields` is declared further down and can stand here because function declarations are
 * hoisted; as a `const` it would fail when the module loads.
 */
const fieldsOf: Record<string, ComponentType<FieldsProps>> = {
  CANTINE: CanteenFields,
  TRANSPORT: TransportFields,
  BIBLIOTHEQUE: LibraryFields,
  ACTIVITES: ActivityFields,
};

/** What is asked for this service and operation. */
export function ServiceFields(form: FieldsProps) {
  const { service, operation } = form.demand;
  // A service that isn't in the table gives undefined, and then nothing is drawn.
  const Fields = operation === 'DESINSCRIPTION' ? LeavingFields : fieldsOf[service];
  return Fields ? <Fields {...form} /> : null;
}

/**
 * Only activities need to say which one is left, and the choice is limited to those in
 * `offer.followed`.
 */
function LeavingFields(form: FieldsProps) {
  const { service, offer, values } = form.demand;
  return (
    <>
      {service === 'ACTIVITES' && (
        <Choice
          name="activityId"
          label="Activité concernée"
          options={offer.followed.map(({ id, name }) => [id, name])}
          empty="Choisir…"
          value={values.activityId}
          change={form.change}
        />
      )}
      <DateEntry {...form} name="startsOn" label="À compter du" />
      <TextEntry
        {...form}
        name="reason"
        label="Raison de la demande"
        hint="Déménagement, changement d’organisation…"
      />
    </>
  );
}

/**
 * `||` lets an empty text, and not just a missing one, give way to the sentence about the library.
 * The box has to be ticked in both cases, as `checks.ts` demands it.
 */
function LibraryFields(form: FieldsProps) {
  const { offer, values } = form.demand;
  return (
    <>
      <DateEntry {...form} name="startsOn" label="Date d’activation" />
      <Callout kind="aide" title="Règlement de la bibliothèque">
        {offer.rulesText ||
          'Le règlement n’est pas publié en ligne par l’établissement : il est consultable à la bibliothèque.'}
      </Callout>
      <Agreement
        given={values.rulesAccepted}
        onChange={(rulesAccepted) => form.change({ rulesAccepted })}
        data-testid="srf-rules"
      >
        J’ai pris connaissance du règlement de la bibliothèque et je l’accepte.
      </Agreement>
    </>
  );
}
