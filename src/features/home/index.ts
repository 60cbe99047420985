export { AddChildCard } from './family/AddChildCard';
export { workloadLine } from './coach/coachHomeRules';
