/*
 * Shows one semester's registration: its status, the mandatory units, the groups of options, the
 * total of credits and the next possible step. The selection is not kept here: it is worked out at
 * each render from the registration and the ticks passed in. A tap on a row runs `toggled` and
 * hands the result up through `onTicks`, and the new ticks come back as a prop. Saving is offered
 * while the selection differs from what the school holds, sending once it no longer does.
 */
import Check from '@mui/icons-material/Check';
import Reply from '@mui/icons-material/Reply';
import Send from '@mui/icons-material/Send';
import Storefront from '@mui/icons-material/StorefrontOutlined';
import { styled } from '@mui/material/styles';
import type {
  OfferedUnit,
  UnitGroup,
  UnitRegistration,
} from '../../../../core/server/endpoints/portal_registration';
import { count, object, objects } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { Panel } from '../../../kit/cards';
import { Fields } from '../../../kit/fields/fields';
import { Tag } from '../../../kit/marks';
import { AcadInfo } from '../../../kit/notices';
import { academyTone } from '../../../shared/academy_tone';
import { fgc, fillc, PK, PRIMARY } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import { selectedUnits, standing, type Ticks, toggled } from './ped_choices';
import { UnitRow } from './unit_row';
import type { PedActions } from './use_ped_actions';

interface RegistrationBlockProps {
  registration: UnitRegistration;
  /**
   * Undefined until the student touches an option; the units marked `chosen` then count as
   * selected.
   */
  ticks: Ticks | undefined;
  /**
   * Gets the complete selection across all groups, not just the unit that was touched.
   */
  onTicks: (ticks: Ticks) => void;
  actions: PedActions;
}

/** One semester. */
export function RegistrationBlock({ registration, ticks, onTicks, actions }: RegistrationBlockProps) {
  // `rowVersion` goes into each set of ticks, so a selection made on version 4 is ignored once the
  // registration comes back as version 5.
  const { id, semester, status, statusLabel, display, decisionReason, rowVersion } = registration;
  // After a save the registration itself holds the new choice, so this gives the same units
  // whether or not the old ticks still apply.
  const selected = selectedUnits(registration, ticks);
  // `differs` picks between the save and the send button, so unsaved choices can't be sent.
  // `missing` holds sending back: a group asking for 2 units with 1 taken gives 1, and the button
  // gets `false` in place of a handler. When `expected` is null the total shows "-" and keeps the
  // warning colour, as no number equals null.
  const { total, expected, differs, missing } = standing(registration, selected);
  // Only a real `true` opens the form. Otherwise the rows are disabled and both buttons are gone,
  // and a BROUILLON or RENVOYEE registration shows the notice about the school's desk instead.
  const canEdit = registration.canEdit === true;
  // Read here just for the credits on the mandatory panel; `standing` reads the summary itself for
  // the total.
  const summary = object<{ mandatory?: unknown }>(registration.summary);
  const mandatory = objects<{ name?: unknown }>(registration.mandatory).map(({ name }) => ds(name));
  return (
    <Block aria-label={`Semestre ${ds(semester)}`}>
      <Title>
        <h2>{`Semestre ${ds(semester)}`}</h2>
        <Tag label={ds(statusLabel)} tone={academyTone(display)} />
      </Title>
      {status === 'RENVOYEE' && decisionReason != null && (
        <AcadInfo icon={Reply} bg={StatusColors.alerteBg} fg={StatusColors.alerteFg}>
          {`Renvoyée par votre responsable : ${ds(decisionReason)}`}
        </AcadInfo>
      )}
      <Panel>
        <Title>
          <b>UE obligatoires</b>
          <Tag label={`${count(summary.mandatory)} crédits`} tone={academyTone('VALIDEE')} />
        </Title>
        <Small>{mandatory.join(' · ')}</Small>
      </Panel>
      <Fields sending={actions.busy}>
        {objects<UnitGroup>(registration.groups).map((group, place) => {
          // The rows and the "parmi" figure use the same list, so the heading counts exactly the
          // options shown. `toggled` gets the selection of the whole semester but applies the
          // limit of this group alone.
          const units = objects<OfferedUnit>(group.units);
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: two may bear the same title.
            <section key={place}>
              <GroupTitle>{`${ds(group.label)} : choisir ${ds(group.choose)} parmi ${units.length}`}</GroupTitle>
              {units.map((unit) => (
                <UnitRow
                  key={ds(unit.id)}
                  unit={unit}
                  selected={selected.includes(ds(unit.id))}
                  canEdit={canEdit}
                  onTap={() => onTicks({ rowVersion, units: toggled(selected, group, ds(unit.id)) })}
                />
              ))}
            </section>
          );
        })}
      </Fields>
      <Panel data-testid={`acad-total-${ds(id)}`}>
        <Title>
          <b>Total du semestre</b>
          <b style={{ color: total === expected ? StatusColors.confirmeFg : StatusColors.surveillerFg }}>
            {`${total} / ${expected ?? '-'} crédits`}
          </b>
        </Title>
      </Panel>
      {canEdit && differs && (
        <MBtn
          icon={Check}
          color={PRIMARY}
          label="Enregistrer mes choix"
          busy={actions.busy}
          onTap={() => void actions.save(registration, selected)}
          data-testid={`acad-save-${ds(id)}`}
        />
      )}
      {canEdit && !differs && (
        <MBtn
          icon={Send}
          color={PRIMARY}
          label="Envoyer mon inscription"
          busy={actions.busy}
          onTap={missing === 0 && (() => void actions.send(registration))}
          data-testid={`acad-send-${ds(id)}`}
        />
      )}
      {!canEdit && (status === 'BROUILLON' || status === 'RENVOYEE') && (
        <AcadInfo icon={Storefront} bg={fillc('#EAF1FF')} fg={fgc('#1D4ED8')}>
          Inscription préparée au guichet de la scolarité : consultation seulement.
        </AcadInfo>
      )}
    </Block>
  );
}

/**
 * The direct child buttons, save and send, are stretched to the full width; the option rows sit
 * deeper and are not touched by this rule.
 */
const Block = styled('section')({ marginTop: 12, marginBottom: 16, '& > button': { width: '100%' } });

const Title = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: 8,
  color: PK.ink,
  '& > h2': { margin: '0 0 6px', fontSize: 17 },
});

const Small = styled('p')({ margin: '6px 0 0', color: PK.muted, fontSize: 12.5 });

const GroupTitle = styled('h3')({ margin: '0 0 8px', color: PK.ink, fontSize: 14.5 });
