/**
 * Totals and averages lists of numbers.
 */
export const sum = (values: number[]): number => values.reduce((total, value) => total + value, 0);

/**
 * An empty list gives NaN (0 / 0).
 */
export const mean = (values: number[]): number => sum(values) / values.length;
