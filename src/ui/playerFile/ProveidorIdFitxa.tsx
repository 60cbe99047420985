import { useLocalSearchParams } from 'expo-router';
import { createContext, type ReactNode, use } from 'react';

const IdFitxa = createContext<string | undefined>(undefined);

/** Tells the tabs of a player file whose file it is: a tab opened from the tab bar gets no route parameters. */
export function ProveidorIdFitxa({
  id,
  children,
}: {
  id: string | undefined;
  children: ReactNode;
}) {
  return <IdFitxa value={id}>{children}</IdFitxa>;
}

/** The id as it came in the route, still to be parsed. */
export function usePlayerIdDeLaFitxa(): string | undefined {
  const { id } = useLocalSearchParams<{ id?: string }>();
  return use(IdFitxa) ?? id;
}
