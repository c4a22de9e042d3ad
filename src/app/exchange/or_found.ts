/** How long, in milliseconds, a failure may wait for what the school holds: a silent one would double its time. */
const PATIENCE = 5000;

/**
 * For a page that closes with what it sends: the school may have done what it didn't answer. After a failure `look`
 * reads what it holds, and gives nothing where it was not done; then the failure stands.
 */
export async function orFound<Answer, Found>(
  sending: Promise<Answer>,
  look: (failure: unknown) => Promise<Found | null>,
): Promise<Answer | Found> {
  try {
    return await sending;
  } catch (failure) {
    const late = new Promise<null>((resolve) => setTimeout(resolve, PATIENCE, null));
    const found = await Promise.race([look(failure), late]).catch(() => null);
    if (found === null) throw failure;
    return found;
  }
}
