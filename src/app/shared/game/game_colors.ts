import { fgc, pagec, tonec } from '../../theme/palette';

/** The colours of the games. */
export const gameBg = pagec('#F4F7FC');
export const gameInk = fgc('#0F1B3D');
export const gameMuted = fgc('#5B6475');
export const gameBlue = tonec('#3B5BDB');
/** Of the duels. */
export const gameViolet = tonec('#6D4AE0');
