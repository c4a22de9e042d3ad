import { createPracticeSchool } from '../school';
import { Visitor } from '../visitor';

const GAME = '/academy/jeu';

/** A student with a device, as the tests of the challenges use it. */
export class Device {
  private readonly _visitor: Visitor;

  constructor(visitor: Visitor) {
    this._visitor = visitor;
  }

  async read<T = Record<string, unknown>>(path: string): Promise<T> {
    return (await this._visitor.ask<T>('GET', `${GAME}/${path}`)).body;
  }

  send<T = Record<string, unknown>>(path: string, body = {}) {
    return this._visitor.ask<T>('POST', `${GAME}/${path}`, { operationId: crypto.randomUUID(), ...body });
  }
}

/** These students at one university, whose time passes when a test says so. */
export async function atUniversity(...usernames: string[]) {
  let now = new Date('2026-03-04T10:00:00Z').getTime();
  const school = createPracticeSchool({ codes: ['univ-demo'], clock: () => new Date(now) });
  const visitors = await Promise.all(usernames.map((username) => new Visitor(school).signIn(username)));
  const pass = (seconds: number) => {
    now += seconds * 1000;
  };
  const devices = visitors.map((visitor) => new Device(visitor)) as [Device, Device];
  return { school, pass, devices };
}
