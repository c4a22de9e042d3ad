import { memory } from './frame';
import { checkDigit, sha256 } from './proofs';
import type { Pupil } from './pupils';

export interface Badge {
  establishment: string;
  pupil: Pupil;
  /** Printed on the card. */
  number: string;
  /** Carried by its QR code. */
  token: string;
  /** Lost or replaced: the school still knows the card, the gate's list no longer has it. */
  lost: boolean;
}

const SIGNING_KEY = 'practice school';

/** One valid card a pupil, then the old cards of each establishment's first three pupils, reported lost. */
export const badgesOf = memory(async ({ establishments, classes }) => {
  const cards = establishments.map(async ({ code, firstBadge }) => {
    const pupils = classes.filter((one) => one.establishment === code).flatMap((one) => one.pupils);
    const holders = [...pupils, ...pupils.slice(0, 3)];
    return Promise.all(
      holders.map(async (pupil, index): Promise<Badge> => {
        const number = cardNumber(firstBadge + index + 1);
        const token = await badgeToken(number);
        return { establishment: code, pupil, number, token, lost: index >= pupils.length };
      }),
    );
  });
  return (await Promise.all(cards)).flat();
});

/** A sound card that no pupil holds: the gate doesn't know it, and neither does the school. */
export async function strayBadge(): Promise<Pick<Badge, 'number' | 'token'>> {
  const number = cardNumber(9_999_999);
  return { number, token: await badgeToken(number) };
}

function cardNumber(serial: number): string {
  const digits = `26${String(serial).padStart(7, '0')}`;
  return `B26-${digits.slice(2)}-${checkDigit(digits)}`;
}

async function badgeToken(number: string): Promise<string> {
  const body = (await sha256(number)).slice(0, 22);
  return `S1.${body}.${await signature(body)}`;
}

async function signature(body: string): Promise<string> {
  return (await sha256(`${SIGNING_KEY}.${body}`)).slice(0, 16);
}

/** Whether a token was signed by a practice school, known badge or not. */
export async function isSigned(token: string): Promise<boolean> {
  const [version, body = '', proof] = token.split('.');
  return version === 'S1' && proof === (await signature(body));
}
