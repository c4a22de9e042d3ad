import { accentColor, brandingFromStored, defaultBranding } from '../../../core/rules/branding';
import {
  type AppProfile,
  profileChipLabel,
  profileSchoolName,
  schoolInitial,
} from '../../../core/rules/profiles';

/** How a profile kept on the device shows in lists and sheets. */
interface ProfileLook {
  name: string;
  /** On the square of its establishment. */
  letter: string;
  chip: string;
  color: string;
}

export function profileLook(profile: AppProfile): ProfileLook {
  return {
    name: profile.meta.user_name ?? 'Compte',
    letter: schoolInitial(profileSchoolName(profile)),
    chip: profileChipLabel(profile),
    color: accentColor(brandingFromStored(profile.meta.branding) ?? defaultBranding),
  };
}
