/** On phones the Enter key presses whatever has the focus. */
export function watchLinkKeys() {}
