/*
 * Draws the heading band of the grades page: the title and a reminder of which marks appear,
 * beside a picture chosen by the pupil's sex.
 */
import { styled } from '@mui/material/styles';
import { PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import { Illustration } from '../illustration';

interface BannerProps {
  /**
   * Taken as it comes, without a check. It goes to Illustration and into the test id.
   */
  sex: unknown;
  /** Of the picture. */
  height: number;
}

/** What the page is, and whose. */
export function Banner({ sex, height }: BannerProps) {
  return (
    <Band data-testid="notes-banner">
      <div>
        <h2>Mes notes</h2>
        <p>
          Seules les notes validées par l’établissement apparaissent. La moyenne officielle est celle du
          bulletin.
        </p>
      </div>
      <Illustration sex={sex} height={height} data-testid={`notes-illustration-${sex}`} />
    </Band>
  );
}

/**
 * The band has no padding above or below, so the picture can stand on its lower edge; the text
 * brings its own 14 instead. From 600 wide the title grows from 24 to 40.
 */
const Band = styled('header')({
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  padding: '0 16px',
  borderRadius: 18,
  backgroundColor: StatusColors.infoBg,
  '& > div': { flex: 1, minWidth: 0, padding: '14px 0' },
  '& > img': { flex: 'none', alignSelf: 'flex-end' },
  '& h2': { margin: 0, color: PK.title, fontSize: 24, fontWeight: 800, lineHeight: 1.2 },
  '& p': { margin: '4px 0 0', color: PK.body, fontSize: 13.5, lineHeight: 1.4 },
  '@media (min-width: 600px)': { padding: '0 24px', '& h2': { fontSize: 40 }, '& p': { fontSize: 15 } },
});
