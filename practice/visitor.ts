/*
 * Hands requests straight to the `fetch` of a practice school and reads the answers as JSON.
 * `signIn` keeps the token in `headers`, which every later `ask` sends, so a visitor is one
 * account at a time.
 */
import { PASSWORD } from './people';
import type { PracticeSchool } from './school';

interface Answer<T> {
  status: number;
  body: T;
}

/** Asks a practice school by hand, without the application: for the school's own tests. */
export class Visitor {
  readonly headers: Record<string, string> = {};
  private readonly _school: PracticeSchool;

  constructor(school: PracticeSchool) {
    this._school = school;
  }

  async ask<T = Record<string, unknown>>(method: string, path: string, body?: object): Promise<Answer<T>> {
    // `Request` needs an absolute address; callers give the path without `/api/v1`.
    const request = new Request(`https://school.test/api/v1${path}`, {
      method,
      headers: this.headers,
      body: body && JSON.stringify(body),
    });
    const answer = await this._school.fetch(request);
    const text = await answer.text();
    // An empty answer becomes null, since `JSON.parse` throws on empty text.
    return { status: answer.status, body: text === '' ? null : JSON.parse(text) };
  }

  /**
   * Returns the visitor itself, so that creating and signing in fit in one expression.
   */
  async signIn(username: string, tenant = this._school.state.establishments[0]!.code): Promise<this> {
    const { body } = await this.ask<{ token: string }>('POST', '/auth/login', {
      tenant,
      username,
      password: PASSWORD,
    });
    this.headers.authorization = `Bearer ${body.token}`;
    return this;
  }
}
