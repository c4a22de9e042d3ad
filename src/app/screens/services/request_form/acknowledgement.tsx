/*
 * Shows the outcome once a request has been handed in, either as a saved draft or as a request
 * sent. The status `BROUILLON` alone decides between the two, and `noticeText` adds what became of
 * the receipt for a request that was sent.
 */
import Check from '@mui/icons-material/Check';
import CheckCircle from '@mui/icons-material/CheckCircle';
import Save from '@mui/icons-material/Save';
import { styled } from '@mui/material/styles';
import type { RequestNotice, ServiceRequest } from '../../../../core/server/endpoints/services';
import { objects, text } from '../../../../core/server/readers';
import { shortDateTimeFr } from '../../../format/dates';
import { ds } from '../../../format/texts';
import { Primary } from '../../../kit/buttons';
import { usePage } from '../../../navigation/navigator';
import { PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';

/** What the school made of the request that it has just received. */
export function Acknowledgement({ request }: { request: ServiceRequest }) {
  const page = usePage();
  const { status, ref, submittedAt, statusLabel } = request;
  // Icon, heading and closing text all follow this one flag, so they cannot contradict each other.
  // A draft has no line about its reception.
  const draft = status === 'BROUILLON';
  const Icon = draft ? Save : CheckCircle;
  return (
    <>
      <Box data-testid="srf-ack">
        <Icon sx={{ fontSize: 52 }} />
        <h2>{draft ? 'Brouillon enregistré' : 'Demande envoyée'}</h2>
        <b>{ds(ref)}</b>
        {!draft && (
          <p>{`Reçue le ${shortDateTimeFr(submittedAt)} · ${text(statusLabel) || 'Reçue par le secrétariat'}`}</p>
        )}
        <p>{draft ? 'Vous pourrez l’envoyer depuis « Mes demandes ».' : noticeText(request)}</p>
      </Box>
      <Primary icon={Check} label="Fermer" data-testid="srf-close" onTap={() => page.close()} />
    </>
  );
}

/**
 * The first notice of type `INSCRIPTION_SERVICE_ACCUSE` decides, and later ones of that type are
 * not looked at. With none in the list `find` gives undefined, which lands in `default` like an
 * unknown status: the family then reads that the receipt could not be left.
 */
function noticeText({ notifications }: ServiceRequest): string {
  const notices = objects<RequestNotice>(notifications);
  switch (notices.find(({ type }) => type === 'INSCRIPTION_SERVICE_ACCUSE')?.status) {
    case 'RECORDED':
      return 'Un accusé de réception a été déposé dans vos notifications. Le secrétariat a été informé.';
    case 'DISABLED':
      return 'L’établissement n’envoie pas d’accusé de réception automatique ; votre demande est bien enregistrée.';
    default:
      return 'Votre demande est enregistrée ; l’accusé de réception n’a pas pu être déposé dans vos notifications.';
  }
}

/**
 * The margins are zero because `gap` does the spacing. The reference in `b` can be selected, so
 * that it can be copied.
 */
const Box = styled('section')({
  display: 'grid',
  justifyItems: 'center',
  gap: 8,
  marginBottom: 16,
  padding: 20,
  borderRadius: 16,
  backgroundColor: StatusColors.confirmeBg,
  color: StatusColors.confirmeFg,
  textAlign: 'center',
  '& h2, & p': { margin: 0 },
  '& h2': { color: PK.ink, fontSize: 20 },
  '& b': { color: PK.ink, fontSize: 17, userSelect: 'text' },
  '& p': { color: PK.body, fontSize: 14, lineHeight: 1.45 },
});
