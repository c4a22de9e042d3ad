/*
 * Draws the sheet in which a person picks another profile kept on the device, adds one, or goes on
 * to manage them. It changes nothing itself: a tap closes the page with a ProfileChoice, and the
 * code that opened the sheet acts on it. The session flags come in already read, so the status of
 * each card is worked out while drawing, without waiting.
 */
import AddCircleOutline from '@mui/icons-material/AddCircleOutlineOutlined';
import ChevronRight from '@mui/icons-material/ChevronRight';
import Tune from '@mui/icons-material/Tune';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { type AppProfile, sortedProfiles } from '../../../core/rules/profiles';
import { SheetFrame } from '../../kit/dialogs/dialog_frames';
import { usePage } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { PK } from '../../theme/palette';
import { ProfileCard } from './profile_card';
import type { ProfileSessions } from './profile_sessions';
import { sheetStatus } from './profile_status';

/** A profile to open, or what else the person wants to do. */
export type ProfileChoice = AppProfile | 'add' | 'manage';

/** Closes with the choice; with nothing when the person stays where they are. */
export function ProfileSheet({ app, sessions }: { app: AppState; sessions: ProfileSessions }) {
  const page = usePage<ProfileChoice>();
  const { list, activeId } = app.profiles;
  // One instant serves all the cards, so their statuses are worded against the same time.
  const now = new Date();
  return (
    <SheetFrame title="Changer de profil" data-testid="profile-sheet">
      <Lead>Vous restez connecté à chaque profil : aucun mot de passe à retaper.</Lead>
      <Rows>
        {sortedProfiles(list, activeId).map((profile) => {
          // Tapping the open profile closes with undefined, which the opener takes as no choice,
          // so no switch to itself is started. For another profile, an identifier missing from
          // `sessions` gives undefined, and sheetStatus then warns of an expired session just as
          // it does for false.
          const active = profile.id === activeId;
          return (
            <ProfileCard
              key={profile.id}
              data-testid={`sheet-profile-${profile.id}`}
              look="sheet"
              profile={profile}
              active={active}
              status={sheetStatus(profile, { active, signedIn: sessions[profile.id], now })}
              onTap={() => page.close(active ? undefined : profile)}
            />
          );
        })}
        <Row data-testid="sheet-add" data-accent onClick={() => page.close('add')}>
          <AddCircleOutline />
          <span>Ajouter un profil</span>
        </Row>
        <Row data-testid="sheet-manage" onClick={() => page.close('manage')}>
          <Tune />
          <span>Gérer les profils</span>
          <ChevronRight />
        </Row>
      </Rows>
    </SheetFrame>
  );
}

const Lead = styled('p')({ margin: '2px 0 8px', color: PK.text3, fontSize: 12.5, lineHeight: 1.4 });

/** From one edge of the sheet to the other. */
const Rows = styled('div')({ margin: '0 -18px' });

/**
 * The 18px of side padding make up for the -18px margin of Rows: borders run from edge to edge
 * while the text stays in line with the rest of the sheet. An accented row colours only its label,
 * since the icon has a colour of its own.
 */
const Row = styled(ButtonBase)({
  display: 'flex',
  gap: 11,
  width: '100%',
  padding: '12px 18px',
  color: PK.ink,
  fontSize: 14,
  fontWeight: 700,
  textAlign: 'left',
  '& > svg': { flex: 'none', color: PK.text3, fontSize: 18 },
  '& > span': { flex: 1 },
  '&[data-accent]': { color: PK.brand600 },
  '&:not(:last-child)': { borderBottom: `1px solid ${PK.border}` },
});
