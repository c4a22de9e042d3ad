/*
 * Chooses, when it is built, how words become people: by the intentions of a school or by the
 * student files of a university.
 */
import type { DirectionSpace } from '../../../../core/rules/direction';
import type { ServerVerbs } from '../../../../core/server/api';
import { intentions } from '../../../../core/server/endpoints/direction_home';
import { TypedSearch } from '../../../kit/fields/typed_search';
import { type Person, pupilsIn, studentFinder } from './people_found';

/** Looks for the pupils of a school, or for the students of a university. */
export class PeopleSearch extends TypedSearch<Person[]> {
  private readonly _find: (words: string) => Promise<Person[]>;

  /**
   * The student finder is made here and not in read, because it holds the open year between
   * searches.
   */
  constructor(api: ServerVerbs, { edition, schoolId }: DirectionSpace) {
    super();
    this._find =
      edition === 'ACADEMY'
        ? studentFinder(api, schoolId)
        : async (words) => pupilsIn(await intentions(api, schoolId, words));
  }

  protected read(words: string): Promise<Person[]> {
    return this._find(words);
  }
}
