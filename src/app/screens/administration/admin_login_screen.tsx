/*
 * Draws the whole administration sign-in page, in the colours of the located establishment. The
 * hook useAdminSignIn owns the form and the ways out, and this screen passes them to the card and
 * to the link at the bottom. It has two modes: pushed over another page, with a back button, or
 * bound to the device, when it refreshes the page description and takes account of the user name
 * remembered here.
 */
import ArrowBack from '@mui/icons-material/ArrowBack';
import GppGoodOutlined from '@mui/icons-material/GppGoodOutlined';
import LockOutlined from '@mui/icons-material/LockOutlined';
import ButtonBase from '@mui/material/ButtonBase';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import { useEffect } from 'react';
import { usePage } from '../../navigation/navigator';
import { WelcomeFill } from '../../shared/welcome/welcome_fill';
import type { LocatedAdminPage } from '../../state/admin_pages';
import type { AppState } from '../../state/app_state';
import { blend, solidc } from '../../theme/palette';
import { useObservable } from '../../use_observable';
import { adminBackdrop } from './admin_backdrop';
import { AdminIdentity } from './admin_identity';
import { AdminSignInCard } from './admin_sign_in_card';
import { useAdminSignIn } from './use_admin_sign_in';

interface AdminLoginScreenProps {
  app: AppState;
  located: LocatedAdminPage;
  /** Opened over another page; otherwise the device is bound to this one, and it comes first. */
  pushed?: boolean;
  /**
   * Fills in the form beforehand. Left empty, a bound page falls back to the remembered name,
   * while a pushed one starts blank.
   */
  username?: string;
}

/** Where the head and the staff of one establishment sign in, in its colours. */
export function AdminLoginScreen({ app, located, pushed = false, username = '' }: AdminLoginScreenProps) {
  // The remembered name and the sign-out reason are read from the app while drawing, not kept in
  // state, so the screen must be drawn again when the app changes.
  useObservable(app);
  const entry = usePage();
  const { form, submit, forgot, leave } = useAdminSignIn(app, located, pushed, username);
  useEffect(() => {
    // A pushed page is drawn from what it was given, without this refresh. The promise isn't
    // awaited: the page is usable in the meantime.
    if (!pushed) void app.adminPages.refresh();
  }, [app, pushed]);

  const { page } = located;
  const academy = page.edition === 'ACADEMY';
  // True on a bound page with a non-empty remembered name. On a pushed page it is false whatever
  // the session says, so the card receives no sign-out reason there.
  const known = !pushed && Boolean(app.meta('username'));

  // The maximum width of 516 is 480 plus the 18 px of padding on the left and on the right. The
  // card counts a name as given if it is remembered or was passed in, which puts the focus on the
  // password.
  return (
    <Page style={{ background: adminBackdrop(solidc(page.primary), page.accent) }}>
      <WelcomeFill maxWidth={480 + 36} padding="12px 18px 18px">
        <Top>
          {pushed && (
            <Tooltip title="Retour">
              <IconButton
                edge="start"
                color="inherit"
                data-testid="admin-back"
                onClick={() => void entry.back()}
              >
                <ArrowBack />
              </IconButton>
            </Tooltip>
          )}
          <span>
            <LockOutlined />
            Accès réservé à l’administration
          </span>
        </Top>
        <AdminIdentity app={app} located={located} />
        <Kicker>ESPACE ADMINISTRATION</Kicker>
        <AdminSignInCard
          page={page}
          form={form}
          named={known || username !== ''}
          signedOut={known ? app.session.signOutReason : null}
          onSubmit={submit}
          onForgot={forgot}
        />
        <Recorded>
          <GppGoodOutlined sx={{ color: blend(page.accent, 0.5, '#FFFFFF') }} />
          Chaque connexion est enregistrée
        </Recorded>
        <UsualPage data-testid="admin-usual-page" disabled={form.busy} onClick={leave}>
          {academy ? 'Enseignant, étudiant ou parent ?' : 'Enseignant, parent ou élève ?'}
          <strong>Utilisez la page habituelle ou l’application.</strong>
        </UsualPage>
      </WelcomeFill>
    </Page>
  );
}

const Page = styled('main')({ display: 'flex', flexDirection: 'column', height: '100%', color: '#FFFFFF' });

/**
 * The minimum height keeps the row from shrinking when there is no back button, so what follows
 * starts at the same place in both modes.
 */
const Top = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 4,
  minHeight: 48,
  marginBottom: 14,
  '& > span': {
    display: 'flex',
    alignItems: 'center',
    gap: 6,
    padding: '6px 12px',
    borderRadius: 20,
    backgroundColor: 'rgba(255, 255, 255, 0.14)',
    fontSize: 12.5,
    fontWeight: 600,
    '& svg': { fontSize: 15 },
  },
});

const Kicker = styled('p')({
  margin: '22px 0 10px',
  fontSize: 11.5,
  fontWeight: 700,
  letterSpacing: '0.14em',
});

const Recorded = styled('p')({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  gap: 6,
  margin: '14px 0',
  fontSize: 12.5,
  '& svg': { fontSize: 17 },
});

const UsualPage = styled(ButtonBase)({
  flexDirection: 'column',
  alignSelf: 'center',
  marginTop: 'auto',
  padding: 8,
  borderRadius: 8,
  fontSize: 13,
  lineHeight: 1.45,
});
