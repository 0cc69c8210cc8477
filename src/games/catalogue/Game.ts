/** How a game arrives: plain facts, so that eighty of them cost the first screen nothing. */
export interface Game {
  /** Its ids in the catalogue, once they can be played to the end. */
  ids: readonly string[];
  /** The screens that it adds to the root stack, named as in `app/`. */
  screens: readonly string[];
  /** Keys, and beginnings of keys, under which it stores what a person did. */
  stored?: readonly string[];
}
