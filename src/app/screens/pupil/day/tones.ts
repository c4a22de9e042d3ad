import { StatusColors } from '../../../theme/status_colors';

/** What goes well: the lesson under way, a day that is done, a grade that rises. */
export const GREEN = StatusColors.confirmeFg;
/** Behind it, at an opacity of its own in each card. */
export const GREEN_WASH = StatusColors.confirmeBg;
/** A grade that falls. */
export const AMBER = StatusColors.surveillerFg;
