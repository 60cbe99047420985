export { AddChildCard } from './family/AddChildCard';
