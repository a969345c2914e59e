/** A pop-up that greets a user at one of his next starts, only once. */
export type Greeting = 'reward' | 'coupons' | 'count' | 'activity';

export type GreetingsState = { greetings: { userId: number; greeting: Greeting }[] };

export const createGreetings = (): GreetingsState => ({
  greetings: (['reward', 'coupons', 'count', 'activity'] as const).map((greeting) => ({
    userId: 20009,
    greeting,
  })),
});
