/** For reads that leave together. Of several failures the first in this order speaks, whichever came first. */
export async function together<T extends readonly unknown[]>(
  ...reads: { [K in keyof T]: Promise<T[K]> }
): Promise<T> {
  // Whatever fails after that has nobody left to tell.
  for (const read of reads) read.catch(() => {});
  const answers: unknown[] = [];
  for (const read of reads) answers.push(await read);
  return answers as unknown as T;
}
