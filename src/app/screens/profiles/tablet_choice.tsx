/*
 * Lays out the choice of a profile on a wide screen: a welcome panel on the left, the cards and
 * the button for managing profiles on the right. It decides nothing: the cards come ready as
 * children, and the number of profiles and what the button does come from the caller.
 */
import Tune from '@mui/icons-material/Tune';
import VerifiedUserOutlined from '@mui/icons-material/VerifiedUserOutlined';
import { styled } from '@mui/material/styles';
import { plural } from '../../format/texts';
import { MBtn } from '../../kit/buttons';
import { TorquelinLogo } from '../../shared/brand';
import { WelcomeFill } from '../../shared/welcome/welcome_fill';
import { fgc, fillc, PK } from '../../theme/palette';
import type { ChoiceLayoutProps } from './phone_choice';

/**
 * Shares its props with the phone layout, apart from the app, which this one doesn't need.
 */
export function TabletChoice({ count, onManage, children }: Omit<ChoiceLayoutProps, 'app'>) {
  // The cards stand two in a row from 516px of room, which is 250 + 16 + 250. At 600px each takes
  // half less 8px, so 292px, and a third never fits beside them. Below 516px there is one in a
  // row.
  return (
    <Page>
      <Welcome>
        <WelcomeFill padding="46px 40px">
          <Brand>
            <TorquelinLogo size={48} />
            TORQUELIN
          </Brand>
          <h1>
            Bonjour !
            <br />
            Quel espace ouvrir ?
          </h1>
          <p>
            Chaque profil associe une personne, un rôle et un établissement. Vous passez de l’un à l’autre
            sans retaper votre mot de passe.
          </p>
          <aside>
            <VerifiedUserOutlined />
            Chaque profil garde sa propre connexion : un profil ne voit jamais les données d’un autre.
          </aside>
        </WelcomeFill>
      </Welcome>
      <WelcomeFill padding="46px 44px">
        <Title>Profils de cet appareil</Title>
        <Lead>{`${count} profil${plural(count)} · touchez une carte pour l’ouvrir`}</Lead>
        <Cards>{children}</Cards>
        <Foot>
          <MBtn
            secondary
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
 * Fills the height it is given, so that both columns reach the bottom.
 */
const Page = styled('main')({ display: 'flex', height: '100%', backgroundColor: PK.bg });

/**
 * Keeps its 380px whatever the width of the screen; the column of cards takes what is left. The
 * note at the end has an automatic top margin, which moves it to the bottom when there is height
 * to spare. Its background is white at about 8% opacity (hex 14 is 20 of 255), so the gradient
 * shows through.
 */
const Welcome = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  flex: 'none',
  width: 380,
  background: `linear-gradient(170deg, ${PK.navyFill}, ${fillc('#1E3A8A')})`,
  color: '#FFFFFF',
  '& h1': { margin: '44px 0 0', fontSize: 32, fontWeight: 800, lineHeight: 1.12 },
  '& p': { margin: '18px 0', color: fgc('#C9D6EE'), fontSize: 16, lineHeight: 1.5 },
  '& aside': {
    display: 'flex',
    alignItems: 'flex-start',
    gap: 10,
    marginTop: 'auto',
    padding: 16,
    borderRadius: 16,
    backgroundColor: '#FFFFFF14',
    color: fgc('#DBE5F5'),
    fontSize: 14,
    lineHeight: 1.45,
  },
  '& aside > svg': { flex: 'none', color: fgc('#93C5FD'), fontSize: 20 },
});

const Brand = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  fontSize: 22,
  fontWeight: 700,
  letterSpacing: 0.66,
});

const Title = styled('h2')({ margin: 0, color: PK.ink, fontSize: 24, fontWeight: 800 });

const Lead = styled('p')({ margin: '8px 0 18px', color: PK.text2, fontSize: 15 });

/** Two in a row, as high as each other; one where two would be too narrow to read. */
const Cards = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'repeat(auto-fit, minmax(max(250px, 50% - 8px), 1fr))',
  gap: 16,
});

/**
 * The automatic margin takes up the free height above the button; the padding keeps 18px from the
 * cards when there is none.
 */
const Foot = styled('footer')({ marginTop: 'auto', paddingTop: 18, textAlign: 'right' });
