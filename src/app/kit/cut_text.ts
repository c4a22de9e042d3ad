/** For a text that ends with dots where its place is too small: on one line, or after several. */
export const oneLine = { overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' } as const;

/**
 * For words that share a line with something else, where the line may wrap: as wide as what is left, and never narrower
 * than their longest one while that fits the line.
 */
export const wholeWords = {
  flex: '1 1 auto',
  width: 'min-content',
  minWidth: 'min(9em, 60%)',
  overflowWrap: 'break-word',
} as const;

/** For words that only a screen reader needs; they stand in a place that is `relative`. */
export const onlySpoken = {
  position: 'absolute',
  width: 1,
  height: 1,
  margin: 0,
  overflow: 'hidden',
  clipPath: 'inset(50%)',
} as const;

/** For letters that are part of a drawing: they keep their size when texts are enlarged. */
export const drawnText = { WebkitTextSizeAdjust: 'none' } as const;

export const fewLines = (lines: number) =>
  ({
    display: '-webkit-box',
    WebkitBoxOrient: 'vertical',
    WebkitLineClamp: lines,
    overflow: 'hidden',
  }) as const;
