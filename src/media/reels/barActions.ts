/**
 * Makes the press handlers for one post's buttons out of services passed in, so the logic needs no
 * screen. Each handler gives its haptic first and then acts on the post id it was made with.
 */
interface BarServices {
  like: (postId: string) => void;
  openComments: (postId: string) => void;
  openShare: (postId: string) => void;
  openMenu: (postId: string) => void;
  isSaved: (postId: string) => boolean;
  toggleSave: (postId: string) => void;
  toast: (text: string) => void;
  haptic: Record<'like' | 'light' | 'success', () => void>;
}

/** What the buttons beside a full-screen post do. */
export function makeBarActions(postId: string, services: BarServices) {
  const { haptic } = services;
  const opening = (open: (postId: string) => void) => () => {
    haptic.light();
    open(postId);
  };
  return {
    like: () => {
      haptic.like();
      services.like(postId);
    },
    comment: opening(services.openComments),
    share: opening(services.openShare),
    menu: opening(services.openMenu),
    save: () => {
      // Read before the toggle, because the toast tells what the press did: a post that was saved
      // gets "Removed".
      const saved = services.isSaved(postId);
      haptic.success();
      services.toggleSave(postId);
      services.toast(saved ? 'Removed' : 'Saved');
    },
  };
}
