import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { render } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { AppDialogHost, useAppDialogStore } from '@/ui';

import { createUser } from './user';

/** Draws a piece of the kit on its own, with a fresh cache and the dialog host, and hands it to a user. */
export async function renderKit(piece: ReactNode) {
  jest.useFakeTimers();
  useAppDialogStore.setState(useAppDialogStore.getInitialState());
  const networkMode = 'always';
  const queryClient = new QueryClient({
    defaultOptions: { queries: { retry: false, networkMode }, mutations: { networkMode } },
  });
  await render(
    <QueryClientProvider client={queryClient}>
      {piece}
      <AppDialogHost />
    </QueryClientProvider>,
  );
  const user = createUser(() => null);
  await user.settle();
  return { ...user, queryClient };
}

/** What the HTTP client rejects with when the server refuses a request. */
export function refusal(status: number, error?: unknown) {
  return Object.assign(new Error('Request failed'), { response: { status, data: { error } } });
}

/** An answer that takes `ms` of the fake clock to arrive. */
export function slowly<Answer>(answer: Answer, ms = 2000) {
  return new Promise<Answer>((resolve) => setTimeout(resolve, ms, answer));
}
