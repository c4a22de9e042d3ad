/*
 * Holds the pieces that the card and the sheet of a past word share: the tag, the text with its
 * source, and the pill buttons. They take the message as the school sent it and turn its unknown
 * fields into text with `ds`. `FavouriteButton` is the one piece with a link to stored data: it
 * reads whether the message is kept, and a touch changes the store rather than a state of its own,
 * so that hearts for the same message can agree.
 */
import Favorite from '@mui/icons-material/Favorite';
import FavoriteBorder from '@mui/icons-material/FavoriteBorder';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import type { DailyMessage } from '../../../../core/server/endpoints/word_of_the_day';
import { ds } from '../../../format/texts';
import type { Icon } from '../../../kit/icon';
import { lifeAccent, lifeInk } from '../../../shared/life/life_pieces';
import { useVieLocal } from '../../../shared/life/use_vie_local';
import type { AppState } from '../../../state/app_state';
import { fgc, linec, PK, tonec } from '../../../theme/palette';
import { mdjLook } from './mdj_look';

/** Of what was kept as a favourite. */
export const rose = tonec('#C94F67');

/** What kind of message it is. */
export function MdjTag({ message }: { message: DailyMessage }) {
  const [TypeIcon, color, backgroundColor] = mdjLook(message.type);
  return (
    <Tag style={{ color, backgroundColor }}>
      <TypeIcon />
      {ds(message.typeLabel)}
    </Tag>
  );
}

interface MdjTextProps {
  message: DailyMessage;
  size?: number;
}

/** What the message says, and who said it first. */
export function MdjText({ message: { text, quoted, source }, size = 17.5 }: MdjTextProps) {
  // `quoted` must be exactly true to add the guillemets and the attribute. Otherwise the attribute
  // is undefined, not false: React would write `data-quoted="false"`, and the `&[data-quoted]`
  // style would match that as well.
  return (
    <div>
      <Text data-testid="mdj-texte" data-quoted={quoted === true || undefined} style={{ fontSize: size }}>
        {quoted === true ? `« ${ds(text)} »` : ds(text)}
      </Text>
      {ds(source) && <Source data-testid="mdj-source">{ds(source)}</Source>}
    </div>
  );
}

interface MdjPillButtonProps {
  icon: Icon;
  label: string;
  onTap: () => void;
  color?: string;
  /** For a button that keeps something: whether it is kept. */
  filled?: boolean;
  'data-testid'?: string;
}

export function MdjPillButton(props: MdjPillButtonProps) {
  const { icon: PillIcon, label, onTap, color = lifeAccent, filled, ...keyed } = props;
  // `filled` left out means no `aria-pressed`, so the pill is a plain button; false marks a toggle
  // that is off. A filled pill has the rose icon whatever `color` says. What remains in `keyed` is
  // the test id.
  return (
    <Pill {...keyed} aria-pressed={filled} onClick={onTap}>
      <PillIcon style={{ color: filled ? rose : color }} />
      {label}
    </Pill>
  );
}

interface FavouriteButtonProps {
  app: AppState;
  message: DailyMessage;
  color?: string;
}

/** Keeps a message on this device, or lets it go. */
export function FavouriteButton({ app, message, color }: FavouriteButtonProps) {
  const { local: words, change } = useVieLocal(app);
  // Favourites are looked up by the id as text, and the toggle is given a copy of the whole
  // message, not just the id, so a kept word can be shown later without asking the school.
  const kept = words.isFavorite(String(message.id));
  return (
    <MdjPillButton
      icon={kept ? Favorite : FavoriteBorder}
      label="Favori"
      filled={kept}
      color={color}
      onTap={() => void change((store) => store.toggleFavorite({ ...message }))}
      data-testid="mdj-favori"
    />
  );
}

/**
 * The icon keeps its size while a long label wraps beside it.
 */
const Tag = styled('span')({
  display: 'inline-flex',
  alignItems: 'center',
  gap: 5,
  padding: '4px 9px',
  borderRadius: 10,
  fontSize: 12.5,
  fontWeight: 700,
  overflowWrap: 'anywhere',
  '& > svg': { flex: 'none', fontSize: 17 },
});

const Text = styled('p')({
  margin: 0,
  color: lifeInk,
  fontWeight: 500,
  lineHeight: 1.42,
  overflowWrap: 'anywhere',
  // As the school wrote it.
  whiteSpace: 'pre-line',
  '&[data-quoted]': { color: fgc('#2E2A78'), fontStyle: 'italic', fontWeight: 700 },
});

const Source = styled('p')({ margin: '8px 0 0', color: PK.sub, fontSize: 14 });

const Pill = styled(ButtonBase)({
  gap: 8,
  minHeight: 46,
  padding: '6px 14px',
  border: `1px solid ${linec('#E3DFF3')}`,
  borderRadius: 30,
  backgroundColor: PK.surface,
  color: lifeInk,
  fontSize: 16,
  fontWeight: 700,
  '& > svg': { fontSize: 22 },
});
