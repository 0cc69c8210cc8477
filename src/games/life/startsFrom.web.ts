/** A browser takes what came in over a distance of its own out of the page's flow: the usual one must do. */
export const startsFrom = <Entrance>(entrance: Entrance, _shift: object): Entrance => entrance;
