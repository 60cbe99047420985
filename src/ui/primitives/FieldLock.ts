import { createContext } from 'react';

/**
 * Around the fields of something new, true while that is being created: there is no record yet to
 * which a correction could go, so it would be lost without a word.
 */
export const FieldLock = createContext(false);
