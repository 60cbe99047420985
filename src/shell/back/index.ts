export { BackScreen, type BackScreenProps } from './BackScreen';
export { Redirect } from './Redirect';
export { interrupt, reiniciaHistorialA, rutaAnterior, useHasEarlierScreen } from './routeHistory';
export { isPlayerFile } from './routePaths';
export { useStartOfVisit } from './useStartOfVisit';
export { useBackToCaller, useHandOver, useTornarEnrere } from './useTornarEnrere';
