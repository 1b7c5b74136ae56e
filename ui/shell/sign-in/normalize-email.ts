/** The form in which two addresses are compared. */
export function normalizeEmail(email: string): string {
  return email.trim().toLowerCase()
}
