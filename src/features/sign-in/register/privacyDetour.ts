import { router } from 'expo-router';
import { useEffect, useState } from 'react';

import type { EmailCodeBody } from '@/api-client';
import { rutaActual, rutaAnterior } from '@/shell/routeHistory';
import { mateixaRuta } from '@/shell/routePaths';
import { routes } from '@/shell/routes';

import type { AdultProfile } from './profileRules';

const PRIVACY_POLICY = routes.public.page('politica-privacitat');

type Registration = { validatedCode: EmailCodeBody; profile: AdultProfile };

/** The policy is in another route group, so opening it unmounts the registration screen. */
let interrupted: Registration | null = null;

export function readPrivacyPolicy(registration: Registration): void {
  interrupted = registration;
  router.push(PRIVACY_POLICY);
}

/** The registration to carry on with, once, for a user who has just been reading the policy. */
export function useInterruptedRegistration(): Registration | null {
  const [registration] = useState(() =>
    [rutaActual(), rutaAnterior()].some(isPolicy) ? interrupted : null,
  );

  useEffect(() => {
    interrupted = null;
  }, []);

  return registration;
}

function isPolicy(path: string | null): boolean {
  return mateixaRuta(path, PRIVACY_POLICY);
}
