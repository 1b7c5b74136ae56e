/** NOT BUILT */
export function RevokeMarkConfirmationDialog() {
  return null
}
