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
    const found = await look(failure).catch(() => null);
    if (found === null) throw failure;
    return found;
  }
}
