import { isObject, parseJson, text } from '../server/readers';

/** The name and the two colours that an establishment gives to the application; colours as `#rrggbb`. */
export interface Branding {
  readonly name: string;
  readonly primary: string | null;
  readonly accent: string | null;
}

/** Until an establishment has given its own. */
export const defaultBranding: Branding = { name: 'TORQUELIN', primary: null, accent: null };

export function brandingFromJson(value: unknown): Branding | null {
  if (!isObject(value)) return null;
  return {
    name: text(value.name).trim() || defaultBranding.name,
    primary: cleanColor(value.primary),
    accent: cleanColor(value.accent),
  };
}

export function brandingFromStored(stored: string | null): Branding | null {
  return brandingFromJson(parseJson(stored));
}

export function brandingToStored({ name, primary, accent }: Branding): string {
  return JSON.stringify({ name, primary, accent });
}

/** As `#rrggbb` in lower case; null for anything else. */
export function cleanColor(value: unknown): string | null {
  const colour = text(value).trim();
  return /^#[0-9a-f]{6}$/i.test(colour) ? colour.toLowerCase() : null;
}

/** The bands and top bars. */
export const primaryColor = (branding: Branding): string => branding.primary ?? '#0F1E3D';

/** Buttons, selections, the square with the initial. */
export const accentColor = (branding: Branding): string => branding.accent ?? '#2563EB';
