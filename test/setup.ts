import './network';
import { resetDevice } from './fakes';

beforeEach(resetDevice);

// Many tests answer with odd data or an outage on purpose, which the app reports to its developers.
// The route sweep watches the console itself, and fails on any such report of the demo's own answers.
const EXPECTED_REPORT = /^\[(api-client|query-auto-retry)\] /;
const { warn } = console;
console.warn = (...parts: unknown[]) => {
  if (!EXPECTED_REPORT.test(String(parts[0]))) warn(...parts);
};
