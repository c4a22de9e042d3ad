/** For a text that ends with dots where its place is too small: on one line, or after several. */
export const oneLine = { overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' } as const;

/** For letters that are part of a drawing: they keep their size when texts are enlarged. */
export const drawnText = { WebkitTextSizeAdjust: 'none' } as const;

export const fewLines = (lines: number) =>
  ({
    display: '-webkit-box',
    WebkitBoxOrient: 'vertical',
    WebkitLineClamp: lines,
    overflow: 'hidden',
  }) as const;
