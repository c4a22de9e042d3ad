const PATIENCE = 4_000;

/** For a word to the server on which nothing here depends: it leaves, but nobody waits long for its answer. */
export function briefly(told: Promise<unknown>): Promise<void> {
  return new Promise((resolve) => {
    const enough = setTimeout(resolve, PATIENCE);
    const answered = () => {
      clearTimeout(enough);
      resolve();
    };
    told.then(answered, answered);
  });
}
