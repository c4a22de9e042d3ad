/** Such as above the keyboard of a phone held sideways: what stands beside a page would leave it nothing. */
export const LOW_WINDOW = '@media (max-height: 240px)';

/** A phone held sideways, with or without its keyboard: what stands beside a page takes less room. */
export const SIDEWAYS = '@media (max-height: 480px)';

/**
 * What bars leave at least to the content between them, as a style. In `ch`, which grows with the letters, as the bars
 * do. The place around scrolls where that is more than there is.
 */
export const leavingIt = (least: string) => ({
  minHeight: `min(100%, ${least})`,
  [LOW_WINDOW]: { minHeight: '100%' },
});

/** More than half of a phone, however large its letters are. */
export const homeShare = leavingIt('26ch');
