/*
 * Draws the top of a request's page from the request alone, without state or calls to the server.
 * Number, child and title are drawn for every request, while the effective date and the fees
 * depend on what the request holds.
 */
import { styled } from '@mui/material/styles';
import type { ServiceRequest } from '../../../../core/server/endpoints/services';
import { text } from '../../../../core/server/readers';
import { money } from '../../../format/amounts';
import { dateFr } from '../../../format/dates';
import { capFirst, ds, joined, unbroken } from '../../../format/texts';
import { Tag } from '../../../kit/marks';
import { PK } from '../../../theme/palette';
import { statusTag } from '../request_status';

/** Which request it is, where it stands, and what follows from it. */
export function RequestHeading({ request }: { request: ServiceRequest }) {
  // The date's label is left out together with an empty date. The amount is shown for
  // `FRAIS_CREES` alone, so an amount under another billing status stays hidden.
  const { ref, studentName, title, effectiveOn, billingStatus, billingAmount } = request;
  return (
    <Heading>
      <h2>{`Demande ${ds(ref)}`}</h2>
      <p>{joined(text(studentName), capFirst(text(title)))}</p>
      <div>
        <Tag {...statusTag(request)} />
        {text(effectiveOn) && <span>{`Date d’effet : ${dateFr(text(effectiveOn))}`}</span>}
        {billingStatus === 'FRAIS_CREES' && (
          <span>{unbroken(`Frais ajoutés à votre compte : ${money(billingAmount)} (à régler)`)}</span>
        )}
      </div>
    </Heading>
  );
}

/**
 * In the last row `gap` means 6px between wrapped lines and 12px between neighbours.
 */
const Heading = styled('header')({
  color: PK.body,
  overflowWrap: 'anywhere',
  '& h2': { margin: 0, color: PK.title, fontSize: 22, fontWeight: 800 },
  '& p': { margin: '4px 0 10px' },
  '& > div': { display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: '6px 12px', fontSize: 14 },
});
