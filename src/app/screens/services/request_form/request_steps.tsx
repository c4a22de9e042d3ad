/*
 * Lays out one request to a school service as a column: progress, the child's header, notices,
 * then the body of the current step. The state comes from useRequest, which derives the step: 2
 * once there is an answer, else 1 when the check has passed and 0 before. The bodies share that
 * one request object, so a change made in the fields shows in the recapitulation.
 */
import { styled } from '@mui/material/styles';
import { kidLabel } from '../../../../core/rules/children';
import { text } from '../../../../core/server/readers';
import { FailureNotice } from '../../../kit/failure_notice';
import { IconTile } from '../../../kit/icon_tile';
import { InView } from '../../../kit/in_view';
import { CenteredList } from '../../../kit/layout';
import { Callout } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { type Asking, serviceLook } from '../service_catalogue';
import { Acknowledgement } from './acknowledgement';
import { FormStep } from './form_step';
import type { Offer } from './offer';
import { RecapStep } from './recap_step';
import { Stepper } from './stepper';
import { useRequest } from './use_request';

interface RequestStepsProps {
  app: AppState;
  asking: Asking;
  offer: Offer;
}

/** Fill in; look through and send; read what the school answers. */
export function RequestSteps({ app, asking, offer }: RequestStepsProps) {
  const { child, service } = asking;
  // Called above the steps: FormStep goes away when RecapStep comes, and what was typed must
  // outlive it.
  const request = useRequest(app, asking, offer);
  // What the check found missing takes precedence over the form's own error. Its time is the key
  // of the notice, so the same problem found twice mounts a fresh one.
  const { form, step, wrong, answer } = request;
  const { icon, color } = serviceLook(service);
  return (
    <CenteredList maxWidth={680}>
      <InView key={step}>
        <Stepper step={step} />
      </InView>
      <Header>
        <IconTile icon={icon} color={color} size={46} />
        <div>
          <b>{kidLabel(child)}</b>
          {`${text(child.classCode) || 'Classe non renseignée'} · ${offer.year.label}`}
        </div>
      </Header>
      {!offer.acceptsRequests && (
        <Callout kind="surveiller">
          L’établissement ne reçoit pas de demande en ligne pour ce service : adressez-vous au secrétariat.
        </Callout>
      )}
      <FailureNotice key={wrong?.at} error={wrong?.message ?? form.error} title="" data-testid="srf-error" />
      {step === 0 && <FormStep picker={app.platform.picker} request={request} />}
      {step === 1 && <RecapStep asking={asking} request={request} />}
      {answer && <Acknowledgement request={answer} />}
    </CenteredList>
  );
}

/**
 * A flex item doesn't shrink below its content by default; minWidth 0 lets a long name or class
 * wrap beside the icon.
 */
const Header = styled('header')({
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  margin: '16px 0',
  color: PK.muted,
  fontSize: 14,
  '& > div': { minWidth: 0 },
  '& b': { display: 'block', color: PK.ink, fontSize: 16 },
});
