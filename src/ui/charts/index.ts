export { BarChart } from './BarChart';
export { PieChart } from './PieChart';
export { StackedBarChart } from './StackedBarChart';
