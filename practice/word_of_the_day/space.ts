/*
 * Joins the reading of the word with the family's switch.
 */
import type { Space } from '../frame';
import { familyChoice } from './family_choice';
import { word } from './word';

export const wordOfTheDay: Space = { paths: [word, familyChoice] };
