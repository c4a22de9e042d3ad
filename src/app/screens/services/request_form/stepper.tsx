/*
 * Draws the three steps of a request as a numbered row. The step counts from 0, and data
 * attributes on the items choose their colours.
 */
import { styled } from '@mui/material/styles';
import { fillc, PK, PRIMARY, pfill } from '../../../theme/palette';

/**
 * In the order of the step numbers of useRequest. The names also serve as keys, so they must
 * differ.
 */
const steps = ['Formulaire', 'Récapitulatif', 'Accusé de réception'];

/** How far the request has come. */
export function Stepper({ step }: { step: number }) {
  // An attribute set to false would still be written out and match the styles; undefined removes
  // it. At step 1 the first two items are reached and the second is current.
  return (
    <Row>
      {steps.map((name, place) => (
        <li
          key={name}
          aria-label={`Étape ${place + 1} sur ${steps.length} : ${name}${place === step ? ' (en cours)' : ''}`}
          data-reached={place <= step || undefined}
          data-current={place === step || undefined}
        >
          <b>{place + 1}</b>
          {name}
        </li>
      ))}
    </Row>
  );
}

/** Side by side, unless enlarged names need more room. */
const Row = styled('ol')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: 8,
  margin: 0,
  padding: 0,
  listStyle: 'none',
  color: PK.sub,
  fontSize: 12.5,
  lineHeight: 1.25,
  textAlign: 'center',
  '& > li': { flex: '1 1 25%', minWidth: 'min-content' },
  '& b': {
    display: 'grid',
    placeItems: 'center',
    width: 28,
    height: 28,
    margin: '0 auto 4px',
    borderRadius: '50%',
    backgroundColor: fillc('#E5E7EB'),
    color: PK.muted,
    fontSize: 13,
  },
  '& [data-reached] b': { backgroundColor: pfill(PRIMARY), color: '#FFFFFF' },
  '& [data-current]': { color: PK.ink, fontWeight: 700 },
});
