interface Disposable {
  dispose: () => void;
}

/** Owns what lies on the GPU, and frees all of it together. */
export interface DisposalKit {
  own: <T extends Disposable>(resource: T) => T;
  dispose: () => void;
}

export function makeKit(): DisposalKit {
  const owned: Disposable[] = [];
  return {
    own(resource) {
      owned.push(resource);
      return resource;
    },
    dispose() {
      for (let last = owned.pop(); last; last = owned.pop()) last.dispose();
    },
  };
}
