/** What a user is told at his next starts, each once. */
export type Greeting = 'reward' | 'coupons' | 'count' | 'activity';

export type GreetingsState = { greetings: { userId: number; greeting: Greeting }[] };

export const createGreetings = (): GreetingsState => ({
  greetings: (['reward', 'coupons', 'count', 'activity'] as const).map((greeting) => ({
    userId: 20009,
    greeting,
  })),
});
