import type { ReactNode } from 'react';

import { LoadFailedState, LoadingState } from '../screen/states';
import type { Filling } from './useFreshRecord';

type UntilFilledProps = { filling: Filling | undefined; children?: ReactNode };

/** Stands in for a form until its record has come. */
export function UntilFilled({ filling, children }: UntilFilledProps) {
  if (filling?.hasFailed) return <LoadFailedState compact onRetry={filling.retry} />;
  return filling?.isLoading ? <LoadingState compact /> : children;
}
