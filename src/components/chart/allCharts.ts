/** These share their drawing code: the web build keeps them in one file, apart from all screens. */
export { BarChart } from './BarChart';
export { LineChart } from './LineChart';
export { RingChart } from './RingChart';
