/** A line of text for the middle of a photo. */
export type PhotoText = {
  text: string;
  /** Its height, as a share of the photo's width. */
  size: number;
  /** "#RRGGBBAA" */
  color: string;
  /** Quality of the JPEG that a phone makes: 0 to 100. */
  quality?: number;
};
