/*
 * Draws a fixed chain of six links, from thought to learning, one row under the other with arrows
 * between. The table `links` sets the order, labels, icons and colours, while the `chain` object
 * supplies the text under the same names. There is no state: the output follows from `chain`
 * alone.
 */
import BackHand from '@mui/icons-material/BackHandOutlined';
import CallSplit from '@mui/icons-material/CallSplit';
import ChatBubble from '@mui/icons-material/ChatBubbleOutlineOutlined';
import FavoriteBorder from '@mui/icons-material/FavoriteBorder';
import ArrowDown from '@mui/icons-material/KeyboardArrowDown';
import Lightbulb from '@mui/icons-material/LightbulbOutlined';
import Signpost from '@mui/icons-material/SignpostOutlined';
import { styled } from '@mui/material/styles';
import { Fragment } from 'react';
import type { JsonObject } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { IconTile } from '../../../kit/icon_tile';
import { lifeMuted } from '../../../shared/life/life_pieces';
import { linec, PK, tonec } from '../../../theme/palette';

/**
 * Array order is display order, and `name` serves both as the key looked up in `chain` and as the
 * React key, so names must stay distinct and match the content.
 */
const links = [
  { name: 'pensee', label: 'Pensée ou interprétation', icon: ChatBubble, tone: tonec('#5046C8') },
  { name: 'emotion', label: 'Émotion possible', icon: FavoriteBorder, tone: tonec('#C94F67') },
  { name: 'decision', label: 'Décision', icon: Signpost, tone: tonec('#C0622B') },
  { name: 'action', label: 'Action', icon: BackHand, tone: tonec('#0F8A7E') },
  { name: 'consequence', label: 'Conséquence possible', icon: CallSplit, tone: tonec('#B0741A') },
  { name: 'apprentissage', label: 'Apprentissage', icon: Lightbulb, tone: tonec('#2F8A52') },
];

/** How a reaction goes from a thought to what is learnt of it. */
export function ReflectionChain({ chain }: { chain: JsonObject }) {
  // Nothing is filtered out: a link with an empty text keeps its row and label. The arrow comes
  // before every row but the first, which makes five arrows for six rows.
  return links.map(({ name, label, icon, tone }, place) => {
    const value = ds(chain[name]);
    return (
      <Fragment key={name}>
        {place > 0 && <Then aria-hidden />}
        <Row>
          <IconTile icon={icon} color={tone} size={36} />
          <div>
            <b>{label}</b>
            <span>{name === 'pensee' && value ? `« ${value} »` : value}</span>
          </div>
        </Row>
      </Fragment>
    );
  });
}

const Then = styled(ArrowDown)({ display: 'block', margin: '0 auto', color: lifeMuted, fontSize: 18 });

/**
 * The label is 118px wide and the text asks for at least 90px, so with the 10px gap they share a
 * line from 218px of room. `min-content` raises that when a single word is wider: a word of 140px
 * needs 268px, and below that the text wraps under its label.
 */
const Row = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 10,
  padding: 10,
  border: `1px solid ${linec('#EDE6DA')}`,
  borderRadius: 14,
  backgroundColor: PK.surface,
  fontSize: 14.5,
  // Side by side, unless a word would be cut.
  '& > div': {
    display: 'flex',
    flexWrap: 'wrap',
    alignItems: 'center',
    flex: 1,
    gap: '4px 10px',
    minWidth: 0,
  },
  '& > div > *': { minWidth: 'min-content', overflowWrap: 'break-word' },
  '& b': { width: 118, fontSize: 13.5, fontWeight: 800, lineHeight: 1.25 },
  '& > div > span': { flex: '1 1 90px' },
});
