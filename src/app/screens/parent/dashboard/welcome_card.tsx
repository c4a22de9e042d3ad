import { styled } from '@mui/material/styles';
import { PK } from '../../../theme/palette';
import { FamilyPicture } from '../family_picture';
import { greeting } from '../greeting';

/** Greets the signed-in person, beside a picture that changes each day. */
export function WelcomeCard({ name }: { name: string | null }) {
  return (
    <Card>
      <Picture />
      <div>
        <h2>{greeting(name, new Date())}</h2>
        <p>Voici la situation de vos enfants aujourd’hui.</p>
      </div>
    </Card>
  );
}

const Card = styled('div')({
  position: 'relative',
  minHeight: 190,
  // On a short screen, what is to be done must still come into the first look.
  '@media (max-height: 700px)': { minHeight: 132 },
  '& > div': { position: 'relative', width: '62%' },
  '& h2': {
    margin: 0,
    color: PK.ink,
    fontSize: 23,
    fontWeight: 800,
    lineHeight: 1.2,
    whiteSpace: 'pre-line',
  },
  '& p': { maxWidth: 170, margin: '8px 0 0', color: PK.body, lineHeight: 1.4 },
});

const Picture = styled(FamilyPicture)({
  position: 'absolute',
  inset: '0 0 0 auto',
  width: '62%',
  maskImage: 'linear-gradient(to right, transparent 15%, #000 55%)',
});
