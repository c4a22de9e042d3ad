/*
 * Draws one task as an icon, its words and a button. The tone picks the icon's colour, and the
 * title serves twice, as the bold line and as part of what names the button. The subtitle and the
 * tags take no room when empty. The row keeps no state: a press only calls `onAction`.
 */
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { unbroken } from '../../format/texts';
import { named } from '../../kit/buttons';
import type { Icon } from '../../kit/icon';
import { IconTile } from '../../kit/icon_tile';
import { Tag } from '../../kit/marks';
import { PK, tonec } from '../../theme/palette';
import { StatusColors } from '../../theme/status_colors';

const tones = {
  danger: StatusColors.alerteFg,
  warning: StatusColors.surveillerFg,
  violet: tonec('#7C3AED'),
  info: StatusColors.infoFg,
  brand: tonec('#4338CA'),
};

export type TodoTone = keyof typeof tones;

interface TodoRowProps {
  icon: Icon;
  tone: TodoTone;
  title: string;
  subtitle: string;
  action: string;
  onAction: () => void;
  tags?: readonly string[];
  /**
   * Reaches the page only when there is at least one tag, since the element that carries it is
   * left out otherwise.
   */
  tagsTestId?: string;
  /** At the end of the title's line. */
  trailing?: ReactNode;
  /** The first thing to do: its button stands out. */
  first?: boolean;
  actionTestId?: string;
  'data-testid'?: string;
}

/** One thing that a member of the staff has to do, with the button that leads to it. */
export function TodoRow({ icon, tone, title, subtitle, action, onAction, ...rest }: TodoRowProps) {
  // What stays in `keyed` is spread on the outer element, so a new prop must be taken out here or
  // it ends up there too.
  const { tags = [], tagsTestId, trailing, first = false, actionTestId, ...keyed } = rest;
  return (
    <Row {...keyed}>
      <IconTile icon={icon} color={tones[tone]} size={38} />
      <div>
        <div>
          <Title>
            <b>{unbroken(title)}</b>
            {trailing}
          </Title>
          {subtitle && <Subtitle>{unbroken(subtitle)}</Subtitle>}
          {tags.length > 0 && (
            <Tags data-testid={tagsTestId}>
              {tags.map((tag) => (
                <Tag key={tag} label={tag} />
              ))}
            </Tags>
          )}
        </div>
        <Button
          {...named(action, title)}
          data-testid={actionTestId}
          variant={first ? 'contained' : 'outlined'}
          onClick={onAction}
          sx={{ flex: 'none', minWidth: 48, maxWidth: '100%', minHeight: 40, padding: '0 14px' }}
        />
      </div>
    </Row>
  );
}

/**
 * The words ask for 240 pixels before they share a line with the button. With a button of 100 and
 * the gap of 12, both fit side by side from 352; below that the button wraps.
 */
const Row = styled('div')({
  display: 'flex',
  alignItems: 'flex-start',
  gap: 10,
  // The button stands at the right where there is room for it, otherwise under the words.
  '& > div': {
    display: 'flex',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: '8px 12px',
    flex: 1,
    minWidth: 0,
  },
  '& > div > div': { flex: '1 1 240px', minWidth: 0 },
});

/**
 * `minWidth: 0` lets a long title shrink and wrap, which leaves `trailing` its place at the end.
 */
const Title = styled('div')({
  display: 'flex',
  alignItems: 'baseline',
  gap: 8,
  color: PK.muted,
  fontSize: 12.5,
  '& > b': { flex: 1, minWidth: 0, color: PK.ink, fontSize: 14.5, fontWeight: 800 },
});

const Subtitle = styled('div')({ marginTop: 2, color: PK.text2, fontSize: 12.5 });

const Tags = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: '4px 6px', marginTop: 6 });
