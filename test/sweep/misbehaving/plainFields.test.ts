/*
 * Sweeps every route with texts, numbers and flags missing or null.
 */
import { sweepWith } from './sweepWith';

// This reaches every depth but spares identity fields: `{ id: 7, name: 'Pau' }` becomes `{ id: 7,
// name: null }`.
sweepWith('plain fields are absent', 'plain fields are null');
