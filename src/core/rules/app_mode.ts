/**
 * The role of the device and of its session: a gate device, any staff member, a family (in a university, a
 * guarantor or payer), a pupil or student. Stored by name.
 */
export const APP_MODES = ['portail', 'enseignant', 'parent', 'eleve'] as const;
export type AppMode = (typeof APP_MODES)[number];

export function appMode(name: string | null): AppMode | null {
  return APP_MODES.find((mode) => mode === name) ?? null;
}
