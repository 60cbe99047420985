import { admin, adminHome, adminM13 } from './admin';
import { coins, payments, plans, subscriptions } from './billing';
import { club } from './club';
import { media, publicView } from './content';
import { league } from './league';
import { ref, reference } from './lookups';
import { consent, me, notifications, observations, players } from './people';
import { enrollments, holidays, recovery, sessions } from './sessions';

/** Called with fewer arguments, a factory gives the prefix that invalidates all longer keys. */
export const queryKeys = {
  admin,
  adminHome,
  adminM13,
  club,
  coins,
  consent,
  enrollments,
  holidays,
  league,
  me,
  media,
  notifications,
  observations,
  payments,
  plans,
  players,
  publicView,
  recovery,
  ref,
  reference,
  sessions,
  subscriptions,
};
