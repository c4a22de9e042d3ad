import { sha1Hex } from '../../core/rules/digest';
import { uuid } from '../../core/rules/uuid';
import { isRefusal } from '../../core/server/api_exception';
import { text } from '../../core/server/readers';
import { schoolClock } from '../../core/server/school_clock';

/** How long, in milliseconds, a failure may wait for what the school holds: a silent one would double its time. */
const PATIENCE = 5000;
/** How many sendings are remembered, the latest last. */
const MOST = 10;

/** What was asked of the school and is not known to have been done. */
export interface Tried {
  operationId: string;
  /** Of all that was sent. */
  digest: string;
  /** The same as JSON, without its files: to look for it. */
  content: string;
  /** When it first left, by the school's clock: what is older there is something else. */
  since: string;
  /** A try had no answer: the school may have done it. */
  unsure: boolean;
  /** The same, and the school was read for it since: one that was only ever refused is nowhere. */
  settled?: boolean;
}

/** How to learn what became of a try that had no answer. Where the school can't show it, it has failed. */
export interface Traces<Content, Found> {
  /**
   * For something new: whether the school shows it, or something alike that came `since` it first left. That may be somebody
   * else's, and is only a reason to ask the same once more: the answer to that tells.
   */
  look?: (content: Content, since: Date) => Promise<unknown>;
  /**
   * For a change of what is there, and for what the school makes without an identifier: what it shows of that very thing
   * is as good as its answer. Null where it doesn't show it.
   */
  proof?: (content: Content) => Promise<Found | null>;
}

/** What is sent from one place: tells a sending that the school refused from one that may have arrived. */
export class Sendings {
  /** To begin with another time. */
  tried: readonly Tried[];
  private readonly _keep: () => Promise<unknown>;

  /** `keep` is called whenever `tried` has changed, and waited for before anything leaves. */
  constructor(tried: readonly Tried[] = [], keep = async (): Promise<unknown> => undefined) {
    this.tried = tried;
    this._keep = keep;
  }

  /**
   * Sends what the school must apply once, with an `operationId`: sent again unchanged it keeps that identifier,
   * corrected it gets another one, or it would pass for received. A success ends it. `content` is all that tells one
   * sending from another: what is sent, and for whom or what where the address says so.
   *
   * A refusal stands, unless it follows a try without an answer: it may then be about what that one did.
   */
  once = async <Content extends object, Answer, Found = never>(
    content: Content,
    send: (body: Content & { operationId: string }) => Promise<Answer>,
    { look, proof }: Traces<Content, Found> = {},
  ): Promise<Answer | Found> => {
    const ask = () => this._ask(content, send);
    try {
      const answer = await ask().catch(async (failure) => {
        if (isRefusal(failure) || !(await soon(look?.(content, sinceOf(this._find(content)))))) throw failure;
        return ask();
      });
      this.end(content);
      return answer;
    } catch (failure) {
      const found = this.isUnsure(content) ? await soon(proof?.(content)) : null;
      if (found === null) throw failure;
      this.end(content);
      return found;
    }
  };

  /** Whether the school may have done this without saying so. */
  isUnsure(content: object): boolean {
    return this._find(content)?.unsure ?? false;
  }

  /** The last of those that may have been done. */
  get unsure(): Tried | null {
    return this.tried.findLast(({ unsure }) => unsure) ?? null;
  }

  /** What became of it is known. Should the same be sent again all the same, the school still knows it by its identifier. */
  settle(tried: Tried): void {
    void this._note({ ...tried, unsure: false, settled: true });
  }

  /** The school has done it: the same content is another sending from now on. */
  end(content: object): void {
    const digest = digestOf(content);
    this.tried = this.tried.filter((one) => one.digest !== digest);
    void this._keep();
  }

  private async _ask<Content extends object, Answer>(
    content: Content,
    send: (body: Content & { operationId: string }) => Promise<Answer>,
  ): Promise<Answer> {
    const tried = this._find(content) ?? {
      operationId: uuid(),
      digest: digestOf(content),
      content: withoutFiles(content),
      since: schoolClock.earliest().toISOString(),
      unsure: false,
    };
    // Until there is an answer, which may come after the application was closed.
    await this._note({ ...tried, unsure: true });
    try {
      return await send({ ...content, operationId: tried.operationId });
    } catch (failure) {
      if (isRefusal(failure)) void this._note(tried);
      throw failure;
    }
  }

  private _find(content: object): Tried | undefined {
    const digest = digestOf(content);
    return this.tried.find((one) => one.digest === digest);
  }

  private _note(tried: Tried): Promise<unknown> {
    this.tried = [...this.tried.filter(({ digest }) => digest !== tried.digest), tried].slice(-MOST);
    return this._keep();
  }
}

/** Whether the school made this after `since`; what it doesn't date may be. */
export const isSince = (at: unknown, since: Date): boolean => !(Date.parse(text(at)) < since.getTime());

export const sinceOf = (tried: Tried | undefined) => new Date(tried?.since ?? 0);

const digests = new WeakMap<object, string>();

/** Of a photo it takes a while, and pages ask at every drawing. */
export function digestOf(content: object): string {
  const digest = digests.get(content) ?? sha1Hex(JSON.stringify(content));
  digests.set(content, digest);
  return digest;
}

/** Their names stay. */
const withoutFiles = (content: object) =>
  JSON.stringify(content, (name, part) => (name === 'contentBase64' ? undefined : part));

function soon<Found>(found: Promise<Found> | undefined): Promise<Found | null> {
  const late = new Promise<null>((resolve) => setTimeout(resolve, PATIENCE, null));
  return Promise.race([found ?? null, late]).catch(() => null);
}
