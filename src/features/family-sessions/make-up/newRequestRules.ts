import { wasCutOff, type FileDescriptor, type JustificationType, type Session } from '@/api-client';
import { t, type TextKey } from '@/i18n';
import { errorMessage } from '@/lib/errorMessage';
import { joinWithDots } from '@/lib/text';
import { elServidorDiuQueEsMassaGran } from '@/lib/uploadLimits';

type Draft = {
  typeId: number | null;
  needsDocument: boolean;
  document: FileDescriptor | null;
  consent: boolean;
};

/** Any one refusal is enough: here the session's own flag does not override its activity's. */
export function refusesMakeUp(session: Session | null | undefined): boolean {
  return [
    session?.allows_recovery,
    session?.activity?.allows_recovery,
    session?.my_attendance?.recovery_eligible,
  ].includes(false);
}

/** The hint for the first thing that the request still lacks; null when it is complete. */
export function missingStep({ typeId, needsDocument, document, consent }: Draft): TextKey | null {
  if (typeId === null) return 'recovery.new.missingType';
  if (!needsDocument) return null;
  if (!document) return 'recovery.new.missingDoc';
  return consent ? null : 'recovery.new.missingConsent';
}

/** "Preavís 24h · finestra 2 setmanes · doc requerit" */
export function typeTerms(type: JustificationType): string {
  const { min_notice_hours: hours, recovery_window_weeks: weeks } = type;
  return joinWithDots(
    hours != null && t('sessions.justify.noticeHours', { hours }),
    weeks != null && t('recovery.new.windowWeeks', { count: weeks }),
    t(type.requires_document ? 'recovery.new.docRequired' : 'sessions.justify.noDoc'),
  );
}

/** A proxy may cut a heavy upload short instead of answering 413. */
export function sendFailureText(error: unknown): string {
  return elServidorDiuQueEsMassaGran(error) || wasCutOff(error)
    ? t('recovery.new.documentTooBig')
    : errorMessage(error, { fallback: 'recovery.new.createError' });
}
