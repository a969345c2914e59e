/** What the stand-in of the camera sees where nothing can be drawn: one grey point. */
const POINT =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mO8cuXKfwAIMwNT7eH9MgAAAABJRU5ErkJggg==';

export const takeStandInPicture = async (): Promise<string> => POINT;
