import './network';
import { resetDevice } from './fakes';

beforeEach(resetDevice);
