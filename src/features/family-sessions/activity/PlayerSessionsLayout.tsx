/*
 * Shows the child's sessions and the screens reached from them in one stack, with titles keyed by
 * route pattern.
 */
import { StackLayout } from '@/shell/StackLayout';

const TITLES = {
  index: 'Activitat',
  'recuperar/[sessionId]': 'Nova recuperació',
  'recuperacio/[recoveryId]': 'Recuperació',
  'baixa/[scheduleId]': 'Cancel·lar inscripció',
  'canviar-grup/[scheduleId]': 'Canviar de grup',
};

export function PlayerSessionsLayout() {
  return <StackLayout titles={TITLES} />;
}
