import { type AppProfile, profileChipLabel, profileSchoolName } from '../../core/rules/profiles';

const SHOWN = 6_000;

/** What is said for a moment of the profile that has just been opened. */
export interface ProfileSnack {
  text: string;
  chip: string | null;
  school: string | null;
  openedId: string | null;
  /** The profile to go back to. */
  previousId: string | null;
  until: number;
}

export function openedSnack(opened: AppProfile, previousId: string): ProfileSnack {
  return {
    text: 'Profil ouvert : ',
    chip: profileChipLabel(opened),
    school: profileSchoolName(opened),
    openedId: opened.id,
    previousId,
    until: Date.now() + SHOWN,
  };
}

/** An account that was added a second time. */
export function knownSnack(openedId: string | null): ProfileSnack {
  return {
    text: 'Ce profil était déjà sur l’appareil : il est ouvert, aucun doublon n’a été créé.',
    chip: null,
    school: null,
    openedId,
    previousId: null,
    until: Date.now() + SHOWN,
  };
}
