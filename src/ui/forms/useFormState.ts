import { useCallback, useState } from 'react';

/** The values of a form, a way to change some of them, and a way to replace them all. */
export function useFormState<Form extends object>(initial: Form | (() => Form)) {
  const [form, setForm] = useState(initial);
  const change = useCallback(
    (changes: Partial<Form>) => setForm((current) => ({ ...current, ...changes })),
    [],
  );
  return [form, change, setForm] as const;
}
