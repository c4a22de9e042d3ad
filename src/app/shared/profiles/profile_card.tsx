/*
 * Draws a profile as a card, a large card or a row of a sheet, with its name, role, school and an
 * optional status. `ProfileCard` builds the content once and puts it in a plain box or in a
 * button, depending on `onTap`. Colours and look pass to the styles through CSS variables and data
 * attributes on the outer frame, so the frame and its content have to be changed together.
 */
import Check from '@mui/icons-material/Check';
import ChevronRight from '@mui/icons-material/ChevronRight';
import LockOutlined from '@mui/icons-material/LockOutlined';
import Schedule from '@mui/icons-material/Schedule';
import ButtonBase from '@mui/material/ButtonBase';
import { type CSSObject, styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { type AppProfile, profileSchoolName } from '../../../core/rules/profiles';
import { oneLine } from '../../kit/cut_text';
import { alpha, mixc, PK, pfill } from '../../theme/palette';
import { SchoolSquare } from '../brand';
import { profileLook } from './profile_look';
import type { ProfileStatus } from './profile_status';

interface ProfileCardProps {
  profile: AppProfile;
  status?: ProfileStatus;
  /** The profile in use. */
  active?: boolean;
  /** A card of its own, a large one for tablets, or a row of a sheet. */
  look?: 'card' | 'large' | 'sheet';
  /** In place of the mark at the end; `null` leaves nothing there. */
  trailing?: ReactNode;
  /** `false` while it can't be used. Without it the card is no control. */
  onTap?: (() => void) | false;
  'data-testid'?: string;
}

/** One profile kept on the device: a person, a role and an establishment. */
export function ProfileCard({ profile, status, active, look = 'card', ...rest }: ProfileCardProps) {
  // Taken out here so that only what is left, such as the test id, reaches the frame's element.
  const { trailing, onTap, ...keyed } = rest;
  const { name, letter, chip, color } = profileLook(profile);
  // Only an undefined `trailing` gets a default mark, a check for the active profile or else an
  // arrow. With `null` both this mark and the end of the card stay empty.
  const mark =
    trailing === undefined && (active ? <Open color={color} /> : <ChevronRight className="more" />);
  // Made of spans rather than blocks, because it may end up inside a button.
  const inside = (
    <>
      <SchoolSquare letter={letter} color={color} size={look === 'large' ? 54 : 40} />
      <Words>
        <strong>{name}</strong>
        <span className="place">
          <RoleChip label={chip} />
          <span>{profileSchoolName(profile)}</span>
        </span>
        {status && (
          <span className="status" data-warning={status.warning || undefined}>
            {status.warning ? <LockOutlined /> : <Schedule />}
            {status.text}
          </span>
        )}
      </Words>
      {mark}
    </>
  );
  // An inactive card must have no `data-active` at all, hence `undefined`: `false` would be
  // written out as text and still match `[data-active]`. `trailing` stands beside the tap area,
  // not in it, so a control there is not nested in a button and its clicks don't run `onTap`.
  return (
    <Frame
      {...keyed}
      data-look={look}
      data-active={active || undefined}
      sx={{
        '--bar': color,
        '--tint': mixc(color, 0.06),
        '--outline': mixc(color, 0.55),
        '--halo': alpha(color, 0.25),
      }}
    >
      {onTap === undefined ? (
        <Content>{inside}</Content>
      ) : (
        <TapArea disabled={!onTap} onClick={onTap || undefined}>
          {inside}
        </TapArea>
      )}
      {trailing}
    </Frame>
  );
}

/** Marks the profile in use. */
function Open({ color }: { color: string }) {
  // Its size and shape come from the `.open` rule in `content`; only the fill is set here.
  return <Check className="open" sx={{ backgroundColor: pfill(color) }} />;
}

/** The role that a profile has in its establishment. */
function RoleChip({ label }: { label: string }) {
  const color = PK.role(label);
  return <Chip sx={{ color, backgroundColor: mixc(color, 0.12) }}>{label}</Chip>;
}

/**
 * The padding counts in the 140 pixels, which leaves 124 for the text.
 */
const Chip = styled('span')({
  flex: 'none',
  boxSizing: 'border-box',
  maxWidth: 140,
  padding: '3px 8px',
  ...oneLine,
  borderRadius: 7,
  fontSize: 11.5,
  fontWeight: 700,
  lineHeight: 1.4,
});

/**
 * The relative position anchors both the coloured bar and the layer that `TapArea` stretches over
 * the card, and the hidden overflow cuts the bar to the rounded corners. The order of the rules
 * matters: the sheet look comes after the active one with equal weight, so its `boxShadow: 'none'`
 * removes the halo and an active row is tinted instead.
 */
const Frame = styled('div')({
  position: 'relative',
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  overflow: 'hidden',
  boxSizing: 'border-box',
  padding: 12,
  border: `1px solid ${PK.border}`,
  borderRadius: 16,
  backgroundColor: PK.surface,
  transition: 'background-color 200ms, border-color 200ms, box-shadow 200ms',
  '&::before': {
    content: '""',
    position: 'absolute',
    inset: '0 auto 0 0',
    width: 5,
    backgroundColor: 'var(--bar)',
  },
  '&[data-active]': { borderColor: 'var(--outline)', boxShadow: '0 0 0 2px var(--halo)' },
  '&[data-look="large"]': { padding: '22px 16px 22px 20px' },
  '&[data-look="sheet"]': {
    padding: '11px 18px 11px 20px',
    border: 0,
    borderBottom: `1px solid ${PK.border}`,
    borderRadius: 0,
    boxShadow: 'none',
    '&::before': { inset: '10px auto 10px 0', width: 4, borderRadius: '0 3px 3px 0' },
    '&[data-active]': { backgroundColor: 'var(--tint)' },
  },
});

/**
 * Shared by the plain box and the button, so a card looks the same whether or not it can be
 * touched. `minWidth: 0` lets long names shrink instead of pushing out the mark.
 */
const content: CSSObject = {
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'flex-start',
  gap: 12,
  flex: 1,
  minWidth: 0,
  textAlign: 'left',
  '& > .more': { flex: 'none', color: PK.text3, fontSize: 22 },
  '& > .open': {
    boxSizing: 'border-box',
    flex: 'none',
    width: 24,
    height: 24,
    padding: 5,
    borderRadius: '50%',
    color: '#FFFFFF',
  },
};

const Content = styled('div')(content);

/** Reaches over the whole card, under the control at its end. */
const TapArea = styled(ButtonBase)({
  ...content,
  position: 'static',
  '&::after': { content: '""', position: 'absolute', inset: 0 },
  '&.Mui-focusVisible::after': { outline: `2px solid ${PK.brand}`, outlineOffset: -3, borderRadius: 15 },
  '& ~ *': { position: 'relative' },
});

/**
 * The large look is read from the frame's `data-look`, so these sizes apply only inside it.
 */
const Words = styled('span')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'flex-start',
  gap: 3,
  flex: 1,
  minWidth: 0,
  color: PK.text2,
  fontSize: 12.5,
  lineHeight: 1.25,
  '& > strong': { color: PK.ink, fontSize: 15, fontWeight: 700, lineHeight: 1.2 },
  '& > .place': { display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: '2px 5px' },
  '& > .status': { display: 'flex', gap: 5, fontSize: 11.5, lineHeight: 1.3 },
  '& > .status:not([data-warning])': { color: PK.text3 },
  '& > .status[data-warning]': { color: PK.warn, fontWeight: 600 },
  '& > .status > svg': { flex: 'none', marginTop: 1.5, fontSize: 12 },
  '[data-look="large"] &': {
    fontSize: 14,
    '& > strong': { fontSize: 17 },
    '& > .place': { flexDirection: 'column', alignItems: 'flex-start', gap: 4 },
    '& > .status': { fontSize: 13 },
    '& > .status > svg': { fontSize: 14 },
  },
});
