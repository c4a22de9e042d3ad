/*
 * Shows the request in words before it leaves, with the school's conditions, the consent where one
 * is needed, and the buttons to send, modify or save as a draft. The rows come from `recapRows`
 * and the conditions from `conditionsOf`, both computed from the same demand that is sent. What
 * happens on a tap belongs to `request`, whose `form.busy` holds back the three buttons while
 * something is under way.
 */
import Checklist from '@mui/icons-material/Checklist';
import Send from '@mui/icons-material/Send';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { kidLabel } from '../../../../core/rules/children';
import { Primary } from '../../../kit/buttons';
import { Card2 } from '../../../kit/cards';
import { Fields } from '../../../kit/fields/fields';
import { Callout } from '../../../kit/notices';
import { PK } from '../../../theme/palette';
import { type Asking, operationLabel, serviceLook } from '../service_catalogue';
import { needsConsent } from './body';
import { Agreement } from './fields/agreement';
import { conditionsOf, recapRows } from './recapitulation';
import type { RequestForm } from './use_request';

interface RecapStepProps {
  asking: Asking;
  request: RequestForm;
}

/** The request as the school will read it, its conditions, and the ways to send it. */
export function RecapStep({ asking, request }: RecapStepProps) {
  const { demand, pieces, consent, setConsent, form, sending, send, modify } = request;
  // When no consent is needed the `consent` flag is ignored. When one is needed, sending waits for
  // it, but saving a draft doesn't.
  const consentAsked = needsConsent(demand);
  // The label is also the React key of its row, so no two rows may share one: a row added to
  // `recapRows` can't be called 'Enfant' or 'Service'.
  const rows = [
    ['Enfant', kidLabel(asking.child)],
    ['Service', `${serviceLook(asking.service).label} - ${operationLabel(asking.operation).toLowerCase()}`],
    ...recapRows(demand, pieces),
  ];
  // `send(false)` submits and `send(true)` saves a draft. `sending` tells which of the two is
  // running, so only the button that was tapped shows progress while `form.busy` holds back both.
  return (
    <Stack>
      <Card2 icon={Checklist} title="Récapitulatif">
        <Rows>
          {rows.map(([label, value]) => (
            <div key={label}>
              <dt>{label}</dt>
              <dd>{value}</dd>
            </div>
          ))}
        </Rows>
      </Card2>
      <Callout kind="aide" title="Conditions et frais communiqués par l’établissement">
        <Lines>{conditionsOf(demand)}</Lines>
      </Callout>
      {consentAsked && (
        <Fields sending={form.busy} onEdit={form.clearError}>
          <Agreement given={consent} onChange={setConsent} data-testid="srf-consent">
            J’autorise mon enfant à participer à ce service et je confirme l’exactitude des informations.
          </Agreement>
        </Fields>
      )}
      <Callout kind="aide">
        {demand.offer.directionApproval
          ? 'Le secrétariat vérifie votre demande puis la transmet à la direction, qui décide.'
          : 'Le secrétariat vérifie et décide de votre demande.'}
        {' Vous serez informé(e) de chaque étape dans vos notifications.'}
      </Callout>
      <Primary
        icon={Send}
        label="Envoyer la demande"
        data-testid="srf-send"
        busy={sending === 'request'}
        onTap={!form.busy && (consent || !consentAsked) && (() => send(false))}
      />
      <Others>
        <Button variant="outlined" disabled={form.busy} onClick={modify}>
          Modifier
        </Button>
        <Button
          variant="outlined"
          disabled={form.busy}
          loading={sending === 'draft'}
          data-testid="srf-draft"
          onClick={() => send(true)}
        >
          Enregistrer en brouillon
        </Button>
      </Others>
    </Stack>
  );
}

const Stack = styled('div')({ display: 'grid', gridTemplateColumns: 'minmax(0, 1fr)', gap: 12 });

/**
 * Values may hold long file names without a space; breaking them anywhere keeps them inside the
 * card.
 */
const Rows = styled('dl')({
  display: 'grid',
  gap: 10,
  margin: 0,
  overflowWrap: 'anywhere',
  '& dt': { color: PK.muted, fontSize: 12.5 },
  '& dd': { margin: 0, color: PK.ink, fontWeight: 700 },
});

/**
 * `conditionsOf` returns one string with line breaks, which HTML would otherwise collapse into
 * spaces.
 */
const Lines = styled('div')({ whiteSpace: 'pre-line' });

const Others = styled('div')({ display: 'grid', gridTemplateColumns: 'repeat(2, minmax(0, 1fr))', gap: 10 });
