export { AvaluarJugadorRoute as default } from '@/features/coaching/evaluation/AvaluarJugadorScreen';
