import type { PlatformState } from '../../state';

/** A user's points. Balances are never stored, but added up from the moves. */
export const pointsOf = ({ pointMoves }: Pick<PlatformState, 'pointMoves'>, userId: number) =>
  pointMoves.reduce((sum, move) => sum + (move.userId === userId ? move.points : 0), 0);

export const cardBalance = ({ cardMoves }: Pick<PlatformState, 'cardMoves'>, cardId: number) =>
  cardMoves.reduce((sum, move) => sum + (move.cardId === cardId ? move.amount : 0), 0);

export const walletBalance = (
  { walletMoves }: Pick<PlatformState, 'walletMoves'>,
  userId: number,
) => walletMoves.reduce((sum, move) => sum + (move.userId === userId ? move.amount : 0), 0);
