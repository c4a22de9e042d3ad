import { styled } from '@mui/material/styles';
import { PK } from '../../theme/palette';
import { FamilyPicture } from './family_picture';
import { greeting } from './greeting';

/** Greets the signed-in person, beside a picture that changes each day. */
export function WelcomeCard({ name }: { name: string | null }) {
  return (
    <Card>
      <FamilyPicture />
      <div>
        <h2>{greeting(name, new Date())}</h2>
        <p>Voici la situation de vos enfants aujourd’hui.</p>
      </div>
    </Card>
  );
}

const Card = styled('div')({
  position: 'relative',
  height: 190,
  // On a short screen, what is to be done must still come into the first look.
  '@media (max-height: 700px)': { height: 132 },
  '& > img': {
    position: 'absolute',
    inset: '0 0 0 auto',
    width: '62%',
    height: '100%',
    objectFit: 'cover',
    objectPosition: 'right',
    maskImage: 'linear-gradient(to right, transparent, transparent 10%, #000 55%)',
  },
  '& > div': { position: 'relative', width: '56%' },
  '& h2': {
    margin: 0,
    color: PK.ink,
    fontSize: 23,
    fontWeight: 800,
    lineHeight: 1.2,
    whiteSpace: 'pre-line',
  },
  '& p': { margin: '8px 0 0', color: PK.body, lineHeight: 1.4 },
});
