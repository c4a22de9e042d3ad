/*
 * Lays out the choice of a profile for a narrow window. It decides nothing itself: the choice
 * screen builds the cards, hands them in as children and says what managing the profiles does. The
 * same properties go to the tablet layout, so the screen can swap one for the other.
 */
import Tune from '@mui/icons-material/Tune';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { plural } from '../../format/texts';
import { SettingsButton } from '../../kit/app_bar';
import { MBtn } from '../../kit/buttons';
import { TorquelinLogo } from '../../shared/brand';
import { WelcomeFill } from '../../shared/welcome/welcome_fill';
import { WelcomeColumn } from '../../shared/welcome/welcome_page';
import type { AppState } from '../../state/app_state';
import { PK } from '../../theme/palette';

/**
 * `count` is passed apart from the cards because these may include the one for adding a profile,
 * which must not be counted in the sentence above them.
 */
export interface ChoiceLayoutProps {
  app: AppState;
  /** How many profiles the device keeps. */
  count: number;
  onManage: () => void;
  /** Their cards. */
  children: ReactNode;
}

export function PhoneChoice({ app, count, onManage, children }: ChoiceLayoutProps) {
  return (
    <Page as="main">
      <header>
        <TorquelinLogo size={40} />
        <Brand>
          <strong>TORQUELIN</strong>
          Choisir un profil
        </Brand>
        <SettingsButton app={app} color={PK.iconInk} />
      </header>
      <WelcomeFill padding="4px 14px calc(12px + env(safe-area-inset-bottom))">
        <Title>Quel espace ouvrir ?</Title>
        <Lead>{`Cet appareil garde ${count} profil${plural(count)}. Touchez celui que vous voulez utiliser.`}</Lead>
        <Cards>{children}</Cards>
        <Foot>
          <MBtn
            ghost
            compact
            icon={Tune}
            label="Gérer les profils"
            data-testid="choice-manage"
            onTap={onManage}
          />
        </Foot>
      </WelcomeFill>
    </Page>
  );
}

/**
 * The header adds the inset at the top and the content below adds the one at the bottom, which
 * keeps the logo clear of a notch and the last button clear of the system's gesture bar.
 */
const Page = styled(WelcomeColumn)({
  '& > header': {
    display: 'flex',
    alignItems: 'center',
    gap: 10,
    flex: 'none',
    padding: 'calc(6px + env(safe-area-inset-top)) 14px 10px',
  },
});

/**
 * Takes the free width of the header, which pushes the settings button to the far edge.
 */
const Brand = styled('div')({
  flex: 1,
  color: PK.text2,
  fontSize: 12.5,
  fontWeight: 600,
  '& > strong': { display: 'block', color: PK.navy, fontSize: 15, fontWeight: 800, lineHeight: 1.15 },
});

const Title = styled('h1')({
  margin: 0,
  color: PK.ink,
  fontSize: 22,
  fontWeight: 800,
  letterSpacing: -0.2,
  lineHeight: 1.15,
});

const Lead = styled('p')({ margin: '5px 0 11px', color: PK.text2, fontSize: 13.5, lineHeight: 1.4 });

const Cards = styled('div')({ display: 'grid', gap: 11 });

const Foot = styled('footer')({ marginTop: 'auto', paddingTop: 11, textAlign: 'center' });
