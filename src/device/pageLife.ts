/** Only a browser has pages that are left: see the twin of this file. */
export const watchPage = () => {};
export const untilPageShows = async () => {};
