export type Question = { title: string; message?: string; choices: string[]; cancel: string };
