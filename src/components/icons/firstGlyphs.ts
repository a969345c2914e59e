import type { IconDrawing } from './draw';
import { shapes } from './shapes';

/** The marks of check boxes, fields and sheets. */
export const firstGlyphs: Record<string, IconDrawing> = {
  'arrow-left': shapes.arrowLeft,
  'arrow-right': shapes.arrowRight,
  'caret-down': shapes.triangleDown,
  'caret-up': shapes.triangleUp,
  check: shapes.check,
  'checked-circle': shapes.checkedCircle,
  'checked-square': shapes.checkedSquare,
  close: shapes.close,
  'close-circle': shapes.crossedCircle,
  'defeat-circle': shapes.crossedCircle,
  dot: shapes.dot,
  fanhui: shapes.arrowLeft,
  me: shapes.person,
  more: shapes.dots,
  'no-checked-circle': shapes.circle,
  'no-checked-square': shapes.square,
  plus: shapes.plus,
  right: shapes.arrowRight,
  search: shapes.search,
  'success-circle': shapes.checkedCircle,
  xiaotushanchu: shapes.crossedCircle,
};
