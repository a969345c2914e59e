let taken = 0;

/** To be called while a page is taken down to start afresh, as nobody has left it; ends by what this returns. */
export function takePageDown(): () => void {
  taken++;
  return () => {
    taken--;
  };
}

export const arePagesTakenDown = () => taken > 0;
