/*
 * Sweeps every route with nested objects and lists missing or null.
 */
import { sweepWith } from './sweepWith';

// The `data` envelope and the records in a list stay: `{ data: [{ id: 7, team: {} }] }` becomes `{
// data: [{ id: 7, team: null }] }`.
sweepWith('nested fields are absent', 'nested fields are null');
