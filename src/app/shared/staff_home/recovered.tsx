import { styled } from '@mui/material/styles';
import { count } from '../../../core/server/readers';
import { pctFr } from '../../format/amounts';
import { PartBar } from '../../kit/figures/part_bar';
import { fgc, PK } from '../../theme/palette';

/** How much of what is due has come in, as a percentage. */
export function Recovered({ rate }: { rate: unknown }) {
  return (
    <>
      <Rate>
        <b>{pctFr(rate)}</b> recouvré
      </Rate>
      <PartBar part={count(rate) / 100} />
    </>
  );
}

const Rate = styled('div')({
  marginBottom: 6,
  color: PK.text3,
  fontSize: 14,
  '& > b': { color: PK.ink, fontSize: 30, fontWeight: 800 },
});

/** How figures are worked out, for who asks. */
export const Explained = styled('details')({
  marginTop: 8,
  color: PK.text2,
  fontSize: 13,
  lineHeight: 1.45,
  '& > summary': {
    minHeight: 44,
    lineHeight: '44px',
    color: fgc('#4F46E5'),
    fontWeight: 600,
    cursor: 'pointer',
  },
});
