import { createContext, use } from 'react';

/** Hands a field's label to the control inside it, which a screen reader then calls by that name. */
export const FieldLabel = createContext<string | undefined>(undefined);

export function useFieldLabel(): string | undefined {
  return use(FieldLabel);
}
