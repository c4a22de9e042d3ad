import { uuid } from '../../core/rules/uuid';
import { isRefusal } from '../../core/server/api_exception';

/** How long, in milliseconds, a failure may wait for what the school holds: a silent one would double its time. */
const PATIENCE = 5000;

/** Reads whether the school did what it didn't answer; gives nothing where it did not. */
export type Look<Found> = () => Promise<Found | null>;

interface Tried {
  operationId: string;
  /** A try had no answer: the school may have done it. */
  unsure: boolean;
}

/** What is sent from one place: tells a sending that the school refused from one that may have arrived. */
export class Sendings {
  /** By their content, until the school is known to have done it. */
  private readonly _tried = new Map<string, Tried>();

  /**
   * Sends what the school must apply once, with an `operationId`: sent again unchanged it keeps that identifier,
   * corrected it gets another one, or it would pass for received. A success ends it. `content` is all that tells one
   * sending from another: what is sent, and for whom or what where the address says so.
   *
   * A refusal stands. Where a try had no answer, `look` reads whether the school did it all the same.
   */
  once = async <Content extends object, Answer, Found = never>(
    content: Content,
    send: (body: Content & { operationId: string }) => Promise<Answer>,
    look: Look<Found> = async () => null,
  ): Promise<Answer | Found> => {
    const key = JSON.stringify(content);
    const tried = this._tried.get(key) ?? { operationId: uuid(), unsure: false };
    this._tried.set(key, tried);
    try {
      const answer = await send({ ...content, operationId: tried.operationId });
      this.end(content);
      return answer;
    } catch (failure) {
      tried.unsure ||= !isRefusal(failure);
      const found = tried.unsure ? await soon(look) : null;
      if (found === null) throw failure;
      this.end(content);
      return found;
    }
  };

  /** Whether the school may have done this without saying so. */
  isUnsure(content: object): boolean {
    return this._tried.get(JSON.stringify(content))?.unsure ?? false;
  }

  /** The school has done it: the same content is another sending from now on. */
  end(content: object): void {
    this._tried.delete(JSON.stringify(content));
  }
}

function soon<Found>(look: Look<Found>): Promise<Found | null> {
  const late = new Promise<null>((resolve) => setTimeout(resolve, PATIENCE, null));
  return Promise.race([look(), late]).catch(() => null);
}
