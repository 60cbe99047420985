type Viewer = { isAdmin: boolean; isCoach: boolean; isGuardian: boolean; hasChild: boolean };

/** A coach with a child in the academy is a parent first: the coach's screens have their own tab. */
export function chooseDashboard({ isAdmin, isCoach, isGuardian, hasChild }: Viewer) {
  if (isAdmin) return 'admin';
  if (isCoach && !(isGuardian && hasChild)) return 'coach';
  return hasChild ? 'family' : 'childless';
}

/** By the phone's clock and not the server's: it greets the user's day. */
export function greetingKey(hour = new Date().getHours()) {
  if (hour < 14) return 'home.goodMorning';
  return hour < 21 ? 'home.goodAfternoon' : 'home.goodEvening';
}
