import { alpha, dayNight, inkc, PK, tonec } from './palette';

/** What a state means to the reader, as a pale background and a strong foreground. */
export const StatusColors = {
  infoBg: dayNight('#EAF1FF', '#1F2D4B'),
  infoFg: dayNight('#1D4ED8', '#60A5FA'),
  surveillerBg: dayNight('#FFF4DB', '#34312D'),
  surveillerFg: dayNight('#7A5A12', '#FBBF24'),
  alerteBg: dayNight('#FDE8E8', '#342637'),
  alerteFg: dayNight('#B42318', '#F87171'),
  confirmeBg: dayNight('#E7F5EC', '#18343D'),
  confirmeFg: dayNight('#1E7A46', '#34D399'),
  neutreBg: dayNight('#EEF1F6', '#232C4D'),
} as const;

export interface Tone {
  readonly background: string;
  readonly foreground: string;
}

/** A colour on a tint of itself, for what has no tone of its own. */
export const tintedTone = (colour: string): Tone => ({
  background: alpha(colour, 0.1),
  foreground: inkc(colour),
});

/** The tone of a notice or of a pill. */
export type CalloutKind = 'aide' | 'surveiller' | 'alerte' | 'confirme';

export const calloutTones: Readonly<Record<CalloutKind, Tone>> = {
  aide: { background: StatusColors.infoBg, foreground: StatusColors.infoFg },
  surveiller: { background: StatusColors.surveillerBg, foreground: StatusColors.surveillerFg },
  alerte: { background: StatusColors.alerteBg, foreground: StatusColors.alerteFg },
  confirme: { background: StatusColors.confirmeBg, foreground: StatusColors.confirmeFg },
};

export const neutralTone: Tone = { background: StatusColors.neutreBg, foreground: tonec('#4B5563') };

/** The tone of a compact information box. */
export type InfoKind = 'info' | 'warn' | 'bad';

export const infoTones: Readonly<Record<InfoKind, Tone & { border: string; icon: string }>> = {
  info: { background: PK.brand50, border: PK.brand100, foreground: tonec('#1E3A8A'), icon: tonec('#1E3A8A') },
  warn: {
    background: tonec('#FFF8EC'),
    border: tonec('#FBE3BD'),
    foreground: tonec('#7C3A02'),
    icon: tonec('#E07B0A'),
  },
  bad: {
    background: tonec('#FEF2F2'),
    border: tonec('#F8D4D4'),
    foreground: tonec('#8F1D1D'),
    icon: tonec('#DC2626'),
  },
};
