import { unwrapData, type RecordBody, type ScheduleChangePreview } from '@/api-client';

/** A preview only informs, so a failed or empty one gives null and the change goes ahead. */
export async function previewOf(
  request: Promise<{ data: RecordBody<ScheduleChangePreview> }>,
): Promise<ScheduleChangePreview | null> {
  try {
    return unwrapData((await request).data) || null;
  } catch {
    return null;
  }
}
