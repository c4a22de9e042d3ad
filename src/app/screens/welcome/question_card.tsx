/*
 * Draws one large button: a cropped picture above a row with an icon, the two texts and a chevron.
 * It holds no state; the colours, the icon and the crop come from the caller, and a tap anywhere
 * on the card calls onTap.
 */
import ChevronRightRounded from '@mui/icons-material/ChevronRightRounded';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { fgc, fillc, PK } from '../../theme/palette';
import { FitLine } from './fit_line';
import { GREY, INK, WIDE } from './look';

interface QuestionCardProps {
  title: string;
  subtitle: string;
  picture: string;
  /** The point of the picture that stays in view, as CSS says it. */
  crop: string;
  /**
   * Drawn at 29px, or 34 on a wide screen, if it takes its size from the font; an icon with a size
   * of its own keeps that.
   */
  icon: ReactNode;
  iconFill: string;
  border: string;
  onTap: () => void;
  'data-testid': string;
}

/** One answer to the welcome question. */
export function QuestionCard({ title, subtitle, picture, crop, icon, ...look }: QuestionCardProps) {
  // The label joins both texts into one name, such as "Université. Licence, master, doctorat", and
  // the picture's empty alt keeps it out of what is read aloud.
  return (
    <Card
      data-testid={look['data-testid']}
      aria-label={`${title}. ${subtitle}`}
      onClick={look.onTap}
      sx={{ borderColor: look.border }}
    >
      <Picture src={picture} alt="" sx={{ objectPosition: crop }} />
      <Row>
        <IconTile sx={{ backgroundColor: look.iconFill }}>{icon}</IconTile>
        <Words>
          <strong>{title}</strong>
          <FitLine>{subtitle}</FitLine>
        </Words>
        <Chevron>
          <ChevronRightRounded />
        </Chevron>
      </Row>
    </Card>
  );
}

/**
 * Block display replaces ButtonBase's inline flex, so the picture stands above the row. The border
 * names no colour because sx gives it for each card.
 */
const Card = styled(ButtonBase)({
  display: 'block',
  width: '100%',
  overflow: 'hidden',
  border: '1.4px solid',
  borderRadius: 17,
  backgroundColor: PK.surface,
  boxShadow: '0 8px 22px #3B3FCF1A',
  textAlign: 'start',
  [WIDE]: { borderRadius: 24 },
});

/**
 * The height follows the window between two limits: 32vh is 224px in a window 700 high, stays at
 * 150 below about 469 and at 270 above about 844.
 */
const Picture = styled('img')({
  display: 'block',
  width: '100%',
  height: 121,
  objectFit: 'cover',
  [WIDE]: { height: 'clamp(150px, 32vh, 270px)' },
});

/**
 * A span, as are the boxes inside it, because a button may not contain a div in valid HTML.
 */
const Row = styled('span')({ display: 'flex', alignItems: 'center', padding: '11px 12px' });

const IconTile = styled('span')({
  display: 'grid',
  placeItems: 'center',
  flex: 'none',
  width: 51,
  height: 47,
  borderRadius: 13,
  fontSize: 29,
  '& svg': { fontSize: 'inherit' },
  [WIDE]: { width: 64, height: 60, borderRadius: 16, fontSize: 34 },
});

/**
 * Without minWidth 0 a long subtitle could not shrink below its own width and would push the
 * chevron out of the card.
 */
const Words = styled('span')({
  flex: 1,
  minWidth: 0,
  margin: '0 6px 0 12px',
  paddingLeft: 12,
  borderLeft: `1px solid ${fillc('#DDE1EC')}`,
  color: GREY,
  fontSize: 14.5,
  '& strong': {
    display: 'block',
    color: INK,
    fontSize: 22,
    fontWeight: 800,
    letterSpacing: -0.3,
    lineHeight: 1.15,
  },
  [WIDE]: { fontSize: 17, '& strong': { fontSize: 26 } },
});

const Chevron = styled('span')({
  display: 'grid',
  placeItems: 'center',
  flex: 'none',
  width: 32,
  height: 30,
  borderRadius: 9,
  backgroundColor: fillc('#EFEBFD'),
  color: fgc('#5A35E6'),
  '& svg': { fontSize: 23 },
  [WIDE]: { width: 38, height: 36, '& svg': { fontSize: 26 } },
});
