/** A window with half a small phone's room between the same margins: as on that phone with letters twice as large. */
export const ENLARGED = [196, 640] as const;

/** The words that go on in another line, which nobody reads well. */
export function cutWords(root: Element): string[] {
  const texts = document.createTreeWalker(root, NodeFilter.SHOW_TEXT);
  const place = document.createRange();
  const cut: string[] = [];
  while (texts.nextNode()) {
    const text = texts.currentNode;
    for (const { 0: word, index } of text.nodeValue!.matchAll(/\S+/g)) {
      place.setStart(text, index);
      place.setEnd(text, index + word.length);
      if (new Set([...place.getClientRects()].map(({ top }) => top)).size > 1) cut.push(word);
    }
  }
  return cut;
}
