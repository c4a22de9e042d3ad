/*
 * Shows a greeting and a short introduction, with a picture and a motto beside them once the
 * header is wide enough. `Measured` is the container whose width counts, `Band` sets the row, and
 * `Wide` keeps its content hidden until the container query matches.
 */
import WbSunny from '@mui/icons-material/WbSunnyOutlined';
import { styled } from '@mui/material/styles';
import { PK, tonec } from '../../../theme/palette';
import { FamilyPicture } from '../family_picture';
import { shortGreeting } from '../greeting';

/** Greets the signed-in person; with room enough, beside a picture and a motto. */
export function TabletGreeting({ name }: { name: string | null }) {
  return (
    <Measured>
      <Band>
        <div>
          <h2>{shortGreeting(name)}</h2>
          <p>
            Voici le suivi scolaire de vos enfants. Retrouvez leurs notes, présences, paiements et les
            dernières informations de l’établissement.
          </p>
        </div>
        <Wide>
          <Picture />
        </Wide>
        <Wide as="aside">
          <WbSunny />
          Une bonne collaboration avec l’école contribue à la réussite de nos enfants.
        </Wide>
      </Band>
    </Measured>
  );
}

/**
 * Compares the header's own width, not the screen's. `Wide` uses it as a key while the module
 * loads, so it must be declared first.
 */
const WIDE = '@container (min-width: 760px)';

const Measured = styled('header')({ containerType: 'inline-size', marginBottom: 16 });

/**
 * The `cqw` widths are shares of `Measured`: at 760px the picture takes 228px, the motto about
 * 167px and the two gaps 36px, which leaves some 329px for the text.
 */
const Band = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 18,
  '& > div:first-of-type': { flex: 1, minWidth: 0 },
  '& h2': { margin: 0, color: PK.ink, fontSize: 26, fontWeight: 800 },
  '& p': { margin: '6px 0 0', color: PK.body, lineHeight: 1.45 },
  '& > aside': {
    alignSelf: 'flex-start',
    boxSizing: 'border-box',
    width: '22cqw',
    minWidth: 'min-content',
    padding: 14,
    borderRadius: 16,
    backgroundColor: tonec('#EAF7EF'),
    color: tonec('#15803D'),
    fontSize: 14,
    fontWeight: 600,
    lineHeight: 1.4,
    '& > svg': { display: 'block', marginBottom: 6 },
  },
});

const Wide = styled('div')({ display: 'none', flex: 'none', [WIDE]: { display: 'block' } });

const Picture = styled(FamilyPicture)({
  position: 'relative',
  width: '30cqw',
  height: 180,
  borderRadius: '18px 18px 18px 70px',
  maskImage: 'linear-gradient(to right, transparent, #000 35%)',
});
