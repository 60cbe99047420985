export { AvaluarJugadorScreen as default } from '@/features/coaching/evaluation/AvaluarJugadorScreen';
