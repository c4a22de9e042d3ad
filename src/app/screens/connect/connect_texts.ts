/** The words of the connect page, for a school, a university, or a device that will read badges at the gate. */
export function connectTexts(academy: boolean, deviceMode: boolean) {
  // Device mode outweighs the university: with both set, the texts speak of an establishment.
  const university = academy && !deviceMode;
  // Opens sentences below, hence the capital.
  const place = university ? 'Votre université' : 'Votre établissement';
  // Both layouts use `kicker` and `title`. The narrow one adds `lead`, the wide one `promise` and
  // `question`, while `qrCode` and `code` are the subtitles of the cards.
  return {
    kicker: deviceMode ? 'APPAREIL DE L’ÉTABLISSEMENT' : 'DERNIÈRE ÉTAPE',
    title: deviceMode ? 'Enregistrer un appareil de pointage' : 'Connecter mon établissement',
    lead: deviceMode
      ? 'Tablette ou téléphone de l’établissement pour lire les badges au portail. Scannez le QR code de l’établissement ou saisissez son code : le code d’enrôlement vous sera demandé ensuite.'
      : `${place} vous a remis un QR code ou un code. Choisissez ce que vous avez sous la main.`,
    /** What to expect, beside the choices. */
    promise: deviceMode
      ? 'L’appareil lit les badges au portail, même hors ligne. Il ne garde aucun compte personnel.'
      : university
        ? 'L’application s’ouvre sur l’espace de votre université : vos cours, vos résultats, vos messages.'
        : 'L’application s’ouvre sur l’espace de votre établissement : ses couleurs, vos enfants ou vos élèves, vos messages.',
    question: `${deviceMode ? 'L’établissement' : place} vous a remis un QR code ou un code ?`,
    qrCode: university
      ? 'Remis par votre université : c’est le plus simple.'
      : 'Remis par l’établissement : c’est le plus simple.',
    code: `Un mot court, par exemple « ${exampleCode(academy)} ».`,
  };
}

/**
 * Depends on `academy` alone, whatever the device mode. The code field takes its placeholder from
 * here too, so the example read on the card is the one seen again in the field.
 */
export const exampleCode = (academy: boolean) => (academy ? 'univ-demo' : 'flamboyants');
