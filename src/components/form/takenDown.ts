let taken = 0;

/**
 * To be called while a page is taken down only to start afresh: its forms are kept, as the user hasn't
 * left. The returned function ends that.
 */
export function takePageDown(): () => void {
  taken++;
  return () => {
    taken--;
  };
}

export const arePagesTakenDown = () => taken > 0;
