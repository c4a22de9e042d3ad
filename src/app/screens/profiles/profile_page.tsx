import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { MTop2 } from '../../kit/top_bar';
import { WelcomeFill } from '../../kit/welcome/welcome_fill';
import { PK } from '../../theme/palette';

interface ProfilePageProps {
  title: string;
  subtitle: string;
  onBack: () => void;
  children: ReactNode;
}

/** A page about the profiles of the device. `margin-top: auto` on a child pushes it to the bottom. */
export function ProfilePage({ children, ...bar }: ProfilePageProps) {
  return (
    <Frame>
      <MTop2 {...bar} />
      <WelcomeFill maxWidth={560} padding="4px 14px calc(12px + env(safe-area-inset-bottom))">
        {children}
      </WelcomeFill>
    </Frame>
  );
}

const Frame = styled('main')({
  display: 'flex',
  flexDirection: 'column',
  height: '100%',
  backgroundColor: PK.bg,
});
