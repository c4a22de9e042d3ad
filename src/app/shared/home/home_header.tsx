import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { defaultBranding, primaryColor } from '../../../core/rules/branding';
import { schoolInitial } from '../../../core/rules/profiles';
import { fewLines } from '../../kit/cut_text';
import type { AppState } from '../../state/app_state';
import { inkc, PRIMARY } from '../../theme/palette';
import { SchoolSquare } from '../brand';
import { HeaderSpaceLabel, HeaderSwitchArea, ProfileBanner } from '../profiles/profile_header';

interface HomeHeaderProps {
  app: AppState;
  /** Whose space it is: "Espace Parent". */
  label: ReactNode;
  labelTestId?: string;
  /** The establishment's, where its branding has none. */
  name?: string;
  /** Buttons, then the `HeaderAvatar`. */
  children: ReactNode;
}

/** The top of a home with tabs: the establishment, the space, and the signed-in person. */
export function HomeHeader({ app, label, labelTestId, name = '', children }: HomeHeaderProps) {
  const branding = app.branding ?? defaultBranding;
  const school = branding.name || name;
  return (
    <header>
      <Row>
        <HeaderSwitchArea app={app}>
          <School>
            <SchoolSquare letter={schoolInitial(school)} color={PRIMARY} size={40} />
            <div>
              <Name sx={{ color: inkc(primaryColor(branding)) }}>{school}</Name>
              <HeaderSpaceLabel app={app} label={label} data-testid={labelTestId} />
            </div>
          </School>
        </HeaderSwitchArea>
        <Buttons>{children}</Buttons>
      </Row>
      <ProfileBanner app={app} />
    </header>
  );
}

/** Where a word of the name needs the whole line, the buttons go below. */
const Row = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 6,
  padding: 'calc(8px + env(safe-area-inset-top)) 16px 8px 12px',
  '& > :not(:last-child)': { flex: '1 1 auto', width: 'min-content', maxWidth: '100%' },
});

const Buttons = styled('div')({ display: 'flex', alignItems: 'center', gap: 6, marginLeft: 'auto' });

const School = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 10,
  minWidth: 0,
  '& > div': { flex: 1, minWidth: 0 },
});

const Name = styled('h1')({
  ...fewLines(2),
  margin: 0,
  fontSize: 17,
  fontWeight: 900,
  letterSpacing: 0.3,
  lineHeight: 1.15,
  textTransform: 'uppercase',
});
