import { Redirect } from '@/shell/back';
import { routes } from '@/shell/routes';

export function AboutScreen() {
  return <Redirect href={routes.public.page('sobre-tavmir')} />;
}

/** Nothing in the app leads here: the address is kept for links from outside. */
export function PricingScreen() {
  return <Redirect href={routes.public.page('preus')} />;
}
