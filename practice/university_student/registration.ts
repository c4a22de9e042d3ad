/*
 * Lets a student choose optional teaching units a semester at a time: start a choice, save the
 * options, then send it. Saving and sending both pass through `openChoice`, which checks the
 * owner, the status and the row version before anything changes. Saving raises the row version, so
 * the next request must carry the number that the last save returned. Only a choice whose status
 * is BROUILLON can be saved or sent.
 */
import { type Asked, bodyOf, once, paths, refuse } from '../frame';
import type { JsonValue } from '../json';
import { UNIT_CREDITS } from '../records/teachings';
import {
  type ChoiceStatus,
  choicesOf,
  chosenIn,
  placesLeft,
  SEMESTER_CREDITS,
  sendChoice,
  startableFor,
  startChoice,
  statusOf,
  type UnitChoice,
} from '../records/unit_choices';
import type { OptionalUnit } from '../records/unit_offers';
import { myself } from './myself';

const STATUS_LABELS: Record<ChoiceStatus, string> = {
  BROUILLON: 'À compléter',
  RENVOYEE: 'Renvoyée',
  A_REGULARISER: 'À régulariser',
  A_VALIDER: 'Envoyée',
  VALIDEE: 'Validée',
};

function shownUnit(unit: OptionalUnit) {
  const { id, code, name, credits, chosen, capacity } = unit;
  const left = placesLeft(unit);
  return { id, code, name, credits, chosen, offer: { full: left === 0, capacity, left } };
}

/**
 * A draft has a null `display` and is the one status with `canEdit`, the same condition that
 * `openChoice` enforces.
 */
function shown(c: Asked, choice: UnitChoice) {
  const { id, semester, rowVersion, mandatory, groups, atDesk } = choice;
  const status = statusOf(c.var.school, choice);
  return {
    ...{ id, semester, rowVersion, status },
    statusLabel: STATUS_LABELS[status],
    display: status === 'BROUILLON' ? null : status,
    decisionReason: atDesk?.reason,
    canEdit: status === 'BROUILLON',
    creditsExpected: SEMESTER_CREDITS,
    summary: { mandatory: mandatory.length * UNIT_CREDITS, granted: 0 },
    mandatory: mandatory.map((name) => ({ name })),
    groups: groups.map((group) => ({ ...group, units: group.units.map(shownUnit) })),
  };
}

/** The choice of this path, as the student who asks has last read it. */
function openChoice(c: Asked, rowVersion: JsonValue | undefined): UnitChoice {
  const { school } = c.var;
  const choice = choicesOf(school, myself(c)).find(({ id }) => id === c.req.param('id'));
  if (!choice) refuse(404, 'NOT_FOUND', 'Cette inscription n’est pas la vôtre.');
  if (statusOf(school, choice) !== 'BROUILLON') {
    refuse(409, 'NOT_EDITABLE', 'Cette inscription ne peut plus être changée ici.');
  }
  // A strict comparison: a missing version, or the right number sent as text, is refused like an
  // old one.
  if (rowVersion !== choice.rowVersion) {
    refuse(409, 'ROW_VERSION_OUTDATED', 'Cette inscription a changé entre-temps. Vérifiez vos choix.');
  }
  return choice;
}

/** The choice of teaching units, a semester at a time. */
export const registration = paths();

registration.get('/academy/portal/ped', (c) => {
  const { school } = c.var;
  const me = myself(c);
  return c.json({
    onlineNote:
      'Choisissez vos options, enregistrez-les, puis envoyez votre inscription à votre responsable.',
    startable: startableFor(school, me),
    registrations: choicesOf(school, me).map((choice) => shown(c, choice)),
  });
});

registration.post('/academy/portal/ped', async (c) => {
  const { semester, operationId } = await bodyOf(c);
  return once(c, operationId, () => {
    const { school } = c.var;
    const me = myself(c);
    // The semester of the body is only compared; what is started comes from the list of those that
    // may still be started.
    const wanted = startableFor(school, me).find((one) => one === semester);
    if (!wanted) refuse(409, 'NOT_STARTABLE', 'Ce semestre ne peut pas être commencé.');
    return { id: startChoice(school, me, wanted).id };
  });
});

registration.put('/academy/portal/ped/:id/choices', async (c) => {
  const { options, rowVersion } = await bodyOf(c);
  const choice = openChoice(c, rowVersion);
  const wanted = Array.isArray(options)
    ? options
    : refuse(400, 'INVALID_BODY', 'Une liste d’UE est attendue.');
  const offered = choice.groups.flatMap(({ units }) => units);
  // An id must belong to a group of this very choice, so a unit offered elsewhere is refused too.
  if (!wanted.every((id) => offered.some((unit) => unit.id === id))) {
    refuse(409, 'UNIT_WITHDRAWN', 'Une des UE choisies n’est plus proposée.');
  }
  // Only newly picked units need a place. A student who already holds the last place of a unit can
  // save again although none is left.
  const added = offered.filter((unit) => wanted.includes(unit.id) && !unit.chosen);
  const full = added.find((unit) => placesLeft(unit) === 0);
  if (full) refuse(409, 'UNIT_FULL', `« ${full.name} » est complète.`);
  // Counts units rather than ids, so an id sent twice counts once. With `choose` at 1, two wanted
  // units of the group give 2 > 1 and are refused; too few are accepted, so that a choice can be
  // saved half done.
  const tooMany = choice.groups.find(
    ({ choose, units }) => units.filter(({ id }) => wanted.includes(id)).length > choose,
  );
  if (tooMany) refuse(422, 'TOO_MANY', `« ${tooMany.label} » : ${tooMany.choose} UE au plus.`);
  // Every refusal comes before this line, so a refused save changes nothing. The list replaces the
  // earlier one: a unit left out is given up, and an empty list clears them all.
  for (const unit of offered) unit.chosen = wanted.includes(unit.id);
  // If two windows both read version 4, the first save makes it 5 and the second is refused as
  // outdated.
  choice.rowVersion += 1;
  return c.json({ rowVersion: choice.rowVersion });
});

registration.post('/academy/portal/ped/:id/submit', async (c) => {
  const { rowVersion, operationId } = await bodyOf(c);
  return once(c, operationId, () => {
    const choice = openChoice(c, rowVersion);
    // Saving sets the upper limit of a group, sending the lower one: with `choose` at 2, a single
    // chosen unit is refused here.
    const missing = choice.groups.find((group) => chosenIn(group).length < group.choose);
    if (missing) refuse(422, 'CHOICE_MISSING', `Il manque un choix dans « ${missing.label} ».`);
    sendChoice(c.var.school, myself(c), choice);
    return { id: choice.id };
  });
});
