/*
 * Draws the small parts that the pages of the games are put together from: buttons, sections,
 * cards, progress bars and notices. They keep no state; what they show and what a tap does comes
 * in through their props. `GameBox` and `GameCard` share the look of `Card`, so a change to that
 * style reaches both. Colours go through the helpers of the palette, except for plain white on
 * filled grounds.
 */
import Info from '@mui/icons-material/InfoOutlined';
import VerifiedUser from '@mui/icons-material/VerifiedUserOutlined';
import Button from '@mui/material/Button';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import type { CSSProperties, ReactNode } from 'react';
import { object, text } from '../../../core/server/readers';
import type { Icon } from '../../kit/icon';
import { IconTile } from '../../kit/icon_tile';
import { InitialsDisc } from '../../kit/initials_disc';
import { Tag } from '../../kit/marks';
import { alpha, fgc, fillc, PK, solidc, tonec } from '../../theme/palette';
import { gameBlue, gameInk, gameMuted } from './game_colors';

interface BigButtonProps {
  label: string;
  /** Without it the button is inert. */
  onTap?: (() => void) | null | false;
  /** The answer to a tap is awaited: the button shows it, and can't be pressed again. */
  busy?: boolean;
  icon?: Icon;
  trailing?: Icon;
  color?: string;
  outlined?: boolean;
  'data-testid'?: string;
}

/** The main button of a page of the games. */
export function BigButton(props: BigButtonProps) {
  // Every prop with a meaning here is taken out by name, in two goes, so that what is left in
  // `keyed` can be spread on the Material button without reaching it as an unknown attribute.
  const { label, onTap, busy, icon: Leading, trailing: Trailing, ...look } = props;
  const { color = gameBlue, outlined = false, ...keyed } = look;
  // `color` is the ground of a filled button, but the words and the half-transparent border of an
  // outlined one.
  const colours = outlined
    ? { borderColor: alpha(color, 0.5), color }
    : { backgroundColor: solidc(color), color: '#FFFFFF' };
  // Callers may write `ready && action`, as null and false count as no action. Without an action
  // the colours are left out, so the button keeps its disabled look. A loading button is disabled
  // by Material too, which is why the colours are set again for that state, with the label
  // transparent under the indicator.
  return (
    <Button
      {...keyed}
      fullWidth
      variant={outlined ? 'outlined' : 'contained'}
      startIcon={Leading && <Leading />}
      endIcon={Trailing && <Trailing />}
      loading={busy}
      disabled={!onTap}
      onClick={onTap || undefined}
      sx={{
        ...{ minHeight: 56, borderRadius: '16px', fontSize: 16, fontWeight: 700, ...(onTap && colours) },
        // Of its own colour while it waits too.
        '&&.MuiButton-loading': { ...colours, color: 'transparent' },
        '&& .MuiButton-loadingIndicator': { color: colours.color },
      }}
    >
      {label}
    </Button>
  );
}

interface GameBoxProps {
  icon: Icon;
  title: string;
  /**
   * Goes by `under` inside the component, because `text` is already the reader imported above.
   */
  text?: string;
  tone?: string;
  trailing?: ReactNode;
  children: ReactNode;
  style?: CSSProperties;
  'data-testid'?: string;
}

/** A section of a page of the games. */
export function GameBox({
  icon,
  title,
  text: under,
  tone = gameBlue,
  trailing,
  children,
  ...keyed
}: GameBoxProps) {
  // What is left in `keyed`, the style and the test id, goes on the outer box.
  return (
    <Box {...keyed}>
      <header>
        <IconTile icon={icon} color={tone} size={40} />
        <div>
          <h2>{title}</h2>
          {under && <small>{under}</small>}
        </div>
        {trailing}
      </header>
      {children}
    </Box>
  );
}

/** One thing among others; tappable as a whole with an action. */
export function GameCard({
  children,
  onTap,
  ...keyed
}: {
  children: ReactNode;
  onTap?: () => void;
  style?: CSSProperties;
  'data-testid'?: string;
}) {
  // Without an action `as` is undefined and the card stays a plain `div`. With one it becomes a
  // real button, which the keyboard can reach.
  return (
    <Card {...keyed} as={onTap && ButtonBase} onClick={onTap}>
      {children}
    </Card>
  );
}

const indigo = { background: fillc('#EEF0FF'), foreground: fgc('#4338CA') };

export const GameChip = ({ label }: { label: string }) => <Tag label={label} tone={indigo} />;

/** A player, by initials. */
export const PlayerDisc = ({ color, ...disc }: { initials: string; size: number; color: string }) => (
  <InitialsDisc {...disc} color="#FFFFFF" background={solidc(color)} />
);

/** How far a play is: so many done, then the one under way. */
export function GameSteps({ done, total }: { done: number; total: number }) {
  // With 2 done of 5, places 0 and 1 are done, 2 is under way, and 3 and 4 stay plain. At 5 of 5
  // no bar is under way. The label stops at the total if `done` goes past it, and a negative total
  // draws no bar.
  return (
    <Steps role="img" aria-label={`${Math.min(done, total)} sur ${total}`}>
      {Array.from({ length: Math.max(0, total) }, (_, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a step is its place.
        <span key={place} data-state={place < done ? 'done' : place === done ? 'now' : undefined} />
      ))}
    </Steps>
  );
}

/** What the points of the games are not. */
export function GameOnly() {
  return (
    <Notice>
      <Info />
      Points de jeu seulement : sans effet sur le dossier universitaire ni les crédits.
    </Notice>
  );
}

/** What a theme asks to be careful with, and where to ask more. */
export function CautionBanner({ caution }: { caution: unknown }) {
  // The caution comes in as unknown, so each part is read with `text` before it shows; its own
  // `text` is renamed to leave that reader usable.
  const {
    text: words,
    context,
    whereToAsk,
  } = object<{ text?: unknown; context?: unknown; whereToAsk?: unknown }>(caution);
  // Where this is empty, the heading ends after its first words, without the separator.
  const about = text(context);
  return (
    <Caution data-testid="defis-precaution">
      <VerifiedUser />
      <div>
        <b>{`Information générale${about && ` · contexte : ${about}`}`}</b>
        <p>{text(words)}</p>
        {text(whereToAsk) && <p>{text(whereToAsk)}</p>}
      </div>
    </Caution>
  );
}

/**
 * These margins hold where the title stands alone: `GameStack` sets those above and below its
 * children to zero.
 */
export const GameTitle = styled('h2')({
  margin: '14px 0 8px',
  color: gameInk,
  fontSize: 17,
  fontWeight: 800,
});

/**
 * The card may be drawn as a `ButtonBase`, which is an inline flex box with centred content. The
 * display, width and alignment here make both forms look the same, and the box sizing keeps
 * padding and border within the width.
 */
const Card = styled('div')({
  display: 'block',
  boxSizing: 'border-box',
  width: '100%',
  padding: 14,
  border: `1px solid ${PK.line}`,
  borderRadius: 18,
  backgroundColor: PK.surface,
  textAlign: 'left',
});

/**
 * The words ask for at least 150 pixels beside the icon; where there is less room, the header
 * wraps rather than squeeze them.
 */
const Box = styled(Card)({
  '& > header': {
    display: 'flex',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: '6px 10px',
    marginBottom: 10,
  },
  '& > header > div': { flex: '1 1 150px', minWidth: 0 },
  '& h2': { margin: 0, color: gameInk, fontSize: 16 },
  '& small': { color: gameMuted, fontSize: 13 },
});

/**
 * The bars share the width equally, whatever their number.
 */
const Steps = styled('div')({
  display: 'flex',
  gap: 4,
  '& > span': { flex: 1, height: 6, borderRadius: 3, backgroundColor: PK.surface3 },
  '& > [data-state=done]': { backgroundColor: gameBlue },
  '& > [data-state=now]': { backgroundColor: tonec('#C7D2FE') },
});

const Notice = styled('p')({
  display: 'flex',
  gap: 8,
  margin: '12px 0',
  padding: 12,
  border: `1px solid ${PK.line}`,
  borderRadius: 14,
  color: gameMuted,
  fontSize: 13,
});

const Caution = styled('div')({
  display: 'flex',
  gap: 10,
  padding: 12,
  borderRadius: 14,
  backgroundColor: fillc('#E7F5EC'),
  color: fgc('#1E7A46'),
  fontSize: 13.5,
  '& p': { margin: '4px 0 0' },
});
