/** The reader of PDF documents weighs more than the rest of the application: it is loaded with the first one. */
export const pdfReader = () => import('./pdf_document');

/** Puts on the device all that showing a PDF without network takes. Resolves with whether it is there. */
export async function keepPdfReader(): Promise<boolean> {
  try {
    const { loadAll } = await pdfReader();
    await loadAll();
    return true;
  } catch {
    return false;
  }
}
