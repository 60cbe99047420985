/*
 * Checks how the children's statuses decide the family's: active wins over overdue, overdue over
 * none, and a missing or empty list counts as none.
 */
import type { ClubMemberStatus } from '@/api-client';

import { familyClubStatus } from './club';

test.each<[ClubMemberStatus[] | undefined, ClubMemberStatus]>([
  [undefined, 'none'],
  [[], 'none'],
  [['none'], 'none'],
  [['none', 'overdue'], 'overdue'],
  [['overdue', 'active'], 'active'],
])('a family whose children are %j counts as %s', (statuses, expected) => {
  expect(familyClubStatus(statuses?.map((status) => ({ status })))).toBe(expected);
});
