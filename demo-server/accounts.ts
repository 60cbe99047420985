/** The code that signs any account in, unless the server is given another. */
export const DEFAULT_SIGN_IN_CODE = '123456';

/**
 * With `as const` the compiler keeps each email as a literal type and refuses assignments, though
 * nothing is frozen at run time.
 */
export const DEMO_ACCOUNTS = {
  family: { email: 'familia@example.com', description: 'A family with two children' },
  singleChildFamily: { email: 'fill.unic@example.com', description: 'A family with one child' },
  importedFamily: {
    email: 'importada@example.com',
    description: 'A family imported from a school, which still owes its consent',
  },
  newFamily: { email: 'nova@example.com', description: 'A family with no child yet' },
  coach: { email: 'entrenador@example.com', description: 'A coach' },
  admin: { email: 'admin@example.com', description: 'An administrator' },
  tableOfficial: { email: 'taula@example.com', description: 'A table official of the league' },
} as const;

/**
 * Follows the keys above, so a new account is a valid name here at once and a misspelt one does
 * not compile.
 */
export type DemoAccount = keyof typeof DEMO_ACCOUNTS;
