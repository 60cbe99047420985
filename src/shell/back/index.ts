export { BackScreen, type BackScreenProps } from './BackScreen';
export { GestEnrereVoraEsquerra } from './GestEnrereVoraEsquerra';
export { Redirect } from './Redirect';
export {
  reiniciaHistorialA,
  rutaAnterior,
  stepForwardTo,
  useHasEarlierScreen,
} from './routeHistory';
export { isPlayerFile } from './routePaths';
export { useBackToCaller, useHandOver, useTornarEnrere } from './useTornarEnrere';
