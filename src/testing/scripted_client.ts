import { type HttpAnswer, type HttpClient, HttpFailure, type HttpRequest } from '../core/platform/platform';

type Step = HttpFailure | { status: number; headers?: Record<string, string>; body?: unknown };

/** A network that answers as told, step by step, and repeats its last step. A body that is no text goes as JSON. */
export class ScriptedClient implements HttpClient {
  readonly requests: HttpRequest[] = [];
  private readonly _steps: Step[];

  constructor(...steps: Step[]) {
    this._steps = steps;
  }

  async send(request: HttpRequest): Promise<HttpAnswer> {
    const step = this._steps[Math.min(this.requests.length, this._steps.length - 1)]!;
    this.requests.push(request);
    if (step instanceof HttpFailure) throw step;
    const { status, headers = {}, body = '' } = step;
    const text = typeof body === 'string' ? body : JSON.stringify(body);
    return { status, headers, body: new TextEncoder().encode(text) };
  }

  close(): void {}
}
