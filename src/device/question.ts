export type Question = {
  title: string;
  message?: string;
  choices: string[];
  cancel: string;
  /** Another app asks: ours is in the background until the answer. */
  isOtherApp?: boolean;
};
