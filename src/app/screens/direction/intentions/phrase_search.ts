import type { DirectionSpace } from '../../../../core/rules/direction';
import type { ServerVerbs } from '../../../../core/server/api';
import { ApiException } from '../../../../core/server/api_exception';
import { type IntentionsFound, intentions } from '../../../../core/server/endpoints/direction_home';
import { together } from '../../../exchange/together';
import { TypedSearch } from '../../../kit/fields/typed_search';
import { type Person, pupilsIn, studentFinder } from '../people/people_found';

/** What the school makes of a phrase. */
export interface Meaning {
  answer: IntentionsFound;
  people: Person[];
  /** Why nobody knows whether it names a student. */
  failure: unknown;
}

/** Asks the school what a phrase means, and a university also whom it names. */
export class PhraseSearch extends TypedSearch<Meaning> {
  private readonly _api: ServerVerbs;
  private readonly _direction: DirectionSpace;
  private readonly _findStudents: (words: string) => Promise<Person[]>;

  constructor(api: ServerVerbs, direction: DirectionSpace) {
    super();
    this._api = api;
    this._direction = direction;
    this._findStudents = studentFinder(api, direction.schoolId);
  }

  protected async read(words: string): Promise<Meaning> {
    const { edition, schoolId } = this._direction;
    const meaning = intentions(this._api, schoolId, words);
    if (edition !== 'ACADEMY') {
      const answer = await meaning;
      return { answer, people: pupilsIn(answer), failure: null };
    }
    const [answer, students] = await together(meaning, this._students(words));
    return { answer, ...students };
  }

  /** Not every account may see students; a lack of network fails the whole question. */
  private async _students(words: string): Promise<Omit<Meaning, 'answer'>> {
    try {
      return { people: await this._findStudents(words), failure: null };
    } catch (failure) {
      const status = failure instanceof ApiException ? failure.status : null;
      if (status === 0) throw failure;
      return { people: [], failure: status === 403 ? null : failure };
    }
  }
}
