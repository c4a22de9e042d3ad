import { fgc, fillc } from '../../../theme/palette';

export const amber = { foreground: fgc('#7C3A02'), background: fillc('#FFF3D6') };
export const green = { foreground: fgc('#15803D'), background: fillc('#DCFCE7') };
export const grey = { foreground: fgc('#475569'), background: fillc('#EEF1F7') };
