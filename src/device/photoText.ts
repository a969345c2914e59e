/** A line of text on a photo; all lengths are pixels of the photo. */
export type PhotoText = {
  /** Its upper left corner. */
  position: { x: number; y: number };
  text: string;
  textSize: number;
  /** "#RRGGBBAA" */
  color: string;
};
