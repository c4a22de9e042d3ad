/*
 * Draws the card of one message: stripe, title, tag, text, an optional link and the buttons. It
 * keeps no state of its own; drawing another word, opening the card and following the link are
 * handed to the callbacks, and only the favourite goes through `app`. The period in `word` chooses
 * both the colours and the line under the title. Touch depends on layering: the title's button
 * spreads over the whole card, and the row of buttons must come after it and be positioned to stay
 * reachable.
 */
import Sync from '@mui/icons-material/Sync';
import Sun from '@mui/icons-material/WbSunny';
import { styled } from '@mui/material/styles';
import type { DailyMessage, WordOfTheDay } from '../../../../core/server/endpoints/word_of_the_day';
import { isObject, object } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { lifeInk, lifeMuted } from '../../../shared/life/life_pieces';
import type { AppState } from '../../../state/app_state';
import { bodyColors } from './body_colors';
import { MdjLink, type WordLink } from './mdj_link';
import { FavouriteButton, MdjPillButton, MdjTag, MdjText } from './message_parts';

interface MdjCardBodyProps {
  app: AppState;
  /** Of a pupil, not of a student. */
  school: boolean;
  word: WordOfTheDay;
  message: DailyMessage;
  /** As the page shows it. */
  large?: boolean;
  /**
   * Called by the button for another message, which shows only while `word.extraAvailable` is
   * exactly true.
   */
  onOther: () => void;
  /** What a touch on the card opens. */
  onTap?: () => void;
  /**
   * Without this the link is left out altogether, even if the message has one.
   */
  onLink?: (link: WordLink) => void;
}

/** The word of the day, with what can be done with it. */
export function MdjCardBody({ app, school, word, message, large = false, ...actions }: MdjCardBodyProps) {
  const { onOther, onTap, onLink } = actions;
  const period = object<{ kind?: unknown; label?: unknown }>(word.period);
  // Only this exact kind changes the card: a student's gets the examination stripe, and the small
  // line shows the period's label instead of Aujourd’hui. For a pupil the line changes but the
  // colours do not.
  const examinations = period.kind === 'examens';
  const { accent, sun, ...colors } = bodyColors(school, examinations);
  return (
    <Card data-testid="mdj-carte" data-today style={{ borderColor: colors.border, background: colors.card }}>
      <Stripe style={{ background: colors.stripe }} />
      <Head>
        <Tile style={{ color: sun, background: colors.tile }}>
          <Sun />
        </Tile>
        <div>
          <h2>{onTap ? <Open onClick={onTap}>Le mot du jour</Open> : 'Le mot du jour'}</h2>
          <small>{examinations ? ds(period.label) : 'Aujourd’hui'}</small>
        </div>
        <MdjTag message={message} />
      </Head>
      <MdjText message={message} size={large ? 19 : 17} />
      {onLink && isObject<WordLink>(message.link) && <MdjLink link={message.link} onTap={onLink} />}
      <Pills>
        <FavouriteButton app={app} message={message} color={accent} />
        {word.extraAvailable === true && (
          <MdjPillButton
            icon={Sync}
            label="Autre message"
            color={accent}
            onTap={onOther}
            data-testid="mdj-autre"
          />
        )}
      </Pills>
    </Card>
  );
}

/**
 * `position: relative` makes the card the frame for both the stripe and the stretched area of
 * `Open`; without it they would be placed against some outer element. The radius of 22 less the
 * border of 1 gives the 21 used in `Open`, so its focus outline follows the inner corner.
 */
const Card = styled('section')({
  position: 'relative',
  display: 'grid',
  gap: 14,
  padding: '16px 16px 16px 20px',
  overflow: 'hidden',
  border: '1px solid',
  borderRadius: 22,
});

const Stripe = styled('span')({
  position: 'absolute',
  top: 18,
  bottom: 18,
  left: 0,
  width: 5,
  borderRadius: '0 5px 5px 0',
});

/**
 * The title starts from 7em and grows into the free width. Where icon, title and tag do not fit
 * side by side, the tag is the first to wrap to a new line.
 */
const Head = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '8px 12px',
  '& > div': { flex: '1 1 7em' },
  '& h2': { margin: 0, color: lifeInk, fontSize: 17, fontWeight: 800, lineHeight: 1.25 },
  '& small': { display: 'block', color: lifeMuted, fontSize: 13, fontWeight: 600 },
});

const Tile = styled('span')({
  display: 'grid',
  placeItems: 'center',
  flex: 'none',
  width: 44,
  height: 44,
  borderRadius: 13,
});

/** Reaches over the whole card; the buttons lie on top of it. */
const Open = styled('button')({
  padding: 0,
  border: 'none',
  background: 'none',
  color: 'inherit',
  font: 'inherit',
  textAlign: 'left',
  cursor: 'pointer',
  '&::after': { content: '""', position: 'absolute', inset: 0, borderRadius: 21 },
  '&:focus-visible': { outline: 'none' },
  '&:focus-visible::after': { outline: '3px solid currentColor', outlineOffset: -3 },
});

/**
 * Being positioned and later in the document than `Open`, this row is painted above its stretched
 * area, so the buttons get their own touches. Touches in the gaps fall through to the card.
 */
const Pills = styled('div')({
  position: 'relative',
  display: 'flex',
  flexWrap: 'wrap',
  gap: 10,
  // Between the buttons the card is touched.
  pointerEvents: 'none',
  '& > *': { pointerEvents: 'auto' },
});
