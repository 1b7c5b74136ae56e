let developmentMode = false

/** Told once, when the host loads. Only a developer's run may sign without the signer module. */
export function setDevelopmentMode(on: boolean): void {
  developmentMode = on
}

export function isDevelopmentMode(): boolean {
  return developmentMode
}
