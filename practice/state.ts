import { Control } from './control';
import { dayOf } from './days';
import { type Establishment, establishment, type School } from './establishments';
import { type Casts, PASSWORD, type Person, peopleOf } from './people';
import { classesOf, newcomerOf, otherClassesOf, type Pupil, type SchoolClass } from './pupils';

export interface Session {
  token: string;
  person: Person;
  /** What the person must still do before the school answers anything else. */
  owes: { secondFactor: boolean; password: boolean };
}

/** What one school server knows: everything that its answers depend on is in here or in a domain's `memory`. */
export class SchoolState {
  readonly control = new Control();
  readonly establishments: Establishment[];
  readonly people: Person[];
  /** Those whose whole life is told. */
  readonly classes: SchoolClass[];
  readonly everyClass: SchoolClass[];
  readonly pupils: Pupil[];
  readonly sessions = new Map<string, Session>();
  readonly startedAt: Date;
  /** By person. An account that was never activated has none. */
  private readonly _passwords: Map<string, string>;
  private readonly _clock: () => Date;

  constructor(codes: string[], casts: Casts[], clock: () => Date, classSize?: number) {
    this.establishments = codes.map(establishment);
    this.people = this.establishments.flatMap((place) => peopleOf(place, casts));
    this.classes = this.establishments.flatMap((place) => classesOf(place, classSize));
    this.everyClass = [...this.classes, ...this.establishments.flatMap(otherClassesOf)];
    const newcomers = this.establishments.map(newcomerOf);
    this.pupils = [...this.everyClass.flatMap(({ pupils }) => pupils), ...newcomers];
    const active = this.people.filter((one) => !one.signIn.activation);
    this._passwords = new Map(active.map((one) => [one.id, PASSWORD]));
    this._clock = clock;
    this.startedAt = clock();
  }

  now(): Date {
    return new Date(this._clock().getTime() + this.control.clockOffset);
  }

  /** The day so many days from today, as "2026-03-05". */
  day(offset = 0): string {
    const date = this.now();
    date.setHours(12, 0, 0, 0);
    date.setDate(date.getDate() + offset);
    return dayOf(date);
  }

  get schools(): School[] {
    return this.establishments.flatMap((one) => one.schools);
  }

  establishmentOf({ establishment: code }: Pick<Person, 'establishment'>): Establishment {
    return establishment(code);
  }

  /** The school of the establishment that the person belongs to. */
  schoolOf(person: Person): School {
    const { schools } = this.establishmentOf(person);
    return schools.find(({ id }) => id === person.schoolId) ?? schools[0]!;
  }

  /** A newcomer has none. */
  classOf(studentId: string): SchoolClass | undefined {
    return this.everyClass.find(({ pupils }) => pupils.some(({ id }) => id === studentId));
  }

  find(code: string, username: string): Person | undefined {
    return this.people.find((one) => one.establishment === code && one.username === username);
  }

  hasPassword(person: Person, password: string): boolean {
    return this._passwords.get(person.id) === password;
  }

  /** Ends the person's other sessions too. */
  setPassword(person: Person, password: string, current?: Session): void {
    this._passwords.set(person.id, password);
    person.signIn.provisional = false;
    for (const session of this.sessions.values()) {
      if (session.person === person && session !== current) this.sessions.delete(session.token);
    }
  }

  openSession(person: Person, owes: Partial<Session['owes']> = {}): Session {
    const session: Session = {
      token: `session-${crypto.randomUUID()}`,
      person,
      owes: { secondFactor: false, password: false, ...owes },
    };
    this.sessions.set(session.token, session);
    return session;
  }

  /** Of everybody, or of the accounts with this user name. */
  endSessions(username?: string): void {
    for (const { token, person } of [...this.sessions.values()]) {
      if (username === undefined || person.username === username) this.sessions.delete(token);
    }
  }
}
