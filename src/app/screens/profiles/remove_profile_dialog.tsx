/*
 * Asks for consent before a profile is removed, and removes nothing itself. It shows the card of
 * the profile concerned and what the removal erases or leaves, then closes its page with the
 * answer, which the caller awaits and acts on.
 */
import DeleteOutline from '@mui/icons-material/DeleteOutlineOutlined';
import PersonRemove from '@mui/icons-material/PersonRemoveOutlined';
import { styled } from '@mui/material/styles';
import type { AppProfile } from '../../../core/rules/profiles';
import { MBtn } from '../../kit/buttons';
import { usePage } from '../../navigation/navigator';
import { ProfileCard } from '../../shared/profiles/profile_card';
import { fgc, fillc, PK } from '../../theme/palette';

/** Closes with true when the person agrees to what a removal means. */
export function RemoveProfileDialog({ profile }: { profile: AppProfile }) {
  // The type is that of the answer given to close(). The red button closes with true, Annuler with
  // no value, so a caller must treat undefined as a no.
  const page = usePage<boolean>();
  return (
    <Dialog data-testid="profile-remove-dialog">
      <header>
        <PersonRemove />
        <h2 id={page.id}>Retirer ce profil de l’appareil ?</h2>
      </header>
      <ProfileCard profile={profile} trailing={null} />
      <ul>
        <li>Ce profil est déconnecté de cet appareil.</li>
        <li>Ses données gardées sur l’appareil sont effacées.</li>
        <li>
          Votre compte et vos données dans l’établissement ne changent pas : vous pourrez l’ajouter à nouveau.
        </li>
      </ul>
      <footer>
        <MBtn ghost label="Annuler" data-testid="profile-remove-cancel" onTap={() => page.close()} />
        <MBtn
          label="Retirer le profil"
          icon={DeleteOutline}
          color="#B8322A"
          data-testid="profile-remove-ok"
          onTap={() => page.close(true)}
        />
      </footer>
    </Dialog>
  );
}

/**
 * The header, the list and the footer are matched as direct children, so that these rules don't
 * reach into the profile card between them; the rule for h2 applies at any depth. The footer
 * wraps, which puts the buttons on two lines where they don't fit side by side.
 */
const Dialog = styled('div')({
  padding: '18px 18px 14px',
  '& > header': { display: 'flex', alignItems: 'center', gap: 10, marginBottom: 10 },
  '& > header > svg': {
    boxSizing: 'border-box',
    flex: 'none',
    width: 44,
    height: 44,
    padding: 10,
    borderRadius: '50%',
    backgroundColor: fillc('#FDE8E8'),
    color: fgc('#C62828'),
  },
  '& h2': { margin: 0, color: PK.ink, fontSize: 18, fontWeight: 800, lineHeight: 1.2 },
  '& > ul': {
    margin: '10px 0 14px',
    padding: '0 0 0 18px',
    color: PK.text2,
    fontSize: 12.5,
    lineHeight: 1.45,
  },
  '& > footer': { display: 'flex', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8 },
});
