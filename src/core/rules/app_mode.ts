/**
 * The role of the device and of its session: a gate device, any staff member, a family (in a university, a
 * guarantor or payer), a pupil or student. Stored by name.
 */
export const APP_MODES = ['portail', 'enseignant', 'parent', 'eleve'] as const;
export type AppMode = (typeof APP_MODES)[number];

export function appMode(name: string | null): AppMode | null {
  return APP_MODES.find((mode) => mode === name) ?? null;
}

/** What someone who uses the application this way is, at a school or at a university. */
export function modeLabel(mode: AppMode, academy: boolean): string {
  if (mode === 'eleve') return academy ? 'Étudiant' : 'Élève';
  if (mode === 'parent') return academy ? 'Garant ou payeur' : 'Parent';
  return mode === 'enseignant' ? 'Enseignant' : 'Pointage portail';
}

/**
 * Who signs in on the ordinary page, in the order in which they are offered. Once the usual roles were refused, a
 * university lets its few guarantors choose theirs.
 */
export function personalModes(academy: boolean, refused = false): readonly Exclude<AppMode, 'portail'>[] {
  if (!academy) return ['parent', 'enseignant', 'eleve'];
  return refused ? ['eleve', 'enseignant', 'parent'] : ['eleve', 'enseignant'];
}
