/*
 * Shows the header from which a user changes profile, the profile banner, and the cards in their
 * different looks. Header and banner read one sample application, while the cards take profiles
 * directly from the same sample list.
 */
import { styled } from '@mui/material/styles';
import { AdaptiveGrid } from '../kit/layout';
import { SchoolSquare } from '../shared/brand';
import { HeaderAvatar } from '../shared/profiles/header_avatar';
import { ProfileCard } from '../shared/profiles/profile_card';
import { HeaderSpaceLabel, HeaderSwitchArea, ProfileBanner } from '../shared/profiles/profile_header';
import { SAMPLE_PROFILES, sampleApp } from './sample_app';

/**
 * With no facts given, the defaults apply: signed in, several profiles available, and 'college' as
 * the active one.
 */
const app = sampleApp();
/**
 * Taken by position: the first must remain the profile whose id is the active one, or the card
 * marked as open would contradict the application above.
 */
const [open, parked] = SAMPLE_PROFILES;
const nothing = () => {};

/** The header of a home, and the profiles that it leads to. */
export function ProfileSamples() {
  // The last card has no status and no tap handler, and passes null as trailing, to show the
  // barest form.
  return (
    <>
      <Header>
        <HeaderSwitchArea app={app}>
          <SchoolSquare letter="P" color="#0B7285" size={40} />
          <span>
            <strong>Collège Les Palmiers</strong>
            <HeaderSpaceLabel app={app} label="Espace Parent" />
          </span>
        </HeaderSwitchArea>
        <HeaderAvatar app={app} initials="AK" color="#5E46B0" />
      </Header>
      <ProfileBanner app={app} />
      <Cards>
        <AdaptiveGrid>
          <ProfileCard
            active
            profile={open!}
            status={{ text: 'Profil ouvert', warning: false }}
            onTap={nothing}
          />
          <ProfileCard
            profile={parked!}
            status={{ text: 'Mot de passe à saisir (session expirée)', warning: true }}
            onTap={nothing}
          />
          <ProfileCard
            look="large"
            profile={parked!}
            status={{ text: 'Ouvert hier à 18:04', warning: false }}
            onTap={nothing}
          />
          <ProfileCard profile={open!} trailing={null} />
        </AdaptiveGrid>
      </Cards>
    </>
  );
}

/**
 * The last selector spaces the text from the school square, and applies only to a span directly
 * inside a button.
 */
const Header = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 10,
  padding: '8px 14px',
  '& strong': { display: 'block', fontSize: 16 },
  '& button > span': { marginLeft: 10 },
});

const Cards = styled('div')({ marginTop: 14 });
