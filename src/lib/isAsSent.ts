/** Whether a form still holds what was sent from it. If not, its correction is still to be saved. */
export function isAsSent<Form>(form: Form, sent: Form): boolean {
  return JSON.stringify(form) === JSON.stringify(sent);
}
