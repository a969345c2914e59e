/** Pasted numbers come with blanks, and more of them than the field takes. */
export const compact = (text: string, length: number) => text.replace(/\s/g, '').slice(0, length);
